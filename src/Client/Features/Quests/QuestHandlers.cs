namespace Zererizoz.Client;

sealed class MainQuestObjectiveCompletedHandler(GameUIController ui) : ServerEventHandler<SEBMainQuestObjectiveCompletedEventBody>(
    body => ui.EventMainQuestObjectiveCompleted(body.mainQuestId), log: ClassName);

// --- On the way to the next class ---

sealed class AccountHeroAdvanceHandler(GameUIController ui) : ReplyHandler<AccountHeroAdvanceResponseBody>(ui.ResponseAccountHeroAdvance);

sealed class AccountHeroAdvanceQuestReceiveHandler(GameUIController ui) : ReplyHandler<AccountHeroAdvanceQuestReceiveResponseBody>(
    ui.ResponseAccountHeroAdvanceQuestReceive, log: "AccountHeroAdvanceQuestRecieveHandler");

sealed class HeroAdvanceQuestClearCountChangedHandler(GameUIController ui) : ServerEventHandler<SEBHeroAdvanceQuestClearCountChangedEventBody>(
    ui.ResponseHeroAdvanceQuestClearCountChanged, log: "SEBHeroAdvanceQuestClearCountChangedEventBody");

sealed class HeroAdvanceEventHandler(InGameController scene) : ServerEventHandler<SEBHeroAdvanceEventBody>(scene.ReceiveHeroAdvanceEvent);
