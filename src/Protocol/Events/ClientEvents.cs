/*
 * Holds the data a client sends with its events: movement, attacks, skills, chat and leaving
 * dungeons. The types are plain field holders, and those without fields say what they have to say
 * just by arriving. A hero's attack or skill is told in two messages, a begin and a hit. Both
 * carry attackerId, and for skills skillId as well, so a hit can be matched to its start.
 */
namespace Zererizoz.Protocol;

public sealed partial class CEBHeartBeatEventBody : CEBClientEventBody;

public sealed partial class CEBHeroMoveStartEventBody : CEBClientEventBody
{
    public int accountHeroId;
}

public sealed partial class CEBHeroMoveEndEventBody : CEBClientEventBody
{
    public int accountHeroId;
}

public sealed partial class CEBHeroMoveEventBody : CEBClientEventBody
{
    public int accountHeroId;
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class CEBHeroBeginAttackEventBody : CEBClientEventBody
{
    public int attackerId;
    public int attackMotionNo;
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class CEBHeroAttackHitEventBody : CEBClientEventBody
{
    public int attackerId;
    /// <summary>
    /// Read it together with accountHeroId: 57 and 0 means monster 57 was hit, 0 and 12 means hero
    /// 12 was.
    /// </summary>
    public long monsterInstanceId; // 0: a hero was hit
    public int accountHeroId; // 0: a monster was hit
    public bool isAutoBattle;
}

public sealed partial class CEBHeroBeginCastEventBody : CEBClientEventBody
{
    public int attackerId;
    public int skillId;
    /// <summary>
    /// A cast sends where the hero stands and where it aims; the begin-skill message below sends
    /// neither.
    /// </summary>
    public PDVector3 heroPosition;
    public float heroRotationY;
    public PDVector3 targetPosition;
}

public sealed partial class CEBHeroBeginSkillEventBody : CEBClientEventBody
{
    public int attackerId;
    public int skillId;
    public bool isAutoBattle;
}

public sealed partial class CEBHeroSkillHitEventBody : CEBClientEventBody
{
    public int attackerId;
    public int skillId;
    public bool isAutoBattle;
    /// <summary>
    /// One skill hit can name several targets, while the attack hit above has room for one.
    /// </summary>
    public PDHitTarget[] targets;
}

/// <summary>Sent for monsters that this client controls.</summary>
public sealed partial class CEBMonsterMoveEventBody : CEBClientEventBody
{
    /// <summary>
    /// No hero id comes with the move, so the message itself doesn't say which client controls the
    /// monster.
    /// </summary>
    public long monsterInstanceId;
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class CEBChatEventBody : CEBClientEventBody
{
    /// <summary>
    /// A bare byte that has to be cast to ChatType. Such a cast also accepts numbers that the enum
    /// doesn't define.
    /// </summary>
    public byte chatType; // a ChatType
    public string message;
    public PDChatItem[] chatItemList;
}

public sealed partial class CEBStoryDungeonAbandonEventBody : CEBClientEventBody;
public sealed partial class CEBStoryDungeonExitEventBody : CEBClientEventBody;
public sealed partial class CEBExpDungeonAbandonEventBody : CEBClientEventBody;
public sealed partial class CEBExpDungeonExitEventBody : CEBClientEventBody;
public sealed partial class CEBGoldDungeonAbandonEventBody : CEBClientEventBody;
public sealed partial class CEBGoldDungeonExitEventBody : CEBClientEventBody;

public sealed partial class CEBCursedDockNpcMoveEventBody : CEBClientEventBody
{
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class CEBCounterAttackTraceTargetClearEventBody : CEBClientEventBody;
