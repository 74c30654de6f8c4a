namespace Zererizoz.Client;

/// <summary>Ranks heroes by what they pick in the gacha shop.</summary>
public partial class PickEvent(WPDPickEvent row) : IRecord
{
    public int EventId { get; } = row.eventId;
    public int EventType { get; } = row.eventType; // 1 costumes, 2 pets
    public string NameKey { get; } = row.nameKey;
    public DateTime EventStartTime { get; } = row.eventStartTime;
    public DateTime EventEndTime { get; } = row.eventEndTime;
    public DateTime PopupEndTime { get; } = row.popupEndTime;
    public int DisplayCostumeType { get; } = row.displayCostumeType; // the main reward: costumes,
    public int DisplayPetId { get; } = row.displayPetId; // or a pet
    public List<PickEventRanking> PickEventRankingList { get; } = [];
    public List<PickEventPointReward> PickEventPointRewardList { get; } = [];
    int IRecord.Id => EventId;
}

public partial class PickEventRanking(WPDPickEventRanking row)
{
    public int EventId { get; } = row.eventId;
    public int Ranking { get; } = row.ranking;
    public int RequiredPoint { get; } = row.requiredPoint;
    public List<ItemReward> PickEventRankingRewardList { get; } = [];
}

public partial class PickEventPointReward(WPDPickEventPointReward row) : ItemReward(row.rewardNo, row.itemId, row.count, row.owned)
{
    public int EventId { get; } = row.eventId;
    public int TargetPoint { get; } = row.targetPoint;
}

/// <summary>A costume that can be picked.</summary>
public partial class PickAvailableCostume(WPDPickCostumeAvailableProduct row)
{
    public int StoreId { get; } = row.storeId;
    public int CategoryId { get; } = row.categoryId;
    public int ItemId { get; } = row.itemId;
    public int SortNo { get; } = row.sortNo;
}
