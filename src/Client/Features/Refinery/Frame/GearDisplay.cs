namespace Zererizoz.Client;

/// <summary>A tab that works on gear, which the player picks from the page's <see cref="GearList"/>.</summary>
public abstract partial class GearDisplay : WorkDisplay
{
    /// <summary>The one that is worked on, or that the others are chosen for. Null while none is chosen.</summary>
    public HeroGear Gear { get; protected set; }

    /// <summary>The one whose row is marked.</summary>
    public virtual HeroGear Marked => Gear;

    /// <summary>The key of the label of worn gear; null if the tab takes none.</summary>
    public virtual string EquippedLabel => "A05_BTN_009";

    public virtual string InventoryLabel => "A05_BTN_010";

    protected GearList List => Page.Need<GearList>("RightDisplay");

    public override bool IsAbout(HeroGear gear) => gear == Gear;

    /// <summary>Whether the list shows an identified gear just now.</summary>
    public abstract bool Offers(HeroGear gear);

    /// <summary>Among gear of one type, the higher one comes first.</summary>
    public virtual int Rank(HeroGear gear) => gear.Tier * 100_000 + gear.Grade * 10_000 + gear.EnchantAwakeningLevel * 100 + ElementRank(gear);

    /// <summary>Among gear that is otherwise alike, the higher one comes first.</summary>
    public virtual int ElementRank(HeroGear gear) => gear.ElementalLevel;

    public override void InitDisplay()
    {
        Gear = null;
        List.Begin(this);
        base.InitDisplay();
    }

    public override void Refresh()
    {
        if (!IsStillFit()) InitDisplay();
        List.RefreshGear();
        Draw();
    }

    /// <summary>A result may have used the chosen gear up, or left nothing to do on it.</summary>
    protected virtual bool IsStillFit() => Gear == null || (Has(Gear) && Offers(Gear));

    protected static bool Has(HeroGear gear) => Hero.FindGear(gear.AccountHeroGearId) == gear;

    /// <summary>The player has picked a gear of the list.</summary>
    public void Choose(HeroGear gear) => Page.Hub.Leave(() =>
    {
        ResultEffect.End(Object);
        Take(gear);
        Refresh();
    });

    protected virtual void Take(HeroGear gear) => Gear = gear;

    /// <summary>Shows the list that holds a gear, and chooses it if it is offered there.</summary>
    public virtual void ShortCut(HeroGear gear)
    {
        List.TurnTo(gear);
        if (!List.Gears.Contains(gear)) return;
        TakeNamed(gear);
        Refresh();
        List.ScrollTo(gear);
    }

    /// <summary>A short cut has named the gear. Nobody is asked whether he means it.</summary>
    protected virtual void TakeNamed(HeroGear gear) => Take(gear);

    // --- Asking and sending ---

    /// <summary>What the work does to the chosen gear. The player is asked before anything is lost or bound by it.</summary>
    protected abstract GearWork Work { get; }

    protected override string[] Losses => Work.NameLosses();

    /// <returns>the key of the question whether tradeable stock may go into bound gear; null for none.</returns>
    protected virtual string TradeableAlert(Bill bill) => null;

    protected override string StockAlert(Bill bill)
    {
        if (Work.Gear.Owned) return UseOwned ? TradeableAlert(bill) : null;
        return Work.TakesBoundGear || bill.TakesBound(UseOwned) ? WillBind : null;
    }

    protected override void Send(Action send)
    {
        List.TurnTo(Gear);
        send();
    }

    // --- The gear panel ---

    /// <param name="isPreview">the gear is only looked at.</param>
    public void OpenGearPopup(HeroGear heroGear, bool isPreview) => Page.Hub.Card.Show(heroGear, PanelOptions(heroGear) with { IsPreview = isPreview });

    protected virtual CardOptions PanelOptions(HeroGear gear) => new()
    {
        Layout = GearLayout.Popup,
        Buttons = [new("ButtonApply", Say("A05_TXT_185"), () => Choose(gear))],
        ShortCuts = ShortCuts(gear) with
        {
            Ultimate = () => GoToUltimate(UltimateRefineryTabs.Enchant, gear),
            Gem = () => GoToUltimate(UltimateRefineryTabs.Gems, gear),
        },
    };

    protected virtual GearShortCuts ShortCuts(HeroGear gear) =>
        new(WayTo(RefineryTabs.ComposeRare, gear), WayTo(RefineryTabs.Elements, gear), WayTo(RefineryTabs.RuneSockets, gear));

    protected Action WayTo(int tabCode, HeroGear gear) => () => Page.Hub.GoToRefinery(tabCode, gear.AccountHeroGearId);

    void GoToUltimate(int tabCode, HeroGear gear) => Page.Hub.GoUltimateRefinery.Raise(tabCode, gear.AccountHeroGearId);

    /// <summary>Shows a gear in a slot, from which a tap opens its panel.</summary>
    /// <param name="gear">with null, the slot is empty.</param>
    /// <param name="change">makes it what it will be after the work, for as long as it is drawn.</param>
    protected void Place(WorkSlot slot, HeroGear gear, bool isAwaited = false, Action change = null)
    {
        if (gear == null) slot.ShowEmpty(isAwaited);
        else gear.Suppose(change, () => slot.Show(gear, () => gear.Suppose(change, () => OpenGearPopup(gear, isPreview: true))));
    }

    /// <summary>Shows a gear in a slot, out of which the player can take it again.</summary>
    protected void Fill(WorkSlot slot, HeroGear gear, bool isAwaited, Action cancel)
    {
        Place(slot, gear, isAwaited);
        if (gear == null) return;
        slot.OfferDelete(() =>
        {
            cancel();
            Refresh();
        });
    }
}
