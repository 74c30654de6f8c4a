namespace Zererizoz.Client;

/// <summary>Joins a main gear and two like it into one of the next tier. The more of them are blessed, the likelier it is to be.</summary>
public sealed partial class ComposeDisplay : GearDisplay
{
    const int MAX_TIER = 8, BlessScrollType = 54;

    [Child("SlotTopCenter")] WorkSlot mainSlot;
    [Child("SlotBotLeft")] WorkSlot firstSlot;
    [Child("SlotBotRight")] WorkSlot secondSlot;
    [Child("SlotMidCenter")] WorkSlot resultSlot;
    [Child("ImageMidBg/SlotBlessed")] Rows scrollButtons;
    [Child("ImageMidBg/TextNotUseBlessScroll")] SceneObject noScrolls;
    [Child("ButtonHelp")] Button help;

    HeroGear subGear1, subGear2;

    /// <summary>Null while none is chosen.</summary>
    Item scroll;

    public override string EquippedLabel => null;
    public override string InventoryLabel => "A05_BTN_050";
    protected override string UseOwnedPath => null;

    public static Item[] Scrolls => [.. Config.ItemList.Where(item => item.ItemType == BlessScrollType)];

    /// <summary>By how many of the three gears are blessed, of 10000.</summary>
    public static int[] BlessRates =>
        [0, Config.GameConfig.GearComposeBlessRate1, Config.GameConfig.GearComposeBlessRate2, Config.GameConfig.GearComposeBlessRate3];

    HeroGear[] Chosen => [.. ((HeroGear[])[Gear, subGear1, subGear2]).OfType<HeroGear>()];
    int BlessedCount => Chosen.Count(gear => gear.IsBlessed);
    Cost Price => new(Money.MagicPowder, Gear == null ? 0 : Config.GearComposeRecipeList.Get(Gear.Tier + 1).MagicPowder);

    protected override void Wake()
    {
        base.Wake();
        bool hasScrolls = Config.GameConfig.BlessScrollEnabled;
        (scrollButtons.Object.Active, help.Object.Active, noScrolls.Active) = (hasScrolls, hasScrolls, !hasScrolls);
        help.Does(() => Page.OpenDialog<ComposeHelp>("HelpPopup"));
    }

    // --- Choosing ---

    public override void InitDisplay()
    {
        (subGear1, subGear2) = (null, null);
        base.InitDisplay();
    }

    public override bool Offers(HeroGear gear) => Gear == null
        ? gear is { GearType: <= 500, Tier: < MAX_TIER, Gear.IsUltimateGear: false }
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

    /// <summary>The least of its like fill the other two slots by themselves.</summary>
    void TakeMain(HeroGear gear)
    {
        Gear = gear;
        List.Begin(this);
        (subGear1, subGear2) = (List.Gears.ElementAtOrDefault(^1), List.Gears.ElementAtOrDefault(^2));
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
        scroll = null;
        if (Chosen.Contains(gear)) InitDisplay();
    }

    // --- Showing ---

    protected override void Draw()
    {
        Fill(mainSlot, Gear, isAwaited: true, InitDisplay);
        Fill(firstSlot, subGear1, isAwaited: Gear != null, () => subGear1 = null);
        Fill(secondSlot, subGear2, isAwaited: subGear1 != null, () => subGear2 = null);
        bool isComplete = Chosen.Length == 3;
        Place(resultSlot, isComplete ? Gear : null, change: Compose);
        (resultSlot.Glows, resultSlot.Cell.Tapped) = (isComplete, null);

        scrollButtons.Show(Scrolls, (BlessScrollButton button, Item item) => button.Fill(item, item == scroll, () =>
        {
            scroll = item == scroll ? null : item;
            Draw();
        }));
        string added = Config.GameConfig.BlessScrollEnabled ? Dye.Green(" " + Say("A05_TXT_027", (scroll?.Value1 ?? 0) / 100.0)) : "";
        ShowTerms(Price, Say("A05_TXT_071", BlessRates[BlessedCount] / 100) + added);
    }

    /// <summary>The result shows a blessing only where it is certain.</summary>
    void Compose()
    {
        if (BlessedCount < 3) Gear.ClearBlessing();
        (Gear.GearId, Gear.Owned) = (Gear.NextTierGearId, Chosen.Any(gear => gear.Owned));
    }

    protected override void Apply()
    {
        if (Chosen is not [var main, var first, var second])
        {
            Toast("A05_TXT_176");
            return;
        }
        int scrollId = scroll?.ItemId ?? 0;
        bool binds = !main.Owned && scroll != null && Hero.GetItemCount(scrollId, owned: true) > 0;
        ManageEventSending(new(Price), [binds ? WillBind : null], () => ((PopupRefineryControl)Page.Hub).SendComposeGearEvent
            .Raise(main.AccountHeroGearId, first.AccountHeroGearId, second.AccountHeroGearId, UseOwned, scrollId));
    }
}

/// <summary>A bless scroll, which can be chosen while the hero has one.</summary>
public sealed partial class BlessScrollButton : Behaviour, IWakesFirst
{
    [Child("Cell")] ThingCell cell;
    [Child("TextName")] Text title;
    [Child("TextCount")] Text count;

    public void Fill(Item scroll, bool isChosen, Action toggled)
    {
        int held = Hero.GetItemCount(scroll.ItemId);
        cell.ShowItem(scroll.ItemId);
        (cell.IsChosen, cell.IsTicked, cell.IsCovered, cell.Tapped) = (isChosen, isChosen, held < 1, held < 1 ? null : toggled);
        (title.Content, count.Content) = (scroll.Name, Dye.ShortIf(held < 1, Say("A05_TXT_235", held)));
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
