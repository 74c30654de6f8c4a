using static Zererizoz.Protocol.ClientCommandName;

namespace Zererizoz.Client;

/// <summary>The shop of wishes: the draws, the warehouses of their prizes, and a page for each limited pick that is running.</summary>
public sealed partial class PopupGachaShopControl : Behaviour, IBagWindow
{
    const string Bundle = "gui_shop";
    public const int WarehouseTab = 1;
    const int DrawsTab = 0, PetsTab = 2, FirstEventTab = 3, Extender = 2, Sorter = 5;

    static readonly ClientCommandName[] DrawCommands =
        [kCommand_PickProduct, kCommand_PickTenProduct, kCommand_PickCostume, kCommand_PickTenCostume, kCommand_PickPet, kCommand_PickTenPet];
    static readonly ClientCommandName[] WarehouseCommands =
    [
        kCommand_PickWarehouseWithdrawItem, kCommand_PickPetWarehouseWithdraw, kCommand_ArrangePickWarehouse, kCommand_ArrangePickPetWarehouse,
        kCommand_ArrangeInventory, kCommand_ArrangePetInventory,
    ];

    [Child("PopupBackground/Toggles")] Tabs tabs;
    [Child("PopupBackground/ButtonClose")] Button close;
    [Child("FakeBackground")] SceneObject backdrop;

    public readonly Signal<int> ArrangeInventory = new();
    public readonly Signal<int, int> ExtendSlots = new();
    public readonly Signal SendBuyRentalBagEvent = new();

    readonly Dictionary<int, LimitedPickPage> eventPages = [];
    readonly WindowPart<LimitedPickHelp> help = new(Bundle, "PanelPopupLimitedPickDescription");
    PrizeListDialog prizeList;
    int lastListed = DrawId.Items;
    LimitedPickQuestion question;
    DrawBox box;
    (string Key, bool Loops) sceneMusic;

    public BagHost Host => BagHost.GachaShop;
    public Button CloseButton => close;
    public bool ShowsPets => tabs.Current == PetsTab;

    /// <summary>The day that the counts of the exchange belong to; null until they have come.</summary>
    public DateTime? ExchangedTime { get; private set; }

    public static bool IsDrawing => Array.Exists(DrawCommands, GameUI.IsUnanswered);

    /// <summary>No request of the window is under way. Any answer ends the wait, and so does a lost link.</summary>
    public static bool IsReceive => !IsDrawing && !Array.Exists(WarehouseCommands, GameUI.IsUnanswered);

    static InGame View => InGameController.Inst?.ControlledView as InGame;

    public void InitShopDisplay()
    {
        LimitedPickEvent[] running = [.. Config.LimitedPickEventList.Where(one => one.IsRunning)];
        tabs.Label([Say("A21_BTN_104"), Say("A21_BTN_105"), Say("A21_BTN_106"), .. running.Select(one => Say(one.NameKey))]);
        tabs.Page<DrawsPage>(DrawsTab, Bundle, "NewGacha_Display0", made: page => page.Fill(ListPrizes));
        tabs.Page<PickWarehousePage>(WarehouseTab, Bundle, "NewGacha_Display1", made: WireWarehouse);
        tabs.Page<PickPetWarehousePage>(PetsTab, Bundle, "NewGacha_Display2", made: page => page.Begin(Object));
        foreach (var (index, one) in running.Index()) AddEventTab(FirstEventTab + index, one);
        tabs.Show(DrawsTab);
    }

    public void DisplayMenuPage(int num) => tabs.Show(num);

    T Make<T>(string template) where T : Behaviour => Object.AddCopy(Bundle, template).Get<T>();

    /// <summary>The backdrop stays from one box to the next, unless the draw between them is refused.</summary>
    protected override void Frame()
    {
        backdrop.Active = box != null || (backdrop.Active && IsDrawing);
        if (!backdrop.Active) ResumeMusic();
    }

    protected override void Destroyed()
    {
        ClosePopupItemBox();
        ResumeMusic();
    }

    /// <summary>The tunes of a box don't loop, and would leave the place silent.</summary>
    void ResumeMusic()
    {
        if (sceneMusic.Key != null && View != null && DrawBox.IsOwnTune(View.PlayedBgmKey)) View.PlayBGM(sceneMusic.Key, sceneMusic.Loops);
        sceneMusic = default;
    }

    // --- Drawing ---

    /// <summary>The category whose prizes the player reads; null for none.</summary>
    internal StoreCategory Listed => prizeList == null ? null : DrawsPage.Categories.Find(category => category.CategoryId == prizeList.Category.Id);

    internal void ListPrizes(StoreCategory category)
    {
        if (prizeList != null) return;
        string template = DrawCategory.Of(category.CategoryId).IsFree ? "PopupFreeGachaDetail" : "PopupGachaDetail";
        prizeList = Object.AddCopy(Bundle, template, "PopupGachaDetail").Get<PrizeListDialog>();
        prizeList.Fill(category);
        Ui.DayChange.Begun.On(prizeList, () => prizeList.Fill(category));
        lastListed = category.CategoryId;
    }

    /// <summary>A video has earned a draw.</summary>
    public void ChangePickButton(int categoryId)
    {
        if (prizeList != null && prizeList.Category.Id == categoryId) prizeList.OfferFreeDraw();
    }

    public void UpdatePickProduct(DrawCategory category, InventorySlot[] drawn)
    {
        OpenBox(category, drawn.Select(slot => DrawnPrize.Of(slot, isCostume: category.Id == DrawId.Costumes)));
        UpdateInventorySlotAll();
    }

    public void UpdatePickPet(DrawCategory category, PetInventorySlot[] drawn)
    {
        OpenBox(category, drawn.Select(slot => DrawnPrize.Of(slot.HeroPet)));
        UpdateInventorySlotAll();
        UpdatePetWarehouseSlotAll();
    }

    /// <summary>Each result gets a new box. It lies above the windows and below the toasts.</summary>
    void OpenBox(DrawCategory category, IEnumerable<DrawnPrize> prizes)
    {
        ClosePopupItemBox();
        if (View != null && !DrawBox.IsOwnTune(View.PlayedBgmKey)) sceneMusic = (View.PlayedBgmKey, View.PlayedBgmLoop);
        box = Ui.TopCanvas.AddCopy(Bundle, "Gacha_PopupItemBox").Get<DrawBox>();
        box.Object.MoveFirst();
        box.Confirmed.On(this, ClosePopupItemBox);
        box.Open(category, [.. prizes], again: count => DrawAgain(category, count));
        backdrop.Active = true;
    }

    void DrawAgain(DrawCategory category, int count)
    {
        if (!IsReceive) return;
        if (category.IsFree) Ui.SendPickGacha(category.Id, count);
        else if (!category.Price(count).IsAffordable)
        {
            Config.SendTrackEvent("Abandon Shop");
            ClosePopupItemBox();
            if (category.Id == DrawId.Costumes && !InGameController.Inst.IsField) Ui.Tell("A28_TXT_139");
            else Ui.OpenGetWayPopup(ShortageItem.Dia, Ui.CloseGachaMarketPopup);
        }
        else if (category.Room < count) Ui.Tell("A21_TXT_061");
        else
        {
            ClosePopupItemBox();
            backdrop.Active = true;
            Ui.SendDraw(category, PickMethod.Dia, count);
        }
    }

    public void ClosePopupItemBox()
    {
        if (box != null) box.Object.Destroy();
        box = null;
    }

    public void CloseItemBoxButton()
    {
        if (box != null) box.HideButtons();
    }

    // --- The warehouses ---

    void WireWarehouse(PickWarehousePage page)
    {
        new BagOffers(this, SendBuyRentalBagEvent.Raise, slotNo => ExtendSlots.Raise(Extender, slotNo)).Serve(page.Bag);
        page.Begin(Object, arrangeBag: () => ArrangeInventory.Raise(Sorter));
    }

    public void UpdateInventorySlotAll() => tabs.Tell<PickWarehousePage>(page => page.Redraw());
    public void UpdatePetWarehouseSlotAll() => tabs.Tell<PickPetWarehousePage>(page => page.Redraw());

    // --- The points ---

    public void UpdatePickPointExchangeProductCountList(DateTime date)
    {
        ExchangedTime = date;
        tabs.Tell<PickPetWarehousePage>(page => page.RedrawExchange());
    }

    public void UpdatePickPointExchangeProductBuy(int productId, DateTime date)
    {
        if (ExchangedTime is { } known && date.Date != known.Date) ExchangeProduct.Recount(Config.PickPointExchangeProductList);
        if (Config.PickPointExchangeProductList.Find(productId) is { } product)
        {
            product.UpdateExchangedCount();
            Ui.OnDisplayMessage(product.News);
        }
        UpdatePickPointExchangeProductCountList(date);
        UpdateInventorySlotAll();
    }

    // --- The limited picks ---

    void AddEventTab(int tab, LimitedPickEvent one)
    {
        tabs[tab].Object.Active = one.Stock > 0;
        tabs[tab].Need<Image>("Icon").Sprite = one.Price(1).Money.Icon();
        tabs.Page<LimitedPickPage>(tab, Bundle, $"LimitedPick_Display{one.MoneyType}", made: page =>
        {
            eventPages[one.EventId] = page;
            page.Begin(one, isTotal => ClickPickButton(isTotal, one), OpenLimitedPickEventHelpPopup);
            Requests.SendLimitedPickEventInfo(one.EventId);
            Ui.DayChange.Begun.On(page, () => Requests.SendLimitedPickEventInfo(one.EventId));
        });
    }

    public void InitLimitedPickDisplay(LimitedPickEvent limitedPickEvent)
    {
        RefreshLimitedPickDisplay(limitedPickEvent);
        string seen = $"{limitedPickEvent.EventId}HelpPopup";
        bool isInView = eventPages.TryGetValue(limitedPickEvent.EventId, out var page) && page.Object.Active;
        if (!isInView || App.Preferences.Has(seen)) return;
        App.Preferences.Switch(seen, true);
        OpenLimitedPickEventHelpPopup();
    }

    public void RefreshLimitedPickDisplay(LimitedPickEvent limitedPickEvent)
    {
        if (eventPages.TryGetValue(limitedPickEvent.EventId, out var page)) page.Fill(limitedPickEvent);
    }

    void OpenLimitedPickEventHelpPopup() => help.Show(Object);

    void ClickPickButton(bool isTotal, LimitedPickEvent one)
    {
        Action<int> send = isTotal ? Ui.SendLimitedTotalPick : Ui.SendLimitedPick;
        if (LimitedPickQuestion.IsSilenced(one)) send(one.EventId);
        else if (question == null) (question = Make<LimitedPickQuestion>("PanelPopupLimitedPickConfirm")).Ask(one, isTotal, () => send(one.EventId));
    }

    public void OpenLimitedPickEventRewardPopup(bool isTotal, bool hasNoReward) => Make<LimitedPickResult>("PanelPopupLimitedPickReward")
        .Fill(hasNoReward ? [] : isTotal ? Config.LimitedPickEventPickResultList : [Config.LimitedPickEventPickResult]);
}
