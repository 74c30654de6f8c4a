namespace Zererizoz.Client;

/// <summary>Joins a main gear and two like it into one of the next tier. The more of them are blessed, the likelier it is to be.</summary>
public sealed partial class ComposeDisplay : TripleDisplay
{
    [Child("ImageMidBg/SlotBlessed")] Rows scrollButtons;
    [Child("ImageMidBg/TextNotUseBlessScroll")] SceneObject noScrolls;
    [Child("ButtonHelp")] Button help;

    public static Item[] Scrolls => [.. Config.ItemList.Where(item => item.ItemType == ItemKind.BlessScroll)];

    /// <summary>By how many of the three gears are blessed, of 10000.</summary>
    public static int[] BlessRates =>
        [0, Config.GameConfig.GearComposeBlessRate1, Config.GameConfig.GearComposeBlessRate2, Config.GameConfig.GearComposeBlessRate3];

    /// <summary>A server may do without them.</summary>
    static bool HasScrolls => Config.GameConfig.BlessScrollEnabled;

    int BlessedCount => Chosen.Count(gear => gear.IsBlessed);
    Cost Price => new(Money.MagicPowder, Gear == null ? 0 : Config.GearComposeRecipeList.Get(Gear.Tier + 1).MagicPowder);

    protected override void Wake()
    {
        base.Wake();
        (scrollButtons.Object.Active, help.Object.Active, noScrolls.Active) = (HasScrolls, HasScrolls, !HasScrolls);
        help.Does(() => Page.OpenDialog<ComposeHelp>("HelpPopup"));
    }

    // --- Choosing ---

    public override bool Offers(HeroGear gear) => Gear == null
        ? gear is { GearType: < GearKind.Emblem, Tier: < GearRank.LastPlainTier, Gear.IsUltimateGear: false }
            && Config.GearComposeRecipeList.Find(gear.Tier + 1) != null
        : !Chosen.Contains(gear) && Matches(gear);

    bool Matches(HeroGear gear) => gear.Grade == Gear.Grade && (gear.CharacterId < 1
        ? gear.GearId == Gear.GearId
        : (gear.Tier, gear.GearType, gear.CharacterId) == (Gear.Tier, Gear.GearType, Gear.CharacterId));

    protected override bool IsStillFit() => Chosen.All(Has);

    protected override void Take(HeroGear gear)
    {
        if (Gear == null) TakeMain(gear);
        else if (subGear1 == null) subGear1 = gear;
        else subGear2 = gear;
    }

    /// <summary>The least of its like fill the other two slots by themselves, and those that are dear only if there are no others.</summary>
    void TakeMain(HeroGear gear)
    {
        Gear = gear;
        List.Begin(this);
        var least = List.Gears.Reverse().OrderBy(like => like.IsDear).ToList();
        (subGear1, subGear2) = (least.ElementAtOrDefault(0), least.ElementAtOrDefault(1));
    }

    /// <summary>Nothing raises a gear's grade, so the way there only makes it the main gear.</summary>
    protected override GearShortCuts ShortCuts(HeroGear gear) => base.ShortCuts(gear) with
    {
        Rare = () =>
        {
            if ((subGear1 ?? subGear2) == null) TakeMain(gear);
            else Gear = gear;
            Refresh();
        },
    };

    public override void Conclude(HeroGear gear, bool isSuccess)
    {
        Assistant = null;
        if (Chosen.Contains(gear)) InitDisplay();
    }

    // --- Showing ---

    protected override void Draw()
    {
        base.Draw();
        bool isComplete = Chosen.Length == 3;
        Place(resultSlot, isComplete ? Gear : null, change: Compose);
        (resultSlot.Glows, resultSlot.Cell.Tapped) = (isComplete, null);

        string chance = Say("A05_TXT_071", BlessRates[BlessedCount] / 100);
        if (HasScrolls)
        {
            OfferAssistants(scrollButtons, Scrolls);
            chance += Dye.Green(" " + Say("A05_TXT_027", (Assistant?.Value1 ?? 0) / 100.0));
        }
        ShowTerms(Price, chance);
    }

    /// <summary>The result shows a blessing only where it is certain.</summary>
    void Compose()
    {
        if (BlessedCount < 3) Gear.ClearBlessing();
        (Gear.GearId, Gear.Owned) = (Gear.NextTierGearId, Chosen.Any(gear => gear.Owned));
    }

    protected override GearWork Work => new(Gear, Compose) { UsedUp = [subGear1, subGear2] };

    protected override string Terms => "A05_TXT_239";

    protected override void Begin()
    {
        int scrollId = Assistant?.ItemId ?? 0;
        AskAndSend(new(Price, EnchantResource.OneOf(scrollId)), () => ((PopupRefineryControl)Page.Hub).SendComposeGearEvent
            .Raise(Gear.AccountHeroGearId, subGear1.AccountHeroGearId, subGear2.AccountHeroGearId, UseOwned, scrollId));
    }
}

/// <summary>Tells what blessed gear and bless scrolls add to the chance of a blessing.</summary>
public sealed partial class ComposeHelp : Behaviour
{
    [Child("PopupBackground/ButtonClose")] Button close;

    protected override void Wake()
    {
        close.Does(Object.Destroy);
        foreach (var (line, rate) in ComposeDisplay.BlessRates[1..].Index()) Write($"CenterLeftText/Text{line}", rate);
        foreach (var (line, scroll) in ComposeDisplay.Scrolls.Take(3).Index()) Write($"CenterRightText/Text{line}", scroll.Value1);
    }

    void Write(string path, int rate) => Need<Text>($"PopupBackground/{path}").Content = Say("A05_TXT_237", rate / 100.0);
}
