/*
 * Drives an object's local place, scale or angles between two vectors. Shown sets the time to its
 * start, at once or after the delay; Frame hands the time to ApplyTween and then moves it on. The
 * derived classes differ only in what they write, and take their blend factor from Along.
 */
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Moves, turns or scales an object along a curve while it is shown.</summary>
public abstract partial class TransformTween : Behaviour
{
    public enum RepeatType { Once, Loop, PingPong }

    [Setting] public Vector3 from { get; set; }
    [Setting] public Vector3 to { get; set; }
    [Setting] public RepeatType repeatType { get; set; }
    [Setting] public Curve animationCurve { get; set; } = new([(0, 0), (1, 1)]);
    [Setting] public float startDelay { get; set; }
    [Setting] public float duration { get; set; } = 1;
    [Setting] public bool autoDestruct { get; set; }
    [Setting] public bool ignoreTimeScale { get; set; }

    float time, direction = 1;

    /// <summary>
    /// The time can be past 1 after a single run, which goes on counting; Along keeps the factor in
    /// range.
    /// </summary>
    protected abstract void ApplyTween(float normalizedTime);

    protected override void Shown()
    {
        if (startDelay > 0) CallLater(StartTween, startDelay);
        else StartTween();
    }

    void StartTween() => (time, direction) = (0, 1);

    /// <summary>The object follows the curve also during the delay and after the end.</summary>
    protected override void Frame()
    {
        ApplyTween(time);
        float step = ignoreTimeScale && Clock.Scale > 0 ? Clock.FrameLength / Clock.Scale : Clock.FrameLength;
        // Time is a share of the duration: with duration 2, a step of 0.02 adds 0.01.
        time += direction * step / duration;
        if (time is >= 0 and <= 1) return;
        // The clamp puts 1.03 back to 1, so that a shorter next frame can't leave it outside and
        // flip the direction again.
        if (repeatType == RepeatType.PingPong) (time, direction) = (Math.Clamp(time, 0, 1), -direction);
        else if (repeatType == RepeatType.Loop) time = 0;
        else if (autoDestruct) Object.Destroy();
    }

    protected float Along(float normalizedTime) => Math.Clamp(animationCurve.At(normalizedTime), 0, 1);
}

public sealed partial class PositionTween : TransformTween
{
    protected override void ApplyTween(float normalizedTime) => Object.LocalPosition = Vector3.Lerp(from, to, Along(normalizedTime));
}

public sealed partial class ScaleTween : TransformTween
{
    protected override void ApplyTween(float normalizedTime) => Object.LocalScale = Vector3.Lerp(from, to, Along(normalizedTime));
}

public sealed partial class RotationTween : TransformTween
{
    protected override void ApplyTween(float normalizedTime) => Object.LocalAngles = Swing(from, to, Along(normalizedTime));

    /// <summary>Turns one vector of angles into the other on an arc, its length sliding along. A zero vector has no arc.</summary>
    static Vector3 Swing(Vector3 a, Vector3 b, float t)
    {
        float lengthA = a.Length(), lengthB = b.Length();
        if (lengthA < 1e-5f || lengthB < 1e-5f) return Vector3.Lerp(a, b, t);
        // Rounding can push the dot product just past 1, where Acos gives NaN.
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(a / lengthA, b / lengthB), -1, 1)), sin = MathF.Sin(angle);
        // Vectors that point the same or opposite ways have a sine near zero, which the weights
        // below divide by.
        if (sin < 1e-4f) return Vector3.Lerp(a, b, t);
        // Halfway from (90, 0, 0) to (0, 90, 0) both weights are about 0.707, giving (63.6, 63.6,
        // 0) where a straight blend gives (45, 45, 0).
        var direction = a / lengthA * (MathF.Sin((1 - t) * angle) / sin) + b / lengthB * (MathF.Sin(t * angle) / sin);
        return direction * float.Lerp(lengthA, lengthB, t);
    }
}
