namespace Zererizoz.Client;

// What to improve, shown to a hero who died.

public partial class DeadTipLowLevelEntry(WPDDeadTipLowLevelEntry row) : IRecord
{
    public int EntryId { get; } = row.entryId; // what it is about
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int MinLevel { get; } = row.minLevel; // total levels
    public int MaxLevel { get; } = row.maxLevel;
    public int RequiredMenuActivationNo { get; } = row.requiredMenuActivationNo; // 0 for none
    public int DisplaySeq { get; } = row.displaySeq;
    public int RepeatCount { get; } = row.repeatCount; // how often it may be shown; 0 without limit
    public string IconName { get; } = row.iconName;
    public int CurrentCount { get; set; } // how often it was
    int IRecord.Id => EntryId;
}

public partial class DeadTipHighLevelEntry(WPDDeadTipHighLevelEntry row) : IRecord
{
    public int EntryId { get; } = row.entryId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string CurrentName { get; } = Config.Dic[row.currentNameKey];
    public string CurrentNameKey { get; } = row.currentNameKey;
    public string RecommendName { get; } = Config.Dic[row.recommendNameKey];
    public string RecommendNameKey { get; } = row.recommendNameKey;
    public bool IsDiaplayed { get; set; }
    int IRecord.Id => EntryId;
}
