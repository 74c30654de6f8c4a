/*
 * Carries the team, guild and job battlefields, each with an info, an enter, an exit and an
 * abandon command. The guild battlefield adds two kinds of praise, and the team battlefield adds a
 * vote, the only request here with a field. The replies of the three look alike but differ in
 * single fields and in the type of their best records, so a handler must pick the class by the
 * command and not by its shape.
 */
namespace Zererizoz.Protocol;

public sealed partial class TeamBattlefieldInfoCommandBody : CommandBody;
public sealed partial class TeamBattlefieldInfoResponseBody : ResponseBody
{
    public bool isEnterableTime;
    public bool isOpened;
    public bool isFinished;
    public int memberCount;
    public PDTeamBattlefieldBestRecord myBestRecord;
    public PDTeamBattlefieldBestRecord bestRecord;
    /// <summary>
    /// Only the team battlefield's info reply has these two flags; the guild and job replies end
    /// with the best records.
    /// </summary>
    public bool isEvent;
    public bool isEventEnterable;
}

public sealed partial class TeamBattlefieldEnterCommandBody : CommandBody;
public sealed partial class TeamBattlefieldEnterResponseBody : ResponseBody
{
    /// <summary>
    /// A float in all three battlefields, so parts of a unit survive; the arena and tournament
    /// enter replies have an int in this place.
    /// </summary>
    public float startRemainingTime;
    public PDAccountHero myAccountHero;
    public PDAccountHero[] accountHeroes;
}

public sealed partial class TeamBattlefieldExitCommandBody : CommandBody;
public sealed partial class TeamBattlefieldExitResponseBody : ResponseBody
{
    public int hp;
    public int continentId;
}

public sealed partial class TeamBattlefieldAbandonCommandBody : CommandBody;
public sealed partial class TeamBattlefieldAbandonResponseBody : ResponseBody
{
    public int killCount;
    public int point;
    public long rewardExp;
    /// <summary>
    /// The team battlefield pays achieve points where the guild and job ones pay fame points. Type
    /// and position are the same, so reading a reply with the wrong class would raise no error and
    /// would credit the wrong kind of points.
    /// </summary>
    public int rewardAchievePoint;
    /// <summary>
    /// The gain is an int while the total in magicPowder is a long, so a balance built up from many
    /// gains can pass the int range.
    /// </summary>
    public int rewardMagicPowder;
    public int hp;
    /// <summary>
    /// The hero's state after the rewards above, which are already counted in; adding them again
    /// would double them.
    /// </summary>
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int achievePoint;
    public long magicPowder;
    public int continentId;
}

public sealed partial class GuildBattlefieldInfoCommandBody : CommandBody;
public sealed partial class GuildBattlefieldInfoResponseBody : ResponseBody
{
    public bool isEnterableTime;
    public bool isOpened;
    public bool isFinished;
    public int memberCount;
    /// <summary>
    /// Found only in the guild's info reply, and placed before the records. Code that treats guild
    /// and job info alike must allow for this extra field.
    /// </summary>
    public int campMemberCount;
    public PDGuildBattlefieldBestRecord myBestRecord;
    public PDGuildBattlefieldBestRecord bestRecord;
}

public sealed partial class GuildBattlefieldEnterCommandBody : CommandBody;
public sealed partial class GuildBattlefieldEnterResponseBody : ResponseBody
{
    public float startRemainingTime;
    public PDAccountHero myAccountHero;
    public PDAccountHero[] accountHeroes;
}

public sealed partial class GuildBattlefieldExitCommandBody : CommandBody;
public sealed partial class GuildBattlefieldExitResponseBody : ResponseBody
{
    public int hp;
    public int continentId;
}

public sealed partial class GuildBattlefieldAbandonCommandBody : CommandBody;
public sealed partial class GuildBattlefieldAbandonResponseBody : ResponseBody
{
    /// <summary>
    /// Matches the job battlefield's abandon reply field for field, so a change to one usually
    /// concerns the other as well.
    /// </summary>
    public int killCount;
    public int point;
    public long rewardExp;
    public int rewardFamePoint;
    public int rewardMagicPowder;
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
    public int continentId;
}

public sealed partial class GuildBattlefieldGoldPraiseCommandBody : CommandBody;
public sealed partial class GuildBattlefieldGoldPraiseResponseBody : ResponseBody
{
    /// <summary>
    /// Laid out like ArenaGoldPraiseResponseBody, gains first, then the hero's state, then both
    /// purses. It is still a class of its own, because a body is tied to one command by its name.
    /// </summary>
    public long rewardExp;
    public int rewardFamePoint;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int famePoint;
    public long gold;
    public long ownGold;
}

public sealed partial class GuildBattlefieldUnOwnDiaPraiseCommandBody : CommandBody;
public sealed partial class GuildBattlefieldUnOwnDiaPraiseResponseBody : ResponseBody
{
    public long rewardExp;
    public int rewardFamePoint;
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public int famePoint;
    /// <summary>
    /// Takes the place of the two gold purses at the end of the gold praise reply; everything
    /// before it is the same in both.
    /// </summary>
    public int dia;
}

public sealed partial class JobBattlefieldInfoCommandBody : CommandBody;
public sealed partial class JobBattlefieldInfoResponseBody : ResponseBody
{
    public bool isEnterableTime;
    public bool isOpened;
    public bool isFinished;
    public int memberCount;
    public PDJobBattlefieldBestRecord myBestRecord;
    /// <summary>
    /// The best record of all beside the player's own. Each battlefield has its own record type, so
    /// the three info replies can't share one variable for it.
    /// </summary>
    public PDJobBattlefieldBestRecord bestRecord;
}

public sealed partial class JobBattlefieldEnterCommandBody : CommandBody;
public sealed partial class JobBattlefieldEnterResponseBody : ResponseBody
{
    public float startRemainingTime;
    public PDAccountHero myAccountHero;
    public PDAccountHero[] accountHeroes;
}

public sealed partial class JobBattlefieldExitCommandBody : CommandBody;
public sealed partial class JobBattlefieldExitResponseBody : ResponseBody
{
    public int hp;
    public int continentId;
}

public sealed partial class JobBattlefieldAbandonCommandBody : CommandBody;
public sealed partial class JobBattlefieldAbandonResponseBody : ResponseBody
{
    public int killCount;
    public int point;
    public long rewardExp;
    public int rewardFamePoint;
    public int rewardMagicPowder;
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
    public int continentId;
}

public sealed partial class TeamBattlefieldEventVoteCommandBody : CommandBody
{
    /// <summary>
    /// The reply has no fields, so the client must remember which team it voted for.
    /// </summary>
    public int teamId;
}

public sealed partial class TeamBattlefieldEventVoteResponseBody : ResponseBody;
