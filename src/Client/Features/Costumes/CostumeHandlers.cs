namespace Zererizoz.Client;

sealed class CostumeEquipHandler(GameUIController ui) : ReplyHandler<CostumeEquipResponseBody>(ui.ResponseCostumeEquip);
sealed class CostumeUnequipHandler(GameUIController ui) : ReplyHandler<CostumeUnequipResponseBody>(_ => ui.ResponseCostumeUnequip());
sealed class CostumeVisibilityChangeHandler(GameUIController ui) : ReplyHandler<CostumeVisibilityChangeResponseBody>(_ => ui.ResponseCostumeVisibilityChange());
sealed class CostumeEnchantHandler(GameUIController ui) : ReplyHandler<CostumeEnchantResponseBody>(ui.ResponseCostumeEnchant);

sealed class CostumeDisassembleHandler(GameUIController ui) : ReplyHandler<CostumeDisassembleResponseBody>(
    ui.ResponseCostumeDisassemble, refused: ToastsOr("ERROR : {0}", (101, "A22_TXT_039"), (102, "A03_TXT_408")));

sealed class CostumeTicketDisassembleHandler(GameUIController ui) : ReplyHandler<CostumeTicketDisassembleResponseBody>(
    ui.ResponseCostumeTicketDisassemble, refused: ToastsOr("ERROR : {0}", (101, "A22_TXT_039"), (102, "A03_TXT_408"), (103, "A03_TXT_518")));

sealed class CostumeProductBuyHandler(GameUIController ui) : ReplyHandler<CostumeProductBuyResponseBody>(
    ui.ResponseCostumeProductBuy, refused: Toasts((101, "A19_TXT_060"), (102, "A28_TXT_143"), (103, "A34_TXT_023")));

sealed class CostumeCollectionApplyHandler(GameUIController ui)
    : ReplyHandler<CostumeCollectionApplyResponseBody>(ui.ResponseCostumeCollectionApply, log: "CostumeCollectionApply");

sealed class CostumeCollectionShuffleHandler(GameUIController ui)
    : ReplyHandler<CostumeCollectionShuffleResponseBody>(ui.ResponseCostumeCollectionShuffle, log: "CostumeCollectionShuffle");

sealed class CostumeChangedEventHandler(InGameController scene) : ServerEventHandler<SEBCostumeChangedEventBody>(scene.ReceiveCostumeChangedEvent);
