namespace Zererizoz.Client;

/// <summary>What the three tabs that work on ultimate gear share.</summary>
public abstract partial class UltimateDisplay : ReinforceDisplay
{
    const int EnchantTab = 1, GemTab = 2;

    protected PopupUltimateRefineryControl UltimateHub => (PopupUltimateRefineryControl)Page.Hub;

    public override bool Offers(HeroGear gear) => gear.Gear is { IsUltimateGear: true };

    public override int Rank(HeroGear gear) => gear.AwakeningLevel;

    protected static EnchantResource Needs(int itemId, int count) => new(itemId, count) { CountsExpiredBag = true };

    protected override GearWork Work => new(Gear);

    /// <returns>the options or the sockets that the chosen gear has at its awakening level, with their caps.</returns>
    protected UltimateAwakeLevelAttr[] RowsOf(int type) => Gear == null
        ? []
        : [.. Config.UltimateAwakeLevelAttrList.Where(row => (row.GearId, row.AwakeLevel, row.Type) == (Gear.GearId, Gear.AwakeningLevel, type))];

    protected override CardOptions PanelOptions(HeroGear gear) => base.PanelOptions(gear) with
    {
        ShortCuts = new(WayTo(RefineryTabs.ComposeRare, gear), WayTo(RefineryTabs.Elements, gear), WayTo(RefineryTabs.Runes, gear),
            Ultimate: () => TurnTo(EnchantTab, gear), Gem: () => TurnTo(GemTab, gear)),
    };

    void TurnTo(int tab, HeroGear gear)
    {
        Page.Hub.Card.Close();
        Page.Hub.Leave(() => Page.ShortCut(tab, gear.AccountHeroGearId));
    }
}

/// <summary>An option or a socket of ultimate gear, and how near it is to its cap.</summary>
public sealed partial class UltimateValueRow : Behaviour, IWakesFirst
{
    [Child("Image")] SceneObject mark;
    [Child("ImageSocket")] Image socket;
    [Child("Label")] Text label;
    [Child("Gauge/Fill")] Image gauge;
    [Child("Gauge/TextValue")] Text amount;
    [Child("TextChange")] Text aside;
    [Child("ImageUp")] SceneObject up;
    [Child("ImageDown")] SceneObject down;

    /// <param name="change">what an offer would add, shown in place of the cap; null while there is no offer.</param>
    public void ShowOption(UltimateAwakeLevelAttr row, int value, int? change)
    {
        Fill(row, value, $"{value}");
        (up.Active, down.Active) = (change > 0, change < 0);
        if (change != null) aside.Content = change == 0 ? "" : change > 0 ? Dye.Green($"{change}") : Dye.ShortIf(true, $"{change}");
    }

    public void ShowSocket(UltimateAwakeLevelAttr row, int value, int gemId, bool isChosen)
    {
        Fill(row, value, Config.FormatAttributeValue(row.AttrId, value));
        (mark.Active, socket.Sprite) = (isChosen, Config.LoadBundleAsset<Sprite>(RefineryHub.Bundle, $"ico_socket_{gemId:0000}"));
    }

    void Fill(UltimateAwakeLevelAttr row, int value, string shown)
    {
        (label.Content, amount.Content, gauge.FillAmount) = (Config.GetAttrName(row.AttrId), shown, (float)value / Math.Max(row.AttrMaxValue, 1));
        aside.Content = Say("A03_TXT_398", Config.FormatAttributeValue(row.AttrId, row.AttrMaxValue));
    }
}
