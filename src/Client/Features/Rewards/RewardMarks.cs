namespace Zererizoz.Client;

/// <summary>The mark on the HUD's button for rewards: something there waits to be fetched.</summary>
public sealed class RewardMarks
{
    /// <summary>In the order of their pages in the reward window.</summary>
    public enum RewardTrack { Charges, Cards, DailyActivity, HeroLevel, LoginToday, LoginsInAll, PlayTime }

    /// <summary>On which tracks a reward waits.</summary>
    public readonly Dictionary<RewardTrack, bool> WaitingRewards = [];

    public RewardTrack? FirstWaiting => WaitingRewards.Where(track => track.Value).Select(track => (RewardTrack?)track.Key).Min();

    public void CheckRewardNotice() => Ui.MenuMarks.ActiveRewardNoticeMark(WaitingRewards.ContainsValue(true));

    void MarkReward(RewardTrack track, bool waits)
    {
        WaitingRewards[track] = waits;
        CheckRewardNotice();
    }

    // --- For playing ---

    public void NoticeLevelReward() => MarkReward(RewardTrack.HeroLevel, RewardsDue.Level);

    public void NoticeActiveReward() => MarkReward(RewardTrack.DailyActivity, RewardsDue.Activity);

    public void NoticeLoginReward()
    {
        MarkReward(RewardTrack.LoginToday, RewardsDue.Streak);
        MarkReward(RewardTrack.LoginsInAll, RewardsDue.Streak || RewardsDue.LoginDays);
    }

    public void NoticeDailyAccessReward()
    {
        bool waits = RewardsDue.PlayTime;
        if (waits) Ui.WhenOpen(GameUI.RewardWindow, window => window.ActiveNoticeMark(RewardTab.PlayTime));
        Ui.WarningButtons.ShowPlayTimeWarning(waits);
        MarkReward(RewardTrack.PlayTime, waits);
    }

    // --- For paying ---

    public void CheckEventNotice()
    {
        MarkReward(RewardTrack.Charges,
            (RewardsDue.HasChargedToday && Config.ContinuationChargeEntryList.Any(step => !step.IsRewarded && step.DayCount <= Hero.ContinuationChargeDayCount))
            || Config.DailyChargeEntryList.Any(step => !step.IsRewarded && step.ChargeDia <= Hero.DailyAccumulateChargeDia)
            || Config.AccumulateChargeEntryList.Any(step => !step.IsRewarded && step.ChargeDia <= Hero.TotalPurchasedDia)
            || Config.AccumulateConsumeEntryList.Any(step => !step.IsRewarded && step.ConsumeDia <= Hero.TotalConsumedDia));
        MarkReward(RewardTrack.Cards, RewardsDue.Cards);
    }

    /// <summary>From now on the play time is followed. It begins anew with each day.</summary>
    public void WatchPlayTime()
    {
        Ui.Stop(NoticePlayTimeReward);
        Ui.Run(NoticePlayTimeReward);
    }

    IEnumerator<Wait> NoticePlayTimeReward()
    {
        NoticeDailyAccessReward();
        foreach (int minutes in RewardsDue.PlayStages)
        {
            while (Ui.GetPlayTime() < minutes * 60) yield return Wait.Seconds(minutes * 60 - Ui.GetPlayTime());
            NoticeDailyAccessReward();
        }
    }

    // --- The names by which others know them ---

    public Dictionary<RewardTrack, bool> m_RewardDic => WaitingRewards;
}
