namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void SendBeadArrangeInventory() => NotBuilt();
    public void SendBeadEnchant(string accountHeroBeadId, object materialList) => NotBuilt();
    public void SendBeadEquip(int nSlotNo) => NotBuilt();
    public void SendBeadMakeDozen() => NotBuilt();
    public void SendBeadMakeOne() => NotBuilt();
    public void SendBeadMakeStepChange() => NotBuilt();
    public void SendBeadSocketExtend(int nSocketId, int nTraditionId) => NotBuilt();
    public void SendBeadUnEquip(int nSocketId) => NotBuilt();
    public void UpdateBeadArrangeInventory() => NotBuilt();
    public void UpdateBeadEnchant(object exp, object level) => NotBuilt();
    public void UpdateBeadEquip(int nSocketId) => NotBuilt();
    public void UpdateBeadMakeDozen(object list) => NotBuilt();
    public void UpdateBeadMakeOne(int nSlotNo) => NotBuilt();
    public void UpdateBeadMakeStepChange() => NotBuilt();
    public void UpdateBeadSocketExtend() => NotBuilt();
    public void UpdateBeadUnEquip(int slotNo) => NotBuilt();
}
