namespace Zererizoz.Protocol;

/// <summary>A kind of monster at one level.</summary>
public sealed partial class WPDMonster : WPDPacketData
{
    public int monsterId;
    public int level;
    public double scale;
    public int monsterCharacterId; // its looks; several monsters share them
    public string name;
    public string nameKey;
    public int maxHp;
    public int hpRecovery;
    public int physicalOffense;
    public int magicalOffense;
    public int physicalDefense;
    public int magicalDefense;
    public int accuracy;
    public int dodge;
    public int critical;
    public int block;
    public double attackSpeed;
    public double moveSpeed;
    public double attackRange;
    public double hitRange;
    public int hpPerHit;
    public int addDamage;
    public int damageReduction;
    public int damageReflex;
    public int elemental;
    public int elementalLevel;
    public double visibilityDistance;
    public bool knockBackImmune;
    public double activityRange;
    public int monsterSkillId;
}

/// <summary>The attack of all monsters that refer to it.</summary>
public sealed partial class WPDMonsterSkill : WPDPacketData
{
    public int monsterSkillId;
    public string description;
    public double range;
    public double castRange;
    public double coolTime;
    public int skillType;
    public int anchorType; // a SkillAnchor
    public int areaType; // a SkillShape: a sector has a radius and an angle, a box width and height
    public double areaDistance; // from the monster forward to the middle of the area
    public int hitTarget;
    public double radius;
    public int angle; // degrees to either side
    public double width;
    public double height; // along the monster's facing
    public double factor;
    public double duration;
    public int hitCount;
    public double hitDelay; // seconds from the cast to the blow
    public string projectileEffect;
    public double projectileRange;
    public double projectileSpeed;
    public string castEffect;
    public string skillEffect;
    public string hitEffect;
    public int hitEffectHeight;
    public string castSound;
    public string hitSound;
}

/// <summary>Where monsters of one character are found.</summary>
public sealed partial class WPDContinentMonsterPosition : WPDPacketData
{
    public int continentId;
    public int monsterCharacterId;
    public int type; // 1 shown on the map, 2 the automatic daily quest goes there
    public double xPosition;
    public double yPosition;
    public double zPosition;
    public string name;
    public string nameKey;
    public int level;
}

/// <summary>A bonus for the continent's monster book.</summary>
public sealed partial class WPDMonsterBookContinentBuff : WPDPacketData
{
    public int continentId;
    public int attrId;
    public double value;
}

public sealed partial class WPDContinentBossMonsterAvailableReward : WPDPacketData
{
    public int continentId;
    public int rewardNo;
    public int itemId;
}

public sealed partial class WPDContinentBossMonsterSpawnSchedule : WPDPacketData
{
    public int continentId;
    public int scheduleId;
    public int spawnTime; // seconds after midnight
}
