namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseBeadArrangeInventory(BeadArrangeInventoryResponseBody body) => NotBuilt();
    public void ResponseBeadEnchant(BeadEnchantResponseBody body) => NotBuilt();
    public void ResponseBeadEquip(BeadEquipResponseBody body) => NotBuilt();
    public void ResponseBeadMakeDozen(BeadMakeDozenResponseBody body) => NotBuilt();
    public void ResponseBeadMakeOne(BeadMakeOneResponseBody body) => NotBuilt();
    public void ResponseBeadMakeStepChange(BeadMakeStepChangeResponseBody body) => NotBuilt();
    public void ResponseBeadSocketExtend(int nDia) => NotBuilt();
    public void ResponseBeadUnEquip(BeadUnEquipResponseBody body) => NotBuilt();
    public void SendBeadEnchant(string accountHeroBeadId, object materialList) => NotBuilt();
    public void SendBeadEquip(int nSlotNo) => NotBuilt();
    public void SendBeadMakeOne() => NotBuilt();
    public void SendBeadSocketExtend(int nSocketId) => NotBuilt();
    public void SendBeadUnEquip(int nSocketId) => NotBuilt();
}
