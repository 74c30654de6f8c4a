namespace Zererizoz.Client;

/// <summary>Rewards the VIP points that heroes gather during the event.</summary>
public partial class VipPointEvent(WPDVipPointEvent row) : IRecord
{
    public int EventId { get; } = row.eventId;
    public DateTime StartTime { get; } = ServerDate.Parse(row.startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(row.endTime);
    public DateTime RewardEndTime { get; } = ServerDate.Parse(row.rewardEndTime); // the event is shown until then
    public List<VipPointEventEntry> VipPointEventEntryList { get; } = [];
    int IRecord.Id => EventId;
}

public partial class VipPointEventEntry(WPDVipPointEventEntry row)
{
    public int EventId { get; } = row.eventId;
    public int EntryId { get; } = row.entryId;
    public int RequiredVipPoint { get; } = row.requiredVipPoint;
    public List<VipPointEventEntryReward> VipPointEventEntryRewardList { get; } = [];
}

public class VipPointEventEntryReward(WPDVipPointEventEntryReward row) : ItemReward(row.rewardNo, row.itemId, row.itemCount, row.itemOwned)
{
    public int EventId { get; } = row.eventId;
    public int EntryId { get; } = row.entryId;
    public int ItemCount => Count;
    public bool ItemOwned => Owned;
}
