namespace Zererizoz.Client;

// Rewards that the selected hero can fetch, each once.

/// <summary>For enough points from things to do every day.</summary>
public partial class DailyActiveReward(WPDDailyActiveReward row) : IRecord
{
    public int RewardNo { get; } = row.rewardNo;
    public int ActivePoint { get; } = row.activePoint; // that it takes
    public int OwnGold { get; } = row.ownGold;
    public int MagicPowder { get; } = row.magicPowder;
    public int VIPPoint { get; } = row.vipPoint;
    public int ReceivedRewardNo { get; set; } = row.receivedRewardNo; // 0 when not received today
    public string Date { get; } = row.date;
    public List<ItemReward> DailyActiveRewardItemList { get; } = [];
    int IRecord.Id => RewardNo;
}

/// <summary>For reaching a level.</summary>
public partial class HeroLevelReward(WPDHeroLevelReward row) : IRecord
{
    public int RewardNo { get; } = row.rewardNo;
    public int HeroLevel { get; } = row.heroLevel; // total level
    public int OwnGold { get; } = row.ownGold;
    public int MagicPowder { get; } = row.magicPowder;
    public int ReceivedRewardNo { get; set; } = row.receivedRewardNo; // 0 when not received
    public List<ItemReward> HeroLevelRewardItemList { get; } = [];
    int IRecord.Id => RewardNo;
}

/// <summary>For signing in on so many days, in a row or not.</summary>
public partial class AccumulateLoginReward(WPDAccumulateLoginReward row) : IRecord
{
    public int LoginCount { get; } = row.loginCount;
    public int MagicPowder { get; } = row.magicPowder;
    public int ReceivedLoginCount { get; set; } = row.receivedLoginCount; // 0 when not received
    public List<AccumulateLoginRewardItem> AccumulateLoginRewardItemList { get; } = [];

    /// <summary>Without gear for other classes.</summary>
    public IEnumerable<AccumulateLoginRewardItem> ThingsFor(Character hero) =>
        AccumulateLoginRewardItemList.Where(thing => thing.IsItem || (thing.IsGear && thing.HeroId == hero.CharacterId));

    int IRecord.Id => LoginCount;
}

public partial class AccumulateLoginRewardItem(WPDAccumulateLoginRewardItem row)
{
    public int LoginCount { get; } = row.loginCount;
    public int RewardNo { get; } = row.rewardNo;
    public int Type { get; } = row.type; // a ThingKind
    public bool IsGear => Type == ThingKind.Gear;
    public bool IsItem => Type == ThingKind.Item;
    public int HeroId { get; } = row.heroId; // the class that a gear is for
    public int GearId { get; } = row.gearId;
    public int GearGrade { get; } = row.gearGrade;
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
}

/// <summary>For time in the game today. Those of the same time are the fields of one wheel.</summary>
public partial class DailyAccessReward(WPDDailyAccessReward row) : IRecord
{
    public int RewardNo { get; } = row.rewardNo;
    public int AccessTime { get; } = row.accessTime; // minutes
    public int ItemId { get; } = row.itemId;
    public int Count { get; } = row.count;
    public int ReceivedRewardNo { get; set; } = row.receivedRewardNo; // 0 when not received
    public string Date { get; } = row.date;
    int IRecord.Id => RewardNo;
}
