namespace Zererizoz.Protocol;

/// <summary>What a skill leaves behind, on whom it strikes or on its caster.</summary>
public enum SkillState { None, Slow = 1, Offense = 2, Push = 3, Stun = 4, Bleeding = 5, Burning = 7, Defense = 9, Critical = 11, Recovery = 13 }

/// <summary>Where a skill's area lies.</summary>
public static class SkillAnchor
{
    public const int AtCaster = 1, AtTarget = 2;
}

/// <summary>A skill's area is a part of a circle, or a rectangle.</summary>
public static class SkillShape
{
    public const int Sector = 1, Box = 3;
}

/// <summary>How a skill finds whom it strikes.</summary>
public static class SkillAim
{
    public const int Directly = 1, ByArea = 2, AtTarget = 3;
}

/// <summary>Whether a state helps whoever has it.</summary>
public static class SkillStateSide
{
    public const int Buff = 1, Ailment = 2;
}
