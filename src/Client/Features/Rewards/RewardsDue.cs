namespace Zererizoz.Client;

/// <summary>Where a reward waits for the selected hero.</summary>
static class RewardsDue
{
    public static DateTime Today => ServerNow.Date;

    public static bool HasChargedToday => Hero.LastChargeTime?.Date == Today;

    /// <summary>A longer streak counts as its seventh day.</summary>
    public static int StreakDay => Math.Min(Hero.ConLoginCount, 7);

    public static int ActivePoints => Config.DailyActiveEntryList.Where(task => task.Progress >= task.Goal).Sum(task => task.ActivePoint + ActivityBonus);

    /// <summary>What the VIP level adds to the points of each task.</summary>
    public static int ActivityBonus => GameUI.VipExtra(vip => vip.AdditionalActivePoint);

    public static bool Activity => Config.DailyActiveRewardList.Any(step => step.ReceivedRewardNo == 0 && step.ActivePoint <= ActivePoints);
    public static bool Level => Config.HeroLevelRewardList.Any(step => step.ReceivedRewardNo == 0 && step.HeroLevel <= Hero.TotalLevel);
    public static bool Streak => !Config.ContinuationLoginRewardItemList.Any(prize => prize.LoginCount == StreakDay && prize.ReceivedRewardNo > 0);
    public static bool LoginDays => Config.AccumulateLoginRewardList.Any(step => step.ReceivedLoginCount == 0 && step.LoginCount <= Hero.AccLoginCount);
    public static bool Cards => Config.Day30RewardEvent.IsDueOn(Today) || Config.Day180RewardEvent?.IsDueOn(Today) == true;

    /// <summary>Every ten minutes of play earn a turn of the wheel, four times a day.</summary>
    public static bool PlayTime
    {
        get
        {
            const int secondsATurn = 600, turnsADay = 4;
            float played = Ui.GetPlayTime();
            var received = Config.DailyAccessRewardList.Where(reward => reward.ReceivedRewardNo > 0).ToList();
            return received.Count < turnsADay && received.Count(reward => reward.AccessTime * 60 <= played) < (int)played / secondsATurn;
        }
    }
}
