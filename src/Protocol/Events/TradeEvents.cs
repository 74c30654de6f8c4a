namespace Zererizoz.Protocol;

/// <summary>Another hero wants to trade.</summary>
public sealed partial class SEBTradeBeginEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public string name;
}

public sealed partial class SEBTradeAcceptEventBody : SEBServerEventBody;
public sealed partial class SEBTradeRejectEventBody : SEBServerEventBody;

public sealed partial class SEBTradeCancelEventBody : SEBServerEventBody
{
    public long gold; // the hero's own, back again
}

/// <summary>The other hero offers gear or items.</summary>
public sealed partial class SEBTradeRegisterInventoryEventBody : SEBServerEventBody
{
    public int tradeSlotNo;
    public int type; // 1 gear, 2 items
    public PDAccountHeroGearEx accountHeroGear; // gear
    public int itemId;
    public int count;
}

/// <summary>The other hero offers gold.</summary>
public sealed partial class SEBTradeRegisterGoldEventBody : SEBServerEventBody
{
    public long gold;
}

/// <summary>The other hero takes an offer back.</summary>
public sealed partial class SEBTradeDeleteInventoryEventBody : SEBServerEventBody
{
    public int tradeSlotNo;
}

public sealed partial class SEBTradeLockEventBody : SEBServerEventBody;
public sealed partial class SEBTradeConfirmEventBody : SEBServerEventBody;
public sealed partial class SEBTradeConfirmCancelEventBody : SEBServerEventBody;

public sealed partial class SEBTradeCompleteEventBody : SEBServerEventBody
{
    public long gold; // the new balance
    public PDInventorySlot[] changeInventorySlots;
    public PDAccountHeroGearEx[] gears; // those received
}

// Market

public sealed partial class SEBSoldMarketProductEventBody : SEBServerEventBody;

/// <summary>Has no event name of its own.</summary>
public sealed partial class SEBBuyMarketProductEventBody : SEBServerEventBody
{
    public string message;
}
