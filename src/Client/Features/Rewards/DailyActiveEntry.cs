namespace Zererizoz.Client;

/// <summary>Something to do every day, with how far the hero is.</summary>
public partial class DailyActiveEntry(WPDDailyActiveEntry row) : IRecord
{
    public const int PlayTime = 1, SpendDiamonds = 3, EnchantGear = 10, DailyQuestRound = 13, AcquireConstellation = 15; // some of what is counted

    public int EntryId { get; } = row.entryId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int ObjectType { get; } = row.objectType; // what is counted
    public int ObjectValue { get; } = row.objectValue;
    public int ObjectCount { get; } = row.objectCount; // how much it takes
    public int ActivePoint { get; } = row.activePoint; // what it earns
    public int CurrentObjectCount { get; set; } = row.currentObjectCount;
    int IRecord.Id => EntryId;

    /// <summary>Time is asked for in seconds, and counted in minutes.</summary>
    public int Goal => ObjectType == PlayTime ? ObjectValue / 60 : ObjectCount;

    public bool IsDone => CurrentObjectCount >= Goal;
}

public partial class ConfigStore
{
    /// <summary>The hero has done something of that kind; only the first thing to do that asks for it counts it.</summary>
    public void CountDailyActivity(int objectType, int count = 1)
    {
        if (DailyActiveEntryList?.Find(static entry => entry.ObjectType, objectType) is { } entry) entry.CurrentObjectCount += count;
    }
}
