using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>A call that a clip makes when it passes a moment: a method of the animator's object, with a number, a text or nothing.</summary>
public readonly record struct ClipEvent(float Time, string Method, object Argument);

/// <summary>
/// A movement: how each bone is turned, moved and scaled against the way it lies at rest, worked out in advance for equal
/// steps of time; and settings of components that change along the way.
/// </summary>
public sealed record Clip
{
    public string Name { get; internal init; }
    public float Length { get; internal init; }
    public bool Loops { get; internal init; }

    /// <summary>In the order of their times.</summary>
    public ClipEvent[] Events { get; internal init; } = [];

    /// <summary>The names or paths of what moves.</summary>
    internal string[] Bones { get; init; } = [];

    /// <summary>All bones of the first step, then all of the second one.</summary>
    internal Pose[] Steps { get; init; } = [];
    internal int StepCount => Bones.Length == 0 ? 0 : Steps.Length / Bones.Length;

    internal ValueTrack[] Values { get; init; } = [];

    /// <summary>Where a moment lies between two steps.</summary>
    internal (int From, int To, float Part) At(float time)
    {
        int last = StepCount - 1;
        float step = Math.Clamp(time / Length, 0, 1) * last;
        int from = Math.Min((int)step, last);
        return (from * Bones.Length, Math.Min(from + 1, last) * Bones.Length, step - from);
    }
}

/// <summary>How a bone lies, compared with its rest: turned, moved, scaled.</summary>
struct Pose
{
    public Quaternion Turn;
    public Vector3 Move;
    public Vector3 Scale;

    public static readonly Pose Rest = new() { Turn = Quaternion.Identity, Scale = Vector3.One };

    public static Pose Between(in Pose a, in Pose b, float t) => new()
    {
        Turn = Turned(a.Turn, b.Turn, t),
        Move = Vector3.Lerp(a.Move, b.Move, t),
        Scale = Vector3.Lerp(a.Scale, b.Scale, t),
    };

    /// <summary>The short way round. Steps lie close together, so a straight line will do.</summary>
    static Quaternion Turned(Quaternion a, Quaternion b, float t)
    {
        if (Quaternion.Dot(a, b) < 0) b = -b;
        return Quaternion.Normalize(a * (1 - t) + b * t);
    }
}
