/*
 * Ties the server's answers about real-money purchases, packages and daily benefit products to
 * methods of GameUIController. Each handler only hands callbacks to its base class: one for an
 * accepted body, and for some also one that takes a refusal's code. The two event handlers at work
 * here react to what the server sends by itself, not to a reply.
 */
namespace Zererizoz.Client;

sealed class PurchaseProductListHandler(GameUIController ui)
    : ReplyHandler<PurchaseProductListResponseBody>(ui.ResponsePurchaseProductList, refused: ui.ShopListRefused);

/// <summary>
/// Both outcomes go to methods of one name, so the controller itself hears of a refused start and
/// can end the purchase there.
/// </summary>
sealed class PurchaseProductBeginHandler(GameUIController ui)
    : ReplyHandler<PurchaseProductBeginResponseBody>(ui.ReceivePurchaseProductBegin, refused: ui.ReceivePurchaseProductBegin, log: "PurchaseProductBegin");

sealed class PurchaseProductCompleteHandler(GameUIController ui)
    : ReplyHandler<PurchaseProductCompleteResponseBody>(ui.ReceivePurchaseProductComplete, log: "purchaseProductComplete");

sealed class PurchaseProductCancelHandler(GameUIController ui)
    : ReplyHandler<PurchaseProductCancelResponseBody>(ui.ReceivePurchaseProductCancel, log: "purchaseProductCancel");

sealed class PurchaseProductFailHandler(GameUIController ui)
    : ReplyHandler<PurchaseProductFailResponseBody>(ui.ReceivePurchaseProductFail, log: "purchaseProductFail");

sealed class PackageProductListHandler(GameUIController ui)
    : ReplyHandler<PackageProductListResponseBody>(ui.ResponsePackageProductList, refused: ui.PackageListRefused);

sealed class PremiumPackageProductListHandler(GameUIController ui) : ReplyHandler<PremiumPackageProductListResponseBody>(ui.ResponsePremiumPackageProductList);

sealed class PremiumPackageProductBuyHandler(GameUIController ui)
    : ReplyHandler<PremiumPackageProductBuyResponseBody>(ui.ResponsePremiumPackageProductBuy, refused: Refuse)
{
    static void Refuse(int code)
    {
        // Both steps run for each code, but their codes don't overlap: 102 has a toast and no
        // reason, so nothing is logged, while 103 has no toast of its own here and is logged.
        Toasts((102, "A31_TXT_082"), (106, "A21_TXT_060"))(code);
        string reason = code switch
        {
            101 => "현재 개인거래중입니다.",
            103 => "상품이 존재하지 않습니다.",
            104 => "구매타입이 올바르지 않습니다.",
            105 => "재화타입이 올바르지 않습니다.",
            107 => "상품의 판매기간이 유효하지 않습니다.",
            _ => null,
        };
        if (reason != null) Log.Info(reason);
    }
}

/// <summary>
/// The event's body is ignored. It only prompts a new request for the list, whose reply brings the
/// changed products.
/// </summary>
sealed class PremiumPackageProuctChangedHandler(GameUIController ui)
    : ServerEventHandler<SEBPremiumPackageProuctChangedEventBody>(_ => ui.SendPremiumPackageProductList(refreshesShop: true));

sealed class DailyBenefitProductPurchaseHandler(GameUIController ui) : ReplyHandler<DailyBenefitProductPurchaseResponseBody>(
    ui.ResponseDailyBenefitProductPurchase, refused: Toasts((101, "A22_TXT_039"), (102, "A05_TXT_220"), (105, "A21_TXT_059")));

sealed class DailyBenefitProductRewardedEventHandler(GameUIController ui)
    : ServerEventHandler<SEBDailyBenefitProductRewardedEventBody>(ui.EventDailyBenefitProductRewarded);
