/*
 * Describes three battlefields, for teams, guilds and jobs, as separate classes with much the same
 * fields. Each has a main row and a list of available rewards, and the guild and job ones add
 * bonuses for the winners. They share no base class of their own, so a change to a common field
 * has to be made three times. The rows of the lists name no battlefield: their type alone tells
 * where they belong.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDTeamBattlefield : WPDPacketData
{
    public int requiredMainQuestId;
    public int requiredMountTier;
    public int recommendPower;
    public string sceneName;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    public int startDelayTime; // seconds
    /// <summary>
    /// Only the team battlefield has this second delay beside startDelayTime.
    /// </summary>
    public int battleDelayTime;
    public int limitTime; // seconds
    public int resurrectionInvincibleTime;
    /// <summary>
    /// One opening time, in the row itself, where the arena has a list of them. For example, 68400
    /// is 19:00.
    /// </summary>
    public int openTime; // seconds after midnight
    public int maxMemberCount;
    /// <summary>
    /// A limit beside maxMemberCount, which covers the whole battlefield.
    /// </summary>
    public int maxMemberCountPerTeam;
    public int pointPerKill;
    public int rewardDuration;
    public int maxPlayCount;
    /// <summary>
    /// Found only here: the guild and job battlefields have winner buffs instead.
    /// </summary>
    public int winPoint;
    public int locationId;
}

public sealed partial class WPDTeamBattlefieldAvailableReward : WPDPacketData
{
    public int rewardNo;
    /// <summary>
    /// Cast it to int to use it as an item id, as with the arena's rewards.
    /// </summary>
    public double itemId; // a whole number, though eight bytes wide
}

public sealed partial class WPDGuildBattlefield : WPDPacketData
{
    public int requiredMainQuestId;
    public int requiredMountTier;
    public int recommendPower;
    public string sceneName;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    public int resurrectionInvincibleTime;
    public int openTime; // seconds after midnight
    public int maxMemberCount;
    public int maxMemberCountPerGuild;
    public int pointPerKill;
    public int rewardDuration;
    public int maxPlayCount;
    public int locationId;
}

public sealed partial class WPDGuildBattlefieldAvailableReward : WPDPacketData
{
    public int rewardNo;
    public double itemId; // a whole number, though eight bytes wide
}

public sealed partial class WPDGuildBattlefieldWinnerBuff : WPDPacketData
{
    /// <summary>
    /// One row for each attribute raised.
    /// </summary>
    public int attrId;
    public double value;
}

public sealed partial class WPDJobBattlefield : WPDPacketData
{
    public int requiredMainQuestId;
    public int requiredMountTier;
    public int recommendPower;
    public string sceneName;
    public double startXPosition;
    public double startYPosition;
    public double startZPosition;
    public double startRadius;
    public int startDelayTime; // seconds
    public int limitTime; // seconds
    /// <summary>
    /// Unlike the other two, this class has no resurrectionInvincibleTime before it, so code shared
    /// by the three can't count on one.
    /// </summary>
    public int openTime; // seconds after midnight
    public int maxMemberCount;
    public int maxMemberCountPerJob;
    public int pointPerKill;
    public int rewardDuration;
    public int maxPlayCount;
    public int locationId;
}

public sealed partial class WPDJobBattlefieldAvailableReward : WPDPacketData
{
    public int rewardNo;
    public double itemId; // a whole number, though eight bytes wide
}

public sealed partial class WPDJobBattlefieldWinnerBuff : WPDPacketData
{
    public int attrId;
    public double value;
}
