namespace Zererizoz.Client;

/// <summary>A card that is bought once and rewards the hero day by day.</summary>
public abstract class RewardCard
{
    public DateTime? StartDate { get; set; } // none while the hero has no card
    public DateTime? EndDate { get; set; }
    public DateTime? LastRewardDate { get; set; }
    public int LastRewardDay { get; set; }

    public bool IsRunningOn(DateTime day) => StartDate?.Date <= day && day <= EndDate?.Date;

    /// <summary>From 1, which it also is without a card.</summary>
    public int DayOn(DateTime day) => (day - StartDate?.Date)?.Days + 1 ?? 1;

    /// <summary>0 on its last day, and without a card.</summary>
    public int DaysAfter(DateTime day) => StartDate == null ? 0 : (EndDate?.Date - day)?.Days ?? 0;

    /// <summary>That day's reward waits.</summary>
    public abstract bool IsDueOn(DateTime day);

    /// <summary>Takes the card of the hero who enters. Without a start he has none, whatever the hero before him had.</summary>
    public void Renew(DateTime? start, DateTime? end, DateTime? lastReward, int lastRewardDay)
    {
        (StartDate, EndDate) = (start, end);
        Reset();
        Receive(lastReward, start == null ? 0 : lastRewardDay);
    }

    protected virtual void Reset() { }

    public virtual void Receive(DateTime? date, int upToDay) => (LastRewardDate, LastRewardDay) = (date, upToDay);
}

public abstract class CardDay(int day)
{
    public int Day { get; } = day; // from 1
    public bool IsRewarded { get; set; }
}

/// <summary>A card whose days have rewards of their own.</summary>
public abstract class CalendarCard<TDay> : RewardCard where TDay : CardDay
{
    public List<TDay> Days { get; } = [];

    public TDay Find(int day) => Days.Find(static reward => reward.Day, day);

    /// <summary>A card that was prolonged begins with its first reward again.</summary>
    public override bool IsDueOn(DateTime day) => IsRunningOn(day) && Find((DayOn(day) - 1) % 30 + 1) is { IsRewarded: false };

    public override void Receive(DateTime? date, int upToDay)
    {
        base.Receive(date, upToDay);
        foreach (var day in Days) day.IsRewarded |= day.Day <= upToDay;
    }

    protected override void Reset() => Days.ForEach(day => day.IsRewarded = false);

    /// <summary>Drops a card that has ended.</summary>
    public void ExpireBy(DateTime day)
    {
        if (DaysAfter(day) >= 0) return;
        StartDate = EndDate = null;
        Reset();
    }
}

public partial class Day30RewardEvent : CalendarCard<Day30Reward>
{
    public List<Day30Reward> Day30RewardList => Days;
}

public partial class Day30Reward(WPDDay30Reward row) : CardDay(row.day)
{
    public int FixedItemId { get; } = row.fixedItemId;
    public int FixedItemCount { get; } = row.fixedItemCount;
    public int ItemId { get; } = row.itemId; // on top of the fixed one
    public int ItemCount { get; } = row.itemCount;
}

public partial class Day30DiaRewardEvent : CalendarCard<Day30DiaReward>
{
    public List<Day30DiaReward> Day30DiaRewardList => Days;
}

public partial class Day30DiaReward(WPDDay30DiaReward row) : CardDay(row.day)
{
    public int OwnDia { get; } = row.ownDia;
    public int UnOwnDia { get; } = row.unOwnDia;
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

    public override bool IsDueOn(DateTime day) => IsRunningOn(day) && (LastRewardDate is not { } last || last.Date < day);
}
