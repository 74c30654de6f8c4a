/*
 * Routes each kind of ranking reply, and the reply with the cheer count, to its own response
 * member of the one GameUIController: a handler only names the body type and passes that member to
 * the ReplyHandler base, which holds the rest.
 */
namespace Zererizoz.Client;

sealed class BattlePowerRankingsHandler(GameUIController ui) : ReplyHandler<BattlePowerRankingsResponseBody>(ui.ResponseBattlePowerRankings);

sealed class LevelRankingsHandler(GameUIController ui) : ReplyHandler<LevelRankingsResponseBody>(ui.ResponseLevelRankings);

sealed class GoldRankingsHandler(GameUIController ui) : ReplyHandler<GoldRankingsResponseBody>(ui.ResponseGoldRankings);

sealed class FieldOfHonorRankingsHandler(GameUIController ui) : ReplyHandler<FieldOfHonorRankingsResponseBody>(ui.ResponseFieldOfHonorRankings);

sealed class AbyssTowerRankingsHandler(GameUIController ui) : ReplyHandler<AbyssTowerRankingsResponseBody>(ui.ResponseAbyssTowerRankings);

sealed class AccountHeroCheerCountHandler(GameUIController ui) : ReplyHandler<AccountHeroCheerCountResponseBody>(ui.ResponseAccountHeroCheerCount);
