namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseArrangePickPetWarehouse() => NotBuilt();
    public void ResponsePickPet(PickPetResponseBody responseBody, int returnCode) => NotBuilt();
    public void ResponsePickPetWarehouseWithdraw() => NotBuilt();
    public void ResponsePickTenPet(PickTenPetResponseBody responseBody, int returnCode) => NotBuilt();
    public void SendArrangePickPetWarehouse() => NotBuilt();
    public void SendPickPet(object pickMethod, int categoryId) => NotBuilt();
    public void SendPickPetWarehouseWithdraw(int slotNum) => NotBuilt();
    public void SendPickTenPet() => NotBuilt();
}
