namespace Zererizoz.Client;

sealed class SearchMarketProductsHandler(GameUIController ui) : ReplyHandler<SearchMarketProductsResponseBody>(ui.ResponseSearchMarketProducts);

sealed class GearDetailMarketProductHandler(GameUIController ui) : ReplyHandler<GearDetailMarketProductResponseBody>(ui.ResponseGearDetailMarketProduct);

sealed class PetDetailMarketProductHandler(GameUIController ui) : ReplyHandler<PetDetailMarketProductResponseBody>(ui.ResponsePetDetailMarketProduct);

sealed class BuyMarketProductHandler(GameUIController ui)
    : ReplyHandler<BuyMarketProductResponseBody>(ui.ResponseBuyMarketProduct, refused: code => ui.MarketProductFail(code, notNow: 103));

sealed class AddMarketProductHandler(GameUIController ui)
    : ReplyHandler<AddMarketProductResponseBody>(ui.ResponseAddMarketProduct, refused: Toasts((101, "A22_TXT_039"), (107, "A03_TXT_518")));

sealed class MarketProductsHandler(GameUIController ui) : ReplyHandler<MarketProductsResponseBody>(ui.ResponseMarketProducts);

sealed class MarketProductHandler(GameUIController ui) : ReplyHandler<MarketProductResponseBody>(ui.ResponseMarketProduct);

sealed class CancelMarketProductHandler(GameUIController ui)
    : ReplyHandler<CancelMarketProductResponseBody>(ui.ResponseCancelMarketProduct, refused: code => ui.MarketProductFail(code, notNow: 102));

sealed class ReceivedMarketProductHandler(GameUIController ui)
    : ReplyHandler<ReceivedMarketProductResponseBody>(ui.ResponseReceivedMarketProduct, log: "GameUIController");

sealed class MarketProductLogsHandler(GameUIController ui) : ReplyHandler<MarketProductLogsResponseBody>(ui.ResponseMarketProductLogs, log: "GameUIController");

// --- Called by name only ---

/// <summary>No scene listens to it. Whoever makes one says who hears of the sale.</summary>
sealed class SoldMarketProductEventHandler(Action sold) : ServerEventHandler<SEBSoldMarketProductEventBody>(_ => sold());
