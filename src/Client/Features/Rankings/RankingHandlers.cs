namespace Zererizoz.Client;

sealed class BattlePowerRankingsHandler(GameUIController ui) : ReplyHandler<BattlePowerRankingsResponseBody>(ui.ResponseBattlePowerRankings);
