namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventDailyContentAdd(object dateTime, object newDailyQuest, object newSuppressionQuest) => NotBuilt();
    public void ResponseDailyQuestRoundComplete(DailyQuestRoundCompleteResponseBody response) => NotBuilt();
    public void ResponseDailyQuestRoundPayComplete(DailyQuestRoundPayCompleteResponseBody response) => NotBuilt();
    public void ResponseDailyQuestRoundStarGradeUpgrade(DailyQuestRoundStarGradeUpgradeResponseBody response) => NotBuilt();
    public void ResponseDailyQuestTotalComplete(DailyQuestTotalCompleteResponseBody response) => NotBuilt();
    public void ResponseSuppressionQuestRoundComplete(SuppressionQuestRoundCompleteResponseBody body) => NotBuilt();
    public void SendDailyQuestRoundComplete() => NotBuilt();
    public void SendDailyQuestRoundPayComplete() => NotBuilt();
    public void SendDailyQuestRoundStarGradeUpgrade() => NotBuilt();
    public void SendDailyQuestTotalComplete() => NotBuilt();
    public void SendSuppressionQuestRoundComplete() => NotBuilt();
}

sealed class SuppressionQuestRoundCompleteHandler(GameUIController ui) : ReplyHandler<SuppressionQuestRoundCompleteResponseBody>(
    ui.ResponseSuppressionQuestRoundComplete, log: "SuppressionQuestRoundComplete");
