/*
 * Carries the server's messages for party dungeons, from gathering the party to leaving. The
 * cursed dock, fallen city, secret chamber and sky dungeon each have a start, a play start, a
 * clear or fail, and an exit. Monsters arrive at different stages: with the dock's battle start,
 * the fallen city's start, and the sky dungeon's play start and boss battle, while the secret
 * chamber's messages bring no monster list. Code shared between them therefore can't expect
 * monsters at one fixed point.
 */
namespace Zererizoz.Protocol;

// Gathering the party

public sealed partial class SEBPartyDungeonMemberReadyChangedEventBody : SEBServerEventBody
{
    public int memberId; // a hero
    /// <summary>
    /// The new state, not a switch: apply it as sent, and a repeated message changes nothing.
    /// </summary>
    public bool ready;
}

/// <summary>The player's hero was sent away.</summary>
public sealed partial class SEBPartyDungeonMemberBanishedEventBody : SEBServerEventBody
{
    /// <summary>
    /// Being sent away also moves the hero, so this id is handled like the one in the exit
    /// messages.
    /// </summary>
    public int continentId; // 0: the town
}

public sealed partial class SEBPartyDungeonMasterChangedEventBody : SEBServerEventBody
{
    /// <summary>
    /// Only the new master is named; the reader has to take the role from the former one itself.
    /// </summary>
    public int masterId; // a hero
}

/// <summary>A party looks for members.</summary>
public sealed partial class SEBPartyDungeonAdvertisementEventBody : SEBServerEventBody
{
    public int masterId; // a hero
    public string masterName;
    /// <summary>
    /// A bare int to be cast to PartyDungeonNo. Read it first, since dungoenId below only tells sky
    /// dungeons apart.
    /// </summary>
    public int dungeonType; // a PartyDungeonNo
    public int dungoenId; // which of the sky dungeons
    /// <summary>
    /// Names one party's run. Two parties advertising the same dungeon share the type and dungeon
    /// id but differ here, so joining goes by this number.
    /// </summary>
    public long instanceId; // what to join
    /// <summary>
    /// Keeps its offset from UTC, unlike the DateTime dates below, so it can be compared with a
    /// clock in another time zone.
    /// </summary>
    public DateTimeOffset time;
}

// Cursed dock

public sealed partial class SEBCursedDockStartEventBody : SEBServerEventBody;
public sealed partial class SEBCursedDockPlayStartEventBody : SEBServerEventBody;

public sealed partial class SEBCursedDockBattleStartEventBody : SEBServerEventBody
{
    public PDCursedDockMonsterInstance[] monsters;
}

public sealed partial class SEBCursedDockClearEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    /// <summary>
    /// Count the run for this day and not the client's, which may have changed already or not yet.
    /// </summary>
    public DateTime date; // the server's day
    public int clearGradeId;
    public int playTime; // seconds
    public int rewardExp;
    public int rewardOwnGold;
    public PDCursedDockRewardPickEntry[] pickEntries;
}

public sealed partial class SEBCursedDockFailEventBody : SEBServerEventBody;

public sealed partial class SEBCursedDockExitEventBody : SEBServerEventBody
{
    public int continentId; // 0: the town
}

public sealed partial class SEBCursedDockNpcMoveEventBody : SEBServerEventBody
{
    /// <summary>
    /// The same two fields exist in CEBCursedDockNpcMoveEventBody, so the NPC's position can travel
    /// both ways between client and server.
    /// </summary>
    public PDVector3 position;
    public float rotationY;
}

public sealed partial class SEBCursedDockNpcHitEventBody : SEBServerEventBody
{
    /// <summary>
    /// Health after the hit, so hitResult isn't taken off it again. No NPC id is sent, which works
    /// only with a single one to escort.
    /// </summary>
    public int hp; // the escorted NPC's
    public PDHitResult hitResult;
}

// Fallen city

public sealed partial class SEBFallenCityStartEventBody : SEBServerEventBody
{
    public PDFallenCityMonsterInstance[] monsters;
}

public sealed partial class SEBFallenCityPlayStartEventBody : SEBServerEventBody;

public sealed partial class SEBFallenCityClearEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    public DateTime date; // the server's day
    /// <summary>
    /// No grade comes with this clear, unlike those of the cursed dock and the sky dungeon.
    /// </summary>
    public int playTime; // seconds
    public int rewardExp;
    public int rewardOwnGold;
    public PDFallenCityRewardPickEntry[] pickEntries;
}

public sealed partial class SEBFallenCityFailEventBody : SEBServerEventBody
{
    /// <summary>
    /// A fail refreshes the hero but has no reward fields; the dock's fail brings no data at all.
    /// </summary>
    public PDAccountHero accountHero;
}

public sealed partial class SEBFallenCityExitEventBody : SEBServerEventBody
{
    public int continentId; // 0: the town
}

// Secret chamber

public sealed partial class SEBSecretChamberStartEventBody : SEBServerEventBody;
public sealed partial class SEBSecretChamberPlayStartEventBody : SEBServerEventBody;

public sealed partial class SEBSecretChamberClearEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    public DateTime date; // the server's day
    public bool isBonusReward;
    public int playTime; // seconds
    /// <summary>
    /// The chamber has no pick entries, so its rewards are the amounts from here on and the client
    /// has no choice to offer.
    /// </summary>
    public int rewardExp;
    public int rewardOwnGold;
    public int rewardBeadPowder;
}

public sealed partial class SEBSecretChamberFailEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
}

public sealed partial class SEBSecretChamberExitEventBody : SEBServerEventBody
{
    public int continentId; // 0: the town
}

public sealed partial class SEBSecretChamberPortalExploredEventBody : SEBServerEventBody
{
    public int floor;
    public int portalId;
    /// <summary>
    /// With floor 2, portalId 5 and linkedFloor 3, portal 5 on floor 2 leads to floor 3.
    /// </summary>
    public int linkedFloor; // where the portal leads
}

public sealed partial class SEBSecretChamberAllPortalExploredEventBody : SEBServerEventBody;

public sealed partial class SEBSecretChamberMonsterDeadEventBody : SEBServerEventBody
{
    public bool isBoss;
    public int killerId; // a hero
    public string killerName;
}

// Sky dungeon

public sealed partial class SEBSkyDungeonStartEventBody : SEBServerEventBody
{
    public int fp; // what the hero has left
}

public sealed partial class SEBSkyDungeonPlayStartEventBody : SEBServerEventBody
{
    /// <summary>
    /// The boss battle message below brings a second list of the same type, so monsters can be
    /// added twice in one run.
    /// </summary>
    public PDSkyDungeonMonsterInstance[] monsters;
}

public sealed partial class SEBSkyDungeonBossBattleStartEventBody : SEBServerEventBody
{
    public PDSkyDungeonMonsterInstance[] monsters;
}

public sealed partial class SEBSkyDungeonClearEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
    /// <summary>
    /// Not the clearGradeId of the cursed dock: the name differs, so don't look it up as an id
    /// without checking.
    /// </summary>
    public int clearGrade;
    public int playTime; // seconds
    public int rewardExp;
    public int rewardOwnGold;
    public PDItemReward rewardRunePiece;
    /// <summary>
    /// When mail was sent, the changed slots below needn't show the whole reward.
    /// </summary>
    public bool mailSended;
    public PDInventorySlot[] changedInventorySlots;
    public PDSkyDungeonClearRewardPickEntry[] pickEntries;
}

public sealed partial class SEBSkyDungeonFailEventBody : SEBServerEventBody
{
    public PDAccountHero accountHero;
}

public sealed partial class SEBSkyDungeonExitEventBody : SEBServerEventBody
{
    public int continentId; // 0: the town
}
