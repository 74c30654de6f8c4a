namespace Zererizoz.Client;

// --- Called by name only ---

/// <summary>A flying mount that is raised with crystals, one kind at a time. The hero's own mounts go by <see cref="MountTier"/>.</summary>
public class Mount(int mountId, string nameKey, int level, int failPoint)
{
    public int MountId { get; set; } = mountId;
    public string NameKey { get; set; } = nameKey;
    public int FailPoint { get; set; } = failPoint;
    public string OrgName { get; } = Config.Dic[nameKey];
    public string Name => Level < 1 ? OrgName : $"{OrgName} +{Level}";

    /// <summary>From the first on.</summary>
    public List<MountLevel> MountLevelList { get; set; } = [];

    /// <summary>Null until <see cref="Level"/> is set, and for a level without a row.</summary>
    public MountLevel MountLevel { get; private set; }

    /// <summary>Null after the last level, too.</summary>
    public MountLevel NextMountLevel { get; private set; }

    public int MaxLevel => MountLevelList[^1].Level;

    /// <summary>-1 stands for the first, whatever its number is.</summary>
    public int Level
    {
        get;
        set
        {
            field = value;
            UpdateLevel();
        }
    } = level;

    /// <summary>Takes the rows anew after they have changed.</summary>
    public void UpdateLevel() => (MountLevel, NextMountLevel) = Level == -1
        ? (MountLevelList.ElementAtOrDefault(0), MountLevelList.ElementAtOrDefault(1))
        : (MountLevelList.Find(row => row.Level == Level), MountLevelList.Find(row => row.Level == Level + 1));

    /// <summary>What the first level is worth.</summary>
    public int BattlePoint => MountLevelList is not [var first, ..] ? 0
        : new[]
        {
            AttributeId.PhysicalOffense, AttributeId.MagicalOffense, AttributeId.PhysicalDefense, AttributeId.MagicalDefense, AttributeId.Accuracy,
            AttributeId.Dodge, AttributeId.MaxHp, AttributeId.HpPerHit,
        }.Sum(attrId => (int)MathF.Floor(first.GetValue(attrId) * GetAttrWeightingFactor(attrId)));

    public static float GetAttrWeightingFactor(int attributeId) => Config.GetAttrWeightingFactor(attributeId);
}

/// <summary>What a level of such a mount takes, and what it adds to its hero.</summary>
public class MountLevel(WPDMountTierLevel values, int mountId, int requiredCrystalCount, int successRate, int maxFailPoint) : MountTierLevel(values)
{
    public int MountId { get; } = mountId;
    public int RequiredCrystalCount { get; } = requiredCrystalCount;
    public int SuccessRate { get; } = successRate;
    public int MaxFailPoint { get; } = maxFailPoint;
}
