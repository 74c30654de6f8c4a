namespace Zererizoz.Client;

sealed class HpPotionSettingHandler(GameUIController ui) : ReplyHandler<HpPotionSettingResponseBody>(ui.ResponsePotionSetting);

sealed class HPPotionUsedEventHandler(GameUIController ui) : ServerEventHandler<SEBHPPotionUsedEventBody>(ui.EventHPPotionUsed);

sealed class AutoHpPotionChangeEventHandler(GameUIController ui)
    : ServerEventHandler<SEBAutoHpPotionChangeEventBody>(ui.UpdateAutoHpPotion, log: "SEBAutoHpPotionChangeEventBody");

// --- Settings ---

/// <summary>The hero has the setting since it was sent.</summary>
abstract class SentSettingHandler<TBody> : ReplyHandler<TBody> where TBody : ResponseBody, new()
{
    protected SentSettingHandler(GameUIController _, string log = null) : base(static () => { }, log: log) { }
}

sealed class PotionAutoRateBattleSettingHandler(GameUIController ui)
    : SentSettingHandler<PotionAutoRateBattleSettingResponseBody>(ui, log: "PotionAutoRateBattleSetting");

sealed class SmallPotionPreferenceBattleSettingHandler(GameUIController ui)
    : SentSettingHandler<SmallPotionPreferenceBattleSettingResponseBody>(ui);

sealed class AutomaticUseHpPotionHandler(GameUIController ui) : SentSettingHandler<AutomaticUseHpPotionResponseBody>(ui);
