namespace Zererizoz.Client;

/// <summary>Where a reward waits for the selected hero.</summary>
static class RewardsDue
{
    public static DateTime Today => ServerNow.Date;

    public static bool HasChargedToday => Hero.LastChargeTime?.Date == Today;

    /// <summary>A longer streak counts as its seventh day.</summary>
    public static int StreakDay => Math.Min(Hero.ConLoginCount, 7);

    public static int ActivePoints => Config.DailyActiveEntryList.Where(task => task.IsDone).Sum(task => task.ActivePoint + ActivityBonus);

    /// <summary>What the VIP level adds to the points of each task.</summary>
    public static int ActivityBonus => GameUI.VipExtra(vip => vip.AdditionalActivePoint);

    public static bool Activity => Config.DailyActiveRewardList.Any(step => step.ReceivedRewardNo == 0 && step.ActivePoint <= ActivePoints);
    public static bool Level => Config.HeroLevelRewardList.Any(step => step.ReceivedRewardNo == 0 && step.HeroLevel <= Hero.TotalLevel);
    public static bool LoginDays => Config.AccumulateLoginRewardList.Any(step => step.ReceivedLoginCount == 0 && step.LoginCount <= Hero.AccLoginCount);
    public static bool Cards => Config.Day30RewardEvent.IsDueOn(Today) || Config.Day180RewardEvent?.IsDueOn(Today) == true;

    // --- The roulettes ---

    public static bool Streak =>
        IsUndrawn(from prize in Config.ContinuationLoginRewardItemList where prize.LoginCount == StreakDay select prize.ReceivedRewardNo);

    public static bool PlayTime =>
        PlayStage is > 0 and var stage && IsUndrawn(from prize in Config.DailyAccessRewardList where prize.AccessTime == stage select prize.ReceivedRewardNo);

    /// <summary>For how many minutes of play there are prizes, in rising order.</summary>
    public static int[] PlayStages => [.. Config.DailyAccessRewardList.Select(prize => prize.AccessTime).Where(minutes => minutes > 0).Distinct().Order()];

    /// <summary>The highest that the hero has reached today; 0 before the first.</summary>
    public static int PlayStage => PlayStages.LastOrDefault(minutes => minutes * 60 <= Ui.GetPlayTime());

    /// <summary>A stage is drawn once one of its prizes is the hero's. Where there is no prize, there is nothing to draw.</summary>
    static bool IsUndrawn(IEnumerable<int> received) => received.DefaultIfEmpty(-1).All(number => number == 0);
}
