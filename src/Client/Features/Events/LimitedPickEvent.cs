namespace Zererizoz.Client;

/// <summary>A box of prizes whose stock runs out.</summary>
public partial class LimitedPickEvent(WPDLimitedPickEvent row) : IRecord
{
    public int EventId { get; } = row.eventId;
    public string NameKey { get; } = row.nameKey;
    public DateTime StartTime { get; } = ServerDate.Parse(row.startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(row.endTime);
    public int MoneyType { get; } = row.moneyType; // a BoxPayment
    public long Pick1Price { get; } = row.pick1Price;
    public int TotalPickCount { get; } = row.totalPickCount; // that one large pick makes
    public int LastPickRewardItemId { get; } = row.lastPickRewardItemId; // for whoever empties the box
    public int LastPickRewardItemCount { get; } = row.lastPickRewardItemCount;
    public bool LastPickRewardItemOwned { get; } = row.lastPickRewardItemOwned;
    public List<LimitedPickEventEntry> LimitedPickEventEntryList { get; } = [];
    public List<LimitedPickEventReward> LimitedPickEventRewardList { get; } = [];
    int IRecord.Id => EventId;

    public bool IsRunning => IsNowWithin(StartTime, EndTime);
    public int Stock => LimitedPickEventEntryList.Sum(entry => entry.RemainingCount);

    public Cost Price(int picks) => new(MoneyType switch
    {
        BoxPayment.OwnGold => Money.OwnGold, BoxPayment.Gold => Money.Gold, BoxPayment.OwnDia => Money.OwnDia, _ => Money.Dia,
    }, Pick1Price * picks);
}

public partial class LimitedPickEventEntry(WPDLimitedPickEventEntry row)
{
    public int EventId { get; } = row.eventId;
    public int EntryNo { get; } = row.entryNo;
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
    public bool ItemOwned { get; } = row.itemOwned;
    public int PickCount { get; } = row.pickCount;
    public int RemainingCount { get; set; }
}

/// <summary>What so many picks earn on top.</summary>
public partial class LimitedPickEventReward(WPDLimitedPickEventReward row)
{
    public int EventId { get; } = row.eventId;
    public int RewardNo { get; } = row.rewardNo;
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
    public bool ItemOwned { get; } = row.itemOwned;
    public int TargetPickCount { get; } = row.targetPickCount;
}

/// <summary>What the selected hero has done in an event.</summary>
public partial class AccountHeroLimitedPickEvent(int eventId, int totalPickCount, List<int> receivedRewardNos) : IRecord
{
    public int EventId { get; } = eventId;
    public int TotalPickCount { get; set; } = totalPickCount;
    public List<int> ReceivedLimitedPickEventRewardNoList { get; } = receivedRewardNos;
    int IRecord.Id => EventId;
}
