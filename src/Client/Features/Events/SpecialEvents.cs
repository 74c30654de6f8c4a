namespace Zererizoz.Client;

/// <summary>A row of the special events' menu.</summary>
public partial class Event(WPDEventList row)
{
    public int EventId { get; } = row.eventId; // which page it opens
    public int SortNo { get; } = row.sortNo;
    public string EventNameKey { get; } = row.eventNameKey;
}

/// <summary>Rewards a hero's first purchase of diamonds.</summary>
public partial class FirstChargeEvent(WPDFirstChargeEvent row)
{
    public DateTime StartTime { get; } = ServerDate.Parse(row.startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(row.endTime);
    public bool FirstChargeEventAccomplished { get; set; } // the selected hero has bought some
    public bool FirstChargeEventRewardReceived { get; set; }
    public List<FirstChargeEventReward> FirstChargeEventRewardList { get; } = [];
}

public partial class FirstChargeEventReward(WPDFirstChargeEventReward row)
{
    public int RewardNo { get; } = row.rewardNo; // from 1
    public int Type { get; } = row.type; // 1 an item, otherwise a pet
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
    public int PetId { get; } = row.petId;
    public int PetInstanceId { get; } = row.petInstanceId;
}

/// <summary>Rewards the dungeons that a hero clears, and the heroes who clear the most.</summary>
public partial class DungeonKingEvent(WPDDungeonKingEvent row)
{
    public DateTime StartTime { get; } = ServerDate.Parse(row.startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(row.endTime);
    public int DungeonKingEventClearCount { get; set; } // the selected hero's
    public List<DungeonKingEventEntry> DungeonKingEventEntryList { get; } = [];
    public List<ItemReward> DungeonKingEventWinnerRewardList { get; } = [];
}

public partial class DungeonKingEventEntry(WPDDungeonKingEventEntry row)
{
    public int EntryId { get; } = row.entryId; // from 1
    public int RequiredClearCount { get; } = row.requiredClearCount;
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
    public bool IsRewarded { get; set; }
}

/// <summary>Monsters drop bags, which are exchanged for rewards.</summary>
public partial class LuckyBagEvent(LuckyBagEventInfoResponseBody info)
{
    public DateTime StartTime { get; } = info.startTime.DateTime;
    public DateTime RewardEndTime { get; } = info.rewardEndTime.DateTime; // the event is shown until then
    public int LuckyBagItemId { get; } = info.luckyBagItemId;
    public string ImageFileName { get; } = info.imageFileName;

    public List<LuckyBagEventRewardEntry> LuckyBagEventRewardEntryList { get; } =
    [
        .. from row in info.lukcyBagEventRewardEntries
           orderby row.sortNo, row.entryId
           select new LuckyBagEventRewardEntry(row)
           {
               RewardCount = info.receiveRewardCounts.ElementAtOrDefault(Array.LastIndexOf(info.receiveRewardEntries, row.entryId)),
           },
    ];
}

public sealed class LuckyBagEventRewardEntry(PDLuckyBagEventRewardEntry row)
{
    public int EntryId { get; } = row.entryId;
    public int RequiredLuckyBagCount { get; } = row.requiredLuckyBagCount;
    public int Type { get; } = row.type; // 1 an item, otherwise the moon's buff
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
    public int ExchangeableCount { get; } = row.exchangeableCount; // for each hero; 0 for no limit
    public int ServerExchangeableCount { get; } = row.serverExchangeableCount; // for all together; 0 for no limit
    public int RewardCount { get; set; } // how often the hero has had it
    public int ExchangedCount { get; set; } = row.exchangedCount; // how often anybody has

    public bool IsLeft =>
        (ExchangeableCount == 0 || RewardCount < ExchangeableCount) && (ServerExchangeableCount == 0 || ExchangedCount < ServerExchangeableCount);
}

/// <summary>How far the hero has come in the event of VIP points.</summary>
public sealed record AccountHeroVipPointEvent(int EventId, int VipPoint, List<int> ReceivedRewardEntryIdList);

public sealed record PickEventRankingInfo(string Name, int Point);
