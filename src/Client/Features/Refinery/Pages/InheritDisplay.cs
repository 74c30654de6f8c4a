namespace Zererizoz.Client;

/// <summary>What an inheriting costs: gold for a chance, of 10000, or tradeable diamonds for certainty.</summary>
public readonly record struct InheritPrice(int Gold, int GoldRate, int UnOwnDia);

/// <summary>Hands something on from a source, which is chosen first and is the display's gear, to a goal.</summary>
public abstract partial class InheritDisplay : GearDisplay
{
    [Child("ToggleBg")] Tabs tabs;
    [Child("SlotTopLeft")] WorkSlot sourceSlot;
    [Child("SlotTopRight")] WorkSlot goalSlot;
    [Child("ImageMidBg/Toggles")] SceneObject ownedFirst;
    [Child("ImageMidBg/ButtonApplyHigher")] Button applyHigher;
    [Child("ImageMidBg/ButtonApplyHigher/Text")] Text certainty;
    [Child("ImageMidBg/ImageDia")] PriceTag diaPrice;

    /// <summary>Null while none is chosen.</summary>
    protected HeroGear Goal { get; private set; }

    public override HeroGear Marked => Goal;
    public override string EquippedLabel => "A05_BTN_032";
    public override string InventoryLabel => "A05_BTN_033";
    protected override string UseOwnedPath => "ImageMidBg/Toggles/ToggleLeft";

    protected PopupRefineryControl Hub => (PopupRefineryControl)Page.Hub;

    protected abstract InheritPrice Price { get; }

    protected abstract Signal<string, string, bool, bool> SendEvent { get; }

    /// <summary>The goal can't hold all that the source gives.</summary>
    protected virtual bool Overflows => false;

    /// <summary>The goal is at its own limit and would gain nothing.</summary>
    protected abstract bool IsFull { get; }

    protected abstract bool HasLegacy(HeroGear source);

    /// <summary>Whether gear of the source's kind would gain by it.</summary>
    protected abstract bool WouldGain(HeroGear goal);

    /// <summary>Makes the goal what it will be.</summary>
    protected abstract void HandOn();

    protected override void Wake()
    {
        base.Wake();
        certainty.Content = Say("A05_BTN_074", 100);
        applyHigher.Does(() => Apply(usesDia: true));
        tabs.Changed.On(this, tab => Page.OnChangeLeftToggleValue(tab));
    }

    // --- Choosing ---

    public override void InitDisplay()
    {
        Goal = null;
        foreach (var (number, toggle) in Toggles.In(tabs.Object).Index()) toggle.SetSilently(number == Page.DisplayIndex);
        base.InitDisplay();
    }

    public override int ElementRank(HeroGear gear) => gear.AttrEnchantLevel;

    public override bool Offers(HeroGear gear) => Gear == null ? HasLegacy(gear) : IsKin(gear) && WouldGain(gear);

    bool IsKin(HeroGear goal) => goal != Gear && goal.EquippedSlotId == Gear.EquippedSlotId && (goal.Gear.IsUltimateGear || !Gear.Gear.IsUltimateGear)
        && Config.GetParentHeroId(goal.CharacterId) == Config.GetParentHeroId(Gear.CharacterId);

    protected override bool IsStillFit() => Gear == null || (Has(Gear) && HasLegacy(Gear) && (Goal == null || (Has(Goal) && Offers(Goal))));

    protected override void Take(HeroGear gear)
    {
        if (Gear == null) Gear = gear;
        else Goal = gear;
    }

    public override void Conclude(HeroGear gear, bool isSuccess)
    {
        if (isSuccess && gear == Gear) InitDisplay();
    }

    protected override CardOptions PanelOptions(HeroGear gear) => base.PanelOptions(gear) with { ShowsTierOfUltimate = true };

    // --- Showing ---

    protected override void Draw()
    {
        Place(sourceSlot, Gear, isAwaited: true);
        Place(goalSlot, Goal, isAwaited: Gear != null, HandOn);
        if (Gear != null) Mark(sourceSlot, Gear, change: null, () => (Gear, Goal) = (null, null));
        if (Goal != null) Mark(goalSlot, Goal, HandOn, () => Goal = null);
        var price = Gear == null ? default : Price;
        ShowTerms(new(Money.TotalGold, price.Gold), Gear == null ? "0" : Say("A05_TXT_089", price.GoldRate / 100));
        diaPrice.Show(Money.Dia, price.UnOwnDia);
        ownedFirst.Active = diaPrice.Object.Active = Gear != null;
    }

    void Mark(WorkSlot slot, HeroGear gear, Action change, Action cancel)
    {
        gear.Suppose(change, () => Adorn(slot, gear));
        slot.OfferDelete(() =>
        {
            cancel();
            Refresh();
        });
    }

    /// <summary>Adds what a gear's picture doesn't show by itself.</summary>
    protected virtual void Adorn(WorkSlot slot, HeroGear gear) { }

    // --- Sending ---

    protected override void Apply() => Apply(usesDia: false);

    void Apply(bool usesDia)
    {
        if (Goal == null)
        {
            Ui.Tell("A05_TXT_176");
            return;
        }
        if (IsFull)
        {
            Ui.Tell("A05_TXT_901");
            return;
        }
        var bill = new Bill(usesDia ? new Cost(Money.Dia, Price.UnOwnDia) : new Cost(Money.TotalGold, Price.Gold));
        AskAndSend(bill, () => SendEvent.Raise(Gear.AccountHeroGearId, Goal.AccountHeroGearId, UseOwned, usesDia), Overflows ? "A05_TXT_217" : null);
    }

    protected override GearWork Work => new(Goal, HandOn) { Others = [Gear] };

    protected override string TradeableAlert(Bill bill) => bill.TakesTradeable ? TakesTradeableMoney : null;
}

/// <summary>Hands on the enchant level, which is the awakening level of ultimate gear.</summary>
public sealed partial class InheritLevelDisplay : InheritDisplay
{
    public override string EquippedLabel => "A05_BTN_029";
    public override string InventoryLabel => "A05_BTN_030";

    protected override Signal<string, string, bool, bool> SendEvent => Hub.SendInheritGearEnchantLevelEvent;

    protected override InheritPrice Price =>
        Config.GearEnchantLevelInheritRecipeList.Find(Gear.EnchantAwakeningLevel) is { } row ? new(row.Gold, row.GoldRate, row.UnOwnDia) : default;

    protected override bool Overflows => Reached < Gear.EnchantAwakeningLevel;

    protected override bool IsFull => Reached <= Goal.EnchantAwakeningLevel;

    /// <summary>Ultimate gear may have fewer levels than the source has climbed.</summary>
    int Reached => Math.Min(Gear.EnchantAwakeningLevel,
        Config.UltimateAwakeLevelList.Where(row => Goal.Gear.IsUltimateGear && row.GearId == Goal.GearId).Max(row => (int?)row.AwakeLevel) ?? int.MaxValue);

    protected override bool HasLegacy(HeroGear source) => source is { IsEmblem: false, EnchantAwakeningLevel: > 0 };

    protected override bool WouldGain(HeroGear goal) => goal.EnchantAwakeningLevel < Gear.EnchantAwakeningLevel;

    protected override void HandOn() => Goal.SetLevel(Reached, Reached);
}

public sealed partial class InheritElementDisplay : InheritDisplay
{
    protected override Signal<string, string, bool, bool> SendEvent => Hub.SendInheritGearAttrEnchantLevelEvent;

    protected override InheritPrice Price =>
        Config.GearAttrEnchantLevelInheritRecipeList.Find(Gear.AttrEnchantLevel) is { } row ? new(row.Gold, row.GoldRate, row.UnOwnDia) : default;

    protected override bool Overflows => Gear.AttrEnchantLevel > Goal.MaxGearAttrEnchantLevel;

    protected override bool IsFull => Goal.AttrEnchantLevel >= Goal.MaxGearAttrEnchantLevel;

    protected override bool HasLegacy(HeroGear source) => source is { GearType: < GearKind.Necklace, AttrEnchantLevel: > 0 };

    protected override bool WouldGain(HeroGear goal) => goal.AttrEnchantLevel < Gear.AttrEnchantLevel && goal.Tier >= 2;

    protected override void HandOn() => Goal.AttrEnchantLevel = Math.Min(Gear.AttrEnchantLevel, Goal.MaxGearAttrEnchantLevel);

    protected override void Adorn(WorkSlot slot, HeroGear gear) => slot.ShowElement(Gear.TypeElementId, gear.AttrEnchantLevel);
}

public sealed partial class InheritRuneDisplay : InheritDisplay
{
    protected override Signal<string, string, bool, bool> SendEvent => Hub.SendInheritGearRuneEvent;

    protected override InheritPrice Price =>
        new(Config.GameConfig.GearRuneInheritGold, Config.GameConfig.GearRuneInheritGoldRate, Config.GameConfig.GearRuneInheritUnOwnDia);

    protected override bool Overflows => Gear.HeroGearRuneList.Exists(rune => rune.Value > Goal.GetRuneCap(rune.RuneId));

    protected override bool IsFull => Gear.HeroGearRuneList.TrueForAll(rune => Reached(rune) <= Goal.GetRuneValue(rune.RuneId));

    float Reached(HeroGearRune rune) => Math.Min(rune.Value, Goal.GetRuneCap(rune.RuneId) ?? rune.Value);

    protected override bool HasLegacy(HeroGear source) =>
        source is { GearType: < GearKind.Necklace, Grade: >= 2 } && source.HeroGearRuneList.Exists(rune => rune.Value > 0);

    protected override bool WouldGain(HeroGear goal) =>
        goal.Grade >= 2 && Gear.HeroGearRuneList.Exists(rune => !goal.HeroGearRuneList.Exists(own => own.RuneId == rune.RuneId && own.Value >= rune.Value));

    protected override void HandOn() => Goal.HeroGearRuneList = Gear.HeroGearRuneList.ConvertAll(rune =>
        new HeroGearRune(Goal.AccountHeroGearId, rune.RuneId, Reached(rune)));
}
