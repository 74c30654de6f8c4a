namespace Zererizoz.Client;

sealed class LootingBattleSettingHandler(GameUIController ui)
    : ReplyHandler<LootingBattleSettingResponseBody>(ui.ResponseLootingBattleSetting);

sealed class AccountPreferencesSettingHandler(GameUIController ui)
    : ReplyHandler<AccountPreferencesSettingResponseBody>(ui.ResponseAccountPreferencesSetting);
