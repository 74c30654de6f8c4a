/*
 * Animates an interface element by changes that templates write as text. GUITweenAttribute parses
 * one such text and turns a time into a vector, colour or number; GUITween holds a list of them
 * and writes their values to the element. Shown starts the routine Begin, which waits out the
 * delay, notes place and size and sets playing. From then on Frame applies each change and moves
 * the time on, until the repeat type restarts it, turns it round or ends it.
 */
using System.Globalization;
using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// One change of a <see cref="GUITween"/>. Templates write it as its kind, its easing, start and end, for example
/// "AnchoredPosition OutQuad 0 -20 0 0 to 0 0 0 0"; a colour for all graphics below ends in "all", and the easing "Custom" in
/// its curve: "along 0 0, 0.5 1.2, 1 1".
/// </summary>
public sealed class GUITweenAttribute : IParsable<GUITweenAttribute>
{
    /// <summary>
    /// TryParse reads these names from the templates' text, so renaming one breaks the templates
    /// that use it.
    /// </summary>
    public enum EasingType { Linear, InQuad, OutQuad, InAndOutQuad, Custom }

    public EasingType easeType = EasingType.InQuad;
    public GUITween.ApplyType applyType;
    public Curve easeCurve = new([]);
    public bool applyChild;
    public Vector4 from = Vector4.One, to = Vector4.One;

    /// <summary>How far the change has come. Easing out eases in as well: the windows were tuned to it.</summary>
    public float GetEasing(float t, float duration) => easeType switch
    {
        EasingType.Linear => t / duration,
        EasingType.InQuad => TweenFunctions.EaseQuadIn(0, 1, t, duration),
        EasingType.OutQuad or EasingType.InAndOutQuad => TweenFunctions.EaseQuadInOut(0, 1, t, duration),
        EasingType.Custom => easeCurve.At(t / duration),
        _ => 0,
    };

    /// <summary>
    /// The easing isn't held between 0 and 1, so a curve that reaches 1.2 carries a change from 0
    /// to 10 as far as 12.
    /// </summary>
    public Vector3 GetTweenVector3(float t, float duration)
    {
        var v = from + (to - from) * GetEasing(t, duration);
        return new(v.X, v.Y, v.Z);
    }

    /// <summary>
    /// Clamped, unlike the vectors, so an overshooting curve stops at the end colour.
    /// </summary>
    public Color GetTweenColor(float t, float duration) => Color.From(Vector4.Lerp(from, to, Math.Clamp(GetEasing(t, duration), 0, 1)));

    /// <summary>
    /// Reads the fourth number of each vector; the first three must be written but have no effect
    /// here.
    /// </summary>
    public float GetTweenFloat(float t, float duration) => from.W + (to.W - from.W) * GetEasing(t, duration);

    public GUITweenAttribute Clone() =>
        new() { easeType = easeType, applyType = applyType, easeCurve = easeCurve.Clone(), applyChild = applyChild, from = from, to = to };

    public static GUITweenAttribute Parse(string text, IFormatProvider provider) =>
        TryParse(text, provider, out var attribute)
            ? attribute
            : throw new FormatException($"'{text}' is no tween; it should look like 'Scale InQuad 0 0 1 0 to 1 1 1 0'");

    /// <summary>
    /// On failure the attribute is a partly filled object, not null, so callers must go by the
    /// result. A null text fails like an empty one.
    /// </summary>
    public static bool TryParse(string text, IFormatProvider provider, out GUITweenAttribute attribute)
    {
        attribute = new();
        string[] halves = (text ?? "").Split(" along ", 2);
        if (halves is [_, var curve] && !Curve.TryParse(curve, provider, out attribute.easeCurve)) return false;
        var words = halves[0].Split(' ', StringSplitOptions.RemoveEmptyEntries).ToList();
        // Taken out before the count, which expects 11 words: kind, easing, four numbers, "to",
        // four numbers. That count also guards the indexes and slices after it.
        attribute.applyChild = words.Remove("all");
        return words.Count == 11 && words[6] == "to"
            && Enum.TryParse(words[0], out attribute.applyType) && Enum.TryParse(words[1], out attribute.easeType)
            && TryVector(words[2..6], out attribute.from) && TryVector(words[7..], out attribute.to);
    }

    static bool TryVector(List<string> words, out Vector4 v)
    {
        v = default;
        for (int i = 0; i < 4; i++)
        {
            // Invariant whatever the provider, so 0.5 reads the same where the language writes a
            // decimal comma.
            if (!float.TryParse(words[i], CultureInfo.InvariantCulture, out float number)) return false;
            v[i] = number;
        }
        return true;
    }
}

/// <summary>Plays a list of changes on an interface element each time it is shown.</summary>
public sealed partial class GUITween : Behaviour
{
    public enum RepeatType { Once, Loop, PingPong }
    public enum ApplyType { AnchoredPosition, Scale, EulerRotation, AnchorMin, AnchorMax, Color, ColorAlpha, GradientAlpha, OutlineAlpha }

    [Setting] public bool autoDestruct { get; set; }
    [Setting] public bool autoDisable { get; set; }
    [Setting] public float delay { get; set; }
    [Setting] public float duration { get; set; } = 1;
    [Setting] public bool ignoreTimeScale { get; set; }
    [Setting] public RepeatType repeatType { get; set; }
    [Setting] public GUITweenAttribute[] attributes { get; set; } = [];

    Rectangle rect;
    Gradient gradient;
    Outline outline;
    List<Graphic> graphics = [];
    bool playing;
    float time, direction = 1;
    Vector3 originalPosition, originalScale;

    protected override void Wake()
    {
        rect = Object.Rectangle;
        gradient = Object.GetInChildren<Gradient>().FirstOrDefault();
        outline = Object.GetInChildren<Outline>().FirstOrDefault();
        graphics = Object.GetInChildren<Graphic>();
    }

    protected override void Shown() => Run(Begin, delay);

    protected override void Hidden() => playing = false;

    /// <summary>Plays from the start without the delay.</summary>
    public void TweenImmediate()
    {
        // A routine still waiting for its delay would otherwise begin the tween a second time.
        Stop<float>(Begin);
        Run(Begin, 0f);
    }

    IEnumerator<Wait> Begin(float after)
    {
        (playing, time, direction) = (false, 0, 1);
        // Nothing is applied during the delay, as playing is false. Place and size are read after
        // it, so a move made meanwhile counts.
        if (after > 0) yield return Wait.Seconds(after);
        (originalPosition, originalScale) = (rect.AnchoredPosition, Object.LocalScale);
        foreach (var attribute in attributes)
            if (attribute.applyType == ApplyType.EulerRotation) Object.LocalAngles = new(attribute.from.X, attribute.from.Y, attribute.from.Z);
        playing = true;
    }

    protected override void Frame()
    {
        if (!playing) return;
        foreach (var attribute in attributes) Apply(attribute);
        // Undoes the time scale: at scale 0.5 a frame of 0.01 counts as 0.02. At scale 0 there is
        // nothing to divide by, and the frame length is taken as it is.
        float step = ignoreTimeScale && Clock.Scale > 0 ? Clock.FrameLength / Clock.Scale : Clock.FrameLength;
        time += direction * step;
        if (time <= duration && time >= 0) return;
        switch (repeatType)
        {
            case RepeatType.Once: End(); break;
            case RepeatType.Loop: time = 0; break;
            // With duration 1, a time of 1.05 goes back to 1 and then runs down. Unclamped, it
            // could still be outside after a shorter frame, and the direction would flip again.
            case RepeatType.PingPong: (time, direction) = (Math.Clamp(time, 0, duration), -direction); break;
        }
    }

    /// <summary>Place and size go back to where they were; colours stay.</summary>
    void End()
    {
        (time, direction, playing) = (0, 1, false);
        rect.AnchoredPosition = originalPosition;
        Object.LocalScale = originalScale;
        if (autoDisable) Object.Active = false;
        if (autoDestruct) Object.Destroy();
        Enabled = false;
    }

    void Apply(GUITweenAttribute a)
    {
        switch (a.applyType)
        {
            // An offset from the noted place, while scale, angles and anchors are absolute: "0 -20
            // 0 0 to 0 0 0 0" starts 20 away in Y and slides home.
            case ApplyType.AnchoredPosition: rect.AnchoredPosition = originalPosition + a.GetTweenVector3(time, duration); break;
            case ApplyType.Scale: Object.LocalScale = a.GetTweenVector3(time, duration); break;
            case ApplyType.EulerRotation: Object.LocalAngles = a.GetTweenVector3(time, duration); break;
            case ApplyType.AnchorMin: rect.AnchorMin = a.GetTweenVector3(time, duration).AsVector2(); break;
            case ApplyType.AnchorMax: rect.AnchorMax = a.GetTweenVector3(time, duration).AsVector2(); break;
            case ApplyType.Color: Paint(a, _ => a.GetTweenColor(time, duration)); break;
            case ApplyType.ColorAlpha: Paint(a, g => g.Color.WithAlpha(a.GetTweenFloat(time, duration))); break;
            // If Wake found no gradient, no case matches and the change does nothing; the outline
            // is handled alike.
            case ApplyType.GradientAlpha when gradient != null:
                gradient.StartColor = gradient.StartColor.WithAlpha(a.GetTweenFloat(time, duration));
                gradient.EndColor = gradient.EndColor.WithAlpha(a.GetTweenFloat(time, duration));
                break;
            case ApplyType.OutlineAlpha when outline != null: outline.Color = outline.Color.WithAlpha(a.GetTweenFloat(time, duration)); break;
        }
    }

    void Paint(GUITweenAttribute a, Func<Graphic, Color> color)
    {
        // Without "all" only the first graphic found is painted, or none if the list is empty.
        int count = a.applyChild ? graphics.Count : Math.Min(graphics.Count, 1);
        for (int i = 0; i < count; i++)
            if (graphics[i] != null) graphics[i].Color = color(graphics[i]);
    }
}
