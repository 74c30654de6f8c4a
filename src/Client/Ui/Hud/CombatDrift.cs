using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// Lets a combat text rise evenly, so that one that follows it stays below. Texts that come together swing out into lanes of their own.
/// </summary>
public sealed partial class CombatDrift : Behaviour
{
    public const int Lanes = 7;
    const float LaneWidth = 112, LaneDrop = 16, SwingsFor = 0.3f;

    float age;

    /// <summary>Units of the screen in a second.</summary>
    [Setting] public float Rises { get; set; }

    /// <summary>0 is straight up, odd ones lie to the left, even ones to the right, each pair farther out and lower.</summary>
    public int Lane { get; set; }

    protected override void Shown() => Place(0);

    protected override void Frame() => Place(age + Clock.FrameLength);

    void Place(float seconds)
    {
        age = seconds;
        int step = (Lane + 1) / 2, side = Lane % 2 == 0 ? 1 : -1;
        float left = 1 - MathF.Min(age / SwingsFor, 1), swing = 1 - left * left * left;
        Object.Rectangle.AnchoredPosition = new Vector3(side * step * LaneWidth * swing, Rises * age - step * LaneDrop * swing, 0);
    }
}
