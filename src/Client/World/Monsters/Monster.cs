namespace Zererizoz.Client;

/// <summary>A kind of monster.</summary>
public partial class Monster(WPDMonster row) : IRecord
{
    public int MonsterId { get; } = row.monsterId;
    public int Level { get; } = row.level;
    public float Scale { get; } = (float)row.scale;
    public int MonsterCharacterId { get; } = row.monsterCharacterId; // its model; several kinds share one
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int MaxHp { get; } = row.maxHp;
    public int HpRecovery { get; } = row.hpRecovery;
    public int PhysicalOffense { get; } = row.physicalOffense;
    public int MagicalOffense { get; } = row.magicalOffense;
    public int PhysicalDefense { get; } = row.physicalDefense;
    public int MagicalDefense { get; } = row.magicalDefense;
    public int Accuracy { get; } = row.accuracy;
    public int Dodge { get; } = row.dodge;
    public int Critical { get; } = row.critical;
    public int Block { get; } = row.block;
    public float AttackSpeed { get; } = (float)row.attackSpeed;
    public float MoveSpeed { get; } = (float)row.moveSpeed;
    public float AttackRange { get; } = (float)row.attackRange;
    public float HitRange { get; } = (float)row.hitRange;
    public int HpPerHit { get; } = row.hpPerHit;
    public int AddDamage { get; } = row.addDamage;
    public int DamageReduction { get; } = row.damageReduction;
    public int DamageReflex { get; } = row.damageReflex;
    public int Elemental { get; } = row.elemental;
    public int ElementalLevel { get; } = row.elementalLevel;
    public float VisibilityDistance { get; } = (float)row.visibilityDistance;
    public int MonsterSkillId { get; } = row.monsterSkillId;
    public bool KnockBackImmune { get; } = row.knockBackImmune;
    public float ActivityRange { get; } = (float)row.activityRange;
    public List<MonsterSkill> MonsterSkillList { get; } = [];
    public MonsterSkill MonsterSkill => MonsterSkillList.Find(skill => skill.MonsterSkillId == MonsterSkillId);
    int IRecord.Id => MonsterId;
}

/// <summary>A skill of one kind of monster. Its fields mean what those of a hero's skill mean.</summary>
public partial class MonsterSkill(WPDMonsterSkill row) : ISkillArea
{
    public int MonsterSkillId { get; } = row.monsterSkillId;
    public string Description { get; } = row.description;
    public float Range { get; } = (float)row.range;
    public float CastRange { get; } = (float)row.castRange;
    public float CoolTime { get; } = (float)row.coolTime;
    public int SkillType { get; } = row.skillType;
    public int AnchorType { get; } = row.anchorType;
    public int AreaType { get; } = row.areaType;
    public int HitTarget { get; } = row.hitTarget;
    public float Radius { get; } = (float)row.radius;
    public int Angle { get; } = row.angle;
    public float Width { get; } = (float)row.width;
    public float Height { get; } = (float)row.height;
    public float Factor { get; } = (float)row.factor;
    public float Duration { get; } = (float)row.duration;
    public int HitCount { get; } = row.hitCount;
    public float HitDelay { get; } = (float)row.hitDelay;
    public string ProjectileEffect { get; } = row.projectileEffect;
    public float ProjectileRange { get; } = (float)row.projectileRange;
    public float ProjectileSpeed { get; } = (float)row.projectileSpeed;
    public string CastEffect { get; } = row.castEffect;
    public string SkillEffect { get; } = row.skillEffect;
    public string HitEffect { get; } = row.hitEffect;
    public int HitEffectHeight { get; } = row.hitEffectHeight;
    public string CastSound { get; } = row.castSound;
    public string HitSound { get; } = row.hitSound;
    public float AreaDistance { get; } = (float)row.areaDistance;
    public float RemainCooltime { get; set; }
}
