namespace Zererizoz.Client;

// A pet comes to the hero's side in two steps: it is put into a slot, and then takes part. The story's pet goes both by itself.
// Every reply changes the hero here, by what its own request named; windows only show it.
public partial class GameUIController
{
    public void SendEquipPet(string accountHeroPetId) => SendForStrength(new EquipPetCommandBody { accountHeroPetId = new(accountHeroPetId) });

    public void ResponseEquipPet(EquipPetResponseBody body)
    {
        if (PetAtHome(Request<EquipPetCommandBody>().accountHeroPetId) is not { } home) return;
        Hero.EquippedPetList.RemoveAll(place => place.SlotId == body.placedPetSlotId);
        Hero.EquippedPetList.Add(new(body.placedPetSlotId, home.HeroPet));
        Hero.PetInventorySlotList.Remove(home);
        SendOutPetOfQuest(home.HeroPet, body.placedPetSlotId);
        Ui.UpdateEquipPet(body.placedPetSlotId);
    }

    void SendOutPetOfQuest(HeroPet pet, int slotId)
    {
        if (Hero.MainQuestId != MainQuest.AfterFirstPet || Hero.HeroPet != null) return;
        if (pet.AccountHeroPetId == QuestPetId) SendParticipatePet(slotId);
        else Log.Info("퀘스트 진행중 펫 자동장착이 아닙니다.");
    }

    public void SendUnEquipPet(int slotId) => SendForStrength(new UnequipPetCommandBody { placedPetSlotId = slotId });

    public void ResponseUnEquipPet(UnequipPetResponseBody body)
    {
        if (Hero.GetEquippedPet(Request<UnequipPetCommandBody>().placedPetSlotId) is not { } place) return;
        Hero.EquippedPetList.Remove(place);
        Hero.PetInventorySlotList.RemoveAll(slot => slot.SlotNo == body.placedPetInventorySlotNo);
        Hero.PetInventorySlotList.Add(new(body.placedPetInventorySlotNo, place.HeroPet));
        Ui.UpdateUnEquipPet();
    }

    public void SendParticipatePet(int slotId) => SendForStrength(new ParticipatePetCommandBody { placedPetSlotId = slotId });

    public void ResponseParticipatePet(ParticipatePetResponseBody body)
    {
        if (Hero.GetEquippedPet(Request<ParticipatePetCommandBody>().placedPetSlotId) is { } place) GoWith(place.HeroPet.AccountHeroPetId);
        QuestPetId = "";
        Ui.UpdateParticipatePet();
    }

    public void SendUnParticipatePet() => SendForStrength(new UnparticipatePetCommandBody());

    public void ResponseUnParticipatePet()
    {
        InGameController.Inst?.UpdatePlayerUnParticipatePet();
        GoWith("");
        Ui.UpdateUnParticipatePet();
    }

    /// <summary>Between two scenes there is no world to tell.</summary>
    static void GoWith(string accountHeroPetId)
    {
        Hero.ActivatedAccountHeroPetId = accountHeroPetId;
        InGameController.Inst?.UpdatePlayerParticipatePet(accountHeroPetId);
    }

    public void EventParticipatePet(SEBParticipatePetEventBody body) => InGameController.Inst?.UpdateUserParticipatePet(body.accountHeroId, body.petId);
    public void EventUnParticipatePet(SEBUnParticipatePetEventBody body) => InGameController.Inst?.UpdateUserParticipatePet(body.accountHeroId, 0);
}
