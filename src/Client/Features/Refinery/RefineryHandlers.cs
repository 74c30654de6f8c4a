/*
 * Routes the server's replies to refinery requests into GameUIController. A handler here is only a
 * set of arguments to its ReplyHandler base: the method that gets the response body, and a table
 * that pairs refusal codes with the text key of a toast.
 */
namespace Zererizoz.Client;

/// <summary>
/// A03_TXT_518 hangs on code 107 here, but on 102 in the gear handlers below, so their table can't
/// be reused for this reply.
/// </summary>
sealed class UltimateGearNormalEnchantHandler(GameUIController ui) : ReplyHandler<UltimateGearNormalEnchantResponseBody>(
    body =>
    {
        ui.ResponseUltimateGearNormalEnchant(body);
        /// <summary>
        /// Adds 1 to the first daily entry that counts enchants, and does nothing if no entry does.
        /// </summary>
        Config.CountDailyActivity(DailyActiveKind.Enchant);
    }, refused: Toasts((101, "A22_TXT_039"), (107, "A03_TXT_518")));

sealed class UltimateGearAwakeHandler(GameUIController ui) : ReplyHandler<UltimateGearAwakeResponseBody>(
    ui.ResponseUltimateAwakeGear, refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")));

sealed class ComposeGearHandler(GameUIController ui) : ReplyHandler<ComposeGearResponseBody>(
    ui.ResponseComposeGear, refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")), log: "GameUIController");

sealed class UltimateComposeGearHandler(GameUIController ui) : ReplyHandler<UltimateGearComposeResponseBody>(
    ui.ResponseUltimateComposeGear, refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")));

sealed class CreateJewelHandler(GameUIController ui) : ReplyHandler<CreateJewelResponseBody>(
    ui.ResponseCreateJewel, refused: Toasts((101, "A22_TXT_039")), log: "GameUIController");

sealed class CreateShiningOrichalcumHandler(GameUIController ui) : ReplyHandler<CreateShiningOrichalcumResponseBody>(
    ui.ResponseCreateShiningOrichalcum, refused: Toasts((101, "A22_TXT_039")), log: "GameUIController");

sealed class CreateMarbleHandler(GameUIController ui) : ReplyHandler<CreateMarbleResponseBody>(ui.ResponseCreateMarble, refused: Toasts((101, "A22_TXT_039")));
