using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// Lets a combat text rise evenly, so that one that follows it stays below. Texts that come together swing out into lanes of their own.
/// </summary>
public sealed partial class CombatDrift : Behaviour
{
    public const int Lanes = 7;
    const float LaneWidth = 112, LaneDrop = 16, SwingsFor = 0.3f;

    /// <summary>What a text covers of the screen.</summary>
    static readonly Vector2 size = new(LaneWidth - 8, 80);

    float age;

    /// <summary>Units of the screen in a second.</summary>
    [Setting] public float Rises { get; set; }

    /// <summary>0 is straight up, odd ones lie to the left, even ones to the right, each pair farther out and lower.</summary>
    public int Lane { get; set; }

    /// <summary>Where a lane lies beside the first one.</summary>
    public static Vector2 OffsetOf(int lane)
    {
        int step = (lane + 1) / 2;
        return new((lane % 2 == 0 ? step : -step) * LaneWidth, -step * LaneDrop);
    }

    /// <summary>Two texts at these places would cover each other.</summary>
    public static bool Meet(Vector2 one, Vector2 other)
    {
        var apart = Vector2.Abs(one - other);
        return apart.X < size.X && apart.Y < size.Y;
    }

    protected override void Shown() => Place(0);

    protected override void Frame() => Place(age + Clock.FrameLength);

    void Place(float seconds)
    {
        age = seconds;
        float left = 1 - MathF.Min(age / SwingsFor, 1), swing = 1 - left * left * left;
        Object.Rectangle.AnchoredPosition = new(OffsetOf(Lane) * swing + new Vector2(0, Rises * age), 0);
    }
}
