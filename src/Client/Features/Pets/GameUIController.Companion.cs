namespace Zererizoz.Client;

// A pet comes to the hero's side in two steps: it is put into a slot, and then takes part. The story's pet goes both by itself.
public partial class GameUIController
{
    public void SendEquipPet(string sAccountHeroPetId) => SendGenericCommand(new EquipPetCommandBody { accountHeroPetId = new(sAccountHeroPetId) });

    public void ResponseEquipPet(EquipPetResponseBody body)
    {
        const int questAfterPet = 13;
        _view.UpdateEquipPet(body.placedPetSlotId);
        if (Hero.MainQuestId != questAfterPet || Hero.HeroPet != null) return;
        if (m_sAccountHeroPetId == "")
        {
            Log.Info("퀘스트 진행중 펫 자동장착이 아닙니다.");
            return;
        }
        if (Hero.PetInventorySlotList.Find(slot => slot.HeroPet.AccountHeroPetId == m_sAccountHeroPetId) is not { } home) return;
        Hero.EquippedPetList.Add(new(body.placedPetSlotId, home.HeroPet));
        Hero.PetInventorySlotList.Remove(home);
        SendParticipatePet(body.placedPetSlotId);
    }

    public void SendParticipatePet(int nEquippedPetSlotId) => SendGenericCommand(new ParticipatePetCommandBody { placedPetSlotId = nEquippedPetSlotId });

    public void ResponseParticipatePet(ParticipatePetResponseBody body)
    {
        if (m_sAccountHeroPetId != "") InGameController.Inst.UpdatePlayerParticipatePet(m_sAccountHeroPetId);
        m_sAccountHeroPetId = "";
        _view.UpdateParticipatePet();
    }

    public void EventParticipatePet(SEBParticipatePetEventBody body) => InGameController.Inst?.UpdateUserParticipatePet(body.accountHeroId, body.petId);
}

sealed class EquipPetHandler(GameUIController ui) : ReplyHandler<EquipPetResponseBody>(ui.ResponseEquipPet);
sealed class ParticipatePetHandler(GameUIController ui) : ReplyHandler<ParticipatePetResponseBody>(ui.ResponseParticipatePet);
sealed class ParticipatePetEventHandler(GameUIController ui) : ServerEventHandler<SEBParticipatePetEventBody>(ui.EventParticipatePet);
