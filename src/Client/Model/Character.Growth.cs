namespace Zererizoz.Client;

// Levels, titles and trophies.
public partial class Character
{
    static readonly CharacterLevel unknownLevel = new(new(), null);

    /// <summary>Counted from the start of his tradition; see <see cref="TotalLevel"/>.</summary>
    public int Level
    {
        get;
        set
        {
            OldLevel = (field == 0 ? value : field) + Tradition * Levels.OfTradition;
            field = value;
        }
    }

    public int OldLevel { get; private set; } // the total level before the last change
    public int Tradition { get; set; }
    public int TotalLevel => Levels.Total(Level, Tradition);
    public long Experience { get; set; }

    /// <summary>What the class has at this level.</summary>
    CharacterLevel LevelRow => Config.CharacterLevelList
        .Find(static row => (row.CharacterId, row.Trandition, row.Level), (CharacterId, Tradition, Level)) ?? unknownLevel;

    /// <summary>On the last level of a tradition, all that he learns counts in the next one.</summary>
    public bool LearnsAhead => Level >= Levels.OfTradition && Config.TraditionList.Find(Tradition + 1) != null;

    /// <summary>How much he learns on the way to a level of his tradition, and to so much experience there.</summary>
    public long ExperienceUntil(int level, long experience) => experience - Experience + Config.CharacterLevelList
        .Where(row => (row.CharacterId, row.Trandition) == (CharacterId, Tradition) && row.Level >= Level && row.Level < level)
        .Sum(row => row.RequiredLevelUpExp);

    /// <summary>How far the bar of experience is filled.</summary>
    public double ExperiencePercentage
    {
        get
        {
            long required = LevelRow.RequiredLevelUpExp;
            if (required != 0) return (double)(Experience * 100) / required;
            // Nothing follows the last level. The bar goes on by a tenth of what level 99 takes.
            double goal = (Config.CharacterLevelList.Find(static row => row.Level, 99)?.RequiredLevelUpExp ?? 0) / 10.0;
            return goal == 0 ? 0 : Experience * 100.0 / goal;
        }
    }

    public int AchievePoint { get; set; }
    public int AchieveId { get; set; } // below 1: no title; the same with fame
    public string AchieveTitleKey { get; set; }
    public string AchieveTitle => AchieveId < 1 ? "" : Config.Dic[AchieveTitleKey];
    public Achieve CurrentAchieve => Config.AchieveList.Find(static row => (row.AchieveId, row.CharacterId), (AchieveId, CharacterId));
    public int FamePoint { get; set; }
    public int FameId { get; set; }
    public string FameTitleKey { get; set; }
    public string FameTitle => FameId < 1 ? "" : Config.Dic[FameTitleKey];
    public Fame CurrentFame => Config.FameList.Find(FameId);

    public List<ActivateTrophy> ActivateAchieveTrophy { get; set; } = []; // under way
    public List<ActivateTrophy> ActivateFameTrophy { get; set; } = [];
    public int CompleteAchieveTrophyId { get; set; } = -1;
    public int CompleteFameTrophyId { get; set; } = -1;
    public int TotalEnchantCountAchieveTrophy { get; set; }
    public int TotalEnchantCountFameTrophy { get; set; }
}
