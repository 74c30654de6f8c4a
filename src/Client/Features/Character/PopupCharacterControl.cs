namespace Zererizoz.Client;

/// <summary>
/// The character window: eight tabs, whose pages are made when they are first shown. It sends nothing itself; its pages raise its signals. News
/// reaches only the page in view, since each is filled anew when it comes back.
/// </summary>
public sealed partial class PopupCharacterControl : Behaviour, IBagWindow
{
    public const int StatsTab = 0, InventoryTab = 1, CostumeTab = 2, SkillTab = 3, TraditionTab = 4, FlightTab = 5, StarTab = 6, ResourceTab = 7;
    internal const string Bundle = "gui_popupcharacter";

    [Child("PopupBackground/Toggles")] Tabs tabs;
    [Child("CharacterModel")] ModelView heroModel;

    // --- Stats, skills, traditions and stars ---

    public readonly Signal<bool> ChangeAutoDistribute = new();
    public readonly Signal InitiateStats = new(), AcquireOrb = new(), AcquireTradition = new();

    /// <summary>What is added to strength, agility, stamina and intelligence.</summary>
    public readonly Signal<int, int, int, int> ChangeStats = new();

    public readonly Signal<AccountHeroSkill> LevelUpSkill = new();

    /// <summary>With the step whose next star shall be lit.</summary>
    public readonly Signal<Constellation, int> AcquireConstellation = new();

    public readonly Signal<Constellation> AcquireConstellationStep = new();

    // --- Gear and the bag; the values are those of the small pages' signals ---

    public readonly Signal<int, string> PutOnGear = new(), GoRefinery = new(), GoUltimateRefinery = new();
    public readonly Signal<int> TakeOffGear = new(), ArrangeInventory = new();
    public readonly Signal<int, bool> IdentifyGear = new();
    public readonly Signal<int, int, bool> UseHeroItem = new(), SellHeroItem = new(), SplitHeroItem = new(), DisassembleCostumeTicket = new();
    public readonly Signal<int, int> ExtendSlots = new(), SendExtraInventoryWithdrawEvent = new();
    public readonly Signal SendBuyRentalBagEvent = new(), UpdateMenuActivationByLevelEvent = new();

    /// <summary>With the ids, and whether the player was asked.</summary>
    public readonly Signal<string, bool> DisassembleGear = new();

    // --- Costumes and the mount ---

    public readonly Signal<int> CostumeEnchant = new(), CostumeEquip = new(), DisassembleCostume = new();
    public readonly Signal CostumeUnequip = new(), OpenCostumeCollectionEvent = new();
    public readonly Signal<bool> CostumeVisibilityChange = new();
    public readonly Signal<MountTier> EnchantMount = new(), EvolveMount = new();
    public readonly Signal<int> SendMountBreathEnchantEvent = new(), SendMountBreathEvolveEvent = new();

    /// <summary>With the enchant, and the gold that its next step takes.</summary>
    public readonly Signal<int, int> SendMountAdditionalEnchantEvent = new();

    // --- For all pages ---

    public readonly Signal<int> GoResource = new();
    public readonly Signal<string> DisplayMessage = new();
    public readonly Signal<string, ToastType, GameUI.ToastPosition> DisplayToast = new();

    /// <summary>With a question, what a yes does, and what a no does.</summary>
    public readonly Signal<string, Action, Action> Confirm = new();

    /// <summary>Seconds until the next potion can be drunk; negative while there is no wait.</summary>
    public float HpCoolTime { get; set; } = -1;

    public BagHost Host => BagHost.Character;

    protected override void Wake()
    {
        for (int tab = StatsTab; tab <= ResourceTab; tab++) tabs.Page<CharacterPage>(tab, Bundle, $"Display{tab}", shown: page => page.Enter());
        tabs[FlightTab].Object.Active = Ui.IsMenuActivated(MenuNo.Flight);
        tabs[StarTab].Object.Active = Ui.IsMenuActivated(MenuNo.Constellations);
        MarkSkillTab();
        this.Follow(() => Hero.AccountHeroSkillList.Exists(SkillPage.CanGrowNow), MarkSkillTab);
        UpdateFlightToggle();
    }

    public void SelectLeftMenu(int tab)
    {
        if (tab is >= StatsTab and <= ResourceTab && tab != tabs.Current) tabs.Show(tab);
    }

    void MarkSkillTab() => tabs.SetNotice(SkillTab, Hero.AccountHeroSkillList.Exists(SkillPage.CanGrowNow));

    internal void UpdateSkillAlarm() => tabs.SetNotice(SkillTab, Hero.AccountHeroSkillList.Exists(SkillPage.CanGrow));

    void UpdateFlightToggle() => tabs.SetNotice(FlightTab, GameUI.CheckMountUpgrade());

    /// <summary>The one model of the hero moves to the page that wants it. It wears the costume even if he hides it in the world.</summary>
    internal void ShowHero(SceneObject place, int costumeId)
    {
        heroModel.Object.SetParent(place, keepPlacement: false);
        heroModel.Object.Rectangle.Fill();
        heroModel.Object.Active = true;
        heroModel.ShowHero(HeroLook.Of(Hero) with { CostumeId = costumeId });
    }

    // --- News of the bag and of what is worn ---

    public void UpdateInventorySlot(int slotNo, bool isExtraSlot)
    {
        tabs.TellShown<InventoryPage>(page => page.Redraw(slotNo, isExtraSlot));
        UpdateFlightToggle();
    }

    public void UpdateInventorySlotAll()
    {
        UpdateCurrentDiaplay();
        UpdateFlightToggle();
    }

    public void UpdateCurrentDiaplay() => tabs.TellShown<InventoryPage>(page => page.Redraw());
    public void UpdatePatternScroll() => tabs.TellShown<InventoryPage>(page => page.DrawPattern());
    public void CloseDisassemble() => tabs.TellShown<InventoryPage>(page => page.CloseDisassemble());

    // --- News of growth ---

    public void UpdateStats() => tabs.TellShown<StatPage>(page => page.DisplayStatCharacterStats());
    public void UpdateStatAutoDistribution() => tabs.TellShown<StatPage>(page => page.ShowSwitch());

    /// <summary>The player reads of the gain on any page.</summary>
    public void UpdateLevelUpSkill(AccountHeroSkill skill)
    {
        tabs.TellShown<SkillPage>(page => page.Celebrate(skill));
        UpdateSkillAlarm();
        DisplayToast.Raise(SkillPage.GainOf(skill), ToastType.Skill, GameUI.ToastPosition.BattlePower);
    }

    public void UpdateAcquireTradition()
    {
        tabs.TellShown<TraditionPage>(page => page.Enter());
        Pages.OpenTraditionResult();
    }

    public void UpdateAcquireConstellation(bool isSuccess) => tabs.TellShown<ConstellationPage>(page => page.ShowAttempt(isSuccess));
    public void UpdateAcquireConstellationStep(int step) => tabs.TellShown<ConstellationPage>(page => page.ShowNewStep(step));
    public void TutorialSelectConstellation() => tabs.TellShown<ConstellationPage>(page => page.DisplayConstellationInfo(Config.ConstellationList[0]));

    // --- News of costumes and the mount ---

    /// <param name="choosesWorn">otherwise the chosen costume stays.</param>
    public void DisplayCostume(bool choosesWorn) => tabs.TellShown<CostumePage>(page => page.Show(choosesWorn));

    public void UpdateCostumeEnchant() => tabs.TellShown<CostumePage>(page => page.Celebrate());

    /// <summary>Stops the automatic enchanting of the mount.</summary>
    public void OffToggle() => tabs.TellShown<FlightPage>(page => page.StopAuto());

    public void UpdateEnchantMount()
    {
        tabs.TellShown<FlightPage>(page => page.ShowOwnMount());
        UpdateFlightToggle();
    }

    public void UpdateEvolveMount(bool isJackpot)
    {
        if (isJackpot) ResultEffect.Play(Attempt.Jackpot);
        UpdateEnchantMount();
    }

    /// <summary>A breath or an additional enchant has grown.</summary>
    public void UpdateMountReinforcement()
    {
        tabs.TellShown<FlightPage>(page => page.RedrawPanels());
        UpdateFlightToggle();
    }

    // --- Called by name only ---

    public void RefreshInventory(List<int> changedSlotNoList, bool isExtraSlot) => changedSlotNoList.ForEach(no => UpdateInventorySlot(no, isExtraSlot));
    public void DisplaySkills() => tabs.TellShown<SkillPage>(page => page.Enter());
}
