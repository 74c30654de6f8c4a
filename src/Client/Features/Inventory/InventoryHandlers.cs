namespace Zererizoz.Client;

sealed class ExtendInventorySlotHandler(GameUIController ui)
    : ReplyHandler<ExtendInventorySlotResponseBody>(ui.ResponseExtendInventorySlot, refused: Toasts((101, "A22_TXT_039")));

sealed class ExtendWarehouseSlotHandler(GameUIController ui) : ReplyHandler<ExtendWarehouseSlotResponseBody>(ui.ResponseExtendWarehouseSlot);

sealed class ExtraInventoryPurchaseHandler(GameUIController ui) : ReplyHandler<ExtraInventoryPurchaseResponseBody>(
    ui.ResponseExtraInventoryPurchase, refused: ui.ResponseExtraInventoryPurchase, log: "ExtraInventoryPurchase");

sealed class ExtraInventoryWithdrawItemHandler(GameUIController ui) : ReplyHandler<ExtraInventoryWithdrawItemResponseBody>(
    ui.ResponseExtraInventoryWithdrawItem, refused: Toasts((101, "A22_TXT_039"), (102, "A19_TXT_059")), log: "ExtraInventoryWithdrawItem");

sealed class DivideInventoryItemHandler(GameUIController ui) : ReplyHandler<DivideInventoryItemResponseBody>(
    ui.ResponseDivideInventoryItem, refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")));

sealed class ArrangeInventoryHandler(GameUIController ui) : ReplyHandler<ArrangeInventoryResponseBody>(
    body => ui.ResponseArrangeInventory(body.inventorySlots), refused: Toasts((101, "A22_TXT_039")));

sealed class ArrangeWarehouseHandler(GameUIController ui) : ReplyHandler<ArrangeWarehouseResponseBody>(ui.ResponseArrangeWarehouse);

sealed class SellInventoryItemHandler(GameUIController ui) : ReplyHandler<SellInventoryItemResponseBody>(
    ui.ResponseSellInventoryItem, refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")));
