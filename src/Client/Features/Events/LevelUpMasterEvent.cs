namespace Zererizoz.Client;

/// <summary>Rewards the first heroes of a new server who pass a level.</summary>
public partial class LevelUpMasterEvent(WPDLevelUpMasterEvent row)
{
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    public DateTime StartTime { get; } = ServerDate.Parse(row.startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(row.endTime);
    public DateTime RewardStartTime { get; } = ServerDate.Parse(row.rewardStartTime);
    public DateTime RewardEndTime { get; } = ServerDate.Parse(row.rewardEndTime);
    public List<LevelUpMasterEventEntry> LevelUpMasterEventEntryList { get; } = [];

    public void Reset()
    {
        foreach (var entry in LevelUpMasterEventEntryList) entry.IsRewarded = false;
    }
}

public partial class LevelUpMasterEventEntry(WPDLevelUpMasterEventEntry row) : RewardStep(row.entryId)
{
    public int RequiredHeroLevel { get; } = row.requiredHeroLevel; // total level
    public int LimitCount { get; } = row.limitCount; // how many heroes get it
}
