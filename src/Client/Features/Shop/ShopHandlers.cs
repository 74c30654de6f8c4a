/*
 * Ties the server's replies about shop goods, buybacks and exchanges to methods of
 * GameUIController. Most handlers are only a constructor call that gives the base class a callback
 * for the accepted body, often a table from refusal codes to text keys, and a name for the log.
 * The exchanges for magic powder and pick points take their refusals from GoodsExchangeHandler, so
 * a change there affects both.
 */
using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>
/// Codes 101 and 103 share one text, so the hero can't tell them apart.
/// </summary>
sealed class BuyProductHandler(GameUIController ui) : ReplyHandler<BuyProductResponseBody>(
    ui.ResponseBuyProduct, refused: Toasts((101, "A22_TXT_039"), (102, "A21_TXT_031"), (103, "A22_TXT_039")), log: "BuyProduct");

/// <summary>
/// A refusal goes to the controller instead of a toast table, the same method that the purchase
/// product list uses.
/// </summary>
sealed class LimitedProductMasterInfoHandler(GameUIController ui)
    : ReplyHandler<LimitedProductMasterInfoResponseBody>(ui.ResponseLimitedProductMasterInfo, refused: ui.ShopListRefused, log: "LimitedProductMasterInfo");

/// <summary>
/// Codes 101 and 104 show the texts that ShopControl's Order tells for a product that is sold out
/// or at its limit. The hero thus reads the same words whether the client or the server stops the
/// order.
/// </summary>
sealed class BuyLimitedProductHandler(GameUIController ui) : ReplyHandler<BuyLimitedProductResponseBody>(ui.ResponseBuyLimitedProduct,
    refused: Toasts((101, "A21_TXT_047"), (102, "A21_TXT_059"), (103, "A21_TXT_059"), (104, "A21_TXT_060"), (105, "A22_TXT_039")), log: "BuyLimitedProduct");

/// <summary>
/// No refusal callback is given, so a refused list is left to what the base class does.
/// </summary>
sealed class BuyBackProductListHandler(GameUIController ui) : ReplyHandler<BuybackProductListResponseBody>(ui.ResponseBuyBackProductList);

sealed class BuyBackProductBuyHandler(GameUIController ui) : ReplyHandler<BuybackProductBuyResponseBody>(
    ui.ResponseBuyBackProductBuy, refused: Toasts((101, "A19_TXT_060"), (102, "A28_TXT_143"), (103, "A28_TXT_143"), (104, "A28_TXT_143")));

sealed class DailyExchangeProductBuyCountListHandler(GameUIController ui)
    : ReplyHandler<DailyExchangeProductBuyCountListResponseBody>(ui.ResponseDailyExchangeProductBuyCountList, log: "DailyExchangeProductBuyCountList");

/// <summary>
/// Only code 101 has a text of its own here.
/// </summary>
sealed class DailyExchangeProductBuyHandler(GameUIController ui)
    : ReplyHandler<DailyExchangeProductBuyResponseBody>(ui.ResponseDailyExchangeProductBuy, refused: Toasts((101, "A21_TXT_038")),
        log: "DailyExchangeProductBuy");

sealed class MagicPowderExchangeProductBuyCountListHandler(GameUIController ui) : ReplyHandler<MagicPowderExchangeProductBuyCountListResponseBody>(
    ui.ResponseMagicPowderMagicPowderExchangeProductBuyCountList, log: "MagicPowderExchangeProductBuyCountList");

/// <summary>The exchanges for magic powder and for the points of draws refuse alike.</summary>
abstract class GoodsExchangeHandler<TBody>(Action<TBody> accepted, string log)
    : ReplyHandler<TBody>(accepted, refused: Toasts((101, "A21_TXT_060"), (102, "A21_TXT_031"), (103, "A22_TXT_039")), log) where TBody : ResponseBody, new();

/// <summary>
/// Passes just the callback and the log name; its refusal texts are those of the shared base class.
/// </summary>
sealed class MagicPowderExchangeProductBuyHandler(GameUIController ui)
    : GoodsExchangeHandler<MagicPowderExchangeProductBuyResponseBody>(ui.ResponseMagicPowderExchangeProductBuy, "magicPowderExchangeProductBuy");

sealed class PickPointExchangeProductBuyCountListHandler(GameUIController ui)
    : ReplyHandler<PickPointExchangeProductBuyCountListResponseBody>(ui.ResponsePickPointExchangeProductBuyCountList);

sealed class PickPointExchangeProductBuyHandler(GameUIController ui)
    : GoodsExchangeHandler<PickPointExchangeProductBuyResponseBody>(ui.ResponsePickPointExchangeProductBuy, "pickPointExchangeProductBuy");

// --- Called by name only ---

/// <summary>No command buys a mount yet.</summary>
sealed class BuyEquipmentProductHandler(GameUIController ui) : PeerOperationHandler
{
    public GameUIController _controller { get; } = ui;

    public override ClientCommandName Name => ClientCommandName.kCommand_None;

    /// <summary>
    /// The reply is only written to the log, and the controller is not told.
    /// </summary>
    protected override void OnHandleResponse(LinkResponse response) =>
        Log.Info($"BuyEquipmentProductHandler::OnHandleResponse : {response.ReturnCode}:{response.DebugMessage}");
}
