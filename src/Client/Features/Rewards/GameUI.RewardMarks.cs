/*
 * Works out where a reward waits and lights the HUD's marks for it. The Notice methods and
 * CheckEventNotice each judge one or two tracks and hand the answer to MarkReward, which keeps it
 * in m_RewardDic and redraws the common mark. The special event button is judged apart from that
 * dictionary. ResetRewardList clears the day's progress but no marks, so they change only at the
 * next check.
 */
namespace Zererizoz.Client;

// The marks on the HUD's buttons for rewards and special events: something there waits to be fetched.
public sealed partial class GameUI
{
    /// <summary>In the order of their pages in the reward window.</summary>
    public enum RewardTrack { Charges, Cards, DailyActivity, HeroLevel, LoginToday, LoginsInAll, PlayTime }

    /// <summary>On which tracks a reward waits.</summary>
    internal readonly Dictionary<RewardTrack, bool> m_RewardDic = [];

    /// <summary>
    /// A track that was never marked is missing from the dictionary and counts as nothing waiting.
    /// </summary>
    public void CheckRewardNotice() => ActiveRewardNoticeMark(m_RewardDic.ContainsValue(true));

    void MarkReward(RewardTrack track, bool waits)
    {
        // Stored first, as the check reads the dictionary. Clearing one track leaves the common
        // mark lit while another still waits.
        m_RewardDic[track] = waits;
        CheckRewardNotice();
    }

    // --- For playing ---

    public void NoticeLevelReward() => MarkReward(RewardTrack.HeroLevel, RewardsDue.Level);

    public void NoticeActiveReward()
    {
        // The bonus is added for each finished entry, not once: entries of 10 and 20 with a bonus
        // of 5 make 40 points.
        int points = Config.DailyActiveEntryList.Where(entry => entry.IsDone).Sum(entry => entry.ActivePoint + RewardsDue.ActivityBonus);
        MarkReward(RewardTrack.DailyActivity, Config.DailyActiveRewardList.Any(reward => reward.ActivePoint <= points && reward.ReceivedRewardNo == 0));
    }

    public void NoticeLoginReward()
    {
        MarkReward(RewardTrack.LoginToday, RewardsDue.Streak);
        // An unfetched streak reward marks this track too, so fetching the reward for logins in
        // all may leave it marked.
        MarkReward(RewardTrack.LoginsInAll, RewardsDue.Streak || RewardsDue.LoginDays);
    }

    public void NoticeDailyAccessReward()
    {
        bool waits = RewardsDue.PlayTime;
        // The tab inside the window is only switched on here, while the button and the track
        // follow the value both ways.
        if (waits) WhenOpen(RewardWindow, window => window.ActiveNoticeMark(RewardTab.PlayTime));
        Show(m_trnfPanelWarning, "Warnings/ButtonWarning5", waits);
        MarkReward(RewardTrack.PlayTime, waits);
    }

    // --- For paying ---

    public void CheckEventNotice()
    {
        // Four lists share one track, each measured against its own total. Reaching a step exactly
        // is enough: one at 100 waits from 100 on.
        MarkReward(RewardTrack.Charges,
            Config.ContinuationChargeEntryList.Any(step => !step.IsRewarded && step.DayCount <= Hero.ContinuationChargeDayCount)
            || Config.DailyChargeEntryList.Any(step => !step.IsRewarded && step.ChargeDia <= Hero.DailyAccumulateChargeDia)
            || Config.AccumulateChargeEntryList.Any(step => !step.IsRewarded && step.ChargeDia <= Hero.TotalPurchasedDia)
            || Config.AccumulateConsumeEntryList.Any(step => !step.IsRewarded && step.ConsumeDia <= Hero.TotalConsumedDia));
        MarkReward(RewardTrack.Cards, RewardsDue.Cards);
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
        // The new day itself counts as a login, so a second call on the same day would count it
        // twice.
        Hero.ConLoginCount++;
        Hero.AccLoginCount++;
        // The accumulated tracks are left out: they go by totals that don't start again with the
        // day.
        foreach (var step in Config.DailyChargeEntryList) step.IsRewarded = false;
        foreach (var step in Config.ContinuationChargeEntryList) step.IsRewarded = false;
    }

    public void InitRewardDisplay() => UpdateRewardPopup();
}
