/*
 * Carries the requests and replies of a trade between two heroes as plain data; nothing here
 * checks the order of the steps. A registration names an inventory slot and its reply gives the
 * trade slot that now stands for it. A later delete sends that trade slot, and its reply names the
 * inventory slot that holds the content again.
 */
namespace Zererizoz.Protocol;

// TradeBegin asks a hero, who accepts or rejects. Each side registers slots and gold, locks, then confirms.
public sealed partial class TradeBeginCommandBody : CommandBody
{
    public int accountHeroId; // the hero asked
}

public sealed partial class TradeBeginResponseBody : ResponseBody;

public sealed partial class TradeAcceptCommandBody : CommandBody;
public sealed partial class TradeAcceptResponseBody : ResponseBody;

public sealed partial class TradeRejectCommandBody : CommandBody;
public sealed partial class TradeRejectResponseBody : ResponseBody;

public sealed partial class TradeRegisterInventoryCommandBody : CommandBody
{
    public bool isExtraSlot;
    /// <summary>
    /// Read it together with isExtraSlot: the number alone does not tell which of the two kinds of
    /// slot is meant.
    /// </summary>
    public int slotNo; // its whole content
}

public sealed partial class TradeRegisterInventoryResponseBody : ResponseBody
{
    /// <summary>
    /// Keep this number, as TradeDeleteInventoryCommandBody identifies the content by it and not by
    /// the inventory slot.
    /// </summary>
    public int tradeSlotNo;
}

public sealed partial class TradeRegisterGoldCommandBody : CommandBody
{
    public long gold;
}

public sealed partial class TradeRegisterGoldResponseBody : ResponseBody;

public sealed partial class TradeDeleteInventoryCommandBody : CommandBody
{
    public int tradeSlotNo;
}

public sealed partial class TradeDeleteInventoryResponseBody : ResponseBody
{
    public bool isExtraSlot;
    public int inventorySlotNo; // where the content went back to
}

public sealed partial class TradeCancelCommandBody : CommandBody;
public sealed partial class TradeCancelResponseBody : ResponseBody
{
    /// <summary>
    /// No slots are listed beside the gold, so this reply does not tell a client which registered
    /// content is back.
    /// </summary>
    public long gold;
}

public sealed partial class TradeLockCommandBody : CommandBody;
public sealed partial class TradeLockResponseBody : ResponseBody;

public sealed partial class TradeConfirmCommandBody : CommandBody;
public sealed partial class TradeConfirmResponseBody : ResponseBody;

public sealed partial class TradeConfirmCancelCommandBody : CommandBody;
public sealed partial class TradeConfirmCancelResponseBody : ResponseBody;
