/*
 * Ties each server reply about ultimate gear and gems to the GameUIController method that takes it
 * in. A refusal is shown as a toast by looking its code up in the handler's table of text keys,
 * except for saving a result, which calls a refusal method of the controller.
 */
namespace Zererizoz.Client;

sealed class UltimateEnchantGearHandler(GameUIController ui) : ReplyHandler<UltimateGearEnchantResponseBody>(
    ui.ResponseUltimateGearEnchant, refused: Toasts((101, "A22_TXT_039"), (107, "A03_TXT_504"), (108, "A03_TXT_518")));

/// <summary>
/// Names the same method as the handler above but with another body type, so
/// ResponseUltimateGearEnchant has to accept both bodies.
/// </summary>
sealed class UltimateEnchantGearByDiaHandler(GameUIController ui) : ReplyHandler<UltimateGearEnchantByDiaResponseBody>(
    ui.ResponseUltimateGearEnchant, refused: Toasts((101, "A22_TXT_039"), (107, "A03_TXT_504"), (108, "A03_TXT_518")));

sealed class UltimateGearEnchantResultSaveHandler(GameUIController ui)
    : ReplyHandler<UltimateGearEnchantResultSaveResponseBody>(
        ui.ResponseUltimateGearEnchantResultSave, refused: _ => ui.RefuseUltimateGearEnchantResultSave());

/// <summary>
/// Refusal codes belong to their command: 102 gives here the text that 108 gives for enchanting, so
/// a table can't be copied from one handler to another.
/// </summary>
sealed class UltimateGearGemEnchantHandler(GameUIController ui) : ReplyHandler<UltimateGearGemEnchantResponseBody>(
    ui.UpdateUltimateGearGemEnchant, refused: Toasts((102, "A03_TXT_518")));

sealed class UltimateGemCreateHandler(GameUIController ui) : ReplyHandler<UltimateGemCreateResponseBody>(ui.ResponseGemCreate);

sealed class UltimateGemExtractHandler(GameUIController ui) : ReplyHandler<UltimateGemExtractResponseBody>(
    ui.ResponseGemExtract, refused: Toasts((106, "A03_TXT_518")));
