namespace Zererizoz.Client;

// Most uses are refused for the same two reasons.

abstract class UseItemHandler<TBody>(Action<TBody> accepted)
    : ReplyHandler<TBody>(accepted, refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518"))) where TBody : ResponseBody, new();

sealed class UseAchieveSealHandler(GameUIController ui) : UseItemHandler<UseAchieveSealResponseBody>(ui.ResponseUseAchieveSeal);
sealed class UseBeadPocketHandler(GameUIController ui) : UseItemHandler<UseBeadPocketResponseBody>(ui.ResponseUseBeadPocket);
sealed class UseBeadPowderHandler(GameUIController ui) : UseItemHandler<UseBeadPowderResponseBody>(ui.ResponseUseBeadPowder);
sealed class UseBonusDiaPocketHandler(GameUIController ui) : UseItemHandler<UseBonusDiaPocketResponseBody>(ui.ResponseUseBonusDiaPocket);
sealed class UseElixrHandler(GameUIController ui) : UseItemHandler<UseElixirResponseBody>(ui.ResponseUseElixir);
sealed class UseExpTicketHandler(GameUIController ui) : UseItemHandler<UseExpTicketResponseBody>(ui.ResponseUseExpTicket);
sealed class UseFameSealHandler(GameUIController ui) : UseItemHandler<UseFameSealResponseBody>(ui.ResponseUseFameSeal);
sealed class UseGoldBarHandler(GameUIController ui) : UseItemHandler<UseGoldBarResponseBody>(ui.ResponseUseGoldBar);
sealed class UseGoldPocketHandler(GameUIController ui) : UseItemHandler<UseGoldPocketResponseBody>(ui.ResponseUseGoldPocket);
sealed class UseGuildPointHandler(GameUIController ui) : UseItemHandler<UseGuildPointResponseBody>(ui.ResponseUseGuildPoint);
sealed class UseHeartHandler(GameUIController ui) : UseItemHandler<UseHeartResponseBody>(ui.ResponseUseHeart);
sealed class UseHighRankAchieveSealHandler(GameUIController ui) : UseItemHandler<UseHighRankAchieveSealResponseBody>(ui.ResponseUseHighRankAchieveSeal);
sealed class UseMagicPowderBundleHandler(GameUIController ui) : UseItemHandler<UseMagicPowderBundleResponseBody>(ui.ResponseUseMagicPowderBundle);
sealed class UseMarbleHandler(GameUIController ui) : UseItemHandler<UseMarbleResponseBody>(ui.ResponseUseMarble);
sealed class UseNormalFPPotionHandler(GameUIController ui) : UseItemHandler<UseNormalFPPotionResponseBody>(ui.ResponseUseNormalFPPotion);
sealed class UseNormalStarEssensePocketHandler(GameUIController ui)
    : UseItemHandler<UseNormalStarEssensePocketResponseBody>(ui.ResponseUseNormalStarEssensePocket);
sealed class UseOwnDiaPocketHandler(GameUIController ui) : UseItemHandler<UseOwnDiaPocketResponseBody>(ui.ResponseUseOwnDiaPocket);
sealed class UseStarEssensePocketHandler(GameUIController ui) : UseItemHandler<UseStarEssensePocketResponseBody>(ui.ResponseUseStarEssensePocket);
sealed class UseUniqueGearTicketHandler(GameUIController ui) : UseItemHandler<UseUniqueGearTicketResponseBody>(ui.ResponseUseUniqueGearTicket);

// The others have reasons of their own.

sealed class UseAtonePotionHandler(GameUIController ui)
    : ReplyHandler<UseAtonePotionResponseBody>(ui.ResponseUseAtonePotion, refused: Toasts((102, "A22_TXT_039"), (103, "A03_TXT_518")));

sealed class UseFPPotionHandler(GameUIController ui)
    : ReplyHandler<UseFPPotionResponseBody>(ui.ResponseUseFPPotion, refused: Toasts((102, "A22_TXT_039"), (103, "A03_TXT_518")));

sealed class UseHighRankFameSealHandler(GameUIController ui)
    : ReplyHandler<UseHighRankFameSealResponseBody>(ui.ResponseUseHighRankFameSeal, refused: Toasts((102, "A03_TXT_518")));

sealed class UseCostumeTicketHandler(GameUIController ui)
    : ReplyHandler<UseCostumeTicketResponseBody>(ui.ResponseUseCostumeTicket, refused: Toasts((102, "A03_TXT_518")));

sealed class UseCostumeCollectionDesignationTicketHandler(GameUIController ui)
    : ReplyHandler<UseCostumeCollectionDesignationTicketResponseBody>(ui.ResponseUseCostumeCollectionDesignationTicket,
        refused: Toasts((101, "A19_TXT_060"), (107, "A03_TXT_518")));

sealed class UseExchangeTicketHandler(GameUIController ui)
    : ReplyHandler<UseExchangeTicketResponseBody>(ui.ResponseUseExchangeTicket,
        refused: Toasts((101, "A22_TXT_039"), (102, "A35_TXT_065"), (103, "A06_TXT_015"), (104, "A03_TXT_518")));

sealed class UsePatternScrollHandler(GameUIController ui)
    : ReplyHandler<UsePatternScrollResponseBody>(ui.ResponseUsePatternScroll,
        refused: ToastsOr("ERROR:{0}", (101, "A22_TXT_039"), (102, "A03_TXT_518"), (103, "A21_TXT_094")));

sealed class UseVipPointTokenHandler(GameUIController ui)
    : ReplyHandler<UseVipPointTokenResponseBody>(ui.ResponseUseVipPointToken,
        refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")), log: "UseVipPointToken");

sealed class UseExchangeNameTicketHandler(GameUIController ui)
    : ReplyHandler<UseExchangeNameTicketResponseBody>(() => ui.ResponseChangeHeroName(0), refused: ui.ResponseChangeHeroName);

sealed class UseHPPotionHandler(GameUIController ui)
    : ReplyHandler<UseHPPotionResponseBody>(body => ui.ResponseUseHPPotion(0, body), refused: code => ui.ResponseUseHPPotion(code, null));
