namespace Zererizoz.Client;

/// <summary>The window in which gear is enchanted, composed and inherited, and marbles are made.</summary>
public sealed partial class PopupRefineryControl : RefineryHub
{
    const int Reinforce = 0, Compose = 1, Inherit = 2, Making = 3, RuneTab = 2;

    [Child("PopupBackground/ButtonUltimateRefinery")] Button ultimate;

    public readonly Signal<string, bool, bool, int> SendEnchantGearEvent = new();
    public readonly Signal<string, string, int, bool> SendUltimateGearNormalEnchantEvent = new();
    public readonly Signal<string, bool> SendEnchantGearElementalEvent = new();
    public readonly Signal<string, int, bool> SendEnchantRuneEvent = new();
    public readonly Signal<string, string, string, bool, int> SendComposeGearEvent = new();
    public readonly Signal<int, bool> SendCreateJewelEvent = new();

    protected override GameUI.Popup Code => GameUI.Popup.Refinery;

    protected override HubPage[] Pages { get; } =
    [
        new("ReinforcementRefinery", "A05_NAME_002", Menu: MenuNo.Refinery), new("EnchantRefinery", "A05_NAME_004"),
        new("InheritRefinery", "A05_NAME_005", Menu: MenuNo.Inheritance), new("MakingRefinery", "A05_NAME_006", FirstTab: 3, MenuNo.Crafting),
    ];

    protected override string Title => "A05_NAME_001";

    /// <summary>Opens the first page.</summary>
    public void InitButton()
    {
        ultimate.Object.Active = Hero.IsAdvanced;
        ultimate.Does(Ui.DirectOpenUltimateRefineryPopup);
        OpenPage(Ui.IsMenuActivated(MenuNo.Refinery) ? Reinforce : Compose);
    }

    /// <summary>
    /// The making page has no work for gear: runes are the reinforce page's. The compose page has one tab, whatever the index says.
    /// The inherit page takes no gear along.
    /// </summary>
    public override void ShortCutRefinery(int tabCode, string accountHeroGearId)
    {
        var (page, tab) = (tabCode / 10 - 1, tabCode % 10 - 1);
        if (page == Making) (page, tab) = (Reinforce, RuneTab);
        if (page == Compose) tab = 0;
        if (OpenPage(page) && page != Inherit) Page.ShortCut(tab, accountHeroGearId);
        Report(tabCode);
    }

    // --- Results ---

    public void UpdateEnchantGear(HeroGear gear, bool isSuccess) => ShowResult<EnchantGearDisplay>(gear, isSuccess);
    public void UpdateGearAttributeEnchant(HeroGear gear) => ShowResult<ElementalDisplay>(gear, isSuccess: true);
    public void UpdateGearRuneEnchant(HeroGear gear, bool isSuccess) => ShowResult<RuneDisplay>(gear, isSuccess);
    public void UpdateComposeGear(HeroGear gear) => ShowResult<ComposeDisplay>(gear, isSuccess: true);
    public void UpdateInheritGear(HeroGear source, bool isSuccess) => ShowResult<InheritDisplay>(source, isSuccess);
    public void UpdateCreateItem(bool isSuccess) => ShowResult<ItemMakingDisplay>(null, isSuccess);

    // --- Called by name only ---

    /// <summary>Leads to the marbles.</summary>
    public void ShortCutMarble() => ShortCutRefinery(RefineryTabs.Marbles);
}

/// <summary>The page that raises a gear's enchant level, its elemental level and its runes.</summary>
public sealed partial class PopupReinforceControl : ReinforcePage
{
    protected override string DisplayTemplate => "ReinforceDisplay";

    protected override int MenuOf(int tab) => tab switch { 1 => MenuNo.Elements, 2 => MenuNo.Runes, _ => 0 };
}

/// <summary>The page that composes.</summary>
public sealed partial class PopupEnchantControl : EnhancementPage
{
    protected override string DisplayTemplate => "EnchantDisplay";

    // --- Called by name only ---

    public void ShortCutCompose(string accountHeroGearId) => ShortCut(0, accountHeroGearId);
}

/// <summary>The page that hands levels and runes on. Its menu has one entry for its three tabs, whose buttons are on the displays.</summary>
public sealed partial class PopupInheritControl : EnhancementPage
{
    protected override string DisplayTemplate => "InheritDisplay";

    protected override bool HasTab(int tab) => tab is >= 0 and < 3;

    // --- Called by name only ---

    public void ChangeDisplayByButton(int tab) => ChangeDisplayMenuPage(tab);
}

/// <summary>The page that makes marbles.</summary>
public sealed partial class PopupMakingControl : MakingPage
{
    protected override string DisplayTemplate => "MakingDisplay";

    protected override CardOptions PanelOptions(HeroGear gear)
    {
        var options = base.PanelOptions(gear);
        return options with
        {
            ShortCuts = options.ShortCuts with
            {
                Runes = WayTo(RefineryTabs.RuneSockets, gear),
                Ultimate = WayToUltimate(UltimateRefineryTabs.Enchant),
                Gem = WayToUltimate(UltimateRefineryTabs.Gems),
            },
        };

        Action WayToUltimate(int tabCode) => () => Hub.GoUltimateRefinery.Raise(tabCode, gear.AccountHeroGearId);
    }

    // --- Called by name only ---

    public void ShortCutMarble() => ChangeDisplayMenuPage(3);
}
