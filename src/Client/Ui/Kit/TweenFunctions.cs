namespace Zererizoz.Client;

/// <summary>Easings: the value at time t of a change that takes a duration.</summary>
public static class TweenFunctions
{
    public static float EaseLinear(float from, float change, float t, float duration) => change * t / duration + from;

    public static float EaseQuadIn(float from, float change, float t, float duration)
    {
        t /= duration;
        return change * t * t + from;
    }

    public static float EaseQuadOut(float from, float change, float t, float duration)
    {
        t /= duration;
        return -change * t * (t - 2) + from;
    }

    public static float EaseQuadInOut(float from, float change, float t, float duration)
    {
        t /= duration / 2;
        return t < 1 ? change / 2 * t * t + from : -change / 2 * ((t - 1) * (t - 3) - 1) + from;
    }

    public static float EaseExpoIn(float from, float change, float t, float duration) =>
        change * MathF.Pow(2, 10 * (t / duration - 1)) + from;

    public static float EaseExpoOut(float from, float change, float t, float duration) =>
        change * (1 - MathF.Pow(2, -10 * t / duration)) + from;

    public static float EaseExpoInOut(float from, float change, float t, float duration)
    {
        t /= duration / 2;
        return t < 1 ? change / 2 * MathF.Pow(2, 10 * (t - 1)) + from : change / 2 * (2 - MathF.Pow(2, -10 * (t - 1))) + from;
    }

    /// <summary>The curve's own value.</summary>
    public static float EaseAnimationCurve(Curve curve, float t, float duration) => curve.At(t / duration);
}
