using System.Numerics;

namespace Zererizoz.Engine;

public sealed partial class Tween
{
    /// <summary>To a place in the world.</summary>
    public static Tween Move(SceneObject o, Vector3 to, float seconds) =>
        new(o, seconds, Four(to), () => Four(o.Position), v => o.Position = Three(v));

    /// <summary>To a place relative to the parent.</summary>
    public static Tween MoveLocal(SceneObject o, Vector3 to, float seconds) =>
        new(o, seconds, Four(to), () => Four(o.LocalPosition), v => o.LocalPosition = Three(v));

    /// <summary>To a place relative to the anchors.</summary>
    public static Tween MoveAnchored(Rectangle r, Vector3 to, float seconds) =>
        new(r, seconds, Four(to), () => Four(r.AnchoredPosition), v => r.AnchoredPosition = Three(v));

    public static Tween Scale(SceneObject o, Vector3 to, float seconds) =>
        new(o, seconds, Four(to), () => Four(o.LocalScale), v => o.LocalScale = Three(v));

    /// <summary>To angles relative to the parent, the shorter way about each axis; 360 is a whole turn.</summary>
    public static Tween Turn(SceneObject o, Vector3 to, float seconds) =>
        new(o, seconds, Four(to), () => Four(o.LocalAngles), v => o.LocalAngles = Three(v))
        {
            path = static (start, goal, t) => start + t * new Vector4(Way(goal.X - start.X), Way(goal.Y - start.Y), Way(goal.Z - start.Z), 0),
        };

    /// <summary>Swells and swings back to the own scale.</summary>
    /// <param name="by">the first swing.</param>
    /// <param name="elasticity">how far it swings to the other side, from 0 to 1.</param>
    public static Tween Punch(SceneObject o, Vector3 by, float seconds, int vibrations = 10, float elasticity = 1) =>
        new(o, seconds, Four(by), () => Four(o.LocalScale), v => o.LocalScale = Three(v))
        {
            ease = Ease.Linear,
            path = (start, swing, t) => start + swing * Swing(t, Math.Max(vibrations, 1), elasticity),
        };

    public static Tween Fade(Graphic graphic, float to, float seconds) =>
        new(graphic, seconds, new(to), () => new(graphic.Alpha), v => graphic.Alpha = v.X);

    public static Tween Fade(CanvasGroup group, float to, float seconds) =>
        new(group, seconds, new(to), () => new(group.Alpha), v => group.Alpha = v.X);

    /// <summary>Any number.</summary>
    public static Tween Value(EngineObject owner, float from, float to, float seconds, Action<float> set) =>
        new(owner, seconds, new(to), () => new(from), v => set(v.X));

    static float Swing(float t, int vibrations, float elasticity)
    {
        float swing = MathF.Sin(t * MathF.PI * vibrations) * (1 - t);
        return swing < 0 ? swing * elasticity : swing;
    }

    static float Way(float angle) => MathF.Abs(angle) < 360 ? MathF.IEEERemainder(angle, 360) : angle;

    static Vector4 Four(Vector3 v) => new(v, 0);
    static Vector3 Three(Vector4 v) => new(v.X, v.Y, v.Z);
}
