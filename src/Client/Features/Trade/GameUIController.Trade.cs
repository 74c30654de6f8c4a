namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventTradeAccept() => NotBuilt();
    public void EventTradeBegin(TradeBeginResponseBody body) => NotBuilt();
    public void EventTradeCancel() => NotBuilt();
    public void EventTradeComplete(SEBTradeCompleteEventBody body) => NotBuilt();
    public void EventTradeRegisterGold(TradeRegisterGoldResponseBody body) => NotBuilt();
    public void EventTradeRegisterInventory(TradeRegisterInventoryResponseBody body) => NotBuilt();
    public void ResponseTradeBegin() => NotBuilt();
    public void ResponseTradeCancel(TradeCancelResponseBody body) => NotBuilt();
    public void ResponseTradeDeleteInventory(TradeDeleteInventoryResponseBody body) => NotBuilt();
    public void ResponseTradeRegisterInventory(TradeRegisterInventoryResponseBody body) => NotBuilt();
    public void ResponseTradeReject() => NotBuilt();
    public void SendTradeAccept() => NotBuilt();
    public void SendTradeBegin(int nHeroId) => NotBuiltWindow();
    public void SendTradeCancel() => NotBuilt();
    public void SendTradeConfirm() => NotBuilt();
    public void SendTradeConfirmCancel() => NotBuilt();
    public void SendTradeDeleteInventory(int nSlotNo) => NotBuilt();
    public void SendTradeLock() => NotBuilt();
    public void SendTradeRegisterGold(long lGold) => NotBuilt();
    public void SendTradeRegisterInventory(int nCount, int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void SendTradeReject() => NotBuilt();
    public void TradeExceptionMessage(int nMessageIndex) => NotBuilt();
}

sealed class TradeRejectHandler(GameUIController ui) : ReplyHandler<TradeRejectResponseBody>(ui.ResponseTradeReject, log: "tradeReject");
