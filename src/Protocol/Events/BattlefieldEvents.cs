/*
 * Carries the events by which the server reports the team, guild and job battlefields to a client.
 * Each battlefield starts with its members, goes on with point changes of single heroes and ends
 * in one completed event. That event combines the result, the rewards and the hero's values after
 * them. Guild and job battlefields also announce a new winner and the start of a buff in events of
 * their own, which the team battlefield does not have.
 */
namespace Zererizoz.Protocol;

// Team battlefield

public sealed partial class SEBTeamBattlefieldStartEventBody : SEBServerEventBody
{
    public DateTime date;
    /// <summary>
    /// The starting list; later events bring only a hero's number and score, so a client has to
    /// keep this one to know whom they concern.
    /// </summary>
    public PDTeamBattlefieldMember[] members;
}

public sealed partial class SEBTeamBattlefieldBattleStartEventBody : SEBServerEventBody;

public sealed partial class SEBTeamBattlefieldMemberPointChangedEventBody : SEBServerEventBody
{
    public int id; // a hero
    public int killCount;
    public int point;
    public DateTimeOffset pointUpdateTime; // the earlier of two equals ranks higher
}

/// <summary>Goes to winners and losers alike.</summary>
public sealed partial class SEBTeamBattlefieldCompletedEventBody : SEBServerEventBody
{
    /// <summary>
    /// Does not say whether the receiver won: compare it with the receiver's own team.
    /// </summary>
    public int winnerTeamNo;
    public int killCount;
    public int point;
    public int ranking;
    public long rewardExp;
    public int rewardAchievePoint;
    /// <summary>
    /// An int, while the total in magicPowder is a long.
    /// </summary>
    public int rewardMagicPowder;

    // the hero afterwards
    public int hp;
    public int level;
    /// <summary>
    /// Already contains rewardExp, so overwrite the old value and do not add the reward again.
    /// </summary>
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int achievePoint;
    public long magicPowder;
}

// Guild battlefield

public sealed partial class SEBGuildBattlefieldStartEventBody : SEBServerEventBody
{
    public DateTime date;
    /// <summary>
    /// Camps exist for guild and job battlefields, but the team battlefield's start event brings
    /// members alone.
    /// </summary>
    public PDGuildBattlefieldCamp[] camps;
    public PDGuildBattlefieldMember[] members;
}

public sealed partial class SEBGuildBattlefieldMemberPointChangedEventBody : SEBServerEventBody
{
    public int id; // a hero
    public int killCount;
    public int point;
    public DateTimeOffset pointUpdateTime; // the earlier of two equals ranks higher
}

public sealed partial class SEBGuildBattlefieldCompletedEventBody : SEBServerEventBody
{
    /// <summary>
    /// The winner is a guild here, a team number in the team battlefield and a hero in the job
    /// battlefield, so the three results need different comparisons.
    /// </summary>
    public Guid winnerGuildId;
    public string winnerGuildName;
    public int killCount;
    public int point;
    public int ranking;
    public long rewardExp;
    public int rewardFamePoint;
    public int rewardMagicPowder;

    // the hero afterwards
    public int hp;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int famePoint;
    public long magicPowder;
}

public sealed partial class SEBGuildBattlefieldWinnerChangeEventBody : SEBServerEventBody
{
    public Guid guildId; // all zeros: none
    /// <summary>
    /// Look at guildId first, as the name has a meaning only when there is a guild.
    /// </summary>
    public string guildName;
}

public sealed partial class SEBGuildBattlefieldStatueChangeEventBody : SEBServerEventBody
{
    public PDGuildBattlefieldStatue statue;
}

public sealed partial class SEBGuildBattlefieldWinnerBuffStartEventBody : SEBServerEventBody
{
    /// <summary>
    /// Counts from the arrival of the event. The completed event has no such time, so the buff has
    /// to be started from here.
    /// </summary>
    public float remainingTime; // seconds
}

// Job battlefield

public sealed partial class SEBJobBattlefieldStartEventBody : SEBServerEventBody
{
    public DateTime date;
    public PDJobBattlefieldCamp[] camps;
    public PDJobBattlefieldMember[] members;
}

public sealed partial class SEBJobBattlefieldMemberPointChangedEventBody : SEBServerEventBody
{
    public int id; // a hero
    public int killCount;
    public int point;
    public DateTimeOffset pointUpdateTime;
}

public sealed partial class SEBJobBattlefieldCompletedEventBody : SEBServerEventBody
{
    /// <summary>
    /// A single hero wins, though the members stand in camps, so compare this with the receiver's
    /// hero and not with a camp.
    /// </summary>
    public int winnerHeroId;
    public int killCount;
    public int point;
    public int ranking;
    public long rewardExp;
    public int rewardFamePoint;
    public int rewardMagicPowder;

    // the hero afterwards
    public int hp;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int famePoint;
    /// <summary>
    /// The total after the reward, like the other values of this group; rewardMagicPowder only
    /// tells how much was gained.
    /// </summary>
    public long magicPowder;
}

public sealed partial class SEBJobBattlefieldWinnerChangeEventBody : SEBServerEventBody
{
    public int heroId;
}

public sealed partial class SEBJobBattlefieldWinnerBuffStartEventBody : SEBServerEventBody
{
    /// <summary>
    /// Names no hero or job, so the receiver gets just the length of the buff from this event.
    /// </summary>
    public float remainingTime; // seconds
}
