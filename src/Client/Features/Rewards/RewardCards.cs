namespace Zererizoz.Client;

/// <summary>A card that is bought once and rewards the hero day by day.</summary>
public abstract class RewardCard
{
    public DateTime? StartDate { get; set; } // none while the hero has no card
    public DateTime? EndDate { get; set; }
    public DateTime? LastRewardDate { get; set; }
    public int LastRewardDay { get; set; }
}

public partial class Day30RewardEvent : RewardCard
{
    public List<Day30Reward> Day30RewardList { get; } = [];

    /// <summary>That day's reward waits. A card that was prolonged begins with its first reward again.</summary>
    public bool IsDueOn(DateTime day) => StartDate is { } start && day <= EndDate
        && Day30RewardList.Find(static reward => reward.Day, (day - start.Date).Days % 30 + 1) is { IsRewarded: false };
}

public partial class Day30Reward(WPDDay30Reward row)
{
    public int Day { get; } = row.day; // from 1
    public int FixedItemId { get; } = row.fixedItemId;
    public int FixedItemCount { get; } = row.fixedItemCount;
    public int ItemId { get; } = row.itemId; // on top of the fixed one
    public int ItemCount { get; } = row.itemCount;
    public bool IsRewarded { get; set; }
}

public partial class Day30DiaRewardEvent : RewardCard
{
    public List<Day30DiaReward> Day30DiaRewardList { get; } = [];
}

public partial class Day30DiaReward(WPDDay30DiaReward row)
{
    public int Day { get; } = row.day;
    public int OwnDia { get; } = row.ownDia;
    public int UnOwnDia { get; } = row.unOwnDia;
    public bool IsRewarded { get; set; }
}

public partial class Day180RewardEvent(WPDDay180Reward row) : RewardCard
{
    public int ImmediateOwnDia { get; } = row.immediateOwndia; // on purchase
    public int ImmediateUnOwnDia { get; } = row.immediateUnOwnDia;
    public int ImmediateBonusDia { get; } = row.immediateBonusDia;
    public int DailyItemId { get; } = row.dailyItemId;
    public int DailyItemCount { get; } = row.dailyItemCount;
    public bool DailyItemOwned { get; } = row.dailyItemOwned;
    public int AdditionalRewardPeriod { get; } = row.additionalRewardPeriod;
    public int AdditionalItemId { get; } = row.additionalItemId;
    public int AdditionalItemCount { get; } = row.additionalItemCount;
    public bool AdditionalItemOwned { get; } = row.additionalItemOwned;

    /// <summary>That day's reward waits.</summary>
    public bool IsDueOn(DateTime day) => StartDate?.Date <= day && day <= EndDate?.Date && (LastRewardDate is not { } last || last.Date < day);
}
