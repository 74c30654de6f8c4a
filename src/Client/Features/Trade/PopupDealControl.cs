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
        Run(StartTimer);
    }

    IEnumerator<Wait> StartTimer()
    {
        for (int left = Config.GameConfig.TradeRequestDuration; left >= 0; left--)
        {
            timer.Content = Say("A22_TXT_011", left);
            yield return Wait.Seconds(1);
        }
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

    readonly WindowPart<DealQuestion> m_trnfRequest = new("gui_deal", "PopupDealRequest"), m_trnfRequested = new("gui_deal", "PopupDealRequested");
    readonly WindowPart<DealTable> m_trnfInven = new("gui_deal", "PopupDealInventory");

    BagOffers bagOffers;
    string m_selectedPlayerName;

    public BagHost Host => BagHost.Deal;
    public bool HasAskedOrAgreed => m_trnfRequest.Made != null || m_trnfInven.Made != null;
    public bool IsAsked => m_trnfRequested.Made != null;

    public void SelectedPlayerName(string sName) => m_selectedPlayerName = sName;

    public void DisplayRequest() => m_trnfRequest.Show(Object, panel => panel.Show($"{Say("A22_TXT_012", m_selectedPlayerName)}\n{Say("A22_TXT_013")}"));

    public void DisplayRequested() =>
        m_trnfRequested.Show(Object, panel => panel.Show($"{Say("A22_TXT_009", m_selectedPlayerName)}\n{Say("A22_TXT_010")}"));

    public void DisplayDealWindow()
    {
        m_trnfRequest.Hide();
        m_trnfRequested.Hide();
        m_trnfInven.Show(Object, table =>
        {
            table.Arrange.Does(() => ArrangeInventory.Raise(AsSorter));
            bagOffers = OnCreateCharacterPopup();
            table.ExtensionAsked.On(this, bagOffers.OfferSlots);
            table.Bag.RentalAsked.On(this, bagOffers.OfferRental);
            table.Begin(m_selectedPlayerName, InfoCard.Over(Object));
        });
    }

    BagOffers OnCreateCharacterPopup() => new(this, SendBuyRentalBagEvent.Raise, slotNo => ExtendInvenSlots.Raise(AsExtender, slotNo));

    // --- What the server tells. Before the table stands, it changes nothing. ---

    public void UpdateInventorySlotAll() => m_trnfInven.Tell(table => table.Bag.Redraw());
    public void UpdateDealMyInventorySlot(InventorySlot invenSlot, int nSlotNo) => m_trnfInven.Tell(table => table.Mine.Put(invenSlot, nSlotNo));
    public void UpdateDealTargetInventorySlot(InventorySlot invenSlot, int nSlotNo) => m_trnfInven.Tell(table => table.Other.Put(invenSlot, nSlotNo));
    public void UpdateInputGold(long gold) => m_trnfInven.Tell(table => table.Mine.Gold = gold);
    public void UpdateOtherInputGold(long gold) => m_trnfInven.Tell(table => table.Other.Gold = gold);
    public void UpdateLockDeal() => m_trnfInven.Tell(table => table.LockOwn());
    public void OnTargetLockDeal() => m_trnfInven.Tell(table => table.Other.IsLocked = true);
    public void UpdateOnDeal() => m_trnfInven.Tell(table => table.IsConfirmed = true);
    public void UpdateOnDealCancel() => m_trnfInven.Tell(table => table.IsConfirmed = false);

    // --- Called by name only ---

    public static void OnAcceptButton() => Requests.SendTradeAccept();
    public static void OnInputGold(long gold) => Requests.SendTradeRegisterGold(gold);
}
