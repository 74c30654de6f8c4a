namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventDailyContentAdd(object dateTime, object newDailyQuest, object newSuppressionQuest) => NotBuilt();
    public void ResponseDailyQuestRoundComplete(DailyQuestRoundCompleteResponseBody response) => NotBuilt();
    public void ResponseDailyQuestRoundPayComplete(DailyQuestRoundPayCompleteResponseBody response) => NotBuilt();
    public void ResponseDailyQuestRoundStarGradeUpgrade(DailyQuestRoundStarGradeUpgradeResponseBody response) => NotBuilt();
    public void ResponseDailyQuestTotalComplete(DailyQuestTotalCompleteResponseBody response) => NotBuilt();
    public void SendDailyQuestRoundComplete() => NotBuilt();
    public void SendDailyQuestRoundPayComplete() => NotBuilt();
    public void SendDailyQuestRoundStarGradeUpgrade() => NotBuilt();
    public void SendDailyQuestTotalComplete() => NotBuilt();
    public void SendSuppressionQuestRoundComplete() => NotBuilt();

    /// <summary>After the day's last round no other follows.</summary>
    public void ResponseSuppressionQuestRoundComplete(SuppressionQuestRoundCompleteResponseBody body)
    {
        if (Hero.SuppressionQuest is { } quest)
            (quest.CurrentRound, quest.Completed) = body.nextRound is { } next ? (new SuppressionQuestRound(next), false) : (null, true);
        int gain = body.ownDia - Hero.OwnDia;
        Hero.OwnDia = body.ownDia;
        _view.UpdateSuppressionQuestRoundComplete();
        Toast("A08_TXT_033", Config.Dic["A11_TXT_018"], gain);
    }
}

sealed class SuppressionQuestRoundCompleteHandler(GameUIController ui) : ReplyHandler<SuppressionQuestRoundCompleteResponseBody>(
    ui.ResponseSuppressionQuestRoundComplete, log: "SuppressionQuestRoundComplete");
