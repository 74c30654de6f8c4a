namespace Zererizoz.Client;

/// <summary>The question whether to trade, as the one who asks or the one who is asked sees it, with the seconds that are left.</summary>
public sealed partial class DealQuestion : Behaviour
{
    [Child("PopupBackground/Display/Text")] Text question;
    [Child("PopupBackground/Display/TextTimer")] Text timer;

    public void Show(string text)
    {
        question.Content = text;
        foreach (var button in Object.GetInChildren<Button>())
            button.Does(button.Name == "ButtonOk" ? Requests.SendTradeAccept : Ui.ClosePlayerTrading);
        Countdown.In(timer, left => Say("A22_TXT_011", left)).From(Config.GameConfig.TradeRequestDuration);
    }
}

/// <summary>A trade between two heroes, from the question to the last confirmation. Each stage is a panel that is made when it is reached.</summary>
public sealed partial class PopupDealControl : Behaviour, IBagWindow
{
    /// <summary>This window's numbers among those that show the bag.</summary>
    const int AsExtender = 3, AsSorter = 4;

    public readonly Signal<int> ArrangeInventory = new();
    public readonly Signal<int, int> ExtendInvenSlots = new();
    public readonly Signal SendBuyRentalBagEvent = new();

    readonly WindowPart<DealQuestion> outgoingRequest = new("gui_deal", "PopupDealRequest"), incomingRequest = new("gui_deal", "PopupDealRequested");
    readonly WindowPart<DealTable> dealTable = new("gui_deal", "PopupDealInventory");

    BagOffers bagOffers;
    string partnerName;

    public BagHost Host => BagHost.Deal;
    public bool HasAskedOrAgreed => outgoingRequest.Made != null || dealTable.Made != null;
    public bool IsAsked => incomingRequest.Made != null;

    public void SelectedPlayerName(string name) => partnerName = name;

    public void DisplayRequest() => outgoingRequest.Show(Object, panel => panel.Show($"{Say("A22_TXT_012", partnerName)}\n{Say("A22_TXT_013")}"));

    public void DisplayRequested() =>
        incomingRequest.Show(Object, panel => panel.Show($"{Say("A22_TXT_009", partnerName)}\n{Say("A22_TXT_010")}"));

    public void DisplayDealWindow()
    {
        outgoingRequest.Hide();
        incomingRequest.Hide();
        dealTable.Show(Object, table =>
        {
            table.Arrange.Does(() => ArrangeInventory.Raise(AsSorter));
            bagOffers = MakeBagOffers();
            table.Bag.ClosedTapped.On(this, slotNo =>
            {
                if (!table.IsConfirmed) bagOffers.OfferSlots(slotNo);
            });
            table.Bag.RentalAsked.On(this, bagOffers.OfferRental);
            table.Begin(partnerName, InfoCard.Over(Object));
        });
    }

    BagOffers MakeBagOffers() => new(this, SendBuyRentalBagEvent.Raise, slotNo => ExtendInvenSlots.Raise(AsExtender, slotNo));

    // --- What the server tells. Before the table stands, it changes nothing. ---

    public void UpdateInventorySlotAll() => dealTable.Tell(table => table.Bag.Redraw());
    public void UpdateDealMyInventorySlot(InventorySlot invenSlot, int slotNo) => dealTable.Tell(table => table.Mine.Put(invenSlot, slotNo));
    public void UpdateDealTargetInventorySlot(InventorySlot invenSlot, int slotNo) => dealTable.Tell(table => table.Other.Put(invenSlot, slotNo));
    public void UpdateInputGold(long gold) => dealTable.Tell(table => table.Mine.Gold = gold);
    public void UpdateOtherInputGold(long gold) => dealTable.Tell(table => table.Other.Gold = gold);
    public void UpdateLockDeal() => dealTable.Tell(table => table.LockOwn());
    public void OnTargetLockDeal() => dealTable.Tell(table => table.Other.IsLocked = true);
    public void UpdateOnDeal() => dealTable.Tell(table => table.IsConfirmed = true);
    public void UpdateOnDealCancel() => dealTable.Tell(table => table.IsConfirmed = false);

    // --- Called by name only ---

    public static void OnAcceptButton() => Requests.SendTradeAccept();
    public static void OnInputGold(long gold) => Requests.SendTradeRegisterGold(gold);
}
