/*
 * Connects the server's messages about a trade between two heroes to the methods of
 * GameUIController that show them. The reply handlers take the answers to this client's own
 * requests, and the event handlers take what the server reports unasked. The classes keep no
 * state: each constructor only hands its base a callback and a log name, and some replies add a
 * set of refusals. To add a message, pair its body type with a controller method in the same way.
 */
namespace Zererizoz.Client;

/// <summary>
/// The numbers for TradeRefusals aren't sorted and may repeat, as in (7, 4, 5) and (7, 7) below, so
/// don't sort them or drop doubles without reading that method.
/// </summary>
sealed class TradeBeginHandler(GameUIController ui)
    : ReplyHandler<TradeBeginResponseBody>(ui.ResponseTradeBegin, ui.TradeRefusals(1, 2, 3, 4, 8, 9), "tradeBegin");
/// <summary>
/// Passes no refusals. The log name has to be a named argument here, because it comes after the
/// optional refusals that are left out.
/// </summary>
sealed class TradeAcceptHandler(GameUIController ui) : ReplyHandler<TradeAcceptResponseBody>(ui.ResponseTradeAccept, log: "tradeAccept");
sealed class TradeRejectHandler(GameUIController ui) : ReplyHandler<TradeRejectResponseBody>(ui.ResponseTradeReject, log: "tradeReject");
sealed class TradeCancelHandler(GameUIController ui) : ReplyHandler<TradeCancelResponseBody>(ui.ResponseTradeCancel, log: "tradeCancel");
sealed class TradeLockHandler(GameUIController ui) : ReplyHandler<TradeLockResponseBody>(ui.ResponseTradeLock, ui.TradeRefusals(7), "tradeLock");
sealed class TradeConfirmHandler(GameUIController ui)
    : ReplyHandler<TradeConfirmResponseBody>(ui.ResponseTradeConfirm, ui.TradeRefusals(7, 4, 5), "tradeConfirm");

/// <summary>
/// The plus joins one more refusal to the trade's own: result 103 is paired with the text
/// A03_TXT_518, which only this request needs.
/// </summary>
sealed class TradeRegisterInventoryHandler(GameUIController ui) : ReplyHandler<TradeRegisterInventoryResponseBody>(
    ui.ResponseTradeRegisterInventory, ui.TradeRefusals(7, 7) + Toasts((103, "A03_TXT_518")), "tradeRegisterInventory");

sealed class TradeRegisterGoldHandler(GameUIController ui)
    : ReplyHandler<TradeRegisterGoldResponseBody>(ui.ResponseTradeRegisterGold, ui.TradeRefusals(7, 7), "tradeRegisterGold");

sealed class TradeDeleteInventoryHandler(GameUIController ui)
    : ReplyHandler<TradeDeleteInventoryResponseBody>(ui.ResponseTradeDeleteInventory, ui.TradeRefusals(7, 7), "tradeDeleteInventory");

sealed class TradeConfirmCancelHandler(GameUIController ui)
    : ReplyHandler<TradeConfirmCancelResponseBody>(ui.ResponseTradeConfirmCancel, ui.TradeRefusals(6, 7), "tradeConfirmCancel");

// --- Events ---

sealed class TradeBeginEventHandler(GameUIController ui) : ServerEventHandler<SEBTradeBeginEventBody>(ui.EventTradeBegin, log: ClassName);
/// <summary>
/// EventTradeAccept takes no argument, so a lambda drops the body. Handlers whose controller method
/// reads the body pass the method itself.
/// </summary>
sealed class TradeAcceptEventHandler(GameUIController ui) : ServerEventHandler<SEBTradeAcceptEventBody>(_ => ui.EventTradeAccept(), log: ClassName);
sealed class TradeRejectEventHandler(GameUIController ui) : ServerEventHandler<SEBTradeRejectEventBody>(_ => ui.EventTradeReject(), log: ClassName);
sealed class TradeCancelEventHandler(GameUIController ui) : ServerEventHandler<SEBTradeCancelEventBody>(ui.EventTradeCancel, log: ClassName);
sealed class TradeLockEventHandler(GameUIController ui) : ServerEventHandler<SEBTradeLockEventBody>(_ => ui.EventTradeLock(), log: ClassName);
sealed class TradeCompleteEventHandler(GameUIController ui) : ServerEventHandler<SEBTradeCompleteEventBody>(ui.EventTradeComplete, log: ClassName);
sealed class TradeRegisterGoldEventHandler(GameUIController ui) : ServerEventHandler<SEBTradeRegisterGoldEventBody>(ui.EventTradeRegisterGold, log: ClassName);

sealed class TradeRegisterInventoryEventHandler(GameUIController ui)
    : ServerEventHandler<SEBTradeRegisterInventoryEventBody>(ui.EventTradeRegisterInventory, log: ClassName);

sealed class TradeDeleteInventoryEventHandler(GameUIController ui)
    : ServerEventHandler<SEBTradeDeleteInventoryEventBody>(ui.EventDeleteInventory, log: ClassName);

// The window doesn't show whether the other has confirmed.
sealed class TradeConfirmEventHandler : ServerEventHandler<SEBTradeConfirmEventBody>
{
    /// <summary>
    /// The base wants a callback, so it gets one that does nothing; the event still has a handler
    /// and a log name. The controller is taken but unused, which keeps the constructor like those
    /// of the other handlers.
    /// </summary>
    public TradeConfirmEventHandler(GameUIController _) : base(_ => { }, log: ClassName) { }
}

sealed class TradeConfirmCancelEventHandler : ServerEventHandler<SEBTradeConfirmCancelEventBody>
{
    /// <summary>
    /// Does nothing for the same reason: a withdrawn confirmation changes nothing that the window
    /// shows.
    /// </summary>
    public TradeConfirmCancelEventHandler(GameUIController _) : base(_ => { }, log: ClassName) { }
}
