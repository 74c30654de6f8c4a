namespace Zererizoz.Protocol;

/// <summary>A hero class.</summary>
public sealed partial class WPDHero : WPDPacketData
{
    public int heroId;
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public double attackRange;
    public double hitRange;
    public int statStrength; // starting values, with the next three
    public int statStamina;
    public int statAgility;
    public int statIntelligence;
    public int parentHeroId;
    public double viewScale;
}

/// <summary>A face that a hero class may wear.</summary>
public sealed partial class WPDFace : WPDPacketData
{
    public int faceId;
    public int heroId;
    public string name;
    public string nameKey;
}

/// <summary>The statistics of a hero class at one tradition step and level.</summary>
public sealed partial class WPDHeroLevel : WPDPacketData
{
    public int heroId;
    public int tradition;
    public int level;
    public long requiredLevelUpExp; // to reach the next level
    public int maxHp;
    public int maxMp;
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
    public double attackSpeed;
    public double moveSpeed;
    public int recommendBattlePower;
}

/// <summary>A tradition step: the limits and rewards of heroes who have reached it.</summary>
public sealed partial class WPDTradition : WPDPacketData
{
    public int tradition; // counts from 0 without gaps
    public int statPoint;
    public int requiredGold;
    public int requiredMagicPowder;
    public int trainingRewardExpInterval;
    public int trainingRewardExp;
    public int trainingRewardStarEssenseInterval;
    public int trainingRewardStarEssense;
    public int trainingRewardRestoreHpInterval;
    public int trainingRewardRestoreHp;
    public int statPointResetUnOwnDia;
    public int marbleStatLimit;
    public int maxFP;
    public int petEquipSlotCount;
    public int arenaRewardExp;
    public int arenaRewardAchievePoint;
    public int redevevMineMineralExp;
    public int beadSocketCount;
}

public sealed partial class WPDTraditionBuff : WPDPacketData
{
    public int heroId;
    public int tradition;
    public int attrId;
    public double value;
}

/// <summary>A hero's skill. The as_ fields describe the abnormal state that it may leave behind.</summary>
public sealed partial class WPDHeroSkill : WPDPacketData
{
    public int heroSkillId;
    public int heroId;
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public int requiredHeroLevel;
    public int requiredAllSkillLevel;
    public bool isUltimateSkill;
    public double range;
    public double castRange;
    public int mp;
    public int mpPerLevel;
    public double coolTime;
    public int skillType;
    public int anchorType;
    public int areaType;
    public double areaDistance;
    public int hitTarget;
    public double radius;
    public int angle;
    public double width;
    public double height;
    public double factor;
    public double factorPerLevel;
    public double duration;
    public int hitCount;
    public double hitDelay;
    public string projectileEffect;
    public double projectileRange;
    public double projectileSpeed;
    public string castEffect;
    public string skillEffect;
    public string hitEffect;
    public int hitEffectHeight;
    public string castSound;
    public string hitSound;
    public bool damaged;
    public int abnormalStateId; // below 1: leaves none

    public int as_type;
    public bool as_isCasterOverlap;
    public bool as_isOtherOverlap;
    public int as_buffType;
    public double as_factor;
    public double as_factorPerLevel;
    public double as_duration;
    public int as_hitCount;
    public string as_effect;
    public int as_effectHeight;
    public bool as_resetEnabled;
    public string as_sound;
    public double as_value1;

    public bool usable;
}

/// <summary>A piece of the gear set of a hero class at one tier.</summary>
public sealed partial class WPDHeroSetGear : WPDPacketData
{
    public int heroId;
    public int tier;
    public int gearId;
    public int grade;
    public int enchantLevel;
}

/// <summary>A quest that advances the hero: clear a story dungeon so many times.</summary>
public sealed partial class WPDHeroAdvanceQuest : WPDPacketData
{
    public int advanceQuestId;
    public string nameKey;
    public string targetGuideKey;
    public int moneyType;
    public int moneyCount;
    public int storyDungeonId;
    public int dungeonDifficulty;
    public int targetCount;
}

/// <summary>A hero's attribute, such as strength. All attrId fields refer to it.</summary>
public sealed partial class WPDAttr : WPDPacketData
{
    public int attrId;
    public string name;
    public string nameKey;
    public int weightingFactor;
}

/// <summary>How much an attribute counts in a stat of a hero class.</summary>
public sealed partial class WPDStatWeightingFactor : WPDPacketData
{
    public int statId;
    public int heroId;
    public int attrId;
    public double value;
}
