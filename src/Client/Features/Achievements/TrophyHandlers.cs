namespace Zererizoz.Client;

sealed class EnchantAchieveTrophyHandler(GameUIController ui)
    : AnyReplyHandler<EnchantAchieveTrophyResponseBody>(ui.ResponseEnchantTrophy, log: "EnchantAchieveTrophy");

sealed class EnchantFameTrophyHandler(GameUIController ui)
    : AnyReplyHandler<EnchantFameTrophyResponseBody>(ui.ResponseEnchantFameTrophy, log: "EnchantFameTrophy");

sealed class FameAcquisitionEventHandler(InGameController scene)
    : ServerEventHandler<SEBFameAcquisitionEventBody>(scene.ReceiveFameAcquisition);
