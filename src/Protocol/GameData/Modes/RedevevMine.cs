/*
 * Holds the settings of a mining area, its minerals, where they stand and when rewards are better.
 * What a mineral is and where it stands are kept apart and joined by mineralId.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDRedevevMine : WPDPacketData
{
    public int requiredMainQuestId;
    public int miningCount; // a day
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    public double safezoneXPosition;
    public double safezoneYPosition;
    public double safezoneZPosition;
    public double safezoneRadius;
    public int locationId;
    public bool pkEnabled;
}

public sealed partial class WPDRedevevMineMineral : WPDPacketData
{
    public int mineralId;
    public string name;
    public string nameKey;
    public int type;
    public int size;
    public int ownGold;
    public int magicPowder;
    public int ownDia;
    public double expFactor;
    public int miningDuration; // seconds
    public int regenDuration;
    public double miningRange; // how near the hero must be
}

public sealed partial class WPDRedevevMineMineralArrange : WPDPacketData
{
    public int mineId;
    public int arrangeId;
    /// <summary>
    /// Refers to a WPDRedevevMineMineral, so one mineral can stand in many places, and changing its
    /// miningDuration or rewards affects all of them.
    /// </summary>
    public int mineralId;
    public double xPosition;
    public double yPosition;
    public double zPosition;
    public double xRotation;
    public double yRotation;
    public double zRotation;
}

/// <summary>A time of day with better rewards.</summary>
public sealed partial class WPDRedevevMineEventSchedule : WPDPacketData
{
    public int scheduleId;
    public int startTime; // seconds after midnight
    /// <summary>
    /// With startTime at 72000 and this at 79200, the event runs from 20:00 to 22:00.
    /// </summary>
    public int endTime; // seconds after midnight
    public double rewardFactor;
}
