namespace Zererizoz.Client;

/// <summary>A topic of the growth guide. They are numbered 1, 2, 3 and so on.</summary>
public partial class GrowthEntry(WPDGrowthEntry row) : IRecord
{
    public int EntryId { get; } = row.entryId;
    public bool isAdvancedEntry { get; } = row.isAdvancedEntry; // for heroes who can advance
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    int IRecord.Id => EntryId;
}

/// <summary>What the guide recommends at a hero's level.</summary>
public partial class HeroLevelGrowthEntry(WPDHeroLevelGrowthEntry row)
{
    public int Level { get; } = row.level;
    public int EntryId { get; } = row.entryId;
    public int Value { get; } = row.value;
}

/// <summary>What the tips for dead heroes recommend at a hero's level.</summary>
public partial class HeroLevelDeadTipHighLevelEntry(WPDHeroLevelDeadTipHighLevelEntry row)
{
    public int Level { get; } = row.level;
    public int EntryId { get; } = row.entryId;
    public int Value { get; } = row.value; // a tier, a title or a continent, by topic
}
