namespace Zererizoz.Engine;

/// <summary>
/// What a routine's step waits for. A wait is a value without state: one "a second" can be shared by many running
/// routines. <c>yield return default</c> waits for the next frame.
/// </summary>
public readonly struct Wait
{
    internal enum Kind : byte { Frame, Seconds, RealSeconds, EndOfFrame, PhysicsStep, Until, Pending }

    internal readonly Kind Sort;
    internal readonly float Length;
    internal readonly object Source;

    Wait(Kind sort, float length = 0, object source = null) => (Sort, Length, Source) = (sort, length, source);

    public static Wait Frame => default;
    public static Wait EndOfFrame => new(Kind.EndOfFrame);
    public static Wait PhysicsStep => new(Kind.PhysicsStep);

    /// <summary>Game seconds, which follow the time scale; zero or less is the next frame.</summary>
    public static Wait Seconds(float seconds) => seconds > 0 ? new(Kind.Seconds, seconds) : default;

    public static Wait RealSeconds(float seconds) => seconds > 0 ? new(Kind.RealSeconds, seconds) : default;

    /// <summary>First tested in the next frame.</summary>
    public static Wait Until(Func<bool> condition) => new(Kind.Until, 0, condition);

    public static Wait While(Func<bool> condition) => Until(() => !condition());

    public static implicit operator Wait(Pending work) => work == null ? default : new(Kind.Pending, 0, work);
}

/// <summary>Work that a routine can wait for: another routine, a web, asset or scene request.</summary>
public abstract class Pending
{
    public abstract bool IsDone { get; }
}
