/*
 * Turns two kinds of game data rows into objects: a place with advertisements, and one reward for
 * watching there. The constructors copy the columns unchanged into properties without setters, so
 * only the reward list can change afterwards.
 */
namespace Zererizoz.Client;

/// <summary>A place of the game where watching advertisements is rewarded.</summary>
public partial class Advertisement(WPDAdvertisement row) : IRecord
{
    public int ContentId { get; } = row.contentId;
    public string DescriptionKey { get; } = row.descriptionKey;
    public int TargetCount { get; } = row.targetCount; // how many to watch for the reward
    public int LimitCount { get; } = row.limitCount; // rewards a day
    public int CoolTime { get; } = row.coolTime;
    public string AOSAdopZoneId { get; } = row.aosAdopZoneId;
    public string IOSAdopZoneId { get; } = row.iosAdopZoneId;
    /// <summary>
    /// Starts empty, because the constructor sees the advertisement's own row and no reward rows;
    /// whoever loads those adds them here later.
    /// </summary>
    public List<AdvertisementReward> AdvertisementRewardList { get; } = [];
    /// <summary>
    /// Implemented explicitly, so it is reached only through IRecord.
    /// </summary>
    int IRecord.Id => ContentId;
}

public partial class AdvertisementReward(WPDAdvertisementReward row)
{
    public int ContentId { get; } = row.contentId;
    public int RewardNo { get; } = row.rewardNo;
    public int RewardType { get; } = row.rewardType;
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
    public bool ItemOwned { get; } = row.itemOwned;
    public int Fp { get; } = row.fp;
    public int EnterCount { get; } = row.enterCount;
    public int PickCount { get; } = row.pickCount;
}
