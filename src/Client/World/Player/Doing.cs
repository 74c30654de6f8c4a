namespace Zererizoz.Client;

/// <summary>What occupies a hero by himself. Nothing in play has him dig: only calls by name do.</summary>
public enum Occupation { None, Battle, Digging, Collecting }

/// <summary>A cast is a skill that he has decided for, and whose movement is still to come.</summary>
public enum Stroke { None, Cast, Skill, Blow }

/// <summary>
/// What has begun, and ends before its like can begin: what the player's buttons have set off, and what waits for the server or for him. That he casts
/// before he flies is for others to say.
/// </summary>
[Flags]
public enum Underway { Nothing = 0, Button = 1, BlowByHand = 2, SkillByHand = 4, Ride = 8, Flight = 16, FlyCast = 32, Portal = 64 }

/// <summary>
/// What the player's hero does at this moment. What begins takes the place of what was: nobody fights while he digs. What he is after beyond the
/// moment is his <see cref="Errand"/>.
/// </summary>
public readonly record struct Doing(Occupation Occupation, bool IsSteered, Stroke Stroke, Underway Underway, bool IsDead)
{
    public bool Fights => Occupation == Occupation.Battle;
    public bool Digs => Occupation == Occupation.Digging;
    public bool Collects => Occupation == Occupation.Collecting;

    /// <summary>A blow or a skill is being shown.</summary>
    public bool Strikes => Stroke is Stroke.Skill or Stroke.Blow;

    /// <summary>He has decided for a skill, or it is being shown.</summary>
    public bool UsesSkill => Stroke is Stroke.Cast or Stroke.Skill;

    public bool Has(Underway what) => (Underway & what) != 0;

    public Doing With(Underway what, bool isOn) => this with { Underway = isOn ? Underway | what : Underway & ~what };

    /// <summary>He fights no more. Smoke is collected on, and a movement that is seen ends by itself.</summary>
    public Doing Halted() => Uncast() with { Occupation = Fights ? Occupation.None : Occupation };

    /// <summary>The skill doesn't count as one any more, so that the next can be chosen.</summary>
    public Doing Uncast() => this with { Stroke = Strikes ? Stroke.Blow : Stroke.None };
}
