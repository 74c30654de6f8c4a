namespace Zererizoz.Client;

/// <summary>What the three tabs of the reinforce page share: one gear, its materials, and the warnings about bound and tradeable stock.</summary>
public abstract partial class ReinforceDisplay : GearDisplay
{
    const int ElementTab = 1;

    [Child("ImageMidBg/TextDescription")] SceneObject description;
    [Child("ImageMidBg/Resource")] SceneObject resources;

    protected PopupRefineryControl Hub => (PopupRefineryControl)Page.Hub;

    /// <summary>What the work on the chosen gear costs.</summary>
    protected abstract Bill Bill { get; }

    protected override void Draw() => (description.Active, resources.Active) = (Gear == null, Gear != null);

    protected void ShowTerms(string chance = null) => ShowTerms(Gear == null ? new(Money.TotalGold, 0) : Bill.Price, chance);

    protected override void Apply()
    {
        if (Gear == null) Ui.Tell("A05_TXT_176");
        else Begin();
    }

    /// <summary>The player has pressed the button with a gear chosen.</summary>
    protected abstract void Begin();

    /// <param name="lastAlert">the key of one more question; null for none.</param>
    protected void Request(Action send, string lastAlert = null) => AskAndSend(Bill, send, lastAlert);

    protected override string TradeableAlert(Bill bill)
    {
        bool takesDia = bill.Price.Money == Money.Dia && Hero.Dia > bill.Price.Amount;
        return bill.TakesTradeable || takesDia ? "A05_TXT_218" : null;
    }

    protected override GearShortCuts ShortCuts(HeroGear gear) =>
        new(WayTo(RefineryTabs.ComposeRare, gear), () => Page.ShortCut(ElementTab, gear.AccountHeroGearId), WayTo(RefineryTabs.Runes, gear));
}
