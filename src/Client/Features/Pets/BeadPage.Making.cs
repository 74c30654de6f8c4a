using static Zererizoz.Protocol.ClientCommandName;

namespace Zererizoz.Client;

// New beads lie on the table for a moment, and only then in the inventory.
public sealed partial class BeadPage
{
    const int Batch = 10;
    const float ShownSeconds = 1;

    [Child("BeadFabricating")] SceneObject making;
    [Child("BeadFabricating/Table/BeadSlots")] Rows table;
    [Child("BeadFabricating/Table/Step")] BeadStepView step;
    [Child("BeadFabricating/Table/Price")] PriceTag stepPrice;
    [Child("BeadFabricating/Table/ButtonStepChange")] Button changeStep;
    [Child("BeadFabricating/Table/ButtonHelp")] Button help;
    [Child("BeadFabricating/ButtonMakeOne")] Button makeOne;
    [Child("BeadFabricating/ButtonMakeDozen")] Button makeTen;

    readonly WindowPart<BeadStepHelp> stepHelp = new(PopupPetControl.Bundle, "PopupBeadStepHelp");
    readonly List<HeroBead> fresh = [];
    double shownUntil;

    /// <summary>Each answer brings another step, and with it another price.</summary>
    static bool MustWait => GameUI.MustWaitFor(kCommand_BeadMakeOne, kCommand_BeadMakeDozen, kCommand_BeadMakeStepChange);

    static BeadMakeStep Step => Config.BeadMakeStepList.Find(Hero.BeadMakeStepId);

    void WakeMaking()
    {
        makeOne.Does(() => Make(1, Step.Make1xBeadPowder, Window.BeadMakeOneEvent));
        makeTen.Does(() => Make(Batch, Step.Make10xBeadPowder, Window.BeadMakeDozenEvent));
        changeStep.Does(() =>
        {
            if (!MustWait) Window.OpenAlertPopup(Say("A31_TXT_063"), SendBeadMakeStepChange);
        });
        help.Does(() => stepHelp.Show(Window.Object, made => made.Fill()));
    }

    void DrawMaking()
    {
        table.Show(Enumerable.Range(0, Batch).Select(fresh.ElementAtOrDefault), (ThingCell cell, HeroBead bead) => Show(cell, bead, corner: ""));
        step.Show(Step);
        stepPrice.Show(Money.Dia, Config.GameConfig.BeadMakeStepChangeUnOwnDia);
        makeOne.IsInteractable = makeTen.IsInteractable = fresh.Count == 0;
    }

    void Make(int count, int price, Signal request)
    {
        if (MustWait || !Window.CanPay(Money.BeadPowder, price)) return;
        if (FreeSlots < count) Window.Tell("A31_TXT_055");
        else request.Raise();
    }

    public void UpdateBeadMake(List<int> slotNos)
    {
        fresh.Clear();
        fresh.AddRange(slotNos.Select(slotNo => Hero.GetBeadInventorySlot(slotNo).HeroBead));
        shownUntil = Clock.RealNow + ShownSeconds;
        Draw();
    }

    protected override void Frame()
    {
        if (fresh.Count == 0 || Clock.RealNow < shownUntil) return;
        fresh.Clear();
        Draw();
    }

    void SendBeadMakeStepChange()
    {
        if (MustWait || !Window.CanPay(Money.Dia, Config.GameConfig.BeadMakeStepChangeUnOwnDia)) return;
        if (Step == Config.BeadMakeStepList[^1]) Window.Tell("A31_TXT_060");
        else Window.BeadMakeStepChangeEvent.Raise();
    }

    public void UpdateBeadMakeStepChange()
    {
        Window.CloseAlertPopup();
        Draw();
    }
}
