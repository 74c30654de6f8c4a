namespace Zererizoz.Client;

/// <summary>A hint with a picture, shown from one level or main quest to another.</summary>
public partial class HelpEntry(WPDHelpEntry row) : IRecord
{
    public int EntryId { get; } = row.entryId;
    public int Type { get; } = row.type; // a HintCause
    public int RequiredHeroLevel { get; } = row.requiredHeroLevel;
    public int RequiredMainQuestId { get; } = row.requiredMainQuestId;
    public int DisplayLimitHeroLevel { get; } = row.displayLimitHeroLevel;
    public int DisplayLimitMainQuestId { get; } = row.displayLimitMainQuestId;
    public string ImageName { get; } = row.imageName;
    public string Title { get; } = Config.Dic[row.titleKey];
    public string TitleKey { get; } = row.titleKey;
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;

    /// <summary>The hero has come to its limit, or beyond. 0 is none.</summary>
    public bool IsOutgrown
    {
        get
        {
            var (limit, now) = Type == HintCause.Level ? (DisplayLimitHeroLevel, Hero.TotalLevel) : (DisplayLimitMainQuestId, Hero.MainQuestId);
            return limit != 0 && limit <= now;
        }
    }

    int IRecord.Id => EntryId;
}
