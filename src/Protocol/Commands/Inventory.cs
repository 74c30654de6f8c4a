/*
 * Defines the request and reply bodies for sorting, splitting, selling and storing items, for
 * moving gold to and from the warehouse, and for extending slots. The types hold data and no
 * logic: the sender fills the fields of a CommandBody, and the ResponseBody with the same stem
 * brings back the outcome. A CarriedBy attribute names the command outright where the stem differs
 * from it, as ExtraInventoryPurchase does from ExtraInventorySlotPurchase. Arrange replies list
 * slots under a plain name, while item moves list changed slots, which are to be merged into those
 * already held.
 */
namespace Zererizoz.Protocol;

public sealed partial class ArrangeInventoryCommandBody : CommandBody;
public sealed partial class ArrangeInventoryResponseBody : ResponseBody
{
    public PDInventorySlot[] inventorySlots;
}

public sealed partial class DivideInventoryItemCommandBody : CommandBody
{
    /// <summary>
    /// Read together with the slot number: the flag says which set of slots that number counts in,
    /// so neither field is enough alone.
    /// </summary>
    public bool isExtraSlot;
    public int inventorySlotNo;
    public int divideCount;
}

public sealed partial class DivideInventoryItemResponseBody : ResponseBody
{
    public bool isExtraSlot;
    public int newInventorySlotNo;
}

public sealed partial class SellInventoryItemCommandBody : CommandBody
{
    public bool isExtraSlot;
    public int targetItemSlotNo;
    public int sellCount;
}

public sealed partial class SellInventoryItemResponseBody : ResponseBody
{
    public long ownGold;
}

[CarriedBy(ClientCommandName.kCommand_ExtraInventorySlotPurchase)]
public sealed partial class ExtraInventoryPurchaseCommandBody : CommandBody;
[CarriedBy(ClientCommandName.kCommand_ExtraInventorySlotPurchase)]
public sealed partial class ExtraInventoryPurchaseResponseBody : ResponseBody
{
    public int dia;
    /// <summary>
    /// A span, not a point in time, so the receiver has to count it down from the moment the reply
    /// arrives.
    /// </summary>
    public float remainingTime;
}

[CarriedBy(ClientCommandName.kCommand_ExtraInventorySlotWithdraw)]
public sealed partial class ExtraInventoryWithdrawItemCommandBody : CommandBody
{
    public int withdrawExtraInventorySlotNo;
    public int withdrawCount;
}

[CarriedBy(ClientCommandName.kCommand_ExtraInventorySlotWithdraw)]
public sealed partial class ExtraInventoryWithdrawItemResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class WarehouseDepositItemCommandBody : CommandBody
{
    public bool isExtraSlot;
    public int depositInventorySlotNo;
    public int depositCount;
}

public sealed partial class WarehouseDepositItemResponseBody : ResponseBody
{
    /// <summary>
    /// Lists warehouse slots only. The effect on the inventory has to be worked out from the
    /// request's slot number and count.
    /// </summary>
    public PDWarehouseSlot[] changedWarehouseSlots;
}

public sealed partial class WarehouseWithdrawItemCommandBody : CommandBody
{
    public int withdrawWarehouseSlotNo;
    public int withdrawCount;
}

public sealed partial class WarehouseWithdrawItemResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class WarehouseDepositGoldCommandBody : CommandBody
{
    public bool isOwnGold;
    public long count;
}

public sealed partial class WarehouseDepositGoldResponseBody : ResponseBody
{
    /// <summary>
    /// All four amounts come back whichever kind of gold isOwnGold picked, so one handler can
    /// refresh both the warehouse and the hero.
    /// </summary>
    public long warehouseGold;
    public long warehouseOwnGold;
    public long gold;
    public long ownGold;
}

public sealed partial class WarehouseWithdrawGoldCommandBody : CommandBody
{
    public bool isOwnGold;
    public long count;
}

public sealed partial class WarehouseWithdrawGoldResponseBody : ResponseBody
{
    public long warehouseGold;
    public long warehouseOwnGold;
    public long gold;
    public long ownGold;
}

public sealed partial class ArrangeWarehouseCommandBody : CommandBody;
public sealed partial class ArrangeWarehouseResponseBody : ResponseBody
{
    public PDWarehouseSlot[] warehouseSlots;
}

public sealed partial class ExtendInventorySlotCommandBody : CommandBody
{
    public int extendInventorySlotNo;
}

public sealed partial class ExtendInventorySlotResponseBody : ResponseBody
{
    public int dia;
}

public sealed partial class ExtendWarehouseSlotCommandBody : CommandBody
{
    public int extendWarehouseSlotNo;
}

public sealed partial class ExtendWarehouseSlotResponseBody : ResponseBody
{
    public int dia;
}

// No command carries what follows.

public sealed partial class FreeExtendInventorySlotCommandBody : CommandBody
{
    /// <summary>
    /// Unlike ExtendInventorySlot, this exchange has no dia in its reply.
    /// </summary>
    public int inventorySlotNo;
}

public sealed partial class FreeExtendInventorySlotResponseBody : ResponseBody;

public sealed partial class FreeExtendWarehouseSlotCommandBody : CommandBody
{
    public int warehouseSlotNo;
}

public sealed partial class FreeExtendWarehouseSlotResponseBody : ResponseBody;
