namespace Zererizoz.Protocol;

/// <summary>A hero in full, as the world shows it.</summary>
public sealed partial class PDAccountHero : PDPacketData
{
    public int accountHeroId;
    public string name;
    public bool isGM; // game master
    public int heroId; // the class, not the person
    public int faceId;
    public int tradition;
    public int level;
    public long exp;
    public int achieveId;
    public int achievePoint;
    public string achieveTitleKey; // null or empty: no title
    public int fameId;
    public int famePoint;
    public string fameTitleKey; // null or empty: no title
    public int ownDia;
    public long gold;
    public long owndGold;
    public long magicPowder;
    public long starEssense;
    public long heart;
    public long beadPowder;
    public int hp;
    public int mp;
    public int strength;
    public int agility;
    public int intelligence;
    public int stamina;
    public int maxHP;
    public int maxMP;
    public int hpRecovery;
    public int mpRecovery;
    public int physicalOffense;
    public int magicalOffense;
    public int physicalDefense;
    public int magicalDefense;
    public int accuracy;
    public int dodge;
    public int critical;
    public int block;
    public float attackSpeed;
    public float moveSpeed;
    public int statPoint; // not yet spent
    public bool statAutoDistribution;
    public int statStrength; // points spent on strength; likewise the next three
    public int statStamina;
    public int statAgility;
    public int statIntelligence;
    public int realMaxHP; // the maximum to show
    public int realMaxMP; // the maximum to show
    public int battlePower;
    public int mountTier;
    public bool isFlying;
    public int takingOffAndLanding;
    public int fp;
    public int participatePetId; // the pet at the hero's side; 0: none
    public bool isRiding;
    public int pkPoint; // for killing other players
    public float revivalInvincibilityRemainingTime; // seconds; 0: none
    public Guid? guildId; // none: no guild
    public string guildName;
    public PDAbnormalStateEffect[] abnormalStateEffects;
    public int partyDungeonEnterNo;
    public bool partyDungeonReady;
    public long redevevMineMiningMineralInstId; // 0: not mining
    public int costumeId;
    public bool costumeVisible;
    public PDAccountHeroGear[] equippedGears;
    public PDAccountHeroGearEx[] equippedGearExs;
    public PDVector3 position;
    public float rotationY; // degrees
}

/// <summary>A hero in lists of other players.</summary>
public sealed partial class PDAccountHeroSimple : PDPacketData
{
    public int id;
    public string name;
    public int faceId;
    public int heroId;
    public int tradition;
    public int level;
    public int battlePower;
    public int locationId;
}

public sealed partial class PDAccountHeroSkill : PDPacketData
{
    public int heroSkillId;
    public int level;
    public int skillDegree;
    public int slotId;
    public int requiredHeroLevel;
    public int requiredGold;
    public int requiredMagicPowder;
    public int requiredSkillDegree;
    public int maxHeroSkillLevel;
}

public sealed partial class PDAccountHeroCostume : PDPacketData
{
    public int id;
    public int level;
}

public sealed partial class PDAccountHeroItemTypeUseCount : PDPacketData
{
    public int itemType;
    public int count;
}

public sealed partial class PDAccountHeroElixirBuff : PDPacketData
{
    public int itemId;
    public float remainingTime; // seconds
}

/// <summary>The buff that all heroes of one class have on this server.</summary>
public sealed partial class PDWorldBuff : PDPacketData
{
    public int heroId; // the class
    public int rate;
}
