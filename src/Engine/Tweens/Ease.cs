namespace Zererizoz.Engine;

/// <summary>How a tween's way is spread over its time.</summary>
public enum Ease { OutQuad, Linear, InQuad, InOutQuad, OutCubic, InBack, OutBack, OutBounce }

static class Easing
{
    const float Overshoot = 1.70158f;

    /// <param name="t">the part of the time, from 0 to 1.</param>
    /// <returns>the part of the way.</returns>
    public static float At(Ease ease, float t) => ease switch
    {
        Ease.InQuad => t * t,
        Ease.OutQuad => t * (2 - t),
        Ease.InOutQuad => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t),
        Ease.OutCubic => 1 - Cube(1 - t),
        Ease.InBack => Back(t),
        Ease.OutBack => 1 - Back(1 - t),
        Ease.OutBounce => Bounce(t),
        _ => t,
    };

    static float Cube(float t) => t * t * t;

    static float Back(float t) => t * t * ((Overshoot + 1) * t - Overshoot);

    static float Bounce(float t)
    {
        const float Height = 7.5625f, Step = 2.75f;
        var (middle, floor) = t switch
        {
            < 1 / Step => (0f, 0f),
            < 2 / Step => (1.5f, 0.75f),
            < 2.5f / Step => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        t -= middle / Step;
        return Height * t * t + floor;
    }
}
