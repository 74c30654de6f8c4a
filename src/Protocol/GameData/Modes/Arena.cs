/*
 * Describes the arena: its entry conditions, start, timing and points in one row, and its rewards,
 * opening times and winner's bonuses in lists. The lists carry no arena id, so they belong to the
 * arena as a whole.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDArena : WPDPacketData
{
    public int requiredMainQuestId;
    public int recommendPower;
    public string sceneName;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int resurrectionInvincibleTime;
    public int maxMemberCount;
    public int pointPerKill;
    public int winnerPoint;
    public int winnerBuffDuration;
    public int locationId;
    public int teleportConsumeFp;
    public int maxPlayCount;
    public int requiredMountTier;
}

public sealed partial class WPDArenaAvailableReward : WPDPacketData
{
    public int rewardNo;
    /// <summary>
    /// Cast it to int before comparing with item ids. A double holds any int exactly, so nothing is
    /// lost.
    /// </summary>
    public double itemId; // a whole number, though eight bytes wide
}

public sealed partial class WPDArenaOpenSchedule : WPDPacketData
{
    public int scheduleId;
    /// <summary>
    /// For example, 73800 is 20:30, as 20 * 3600 + 30 * 60.
    /// </summary>
    public int openTime; // seconds after midnight
}

public sealed partial class WPDArenaWinnerBuff : WPDPacketData
{
    public int attrId;
    public double value;
}

/// <summary>The client has no use for it yet.</summary>
public sealed partial class WPDArenaUnifiedWinnerBuff : WPDPacketData
{
    public int attrId;
    public double value;
}
