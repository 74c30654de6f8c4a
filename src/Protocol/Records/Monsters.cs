/*
 * Describes monsters for whoever sees them. PDMonsterInstance holds what they all share, and a
 * sealed class for each place or role adds what only that one needs. The number in a class's Kind
 * attribute comes from MonsterInstanceType and tells the classes apart under the KindTagged base.
 * A new sort of monster therefore needs both a number of its own there and a class that bears it.
 * The abstract PDFallenCityMonsterInstance bears no number, as it only groups the three classes
 * below it.
 */
namespace Zererizoz.Protocol;

/// <summary>A monster as it comes into sight.</summary>
[KindTagged("instanceType")]
public abstract partial class PDMonsterInstance : PDPacketData
{
    /// <summary>
    /// Tells this one monster from others that share its monsterId.
    /// </summary>
    public long instanceId;
    public int monsterCharacterId;
    public int monsterId;
    public string nameKey;
    public int hpRecovery;
    public float attackSpeed;
    public float moveSpeed;
    public float visibilityDistance;
    public float attackRange;
    public float hitRange;
    public float scale;
    public int level;
    public int maxHP;
    /// <summary>
    /// The present value beside maxHP. A monster may come into sight already hurt, so don't take it
    /// for full.
    /// </summary>
    public int hp;
    public int skillId;
    /// <summary>
    /// Null until filled, as nothing here starts it with an empty array.
    /// </summary>
    public PDAbnormalStateEffect[] abnormalStateEffects;
    /// <summary>
    /// Where it first appeared, kept apart from position because the monster may have moved since.
    /// The two rotations are split in the same way.
    /// </summary>
    public PDVector3 spawnedPosition;
    public float spawnedRotationY;
    public PDVector3 position;
    public float rotationY;
    /// <summary>
    /// Read it together with ownerType: the same hero id means one thing for a Controller and
    /// another for a Target.
    /// </summary>
    public int ownerId; // a hero
    public MonsterOwnerType ownerType;
}

/// <summary>What the owner is to the monster.</summary>
public enum MonsterOwnerType
{
    /// <summary>
    /// Being 0, this is what a new PDMonsterInstance holds until an owner is set.
    /// </summary>
    None = 0,
    Controller = 1, // the owner's client moves it
    Target = 2,
}

/// <summary>
/// The numbers are constants because an attribute argument must be known at compile time. They go
/// by tens for each place, with the units for further sorts there: 120, 121 and 122 are all of the
/// fallen city. Both ends must agree on them, so give a new sort a free number rather than move an
/// old one.
/// </summary>
public static class MonsterInstanceType
{
    public const int kType_ContinentMonster = 10;
    public const int kType_ContinentBossMonster = 11;
    public const int kType_StoryDungeonMonster = 20;
    public const int kType_ExpDungeonMonster = 30;
    public const int kType_GoldDungeonMonster = 40;
    public const int kType_CursedDockMonster = 50;
    public const int kType_DararTombMonster = 60;
    public const int kType_TradeShipMonster = 70;
    /// <summary>
    /// An object of the trade ship travels as a monster too: its class derives from
    /// PDMonsterInstance and so has hp, a level and a position like the rest.
    /// </summary>
    public const int kType_TradeShipObject = 71;
    public const int kType_BossAnnihilationMonster = 80;
    public const int kType_BossAnnihilationSummonMonster = 81;
    public const int kType_ActualTrainingMonster = 90;
    public const int kType_AbyssTowerMonster = 100;
    public const int kType_GuildDungeonMonster = 110;
    public const int kType_GuildDungeonSummonMonster = 111;
    public const int kType_FallenCityNormalMonster = 120;
    public const int kType_FallenCityHiddenBossMonster = 121;
    public const int kType_FallenCityBossMonster = 122;
    public const int kType_SecretChamberMonster = 130;
    public const int kType_SkyDungeonMonster = 140;
}

[Kind(MonsterInstanceType.kType_ContinentMonster)]
public sealed partial class PDContinentMonsterInstance : PDMonsterInstance;

[Kind(MonsterInstanceType.kType_ContinentBossMonster)]
public sealed partial class PDContinentBossMonsterInstance : PDMonsterInstance;

[Kind(MonsterInstanceType.kType_StoryDungeonMonster)]
public sealed partial class PDStoryDungeonMonsterInstance : PDMonsterInstance
{
    /// <summary>
    /// A further division within this dungeon, not the kind number of the class. Four of the
    /// classes declare such a field for themselves and the base has none, so code that holds a
    /// PDMonsterInstance must cast before it can read it.
    /// </summary>
    public int monsterType;
}

[Kind(MonsterInstanceType.kType_ExpDungeonMonster)]
public sealed partial class PDExpDungeonMonsterInstance : PDMonsterInstance;

[Kind(MonsterInstanceType.kType_GoldDungeonMonster)]
public sealed partial class PDGoldDungeonMonsterInstance : PDMonsterInstance;

[Kind(MonsterInstanceType.kType_CursedDockMonster)]
public sealed partial class PDCursedDockMonsterInstance : PDMonsterInstance
{
    public int monsterType;
}

[Kind(MonsterInstanceType.kType_DararTombMonster)]
public sealed partial class PDDararTombMonsterInstance : PDMonsterInstance
{
    public int monsterType;
}

[Kind(MonsterInstanceType.kType_TradeShipMonster)]
public sealed partial class PDTradeShipMonsterInstance : PDMonsterInstance
{
    /// <summary>
    /// Declared here and again in PDTradeShipObjectInstance. The two share no base of their own, so
    /// a change to one does not reach the other.
    /// </summary>
    public int stepId;
}

[Kind(MonsterInstanceType.kType_TradeShipObject)]
public sealed partial class PDTradeShipObjectInstance : PDMonsterInstance
{
    /// <summary>
    /// Comes on top of the inherited monsterId and does not replace it.
    /// </summary>
    public int objectId;
    public int stepId;
}

[Kind(MonsterInstanceType.kType_BossAnnihilationMonster)]
public sealed partial class PDBossAnnihilationMonsterInstance : PDMonsterInstance;

[Kind(MonsterInstanceType.kType_BossAnnihilationSummonMonster)]
public sealed partial class PDBossAnnihilationSummonMonsterInstance : PDMonsterInstance;

[Kind(MonsterInstanceType.kType_ActualTrainingMonster)]
public sealed partial class PDActualTrainingMonsterInstance : PDMonsterInstance;

[Kind(MonsterInstanceType.kType_AbyssTowerMonster)]
public sealed partial class PDAbyssTowerMonsterInstance : PDMonsterInstance;

[Kind(MonsterInstanceType.kType_GuildDungeonMonster)]
public sealed partial class PDGuildDungeonMonsterInstance : PDMonsterInstance;

[Kind(MonsterInstanceType.kType_GuildDungeonSummonMonster)]
public sealed partial class PDGuildDungeonSummonMonsterInstance : PDMonsterInstance;

/// <summary>Any monster of the fallen city; its events take all three kinds.</summary>
public abstract partial class PDFallenCityMonsterInstance : PDMonsterInstance;

[Kind(MonsterInstanceType.kType_FallenCityNormalMonster)]
public sealed partial class PDFallenCityNormalMonsterInstance : PDFallenCityMonsterInstance;

[Kind(MonsterInstanceType.kType_FallenCityHiddenBossMonster)]
public sealed partial class PDFallenCityHiddenBossMonsterInstance : PDFallenCityMonsterInstance;

[Kind(MonsterInstanceType.kType_FallenCityBossMonster)]
public sealed partial class PDFallenCityBossMonsterInstance : PDFallenCityMonsterInstance;

[Kind(MonsterInstanceType.kType_SecretChamberMonster)]
public sealed partial class PDSecretChamberMonsterInstance : PDMonsterInstance;

[Kind(MonsterInstanceType.kType_SkyDungeonMonster)]
public sealed partial class PDSkyDungeonMonsterInstance : PDMonsterInstance
{
    public int monsterType;
}
