/*
 * Holds the settings of a mode that runs in steps. Difficulties, rewards and objects vary by
 * tradition and isAdvanced, while steps, obstacles and opening times are the same for all. A step
 * names the obstacle it removes, and objects name the step they belong to, so stepId and
 * obstacleId have to agree across these types.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDTradeShip : WPDPacketData
{
    public int requiredMainQuestId;
    public int enterCount;
    public string sceneName;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int rewardDuration; // seconds
    public int maxMemberCount;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    public int objectPoint;
    public int exp2xUnOwnDia;
    public int exp3xUnOwnDia;
    public int locationId;
    public int teleportConsumeFp;
    public int requiredMountTier;
    public bool pkEnabled;
}

public sealed partial class WPDTradeShipDifficulty : WPDPacketData
{
    public int tradition;
    public bool isAdvanced;
    public int recommendPower;
    public int exp;
    public int ownGold;
}

public sealed partial class WPDTradeShipAvailableReward : WPDPacketData
{
    public int tradition;
    public bool isAdvanced;
    public int rewardNo;
    public int itemId;
}

public sealed partial class WPDTradeShipObstacle : WPDPacketData
{
    public int obstacleId;
    public double xPosition;
    public double yPosition;
    public double zPosition;
}

public sealed partial class WPDTradeShipStep : WPDPacketData
{
    public int stepId;
    public int stepType;
    public int requiredMonsterCount;
    /// <summary>
    /// Matches obstacleId in WPDTradeShipObstacle. As 0 means none, an obstacle numbered 0 could
    /// not be named here.
    /// </summary>
    public int obstacleId; // removed when the step starts; 0: none
}

public sealed partial class WPDTradeShipOpenSchedule : WPDPacketData
{
    public int scheduleId;
    /// <summary>
    /// Counted from 00:00, so 68400 is 19:00.
    /// </summary>
    public int openTime; // seconds after midnight
}

/// <summary>An object of a step, with the monster that stands for it.</summary>
public sealed partial class WPDTradeShipObject : WPDPacketData
{
    public int tradition;
    public bool isAdvanced;
    public int objectId;
    public int monsterId;
    public double xPosition;
    public double yPosition;
    public double zPosition;
    /// <summary>
    /// Matches stepId in WPDTradeShipStep. Since objects also carry tradition and isAdvanced, a
    /// step's objects are found by all three values.
    /// </summary>
    public int stepId;
    public bool hitMessageDisplayable;
    public int hitMessageDisplayInterval;
}
