/*
 * Carries the messages for changing place, reviving, flying and a few settings of a hero in the
 * world. Replies to a change of place come in two forms: most list what is present at the
 * destination, while TeleportSameResponseBody lists only differences from what the client already
 * had. A client therefore rebuilds its view after the first form and patches it after the second.
 * The own hero comes either as one object or as loose fields such as position and rotationY.
 */
namespace Zererizoz.Protocol;

// Sends a monster that this client moves back to its spawn point.
public sealed partial class MonsterTeleportCommandBody : CommandBody
{
    /// <summary>
    /// Monsters and drops are identified by long numbers and heroes by int, as the removed lists of
    /// TeleportSameResponseBody also show.
    /// </summary>
    public long instanceId;
    public PDVector3 position; // back to where it spawned
    public float rotationY;
}

public sealed partial class MonsterTeleportResponseBody : ResponseBody;

public sealed partial class EnterPortalCommandBody : CommandBody
{
    public int portalId;
}

public sealed partial class EnterPortalResponseBody : ResponseBody
{
    /// <summary>
    /// The content of the place entered, not additions to the one left, so what was held before has
    /// to be dropped first.
    /// </summary>
    public PDAccountHero[] accountHeroes;
    public PDMonsterInstance[] monsters;
    public PDDropObject[] dropObjects;
    public PDArenaStatue arenaStatue;
    public PDGuildBattlefieldStatue guildBattlefieldStatue;
    /// <summary>
    /// Apart from accountHeroes, so a client need not search that list for its own hero.
    /// </summary>
    public PDAccountHero myAccountHero;
}

public sealed partial class EnterPrevPlaceCommandBody : CommandBody;
public sealed partial class EnterPrevPlaceResponseBody : ResponseBody
{
    /// <summary>
    /// The command names no destination, so the client learns from this field where it has arrived.
    /// </summary>
    public int continentId;
    public PDAccountHero[] accountHeroes;
    public PDMonsterInstance[] monsters;
    public PDDropObject[] dropObjects;
    public PDArenaStatue arenaStatue;
    public PDGuildBattlefieldStatue guildBattlefieldStatue;
    /// <summary>
    /// There is no myAccountHero in this reply; this and the following fields are what it tells
    /// about the own hero.
    /// </summary>
    public int hp;
    public PDVector3 position;
    public float rotationY;
    public bool isFlying;
}

public sealed partial class TownRevivalCommandBody : CommandBody;
public sealed partial class TownRevivalResponseBody : ResponseBody
{
    /// <summary>
    /// Monsters and drops are not part of this reply, unlike that of a portal, so a shared handler
    /// cannot expect them.
    /// </summary>
    public PDAccountHero[] accountHeroes;
    public PDArenaStatue arenaStatue;
    public PDGuildBattlefieldStatue guildBattlefieldStatue;
    public PDAccountHero myAccountHero;
}

public sealed partial class InstantRevivalCommandBody : CommandBody;
public sealed partial class InstantRevivalResponseBody : ResponseBody
{
    public DateTime date;
    public int hp;
    public PDVector3 position;
    public float rotationY;
    /// <summary>
    /// The three instant revivals all bring this time, and the town revival does not. It is a time
    /// left, so count it down from the arrival.
    /// </summary>
    public float revivalInvincibilityRemainingTime;
}

public sealed partial class DiaInstantRevivalCommandBody : CommandBody;
public sealed partial class DiaInstantRevivalResponseBody : ResponseBody
{
    public int usedDia; // spent, not the balance
    public int hp;
    public PDVector3 position;
    public float rotationY;
    public float revivalInvincibilityRemainingTime;
}

public sealed partial class RevivalStoneInstantRevivalCommandBody : CommandBody;
public sealed partial class RevivalStoneInstantRevivalResponseBody : ResponseBody
{
    public int hp;
    public PDVector3 position;
    public float rotationY;
    public float revivalInvincibilityRemainingTime;
    /// <summary>
    /// A single slot, to be merged into the inventory; the other slots are not sent.
    /// </summary>
    public PDInventorySlot changedInventorySlot;
}

public sealed partial class ContinentBossInfoCommandBody : CommandBody
{
    public int continentId;
}

public sealed partial class ContinentBossInfoResponseBody : ResponseBody
{
    /// <summary>
    /// Repeated in the reply, so an answer can be matched to its continent when several requests
    /// are under way.
    /// </summary>
    public int continentId;
    public bool spawned;
}

public sealed partial class TeleportSameCommandBody : CommandBody
{
    /// <summary>
    /// No continent is given, as the move stays on the present one; TeleportOtherCommandBody is the
    /// form that names another.
    /// </summary>
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class TeleportSameResponseBody : ResponseBody
{
    // Who and what the move brought into sight, and took out of it
    public PDAccountHero[] addedAccountHeroes;
    public PDMonsterInstance[] addedMonsters;
    public PDDropObject[] addedDropObjects;
    /// <summary>
    /// A number is enough to remove something, whereas the added lists need whole objects. What is
    /// in none of the six lists stays as the client has it.
    /// </summary>
    public int[] removedAccountHeroes;
    public long[] removedMonsters;
    public long[] removedDropObjects;
}

public sealed partial class TeleportOtherCommandBody : CommandBody
{
    public int continentId;
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class TeleportOtherResponseBody : ResponseBody
{
    /// <summary>
    /// Complete lists again, as nothing in sight on the old continent is carried over to the new
    /// one.
    /// </summary>
    public PDAccountHero[] accountHeroes;
    public PDMonsterInstance[] monsters;
    public PDDropObject[] dropObjects;
    public PDArenaStatue arenaStatue;
    public PDGuildBattlefieldStatue guildBattlefieldStatue;
    public PDAccountHero myAccountHero;
}

// A flight: StartTakeOffMotion, StartTakeOff, CompleteTakeOff, and later StartLanding, CompleteLanding.
public sealed partial class StartTakeOffMotionCommandBody : CommandBody
{
    public PDVector3 position;
    public float rotationY; // always 0
}

public sealed partial class StartTakeOffMotionResponseBody : ResponseBody;

public sealed partial class StartTakeOffCommandBody : CommandBody;
public sealed partial class StartTakeOffResponseBody : ResponseBody
{
    public int fp;
    /// <summary>
    /// Comes with the start of the take-off and with the completed landing. The replies to
    /// CompleteTakeOff and StartLanding have no speed, so a client must not wait for one there.
    /// </summary>
    public float realMoveSpeed;
}

public sealed partial class StartLandingCommandBody : CommandBody
{
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class StartLandingResponseBody : ResponseBody;

public sealed partial class CompleteTakeOffCommandBody : CommandBody;
public sealed partial class CompleteTakeOffResponseBody : ResponseBody;

public sealed partial class CompleteLandingCommandBody : CommandBody;
public sealed partial class CompleteLandingResponseBody : ResponseBody
{
    public int fp;
    public float realMoveSpeed;
}

public sealed partial class SetPvpModeCommandBody : CommandBody
{
    public int pvpModeId;
}

public sealed partial class SetPvpModeResponseBody : ResponseBody;

public sealed partial class CounterAttackTraceTargetSettingCommandBody : CommandBody
{
    public int targetId; // the hero to pursue
}

public sealed partial class CounterAttackTraceTargetSettingResponseBody : ResponseBody;

public sealed partial class NpcBuffReceiveCommandBody : CommandBody;
[CarriedBy(ClientCommandName.kCommand_NpcBuffReceive)]
public sealed partial class NpcBuffreceiveResponseBody : ResponseBody
{
    /// <summary>
    /// The class name has a small r where the command name has a capital, so CarriedBy makes the
    /// link. Unlike the date fields of other replies, this time carries its offset from UTC.
    /// </summary>
    public DateTimeOffset startTime;
    public int usedOwnGold; // this and the next: spent, not balances
    public int usedUnOwnGold;
    public int[] appliedBuffs;
}
