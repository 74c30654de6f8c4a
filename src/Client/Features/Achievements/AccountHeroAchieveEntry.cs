namespace Zererizoz.Client;

/// <summary>An achievement of the selected hero.</summary>
public partial class AccountHeroAchieveEntry(WPDAccountHeroAchieveEntry row) : IRecord
{
    public int AchieveEntryId { get; } = row.achieveEntryId;
    public int AchieveMasterId { get; } = row.achieveMasterId; // its group
    public string Title { get; } = Config.Dic[row.titleKey];
    public string TitleKey { get; } = row.titleKey;
    public string Description { get; } = Config.Dic[row.descriptionKey]; // may hold {0} for the value
    public string DescriptionKey { get; } = row.descriptionKey;
    public int Value { get; } = row.value;
    public int Count { get; } = row.count; // the goal
    public int OwnDia { get; } = row.ownDia;
    public int AchievePoint { get; } = row.achievePoint;
    public bool Completed { get; set; } = row.completed;
    public int Type { get; } = row.type; // what is counted
    int IRecord.Id => AchieveEntryId;
}
