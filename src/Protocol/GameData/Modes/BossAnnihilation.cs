/*
 * Holds the settings of a boss mode as public fields, without any logic. One type gives the place,
 * the times and the limits. Difficulty and reward entries are told apart by tradition, so the two
 * are matched through that field, while the opening times carry no tradition and are the same for
 * all.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDBossAnnihilation : WPDPacketData
{
    public int requiredMainQuestId;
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
    public int locationId;
    public int teleportConsumeFp;
    public int maxPlayCount; // a day
    public int requiredMountTier;
}

public sealed partial class WPDBossAnnihilationDifficulty : WPDPacketData
{
    public int tradition;
    public int recommendPower;
}

public sealed partial class WPDBossAnnihilationAvailableReward : WPDPacketData
{
    public int tradition;
    public int rewardNo;
    public int itemId;
}

public sealed partial class WPDBossAnnihilationOpenSchedule : WPDPacketData
{
    public int scheduleId;
    /// <summary>
    /// Counted from 00:00, so 73800 is 20:30.
    /// </summary>
    public int openTime; // seconds after midnight
}
