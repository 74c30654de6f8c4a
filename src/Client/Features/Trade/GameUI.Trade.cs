namespace Zererizoz.Client;

// Trading with another hero. Only the server ends a trade: whoever wants the window gone asks for that, and waits.
public sealed partial class GameUI
{
    static readonly Window<PopupDealControl> DealWindow = new("gui_deal", "PanelPopupDeal") { StaysOpen = true, CloseButtons = [] };

    // --- Asking ---

    /// <summary>With the selected hero.</summary>
    public void OpenPlayerTrading()
    {
        var (hero, level) = (Hero, Config.GameConfig.TradeAvailableLevel);
        if (!Config.GameConfig.IsTradeAvailable) Tell("A02_TXT_061");
        else if (Whereabouts.ByServer != PlayerLocation.Town)
        {
            Tell("A22_TXT_035");
            TargetPanels.CloseTargetPlayerMenu();
            WhenOpen(DetailWindow, detail => detail.RevivalCamera());
        }
        else if (hero.TotalLevel < level) Tell("A24_TXT_068", level);
        else if (TargetPanels.SelectedHero.TotalLevel < level) Tell("A24_TXT_069", level);
        else Requests.SendTradeBegin(TargetPanels.SelectedHero.AccountHeroId);
    }

    /// <summary>Whoever has gone to another scene meanwhile doesn't trade.</summary>
    public void UpdateTradeBegin(AccountHero partner)
    {
        if (partner == null || IsSceneChanging || Whereabouts.ByServer != PlayerLocation.Town)
        {
            Requests.SendTradeCancel();
            return;
        }
        BeginTrade(deal =>
        {
            deal.SelectedPlayerName(partner.Name);
            deal.DisplayRequest();
        });
    }

    public void EventTradeBegin(string name) => BeginTrade(deal =>
    {
        deal.SelectedPlayerName(name);
        deal.DisplayRequested();
    });

    void BeginTrade(Action<PopupDealControl> show)
    {
        StopForTrade();
        OpenDealPopup();
        WhenOpen(DealWindow, deal =>
        {
            BringToFront(deal.Object);
            show(deal);
        });
    }

    public void UpdateTradeAccept()
    {
        StopForTrade();
        WhenOpen(DealWindow, deal => deal.DisplayDealWindow());
    }

    static void StopForTrade()
    {
        var player = InGameController.Inst.FindPlayer();
        if (player != null) player.Control.StopAuto(false);
    }

    // --- The window ---

    public void OpenDealPopup() => Open(DealWindow, window =>
    {
        Log.Info("OpenPlayerTrading");
        window.ArrangeInventory.On(this, OnArrangeInventory);
        window.ExtendInvenSlots.On(this, OnExtendSlots);
        window.SendBuyRentalBagEvent.On(this, Requests.SendExtraInventoryPurchase);
        CloseWindows();
        PopupClear.On(window, ClosePlayerTrading);
        TargetPanels.CloseTargetPlayerMenu();
    });

    /// <summary>The way out depends on how far the trade has come.</summary>
    public void ClosePlayerTrading() => WhenOpen(DealWindow, deal =>
    {
        if (deal.HasAskedOrAgreed) Requests.SendTradeCancel();
        else if (deal.IsAsked) Requests.SendTradeReject();
        else CloseDealPopup();
    });

    public void CloseDealPopup() => Close(DealWindow);

    // --- What the hero offers ---

    /// <param name="slotNo">of the trade.</param>
    public void UpdateTradeRegisterInventory(InventorySlot invenSlot, int slotNo) => WhenOpen(DealWindow, deal =>
    {
        deal.UpdateDealMyInventorySlot(invenSlot, slotNo);
        deal.UpdateInventorySlotAll();
    });

    public void UpdateTradeDeleteInventory(int tradeSlotNo) => UpdateTradeRegisterInventory(null, tradeSlotNo);
    public void UpdateTradeRegisterGold(long gold) => WhenOpen(DealWindow, deal => deal.UpdateInputGold(gold));

    // --- What the other offers ---

    public void UpdateEventTradeRegisterInventory(InventorySlot invenSlot, int tradeSlotNo) =>
        WhenOpen(DealWindow, deal => deal.UpdateDealTargetInventorySlot(invenSlot, tradeSlotNo));

    public void UpdateEventDeleteInventory(int tradeSlotNo) => UpdateEventTradeRegisterInventory(null, tradeSlotNo);
    public void UpdateEventTradeRegisterGold(long gold) => WhenOpen(DealWindow, deal => deal.UpdateOtherInputGold(gold));

    // --- Agreeing ---

    public void UpdateTradeLock() => WhenOpen(DealWindow, deal => deal.UpdateLockDeal());
    public void UpdateEventTradeLock() => WhenOpen(DealWindow, deal => deal.OnTargetLockDeal());
    public void UpdateTradeConfirm() => WhenOpen(DealWindow, deal => deal.UpdateOnDeal());
    public void UpdateTradeConfirmCancel() => WhenOpen(DealWindow, deal => deal.UpdateOnDealCancel());

    // --- The end ---

    public void UpdateEventTradeReject()
    {
        CloseDealPopup();
        Tell("A22_TXT_037");
    }

    public void UpdateEventTradeComplete()
    {
        Tell("A22_TXT_017");
        CloseDealPopup();
        OfferNewItems();
    }

    // --- Called by name only ---

    public void UpdateEventTradeAccept() => UpdateTradeAccept();
    public void UpdateTradeCancel() => CloseDealPopup();
    public void UpdateEventTradeCancel() => CloseDealPopup();
    public void UpdateTradeReject() => CloseDealPopup();
}
