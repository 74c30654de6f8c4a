namespace Zererizoz.Client;

public partial class GameUIController
{
    /// <summary>One of the day's activities is done.</summary>
    public void EventDailyActiveEntry(SEBDailyActiveEntryEventBody eventBody)
    {
        if (Config.DailyActiveEntryList.Find(eventBody.entryId) is not { } entry) return;
        entry.CurrentObjectCount = entry.Goal;
        _view.OpenDailyActiveResPopup(entry);
        _view.NoticeActiveReward();
    }

    public void ReceiveDay180RewardReceive(Day180RewardReceiveResponseBody body) => NotBuilt();
    public void ReceiveDay30DiaRewardReceive(Day30DiaRewardReceiveResponseBody body) => NotBuilt();
    public void ReceiveDay30RewardReceive(Day30RewardReceiveResponseBody body) => NotBuilt();
    public void ResponseAccumulateLoginGetReward(AccumulateLoginGetRewardResponseBody response, int returnCode) => NotBuilt();
    public void ResponseContinuationLoginGetReward(ContinuationLoginGetRewardResponseBody response, int returnCode) => NotBuilt();
    public void ResponseDailyAccessGetReward(DailyAccessGetRewardResponseBody response, int returnCode) => NotBuilt();
    public void ResponseDailyActiveGetReward(DailyActiveGetRewardResponseBody response, int returnCode) => NotBuilt();
    public void ResponseHeroLevelGetReward(HeroLevelGetRewardResponseBody response, int returnCode) => NotBuilt();
    public void SendAccumulateLoginGetReward(int nLoginCount) => NotBuilt();
    public void SendContinuationLoginGetReward() => NotBuilt();
    public void SendDailyAccessGetReard(object accessTime) => NotBuilt();
    public void SendDailyActiveGetReward(int rewardNo) => NotBuilt();
    public void SendDay180RewardReceive() => NotBuilt();
    public void SendDay30DiaRewardReceive(object receiveDays) => NotBuilt();
    public void SendDay30RewardReceive(object receiveDays) => NotBuilt();
    public void SendHeroLevelGetReward(int rewardNum) => NotBuilt();
}

sealed class ContinuationLoginGetRewardHandler(GameUIController ui)
    : ReplyHandler<ContinuationLoginGetRewardResponseBody>(ui.ResponseContinuationLoginGetReward, log: "continuationLoginGetReward");

sealed class DailyActiveEntryEventHandler(GameUIController ui) : ServerEventHandler<SEBDailyActiveEntryEventBody>(ui.EventDailyActiveEntry);
