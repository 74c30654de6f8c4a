namespace Zererizoz.Client;

/// <param name="AssistantItemId">0 for none.</param>
public sealed record UltimateComposition(string MainGearId, string SubGearId1, string SubGearId2, bool UseOwn, int AssistantItemId, bool IsProtectionUse);

/// <summary>The refinery of advanced heroes, in which ultimate gear is composed, awakened, enchanted and set with gems.</summary>
public sealed partial class PopupUltimateRefineryControl : RefineryHub, IBagWindow
{
    const int Compose = 0, Reinforce = 1;

    [Child("PopupBackground/ButtonRefinery")] Button refinery;
    [Child("PopupBackground/ButtonClose")] Button close;

    public readonly Signal<UltimateComposition> SendUltimateComposeGearEvent = new();
    public readonly Signal<string, bool, int> SendUltimateAwakeGearEvent = new();
    public readonly Signal<string, bool, bool> SendUltimateGearEnchantEvent = new();
    public readonly Signal<string, PDAccountHeroGearAttribute[]> SendUltimateGearEnchantResultSaveEvent = new();
    public readonly Signal<string, int, bool> SendUltimateGearGemEnchantEvent = new();
    public readonly Signal<int, bool> SendCreateGemEvent = new();
    public readonly Signal<List<InventorySlot>> SendGemExtractEvent = new();
    public readonly Signal<int, string> GoRefinery = new();
    public readonly Signal SendBuyRentalBagEvent = new();

    BagOffers bagOffers;

    public BagHost Host => BagHost.UltimateRefinery;

    protected override GameUI.Popup Code => GameUI.Popup.UltimateRefinery;

    protected override string Title => "A03_TXT_452";

    protected override HubPage[] Pages =>
        field ??= [new("UltimateEnchantRefinery", Title), new("UltimateReinforcementRefinery", Title), new("UltimateMakingRefinery", Title)];

    /// <summary>Opens the first page.</summary>
    public void InitButton()
    {
        refinery.Does(() => Leave(Ui.DirectOpenRefineryPopup));
        close.Does(() => Leave(Ui.OnCloseUltimateRefineryPopup));
        OpenPage(Compose);
    }

    public void ShortCutUltimateRefinery(int tabCode) => ShortCutRefinery(tabCode);

    /// <summary>Only composing, the ultimate enchant and the gem tab take a gear along.</summary>
    public override void ShortCutRefinery(int tabCode, string accountHeroGearId)
    {
        var (page, tab) = (tabCode / 10 - 1, tabCode % 10 - 1);
        OpenPage(page);
        if (page == Compose || (page == Reinforce && tab > 0)) Page.ShortCut(page == Compose ? 0 : tab, accountHeroGearId);
        Report(tabCode);
    }

    public override void GoToRefinery(int tabCode, string accountHeroGearId) => GoRefinery.Raise(tabCode, accountHeroGearId);

    public bool HasUnsavedOffer => Page != null && Page.Display is UltimateEnchantDisplay { HasOffer: true };

    public override void Leave(Action go)
    {
        if (HasUnsavedOffer) OpenAlert(Say("A05_TXT_909"), GameUI.DropUltimateOffer + go);
        else go();
    }

    // --- The bag ---

    public void BuyRentalBag() => (bagOffers ??= new(this, SendBuyRentalBagEvent.Raise)).OfferRental();

    public void UpdateInventorySlotAll()
    {
        if (Page != null) Page.Display.Refresh();
    }

    // --- Results ---

    public void UpdateUltimateComposeGear(HeroGear gear, bool isSuccess) => ShowResult<UltimateComposeDisplay>(gear, isSuccess);
    public void UpdateUltimateAwakeGear(HeroGear gear, bool isSuccess) => ShowResult<AwakeDisplay>(gear, isSuccess);
    public void UpdateUltimateGearEnchantResultSave(HeroGear gear) => ShowResult<UltimateEnchantDisplay>(gear, isSuccess: true);
    public void UpdateUltimateGearGemEnchant(HeroGear gear) => ShowResult<GearGemDisplay>(gear, isSuccess: true);
    public void UpdateCreateGem(bool isSuccess) => ShowResult<GemCreateDisplay>(null, isSuccess);
    public void UpdateGemExtract() => ShowResult<GemExtractDisplay>(null, isSuccess: true);

    public void UpdateUltimateGearEnchant(HeroGear gear, PDAccountHeroGearAttribute[] changedAttributes)
    {
        ShowResult<UltimateEnchantDisplay>(gear, isSuccess: true);
        ShowOffer(gear, changedAttributes);
    }

    public void ShowOffer(HeroGear gear, PDAccountHeroGearAttribute[] changedAttributes)
    {
        if (Page != null && Page.Display is UltimateEnchantDisplay display) display.ShowOffer(gear, changedAttributes);
    }

    // --- Called by name only ---

    public void UpdateCreateJewel() => UpdateCreateGem(isSuccess: true);
    public void UpdateCreateShiningOrichalcum() => UpdateCreateGem(isSuccess: true);
    public void UpdateCreateMarble(bool isSuccess) => UpdateCreateGem(isSuccess);
}

/// <summary>The page that composes ultimate gear.</summary>
public sealed partial class PopupUltimateEnchantControl : EnhancementPage
{
    protected override string DisplayTemplate => "UltimateEnchantDisplay";

    // --- Called by name only ---

    public void ShortCutCompose(string accountHeroGearId) => ShortCut(0, accountHeroGearId);
}

/// <summary>The page that awakens ultimate gear, enchants it and sets its gems.</summary>
public sealed partial class PopupUltimateReinforceControl : ReinforcePage
{
    protected override string DisplayTemplate => "UltimateReinforceDisplay";

    // --- Called by name only ---

    public void UpdateGearAttributeEnchant() => Display.Refresh();
    public void ShortCutUltimateReinforcement(string accountHeroGearId) => ShortCut(1, accountHeroGearId);
    public void ShortCutUltimateGemEnchant(string accountHeroGearId) => ShortCut(2, accountHeroGearId);
}

/// <summary>The page that breaks gems into pieces, and makes them of pieces.</summary>
public sealed partial class PopupUltimateMakingControl : MakingPage
{
    const int GemTab = 1;

    protected override string DisplayTemplate => "UltimateMakingDisplay";

    protected override CardOptions PanelOptions(HeroGear gear)
    {
        var options = base.PanelOptions(gear);
        return options with { HidesAwakening = true, ShortCuts = options.ShortCuts with { Runes = GoToGems } };

        void GoToGems()
        {
            ChangeDisplayMenuPage(GemTab);
            Choose(gear);
        }
    }
}
