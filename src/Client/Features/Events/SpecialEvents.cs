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
