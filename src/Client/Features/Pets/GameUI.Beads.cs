namespace Zererizoz.Client;

public sealed partial class GameUI
{
    void WireBeads(PopupPetControl window)
    {
        window.BeadMakeOneEvent.On(this, Requests.SendBeadMakeOne);
        window.BeadMakeDozenEvent.On(this, Requests.SendBeadMakeDozen);
        window.BeadMakeStepChangeEvent.On(this, Requests.SendBeadMakeStepChange);
        window.BeadArrangeInventoryEvent.On(this, Requests.SendBeadArrangeInventory);
        window.BeadEquipEvent.On(this, Requests.SendBeadEquip);
        window.BeadUnEquipEvent.On(this, Requests.SendBeadUnEquip);
        window.BeadEnchantEvent.On(this, Requests.SendBeadEnchant);
        window.BeadSocketExtendEvent.On(this, SendBeadSocketExtend);
    }

    public void SendBeadSocketExtend(int socketId)
    {
        if (CanPayFor(SlotOffer.OfBeadSocket(socketId))) Requests.SendBeadSocketExtend(socketId);
    }

    public void UpdateBeadMake(List<int> changedBeadInventorySlotNo) => TellBeads(page => page.UpdateBeadMake(changedBeadInventorySlotNo));
    public void UpdateBeadMakeStepChange() => TellBeads(page => page.UpdateBeadMakeStepChange());
    public void UpdateBeadArrangeInventory() => TellBeads(page => page.Draw());
    public void UpdateBeadSocketExtend() => TellBeads(page => page.Draw());
    public void UpdateBeadSockets() => ShowBeadStrength(page => page.UpdateBeadSockets());
    public void UpdateBeadEnchant(HeroBead bead, bool hasRisen) => ShowBeadStrength(page => page.UpdateBeadEnchant(bead, hasRisen));

    void TellBeads(Action<BeadPage> tell) => WhenOpen(PetWindow, window =>
    {
        if (window.Beads != null) tell(window.Beads);
    });

    /// <summary>Beads count only while a pet takes part.</summary>
    void ShowBeadStrength(Action<BeadPage> tell)
    {
        TellBeads(tell);
        if (Hero.HeroPet != null) ShowNewStrength();
    }
}
