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
}
