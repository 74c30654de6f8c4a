namespace Zererizoz.Client;

/// <summary>What a skill leaves on its targets or its caster: a slow, a stun, a shield and the like.</summary>
public partial class AbnormalState(WPDHeroSkill row)
{
    public int AbnormalStateId { get; } = row.abnormalStateId;
    public int Type { get; } = row.as_type; // what it does, 1 to 14
    public bool IsCasterOverlap { get; } = row.as_isCasterOverlap;
    public bool IsOtherOverlap { get; } = row.as_isOtherOverlap;
    public int BuffType { get; } = row.as_buffType; // a SkillStateSide

    /// <summary>It needs no target in range.</summary>
    public bool IsBuff => BuffType == SkillStateSide.Buff;

    public float Factor { get; } = (float)row.as_factor; // at skill level 1
    public float FactorPerLevel { get; } = (float)row.as_factorPerLevel;
    public float Duration { get; } = (float)row.as_duration;
    public int HitCount { get; } = row.as_hitCount;
    public string Effect { get; } = row.as_effect;
    public int EffectHeight { get; } = row.as_effectHeight;
    public string Sound { get; } = row.as_sound;
    public bool ResetEnabled { get; } = row.as_resetEnabled;
    public int Value1 { get; } = (int)row.as_value1; // state 3: how far it pushes
}

/// <summary>A state that is in force on an object of the world.</summary>
public partial class AbnormalStateInstance
{
    public long AbnormalStateInstanceId;
    public AbnormalState abnormalStateInstance;
}
