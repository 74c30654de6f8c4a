/*
 * Holds the settings of a wave mode, with general rules in one type and the parts that vary in
 * others. Difficulties and rewards are both looked up by tradition and isAdvanced together, so the
 * same pair leads from one to the other. Opening times depend on neither.
 */
namespace Zererizoz.Protocol;

/// <summary>Waves of monsters against the clock.</summary>
public sealed partial class WPDDararTomb : WPDPacketData
{
    public int requiredMainQuestId;
    public int enterCount;
    public int waveCount;
    public string sceneName;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int rewardDuration; // seconds
    public int maxMemberCount;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    public double spawnXPosition;
    public double spawnYPosition;
    public double spawnZPosition;
    public double spawnRadius;
    public int bossTargetingInterval;
    public int monsterPoint;
    public int bossPoint;
    public int exp2xUnOwnDia;
    public int exp3xUnOwnDia;
    public int locationId;
    public int teleportConsumeFp;
    public int requiredMountTier;
}

public sealed partial class WPDDararTombDifficulty : WPDPacketData
{
    public int tradition;
    /// <summary>
    /// Part of the key: tradition 3 can have one entry with false and another with true, so
    /// tradition alone is not enough to pick one.
    /// </summary>
    public bool isAdvanced;
    public int recommendPower;
    public int exp;
    public int ownGold;
}

public sealed partial class WPDDararTombAvailableReward : WPDPacketData
{
    public int tradition;
    public bool isAdvanced;
    public int rewardNo;
    public int itemId;
}

public sealed partial class WPDDararTombOpenSchedule : WPDPacketData
{
    public int scheduleId;
    /// <summary>
    /// Counted from 00:00, so 45000 is 12:30.
    /// </summary>
    public int openTime; // seconds after midnight
}
