/*
 * Tells the client about guild membership and about changes to a list of enemies. Two groups need
 * keeping apart: messages with accountHeroId concern other heroes, while the later ones without it
 * concern the player's own guild. Disbanding is told in stages, with a start that gives a
 * countdown and then a cancel or the final disbanded message.
 */
namespace Zererizoz.Protocol;

public sealed partial class SEBEnemyAddEventBody : SEBServerEventBody
{
    public int addedEnemyId;
    /// <summary>
    /// One message can add and remove at once: with added 8 and removed 5, 8 goes in and 5 goes
    /// out; with removed 0, only 8 goes in.
    /// </summary>
    public int removedEnemyId; // 0 or less: nobody
}

// Other heroes' guilds

public sealed partial class SEBHeroGuildJoinedEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public Guid guildId;
    public string guildName;
}

public sealed partial class SEBHeroGuildExitedEventBody : SEBServerEventBody
{
    public int accountHeroId;
}

// The player's guild

public sealed partial class SEBGuildApplicationReceivedEventBody : SEBServerEventBody;

public sealed partial class SEBGuildApplicationAcceptedEventBody : SEBServerEventBody
{
    public Guid guildId;
    public string guildName;
    public float guildBattlefieldWinnerBuffRemainingTime; // seconds; 0 or less: none
}

public sealed partial class SEBGuildInvitedEventBody : SEBServerEventBody
{
    /// <summary>
    /// Tells two cases apart: when true, the guild below is already the hero's own; when false, it
    /// is only an invitation.
    /// </summary>
    public bool isMember; // the hero is in already
    public Guid guildId;
    public string guildName;
    public float guildBattlefieldWinnerBuffRemainingTime; // seconds; 0 or less: none
}

public sealed partial class SEBGuildMemberGradeChangedEventBody : SEBServerEventBody
{
    public int guildMemberGrade; // 0 to 3
}

public sealed partial class SEBGuildBanishedEventBody : SEBServerEventBody;

public sealed partial class SEBGuildDisbandStartEventBody : SEBServerEventBody
{
    public float disbandRemainingTime; // seconds
}

public sealed partial class SEBGuildDisbandCancelEventBody : SEBServerEventBody;
public sealed partial class SEBGuildDisbandedEventBody : SEBServerEventBody;
