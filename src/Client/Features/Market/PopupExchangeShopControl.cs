using System.Globalization;

namespace Zererizoz.Client;

/// <summary>The player market: a tab to buy on, one to sell on, and the log. This file has the frame and the log.</summary>
public sealed partial class PopupExchangeShopControl : Behaviour, IBagWindow
{
    const string Bundle = "gui_exchangeshop";
    const int BrowseTab = 0, SellTab = 1, LogTab = 2, BothMoneys = 3;

    public readonly Signal<MarketSearch> SendSearchMarketProductsEvent = new();
    public readonly Signal<MarketOffer> SendAddMarketProductEvent = new();

    /// <summary>With the listing.</summary>
    public readonly Signal<Guid> SendGearDetailMarketProductEvent = new(), SendPetDetailMarketProductEvent = new(), SendBuyMarketProductEvent = new(),
        SendMarketProductEvent = new(), SendCancelMarketProductEvent = new(), SendReceivedMarketProductEvent = new();

    public readonly Signal SendMarketProductsEvent = new(), SendMarketProductLogsEvent = new(), SendArrangePetInventoryEvent = new(),
        SendBuyRentalBagEvent = new();

    public readonly Signal<int> SendArrangeInventoryEvent = new();
    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();
    public readonly Signal<ShortageItem, SceneObject> OpenGetWayEvent = new();

    [Child("PopupBackground/Toggles")] Tabs tabs;
    [Child("PopupBackground/Purses/Gold")] SceneObject goldPurse;
    [Child("PopupBackground/Purses/Dia")] SceneObject diaPurse;

    Rows log;

    /// <summary>The one currency of a market that has only one; null if it trades in both.</summary>
    public static WealthType? OnlyWealth =>
        (Config.MarketMoneyTypeServerSetting ? Config.MarketMoneyType : Config.GameConfig.MarketMoneyType) is > 0 and < BothMoneys and var type
            ? (WealthType)type : null;

    public BagHost Host => BagHost.Market;

    InfoCard Card => InfoCard.Over(Object);

    protected override void Wake()
    {
        (goldPurse.Active, diaPurse.Active) = (OnlyWealth != WealthType.Dia, OnlyWealth != WealthType.Gold);
        tabs.Page<MarketBrowsePage>(BrowseTab, Bundle, "Display0", shown: page => page.Enter());
        tabs.Page<MarketSellPage>(SellTab, Bundle, "Display1", shown: EnterSell);
        tabs.Page<SceneObject>(LogTab, Bundle, "Display2", page => log = page.Need<Rows>("ScrollView"), _ => SendMarketProductLogsEvent.Raise());
    }

    public void EntryAction()
    {
        tabs.Show(BrowseTab);
        SendMarketProductsEvent.Raise();
        Run(WatchSales);
    }

    internal void Toast(string key, params object[] values) => ToastingEvent.Raise(Say(key, values), 0, GameUI.ToastPosition.Center);

    /// <summary>Tells the player if there is none.</summary>
    bool HasRoomFor(ProductType type)
    {
        bool hasRoom = type == ProductType.Pet ? Hero.PetInventorySlotList.Count < Config.GameConfig.PetInventorySlotCount : Hero.UseableInventorySlotCount > 0;
        if (!hasRoom) Toast("A24_TXT_028");
        return hasRoom;
    }

    /// <summary>The market's cards have one button, and no way to the refinery.</summary>
    static CardOptions Options(CardButton button, HeroGear gear) =>
        new() { Layout = GearLayout.Popup, ShowsSkillBar = true, IsLocked = !gear?.GetGearEquipable(), Buttons = [button] };

    /// <summary>The listing that the player wanted to buy or to cancel has gone to somebody else.</summary>
    public void NotFoundProduct()
    {
        Browse.SendSearchMarketProducts();
        if (tabs.Current == SellTab) SendMarketProductsEvent.Raise();
    }

    public void UpdateMarketProductLogs(PDMarketProductLogItem[] entries)
    {
        if (log != null) log.Show(entries, (MarketProductView row, PDMarketProductLogItem entry) => FillLogEntry(row, entry));
    }

    static void FillLogEntry(MarketProductView row, PDMarketProductLogItem entry)
    {
        row.Show(MarketProduct.Of(entry));
        row.TintPrice(entry.logType switch { 1 => ColorUtility.Green, 2 => ColorUtility.Red, _ => ColorUtility.White });
        row.Object.Need<Text>("TextBuyer").Content = entry.name;
        row.Object.Need<Text>("TextDate").Content =
            DateTimeOffset.TryParse(entry.regTime, CultureInfo.InvariantCulture, out var time) ? time.DateTime.ToString("G", CultureInfo.CurrentCulture) : "";
    }
}
