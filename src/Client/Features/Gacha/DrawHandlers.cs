namespace Zererizoz.Client;

sealed class PickProductHandler(GameUIController ui)
    : ReplyHandler<PickProductResponseBody>(ui.ResponsePickProduct, refused: Toasts((101, "A21_TXT_061"), (102, "A22_TXT_039")), log: "pickProductBuy");

sealed class PickTenProductHandler(GameUIController ui)
    : ReplyHandler<PickTenProductResponseBody>(ui.ResponsePickTenProduct, refused: Toasts((101, "A21_TXT_061")), log: "pickTenProductBuy");

sealed class PickCostumeHandler(GameUIController ui)
    : ReplyHandler<PickCostumeResponseBody>(ui.ResponsePickCostume, refused: Toasts((101, "A21_TXT_061"), (102, "A28_TXT_139")));

sealed class PickTenCostumeHandler(GameUIController ui)
    : ReplyHandler<PickTenCostumeResponseBody>(ui.ResponsePickTenCostume, refused: Toasts((101, "A21_TXT_061"), (102, "A28_TXT_139")));

sealed class PickPetHandler(GameUIController ui)
    : ReplyHandler<PickPetResponseBody>(ui.ResponsePickPet, refused: Toasts((101, "A21_TXT_061"), (102, "A22_TXT_039")));

sealed class PickTenPetHandler(GameUIController ui) : ReplyHandler<PickTenPetResponseBody>(ui.ResponsePickTenPet, refused: Toasts((101, "A21_TXT_061")));

sealed class PickWarehouseWithdrawItemHandler(GameUIController ui) : ReplyHandler<PickWarehouseWithdrawItemResponseBody>(
    ui.ResponsePickWarehouseWithdrawItem, refused: Toasts((101, "A21_TXT_009"), (102, "A22_TXT_039")), log: "pickWarehouseWithdrawItem");

sealed class ArrangePickWarehouseHandler(GameUIController ui)
    : ReplyHandler<ArrangePickWarehouseResponseBody>(ui.ResponseArrangePickWarehouse, log: "arrangePickWarehouse");

sealed class PickPetWarehouseWithdrawHandler(GameUIController ui)
    : ReplyHandler<PickPetWarehouseWithdrawResponseBody>(ui.ResponsePickPetWarehouseWithdraw, log: Silent);

sealed class ArrangePickPetWarehouseHandler(GameUIController ui)
    : ReplyHandler<ArrangePickPetWarehouseResponseBody>(ui.ResponseArrangePickPetWarehouse, log: Silent);

sealed class LimitedPickEventInfoHandler(GameUIController ui) : ReplyHandler<LimitedPickEventInfoResponseBody>(ui.ResponseLimitedPickEventInfo);

abstract class LimitedPickHandler<TBody>(Action<TBody> accepted, bool isTotal) : ReplyHandler<TBody>(accepted, refused: code =>
{
    Toasts((101, "A21_TXT_114"), (103, "A05_TXT_220"))(code);
    if (code == 102) Ui.LimitedPickReward(isTotal, hasNoReward: true);
}) where TBody : ResponseBody, new();

sealed class LimitedPickEventPickHandler(GameUIController ui)
    : LimitedPickHandler<LimitedPickEventPickResponseBody>(ui.ResponseLimitedPickEventPick, isTotal: false);

sealed class LimitedPickEventPickTotallyHandler(GameUIController ui)
    : LimitedPickHandler<LimitedPickEventPickTotallyResponseBody>(ui.ResponseLimitedPickEventPickTotally, isTotal: true);

sealed class LimitedPickEventLastPickedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBLimitedPickEventLastPickedEventBody>(ui.EventAdvertisementPlayUpdate);
