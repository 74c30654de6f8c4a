namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventUnParticipatePet(SEBUnParticipatePetEventBody body) => NotBuilt();
    public void ResponseArrangePetInventory(ArrangePetInventoryResponseBody body, int returnCode) => NotBuilt();
    public void ResponseArrangePickPetWarehouse() => NotBuilt();
    public void ResponseDiaDisassemblePet(Body body) => NotBuilt();
    public void ResponseDisassemblePet(DisassemblePetResponseBody body) => NotBuilt();
    public void ResponseLevelUpPet(LevelUpPetResponseBody body) => NotBuilt();
    public void ResponsePetCollectionActivate(PetCollectionActivateResponseBody body) => NotBuilt();
    public void ResponsePetDetailMarketProduct() => NotBuilt();
    public void ResponsePetSlotExtend(int nDia) => NotBuilt();
    public void ResponsePickPet(PickPetResponseBody responseBody, int returnCode) => NotBuilt();
    public void ResponsePickPetWarehouseWithdraw() => NotBuilt();
    public void ResponsePickTenPet(PickTenPetResponseBody responseBody, int returnCode) => NotBuilt();
    public void ResponseUnEquipPet(Body body) => NotBuilt();
    public void ResponseUnParticipatePet() => NotBuilt();
    public void SendArrangePetInventory() => NotBuilt();
    public void SendArrangePickPetWarehouse() => NotBuilt();
    public void SendDiaDisassemblePet(object disassemblePetList) => NotBuilt();
    public void SendDisassemblePet(object disassemblePetList) => NotBuilt();
    public void SendLevelUpPet(string accountHeroPetId) => NotBuilt();
    public void SendPetCollectionActivate(int nPetCollectionId) => NotBuilt();
    public void SendPetDetailMarketProduct() => NotBuilt();
    public void SendPetSlotExtend(int nSlotId) => NotBuilt();
    public void SendPickPet(object pickMethod, int categoryId) => NotBuilt();
    public void SendPickPetWarehouseWithdraw(int slotNum) => NotBuilt();
    public void SendPickTenPet() => NotBuilt();
    public void SendUnEquipPet(int nEquippedPetSlotId) => NotBuilt();
    public void SendUnParticipatePet() => NotBuilt();
}
