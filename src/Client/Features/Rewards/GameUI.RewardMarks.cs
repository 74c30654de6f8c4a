namespace Zererizoz.Client;

// The marks on the HUD's buttons for rewards and special events: something there waits to be fetched.
public sealed partial class GameUI
{
    /// <summary>In the order of their pages in the reward window.</summary>
    public enum RewardTrack { Charges, Cards, DailyActivity, HeroLevel, LoginToday, LoginsInAll, PlayTime }

    /// <summary>On which tracks a reward waits.</summary>
    internal readonly Dictionary<RewardTrack, bool> m_RewardDic = [];

    public void CheckRewardNotice() => ActiveRewardNoticeMark(m_RewardDic.ContainsValue(true));

    void MarkReward(RewardTrack track, bool waits)
    {
        m_RewardDic[track] = waits;
        CheckRewardNotice();
    }

    // --- For playing ---

    public void NoticeLevelReward() =>
        MarkReward(RewardTrack.HeroLevel, Config.HeroLevelRewardList.Any(reward => reward.HeroLevel <= Hero.TotalLevel && reward.ReceivedRewardNo == 0));

    public void NoticeActiveReward()
    {
        int bonus = VipExtra(vip => vip.AdditionalActivePoint);
        int points = Config.DailyActiveEntryList.Where(entry => entry.IsDone).Sum(entry => entry.ActivePoint + bonus);
        MarkReward(RewardTrack.DailyActivity, Config.DailyActiveRewardList.Any(reward => reward.ActivePoint <= points && reward.ReceivedRewardNo == 0));
    }

    public void NoticeLoginReward()
    {
        const int lastStep = 7;
        int step = Math.Min(Hero.ConLoginCount, lastStep);
        bool waitsToday = !Config.ContinuationLoginRewardItemList.Any(item => item.LoginCount == step && item.ReceivedRewardNo > 0);
        MarkReward(RewardTrack.LoginToday, waitsToday);
        MarkReward(RewardTrack.LoginsInAll,
            waitsToday || Config.AccumulateLoginRewardList.Any(reward => reward.LoginCount <= Hero.AccLoginCount && reward.ReceivedLoginCount == 0));
    }

    /// <summary>Every ten minutes of play earn a turn of the wheel, four times a day.</summary>
    public void NoticeDailyAccessReward()
    {
        const int secondsATurn = 600, turnsADay = 4;
        float played = GetPlayTime();
        var received = Config.DailyAccessRewardList.Where(reward => reward.ReceivedRewardNo > 0).ToList();
        bool waits = received.Count < turnsADay && received.Count(reward => reward.AccessTime * 60 <= played) < (int)played / secondsATurn;
        if (waits) WhenOpen(RewardWindow, window => window.ActiveNoticeMark((int)RewardTrack.PlayTime));
        Show(m_trnfPanelWarning, "Warnings/ButtonWarning5", waits);
        MarkReward(RewardTrack.PlayTime, waits);
    }

    // --- For paying ---

    public void CheckEventNotice()
    {
        var today = ServerNow.Date;
        MarkReward(RewardTrack.Charges,
            Config.ContinuationChargeEntryList.Any(step => !step.IsRewarded && step.DayCount <= Hero.ContinuationChargeDayCount)
            || Config.DailyChargeEntryList.Any(step => !step.IsRewarded && step.ChargeDia <= Hero.DailyAccumulateChargeDia)
            || Config.AccumulateChargeEntryList.Any(step => !step.IsRewarded && step.ChargeDia <= Hero.TotalPurchasedDia)
            || Config.AccumulateConsumeEntryList.Any(step => !step.IsRewarded && step.ConsumeDia <= Hero.TotalConsumedDia));
        MarkReward(RewardTrack.Cards, Config.Day30RewardEvent.IsDueOn(today) || Config.Day180RewardEvent?.IsDueOn(today) == true);
    }

    /// <summary>Game data comes without the events that aren't on.</summary>
    public void UpdateTogglesMark() => Show(m_trnfPanelMenuRightTop, "Grid/ButtonMenuSpecialEvent/ContentsNoticeMark",
        Config.FirstChargeEvent is { FirstChargeEventAccomplished: true, FirstChargeEventRewardReceived: false }
        || (Config.LevelUpPackageEvent is { } package && package.RewardEndTime > Clock.RealNow
            && package.EntryList.Exists(entry => !entry.IsRewarded && entry.RequiredHeroLevel <= Hero.TotalLevel))
        || (Config.DungeonKingEvent is { } king
            && king.DungeonKingEventEntryList.Exists(entry => !entry.IsRewarded && entry.RequiredClearCount <= king.DungeonKingEventClearCount)));

    // --- A new day ---

    public static void ResetRewardList()
    {
        foreach (var task in Config.TaskEntryList) task.Reset();
        foreach (var entry in Config.DailyActiveEntryList) entry.CurrentObjectCount = 0;
        foreach (var reward in Config.DailyActiveRewardList) reward.ReceivedRewardNo = 0;
        foreach (var item in Config.ContinuationLoginRewardItemList) item.UpdateReceivedRewardNo(0);
        foreach (var reward in Config.DailyAccessRewardList) reward.ReceivedRewardNo = 0;
        (Hero.dailyMonsterKillCount, Hero.LoginTime, Hero.StartCharacterLoginTime) = (0, 0, ServerNow);
        Hero.ConLoginCount++;
        Hero.AccLoginCount++;
        foreach (var step in Config.DailyChargeEntryList) step.IsRewarded = false;
        foreach (var step in Config.ContinuationChargeEntryList) step.IsRewarded = false;
    }

    public void InitRewardDisplay() => WhenOpen(RewardWindow, window =>
    {
        window.InitDisplay0();
        window.InitDisplay1();
    });
}
