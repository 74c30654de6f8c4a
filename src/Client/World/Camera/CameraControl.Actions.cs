using System.Numerics;

namespace Zererizoz.Client;

// What the camera does by itself: it flinches at a hit, and turns to what the player must see. Fingers don't disturb it.
public sealed partial class CameraControl
{
    const float ZoomOrigin = 0, FocusZoom = 0.7f, BossZoom = 0.8f;

    /// <summary>After a look over a hero's shoulder.</summary>
    public const float SecondsToReturn = 1;

    /// <summary>What the camera looked at before, and from where. A focus inside another one returns there, too.</summary>
    (SceneObject Target, float Angle, Vector3 Offset, float Zoom) before;

    /// <summary>A point before a hero who looks at something.</summary>
    SceneObject between;

    /// <summary>The zoom to which a flinch returns.</summary>
    float steadyZoom;

    // --- Hits ---

    public void DamageAction(float duration)
    {
        if (action == ActionType.Idle) Run(Flinch, duration);
    }

    IEnumerator<Wait> Flinch(float duration)
    {
        const float Push = 0.1f;

        action = ActionType.Damage;
        steadyZoom = Zoom;
        Zoom += Push;
        for (float time = 0; time < duration; time += Clock.FrameLength)
        {
            Zoom = float.Lerp(steadyZoom + Push, steadyZoom, time / duration);
            yield return Wait.PhysicsStep;
        }
        Zoom = steadyZoom;
        action = ActionType.Idle;
    }

    // --- Focus ---

    /// <summary>Looks at something for a while.</summary>
    public void FocusAction(SceneObject focus, float seconds) => Focus(focus, ZoomOrigin, FocusZoom, Wait.Seconds(seconds), 1);

    /// <summary>Looks at something until the player begins to play.</summary>
    public void FocusAction(SceneObject focus) => Focus(focus, ZoomOrigin, FocusZoom, Wait.Until(HasBegunToPlay), 2);

    /// <summary>Looks at something from an unusual place, such as the far distance, and then at the target from where the player wants to see it.</summary>
    public void FocusAction(SceneObject focus, float seconds, float zoom, Vector3 offset) =>
        Focus(focus, zoom, BossZoom, Wait.Seconds(seconds), 1, offset);

    /// <summary>Looks over a hero's shoulder at what is before him. From there it can look at the next thing.</summary>
    public void LookAction(SceneObject hero, SceneObject thing, float zoom, Wait look)
    {
        const float nearHero = 0.3f, farthest = 2.5f;
        var way = thing.Position - hero.Position;
        if (between == null) between = new("Between");
        between.Position = hero.Position + way * MathF.Min(nearHero, farthest / MathF.Max(way.Length(), 1));
        between.LookAt(hero.Position with { Y = between.Position.Y });
        Focus(between, Zoom, zoom, look, SecondsToReturn);
    }

    static bool HasBegunToPlay()
    {
        var player = InGameController.Inst.FindPlayer();
        return player != null && (player.Running || player.Control.Attack);
    }

    void Focus(SceneObject focus, float zoom, float focusZoom, Wait look, float returnTime, Vector3? offset = null)
    {
        StopRoutines();
        if (action != ActionType.Focus)
            before = (target, Angle, PositionOffset, action == ActionType.Damage ? steadyZoom : Zoom);
        action = ActionType.Focus;
        Ui.IsMovable = false;
        TargetTransform = focus;
        PositionOffset = offset ?? before.Offset;
        Run(Sequence());

        IEnumerator<Wait> Sequence()
        {
            float start = Angle, goal = focus.Angles.Y;
            yield return Run(Turn(start, goal, zoom, focusZoom, 1));
            yield return look;
            if (offset != null)
            {
                TargetTransform = before.Target;
                PositionOffset = PositionOffsetOrigin;
            }
            yield return Run(Turn(goal, before.Angle, focusZoom, offset == null ? zoom : before.Zoom, returnTime));
            Angle = before.Angle;
            TargetTransform = before.Target;
            Ui.IsMovable = true;
            action = ActionType.Idle;
        }
    }

    IEnumerator<Wait> Turn(float angle, float toAngle, float zoom, float toZoom, float duration)
    {
        for (float time = 0; time <= duration; time += Clock.FrameLength)
        {
            float part = TweenFunctions.EaseQuadInOut(0, 1, time, duration);
            (Angle, Zoom) = (LerpAngle(angle, toAngle, part), float.Lerp(zoom, toZoom, part));
            yield return Wait.PhysicsStep;
        }
    }
}
