namespace Zererizoz.Client;

sealed class LootingBattleSettingHandler(GameUIController ui)
    : ReplyHandler<LootingBattleSettingResponseBody>(ui.ResponseLootingBattleSetting);
