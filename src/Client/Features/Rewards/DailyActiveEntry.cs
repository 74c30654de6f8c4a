namespace Zererizoz.Client;

/// <summary>Something to do every day, with how far the hero is.</summary>
public partial class DailyActiveEntry(WPDDailyActiveEntry row) : IRecord
{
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
    public int Goal => ObjectType == DailyActiveKind.PlayTime ? ObjectValue / 60 : ObjectCount;

    public bool IsDone => Progress >= Goal;

    public string Purpose => string.Format(Name, Goal);

    /// <summary>Kinds that only the server counts stand at 0 until they are done.</summary>
    public int Progress => CurrentObjectCount == ObjectCount ? Goal : ObjectType switch
    {
        DailyActiveKind.PlayTime => Math.Max(CurrentObjectCount, (int)Ui.GetPlayTime() / 60),
        DailyActiveKind.Slay => CurrentObjectCount + Hero.dailyMonsterKillCount,
        2 or 3 or 4 or 7 or 8 or 10 or 13 or 14 or 15 => CurrentObjectCount,
        _ => 0,
    };
}

public partial class ConfigStore
{
    /// <summary>The hero has done something of that kind; only the first thing to do that asks for it counts it.</summary>
    public void CountDailyActivity(int objectType, int count = 1)
    {
        if (DailyActiveEntryList?.Find(static entry => entry.ObjectType, objectType) is { } entry) entry.CurrentObjectCount += count;
    }
}
