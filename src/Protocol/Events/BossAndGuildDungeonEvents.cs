/*
 * Carries what the server tells a client about two kinds of fights, boss annihilation and the
 * guild dungeon. The types hold data only, so whoever reads them has to apply the rules on 0 and
 * -1. A boss fight is told from opening and start through summons and damage to a clear or fail
 * and the exit. Damage comes as running totals per hero and per party, so a newer message replaces
 * the older figure for the same key.
 */
namespace Zererizoz.Protocol;

// Boss annihilation

public sealed partial class SEBBossAnnihilationOpenedEventBody : SEBServerEventBody;

public sealed partial class SEBBossAnnihilationStartEventBody : SEBServerEventBody
{
    public PDBossAnnihilationMonsterInstance monster;
}

public sealed partial class SEBBossAnnihilationFinishedEventBody : SEBServerEventBody;

public sealed partial class SEBBossAnnihilationClearEventBody : SEBServerEventBody
{
    /// <summary>
    /// Only a clear brings gear, changed inventory slots and a reward list; the fail message below
    /// stops at fame points and gold.
    /// </summary>
    public int damage;
    public int rank;
    public int rewardFamePoint;
    public int rewardOwnGold;
    public PDAccountHeroGearEx rewardGear;
    public PDInventorySlot[] changedInventorySlots;
    public PDReward[] rewards;
}

public sealed partial class SEBBossAnnihilationFailEventBody : SEBServerEventBody
{
    public int damage;
    public int rank;
    public int rewardFamePoint;
    public int rewardOwnGold;
}

public sealed partial class SEBBossAnnihilationExitEventBody : SEBServerEventBody
{
    public int continentId; // 0: the town
}

public sealed partial class SEBBossAnnihilationDamageChangeEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int currentBossMonsterHp;
    /// <summary>
    /// A total, not a step: after 300 and then 450 the hero stands at 450, not 750. Test for -1
    /// before storing, or a removed hero stays listed with negative damage.
    /// </summary>
    public int damage; // in all; -1 takes the hero off the list
    public DateTime updateTime; // when the hero last struck
}

public sealed partial class SEBBossAnnihilationPartyDamageChangeEventBody : SEBServerEventBody
{
    /// <summary>
    /// A long, where the hero's key above is an int, so the two damage lists need separate lookups.
    /// </summary>
    public long partyInstanceId;
    public int damage; // in all; -1 takes the party off the list
    public DateTime updateTime; // when it last struck
}

public sealed partial class SEBBossAnnihilationSummonedEventBody : SEBServerEventBody
{
    public PDBossAnnihilationSummonMonsterInstance[] monsters;
}

// Guild dungeon

public sealed partial class SEBGuildDungeonClearEventBody : SEBServerEventBody
{
    public int ranking;
    public int rewardOwnGold;
    public int rewardExp;
    public int rewardGuildPoint;

    // the hero afterwards
    public int hp;
    /// <summary>
    /// From here on these are results, not gains. Adding rewardExp or rewardOwnGold to them would
    /// count the reward twice.
    /// </summary>
    public int level;
    public long exp;
    public int statPoint;
    public int statStrength;
    public int statAgility;
    public int statIntelligence;
    public int statStamina;
    public long ownGold;
    public int guildPoint; // the guild's
}

public sealed partial class SEBGuildDungeonFailEventBody : SEBServerEventBody
{
    public int hp;
}

public sealed partial class SEBGuildDungeonExitEventBody : SEBServerEventBody
{
    public int continentId; // 0: the town
}

public sealed partial class SEBGuildDungeonSummonedEventBody : SEBServerEventBody
{
    public PDGuildDungeonSummonMonsterInstance[] monsters;
}
