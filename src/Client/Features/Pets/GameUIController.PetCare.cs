namespace Zererizoz.Client;

// Raising, dismantling and sorting pets; their slots and their collections.
public partial class GameUIController
{
    static PetInventorySlot PetAtHome(Guid id) => Hero.PetInventorySlotList.Find(static slot => slot.HeroPet.AccountHeroPetId, $"{id}");

    public void SendLevelUpPet(string accountHeroPetId) => SendForStrength(new LevelUpPetCommandBody { targetAccountHeroPetId = new(accountHeroPetId) });

    public void ResponseLevelUpPet(LevelUpPetResponseBody body)
    {
        var id = Request<LevelUpPetCommandBody>().targetAccountHeroPetId;
        Hero.Heart = body.heart;
        var pet = Hero.EquippedPetList.Find(static place => place.HeroPet.AccountHeroPetId, $"{id}")?.HeroPet;
        if (pet != null) (pet.Level, pet.Owned) = (body.level, body.owned);
        Ui.UpdateLevelUpPet(pet);
    }

    // --- Dismantling. The lists are of slots of the pet inventory ---

    public void SendDisassemblePet(List<int> disassemblePetList) =>
        SendGenericCommand(new DisassemblePetCommandBody { accountHeroPets = PetIdsIn(disassemblePetList) });

    public void SendDiaDisassemblePet(List<int> disassemblePetList) =>
        SendGenericCommand(new DisassemblePetDiaCommandBody { accountHeroPets = PetIdsIn(disassemblePetList) });

    static Guid[] PetIdsIn(List<int> slotNos) =>
        [.. slotNos.Select(slotNo => new Guid(Hero.PetInventorySlotList.Find(static slot => slot.SlotNo, slotNo).HeroPet.AccountHeroPetId))];

    public void ResponseDisassemblePet(DisassemblePetResponseBody body) => LosePets(Request<DisassemblePetCommandBody>().accountHeroPets, body.heart);

    public void ResponseDiaDisassemblePet(DisassemblePetDiaResponseBody body)
    {
        Hero.SetDia(body.dia);
        LosePets(Request<DisassemblePetDiaCommandBody>().accountHeroPets, body.heart);
    }

    void LosePets(Guid[] ids, long hearts)
    {
        Hero.Heart = hearts;
        foreach (var id in ids) Hero.PetInventorySlotList.Remove(PetAtHome(id));
        Ui.UpdateDisassemblePet();
    }

    // --- Order and room ---

    public void SendArrangePetInventory() => SendGenericCommand(new ArrangePetInventoryCommandBody());

    public void ResponseArrangePetInventory(ArrangePetInventoryResponseBody body)
    {
        Renumber(Hero.PetInventorySlotList, body.petInventorySlots, PetAtHome, (slot, number) => slot.SlotNo = number);
        Ui.UpdateArrangePetInventory();
    }

    /// <summary>An id that the hero doesn't know leaves its slot empty.</summary>
    static void Renumber<TSlot>(List<TSlot> slots, Guid[] order, Func<Guid, TSlot> find, Action<TSlot, int> number)
    {
        TSlot[] sorted = [.. order.Select(find)];
        slots.Clear();
        foreach (var (index, slot) in sorted.Index())
        {
            if (slot == null) continue;
            number(slot, index);
            slots.Add(slot);
        }
    }

    public void SendPetSlotExtend(int slotId) => SendGenericCommand(new PetSlotExtendCommandBody { slotId = slotId });

    public void ResponsePetSlotExtend(int dia)
    {
        Hero.PetEquipSlotCount++;
        Hero.SetDia(dia);
        Ui.UpdatePetSlotExtend();
    }

    // --- Collections ---

    public void SendPetCollectionActivate(int collectionId) =>
        SendForStrength(new PetCollectionActivateCommandBody { petCollectionId = collectionId });

    public void ResponsePetCollectionActivate(PetCollectionActivateResponseBody body)
    {
        UpdateInventorySlots(body.changedInventorySlots, null, offersItems: true);
        Config.PetCollectionList.Find(Request<PetCollectionActivateCommandBody>().petCollectionId)?.IsActivate = true;
        Ui.ResponsePetCollectionActivate();
    }
}
