namespace Zererizoz.Client;

// Trading with another hero. Only the server ends a trade: whoever wants the window gone asks for that, and waits.
public sealed partial class GameUI
{
    static readonly Window<PopupDealControl> DealWindow = new("gui_deal", "PanelPopupDeal") { StaysOpen = true, CloseButtons = [], IsNotBuilt = true };

    /// <summary>What waits for its reply: the bag's slot that is offered or the trade's slot that is taken back, and the gold.</summary>
    internal int m_nSlotNo;
    internal long m_lGold;

    public PopupDealControl m_popDealCtrl => Find(DealWindow);

    // --- Asking ---

    /// <summary>With the selected hero.</summary>
    public void OpenPlayerTrading()
    {
        var (hero, level) = (Config.SelectedPlayCharacter, Config.GameConfig.TradeAvailableLevel);
        if (!Config.GameConfig.IsTradeAvailable) Refuse("A02_TXT_061");
        else if (hero.InDungeonInfo.Location != PlayerLocation.Town)
        {
            Refuse("A22_TXT_035");
            CloseTargetPlayerMenu();
            WhenOpen(DetailWindow, detail => detail.RevivalCamera());
        }
        else if (hero.TotalLevel < level) OnDisplayMessage(Say("A24_TXT_068", level));
        else if (m_selectedAccountHero.TotalLevel < level) OnDisplayMessage(Say("A24_TXT_069", level));
        else SendTradeBegin(m_selectedAccountHero.AccountHeroId);
    }

    public void SendTradeBegin(int nHeroId) => _controller.SendTradeBegin(nHeroId);
    public void SendTradeAccept() => _controller.SendTradeAccept();
    public void SendTradeReject() => _controller.SendTradeReject();

    public void UpdateTradeBegin() => BeginTrade(deal =>
    {
        deal.SelectedPlayerName(m_selectedAccountHero.Name);
        deal.DisplayRequest();
    });

    public void EventTradeBegin(string name) => BeginTrade(deal =>
    {
        deal.OtherPlayerName(name);
        deal.SelectedPlayerName(name);
        deal.DisplayRequested();
    });

    void BeginTrade(Action<PopupDealControl> show)
    {
        StopForTrade();
        OpenDealPopup();
        WhenOpen(DealWindow, show);
    }

    public void UpdateTradeAccept()
    {
        StopForTrade();
        WhenOpen(DealWindow, deal => deal.DisplayDealWindow());
    }

    public void UpdateEventTradeAccept() => UpdateTradeAccept();

    static void StopForTrade()
    {
        var player = InGameController.Inst.FindPlayer();
        if (player != null) player.playerControl.StopAuto(false);
    }

    // --- The window ---

    public void OpenDealPopup() => Open(DealWindow, window =>
    {
        Log.Info("OpenPlayerTrading");
        window.ArrangeInventory.On(this, OnArrangeInventory);
        window.ExtendInvenSlots.On(this, OnExtendSlots);
        window.PlaySound.On(this, PlaySound);
        window.SendBuyRentalBagEvent.On(this, SendBuyRentalBag);
        m_nPopup = 0;
        PopupClear.Raise();
        PopupClear.On(window, ClosePlayerTrading);
        CloseTargetPlayerMenu();
    });

    /// <summary>The way out depends on how far the trade has come.</summary>
    public void ClosePlayerTrading() => WhenOpen(DealWindow, deal =>
    {
        if (deal.Find("PopupDealInventory") != null || deal.Find("PopupDealRequest") != null) SendTradeCancel();
        else if (deal.Find("PopupDealRequested") != null) SendTradeReject();
        else CloseDealPopup();
    });

    public void CloseDealPopup() => Close(DealWindow);

    // --- What the hero offers: one change at a time, for the replies don't say which they mean ---

    static bool IsTradeSlotChanging =>
        IsUnanswered(ClientCommandName.kCommand_TradeRegisterInventory) || IsUnanswered(ClientCommandName.kCommand_TradeDeleteInventory);

    public void SendTradeRegisterInventory(int nCount, int nSlotNo, bool bIsExtraSlot)
    {
        if (IsTradeSlotChanging) return;
        m_nSlotNo = nSlotNo;
        _controller.SendTradeRegisterInventory(nCount, nSlotNo, bIsExtraSlot);
    }

    /// <param name="nSlotNo">of the trade.</param>
    public void UpdateTradeRegisterInventory(InventorySlot invenSlot, int nSlotNo, bool isRegisterd, bool bIsExtraSlot) => WhenOpen(DealWindow, deal =>
    {
        deal.UpdateDealMyInventorySlot(invenSlot, nSlotNo);
        deal.UpdateInventorySlot(m_nSlotNo, isRegisterd, bIsExtraSlot);
    });

    public void SendTradeDeleteInventory(int nSlotNo)
    {
        if (IsTradeSlotChanging) return;
        m_nSlotNo = nSlotNo;
        _controller.SendTradeDeleteInventory(nSlotNo);
    }

    /// <param name="nSlotNo">of the bag, where the thing has gone back to.</param>
    public void UpdateTradeDeleteInventory(int nSlotNo, bool bIsExtraSlot) => WhenOpen(DealWindow, deal =>
    {
        deal.UpdateInventorySlot(nSlotNo, false, bIsExtraSlot);
        deal.UpdateDealMyInventorySlot(null, m_nSlotNo);
    });

    public void SendTradeRegisterGold(long gold)
    {
        if (IsUnanswered(ClientCommandName.kCommand_TradeRegisterGold)) return;
        m_lGold = gold;
        _controller.SendTradeRegisterGold(gold);
    }

    public void UpdateTradeRegisterGold() => WhenOpen(DealWindow, deal => deal.UpdateInputGold(m_lGold));

    // --- What the other offers ---

    public void UpdateEventTradeRegisterInventory(InventorySlot invenSlot, int nTradeSlotNo) =>
        WhenOpen(DealWindow, deal => deal.UpdateDealTargetInventorySlot(invenSlot, nTradeSlotNo));

    public void UpdateEventDeleteInventory(int nTradeSlotNo) => UpdateEventTradeRegisterInventory(null, nTradeSlotNo);
    public void UpdateEventTradeRegisterGold(long gold) => WhenOpen(DealWindow, deal => deal.UpdateOtherInputGold(gold));

    // --- Agreeing ---

    public void SendTradeLock() => _controller.SendTradeLock();
    public void SendTradeConfirm() => _controller.SendTradeConfirm();
    public void SendTradeConfirmCancel() => _controller.SendTradeConfirmCancel();
    public void UpdateTradeLock() => WhenOpen(DealWindow, deal => deal.UpdateLockDeal());
    public void UpdateEventTradeLock() => WhenOpen(DealWindow, deal => deal.OnTargetLockDeal());
    public void UpdateTradeConfirm() => WhenOpen(DealWindow, deal => deal.UpdateOnDeal());
    public void UpdateTradeConfirmCancel() => WhenOpen(DealWindow, deal => deal.UpdateOnDealCancel());

    // --- The end ---

    public void SendTradeCancel() => _controller.SendTradeCancel();
    public void UpdateTradeCancel() => CloseDealPopup();
    public void UpdateEventTradeCancel() => CloseDealPopup();
    public void UpdateTradeReject() => CloseDealPopup();

    public void UpdateEventTradeReject()
    {
        CloseDealPopup();
        Refuse("A22_TXT_037");
    }

    public void UpdateEventTradeComplete()
    {
        OnDisplayMessage(Config.Dic["A22_TXT_017"]);
        CloseDealPopup();
        if (_controller.MarbleInventorySlotList.Count > 0) OpenMarblePopup();
    }
}
