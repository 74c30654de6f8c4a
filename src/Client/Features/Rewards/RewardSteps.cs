namespace Zererizoz.Client;

/// <summary>A step of a reward track. What it asks of the hero stands in each kind.</summary>
public abstract class RewardStep(int entryId) : IRecord
{
    public int EntryId { get; } = entryId;
    public bool IsRewarded { get; set; } // the selected hero has had it
    public List<ItemReward> RewardList { get; } = [];
    int IRecord.Id => EntryId;
}

/// <summary>For charging on so many days in a row.</summary>
public partial class ContinuationChargeEntry(WPDContinuationChargeEntry row) : RewardStep(row.entryId)
{
    public int DayCount { get; } = row.dayCount;
}

/// <summary>For diamonds charged today.</summary>
public partial class DailyChargeEntry(WPDDailyChargeEntry row) : RewardStep(row.entryId)
{
    public int ChargeDia { get; } = row.chargeDia;
}

/// <summary>For all diamonds that were ever charged.</summary>
public partial class AccumulateChargeEntry(WPDAccumulateChargeEntry row) : RewardStep(row.entryId)
{
    public int ChargeDia { get; } = row.chargeDia;
}

/// <summary>For all diamonds that were ever spent.</summary>
public partial class AccumulateConsumeEntry(WPDAccumulateConsumeEntry row) : RewardStep(row.entryId)
{
    public int ConsumeDia { get; } = row.consumeDia;
}
