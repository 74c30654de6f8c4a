namespace Zererizoz.Client;

/// <summary>A skill of a hero class.</summary>
public partial class HeroSkill(WPDHeroSkill row) : IRecord, ISkillArea
{
    public int HeroSkillId { get; } = row.heroSkillId;
    public int HeroId { get; } = row.heroId; // its class
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string Description { get; } = Config.Dic[row.descriptionKey]; // with places for the skill's values
    public string DescriptionKey { get; } = row.descriptionKey;
    public int RequiredHeroLevel { get; } = row.requiredHeroLevel; // total level
    public float Range { get; } = (float)row.range;
    public float CastRange { get; } = (float)row.castRange;
    public int Mp { get; } = row.mp; // at level 1
    public int MpPerLevel { get; } = row.mpPerLevel;
    public float CoolTime { get; } = (float)row.coolTime;

    // --- The area that it hits ---

    public int SkillType { get; } = row.skillType; // 1 hits directly, without an area
    public int AnchorType { get; } = row.anchorType; // a SkillAnchor
    public int AreaType { get; } = row.areaType; // a SkillShape
    public int HitTarget { get; } = row.hitTarget; // 2 collects targets in its area
    public float Radius { get; } = (float)row.radius;
    public int Angle { get; } = row.angle; // degrees to either side
    public float Width { get; } = (float)row.width;
    public float Height { get; } = (float)row.height; // depth of the rectangle
    public float AreaDistance { get; } = (float)row.areaDistance; // how far the area is moved forward

    // --- What it does ---

    public float Factor { get; } = (float)row.factor; // at level 1
    public float FactorPerLevel { get; } = (float)row.factorPerLevel;
    public float Duration { get; } = (float)row.duration;
    public int HitCount { get; } = row.hitCount;
    public float HitDelay { get; } = (float)row.hitDelay; // until the area collects its targets
    public string ProjectileEffect { get; } = row.projectileEffect;
    public float ProjectileRange { get; } = (float)row.projectileRange;
    public float ProjectileSpeed { get; } = (float)row.projectileSpeed;
    public string CastEffect { get; } = row.castEffect;
    public string SkillEffect { get; } = row.skillEffect;
    public string HitEffect { get; } = row.hitEffect;
    public int HitEffectHeight { get; } = row.hitEffectHeight;
    public string CastSound { get; } = row.castSound;
    public string HitSound { get; } = row.hitSound;
    public bool Damaged { get; } = row.damaged; // deals damage
    public AbnormalState AbnormalState { get; } = row.abnormalStateId > 0 ? new(row) : null;
    public float Value1 { get; } = (float)row.as_value1;

    // --- Who can use it ---

    public int RequiredAllSkillLevel { get; } = row.requiredAllSkillLevel; // an ultimate skill needs this level of every other
    public bool IsUltimateSkill { get; } = row.isUltimateSkill;
    public bool IsUsable { get; } = row.usable;

    int IRecord.Id => HeroSkillId;
}
