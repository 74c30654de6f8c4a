namespace Zererizoz.Client;

/// <summary>A title that achievement points earn; each class has its own ladder of them.</summary>
public partial class Achieve(WPDHeroAchieve row)
{
    public int CharacterId { get; } = row.heroId;
    public int AchieveId { get; } = row.achieveId;
    public string Title { get; } = Config.Dic[row.titleKey];
    public string TitleKey { get; } = row.titleKey;
    public int Point { get; } = row.point; // achievement points that it needs
    public List<BaseBuff> AchieveBuffList { get; } = [];
    public float GetBuffValue(int attrId) => AchieveBuffList.ValueOf(attrId);
}

public partial class AchieveBuff(WPDHeroAchieveBuff row) : BaseBuff(row.attrId, (float)row.value)
{
    public int HeroId { get; } = row.heroId;
    public int AchieveId { get; } = row.achieveId;
}

/// <summary>A group of achievements, with the hero's own entries.</summary>
public partial class AchieveMaster(WPDAchieveMaster row) : IRecord
{
    public int AchieveMasterId { get; } = row.achieveMasterId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public List<AccountHeroAchieveEntry> AccountHeroAchieveEntryList { get; set; } = [];
    int IRecord.Id => AchieveMasterId;

    public AccountHeroAchieveEntry GetAccountHeroAchieveEntry(int entryId) =>
        AccountHeroAchieveEntryList.Find(entry => entry.AchieveEntryId == entryId);
}

public partial class ConfigStore
{
    /// <returns>null if no group has such an entry.</returns>
    public AccountHeroAchieveEntry FindAchieveEntry(int entryId) =>
        AchieveMasterList.Select(master => master.GetAccountHeroAchieveEntry(entryId)).FirstOrDefault(entry => entry != null);
}
