namespace Zererizoz.Client;

/// <summary>A package that, once bought, pays diamonds as the hero reaches its levels in time.</summary>
public abstract class LevelUpPackage(string startTime, string endTime, int rewardDay)
{
    public DateTime StartTime { get; } = ServerDate.Parse(startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(endTime);
    public int RewardDay { get; } = rewardDay;

    /// <summary>When the selected hero's package ends, in real time since the start; 0 without one.</summary>
    public float RewardEndTime { get; set; }

    public bool IsRunning => RewardEndTime > Clock.RealNow;
    public List<LevelUpPackageEntry> EntryList { get; } = [];
}

public partial class LevelUpPackageEntry(int entryId, int requiredHeroLevel, int moneyType, int amount, int itemId = 0, int itemCount = 0) : IRecord
{
    public int EntryId { get; } = entryId; // from 1
    public int RequiredHeroLevel { get; } = requiredHeroLevel; // total level
    public int MoneyType { get; } = moneyType; // 1 diamonds, otherwise bound ones
    public int Amount { get; } = amount;
    public int ItemId { get; } = itemId; // only the second package gives items, too
    public int ItemCount { get; } = itemCount;
    public bool IsRewarded { get; set; }
    int IRecord.Id => EntryId;
}

public partial class LevelUpPackageEvent(WPDLevelUpPackageEvent row) : LevelUpPackage(row.startTime, row.endTime, row.rewardDay);
public partial class LevelUpPackageEvent2(WPDLevelUpPackageEvent2 row) : LevelUpPackage(row.startTime, row.endTime, row.rewardDay);
public partial class LevelUpPackageEvent3(WPDLevelUpPackageEvent3 row) : LevelUpPackage(row.startTime, row.endTime, row.rewardDay);
