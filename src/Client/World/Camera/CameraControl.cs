using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// The player's eye: it circles the hero at an angle and a distance that fingers change, stays above the ground, and makes
/// see-through what stands in the way. It comes before all that is placed by where things are on the screen.
/// </summary>
[FrameOrder(-1)]
public sealed partial class CameraControl : Behaviour
{
    public enum ActionType { Idle, Shake, Damage, Focus }

    const float CancelFollowBackInterval = 0.01f, LerpSpeed = 7, StartAngle = 180, AdditionalHeight = 1.05f;
    const float NearestZoom = 0.65f, ZoomPerPixel = 0.02f, ZoomPerNotch = 0.1f, AnglePerPixel = 1.5f, MostAnglePerSecond = 900;

    const int WhatIsObstructions = 1 << Layers.CullFar | 1 << Layers.CullMiddle | 1 << Layers.CullNear | 1 << Layers.Npc;

    /// <summary>How far back and up the camera is at the zooms 1 and 0.</summary>
    static readonly Vector2 ZoomDirectionMin = new(-5, 3), ZoomDirectionMax = new(-14.17f, 12);

    public static readonly Vector3 PositionOffsetOrigin = new(-0.4f, 0, 0);
    static readonly Vector3 RotationOffsetOrigin = new(-6.07779f, 0, 0), RotationOrigin = new(28.4618f, 0, 0);

    ActionType action;
    SceneObject target;
    PanelTouch touchPanel;
    Vector3 fromTarget, nextPosition;
    float touchedAt, nextAngle = StartAngle, angle = StartAngle, groundHeight, currentZoom;
    bool hasChanged = true;

    public Camera MainCamera { get; private set; }

    /// <summary>0 is far away. Fingers bring it to 0.65, actions anywhere.</summary>
    public float Zoom
    {
        get => currentZoom;
        set
        {
            currentZoom = value;
            hasChanged = true;
        }
    }

    /// <summary>From which side the hero is seen, as shown now. What is set is reached at once, unless the camera follows.</summary>
    public float Angle
    {
        get => angle;
        set
        {
            nextAngle = Wrap(value);
            hasChanged = true;
        }
    }

    public Vector3 PositionOffset { get; set; } = PositionOffsetOrigin;
    public Vector3 RotationOffset { get; set; } = RotationOffsetOrigin;

    /// <summary>So many degrees it slowly looks up, as to something in the sky.</summary>
    public float Lift { get; set; }

    float lifted;

    /// <summary>The angles when the camera doesn't look at its target.</summary>
    public Vector3 Rotation { get; set; } = RotationOrigin;
    [Setting] public bool LooksAtTarget { get; set; } = true;

    /// <summary>Stays behind the hero's back until a finger turns the camera.</summary>
    public bool FollowingBack { get; set; }

    /// <summary>Not while the hero looks at something: he may be about to go on, and would turn it round.</summary>
    bool FollowsNow => FollowingBack && (between == null || target != between);

    protected override void Start()
    {
        MainCamera = Get<Camera>();
        MainCamera.FieldOfView = InGameController.Inst.FieldOfView;
        touchPanel = Any<PanelTouch>();
        touchPanel.OnPanelTouchDown.On(this, OnPanelTouchDown);
        touchPanel.OnPanelTouchUp.On(this, OnPanelTouchUp);
        touchPanel.Turned.On(this, notches => ZoomBy(notches * ZoomPerNotch));
    }

    // --- Fingers ---

    void OnPanelTouchDown(PointerEvent e)
    {
        if (touchPanel.TouchCount == 0) touchedAt = Clock.RealNow;
    }

    void OnPanelTouchUp(PointerEvent e)
    {
        if (touchPanel.TouchCount == 0) touchedAt = 0;
    }

    protected override void Frame()
    {
        if (action != ActionType.Idle || touchedAt == 0 || Clock.RealNow <= touchedAt + CancelFollowBackInterval) return;
        if (touchPanel.TouchCount == 1)
        {
            FollowingBack = false;
            float most = MostAnglePerSecond * Clock.FrameLength;
            Angle = nextAngle + Math.Clamp(touchPanel.GetFingerTouch(0).Move.X * AnglePerPixel, -most, most);
        }
        else if (touchPanel.TouchCount == 2)
        {
            Touch a = touchPanel.GetFingerTouch(0), b = touchPanel.GetFingerTouch(1);
            ZoomBy((Vector2.Distance(a.Point, b.Point) - Vector2.Distance(a.Point - a.Move, b.Point - b.Move)) * ZoomPerPixel);
        }
    }

    void ZoomBy(float change)
    {
        if (action != ActionType.Idle) return;
        FollowingBack = false;
        Zoom = Math.Clamp(Zoom + change, 0, NearestZoom);
    }

    // --- Following the target ---

    public SceneObject TargetTransform
    {
        get => target;
        set
        {
            target = value;
            IsCheckObstruction = value == null || value.Tag == "Player"; // without a target it finds the hero
        }
    }

    protected override void LateFrame()
    {
        if (target == null && Any<PlayerControl>() is var player)
        {
            if (player == null) return;
            target = player.Object;
        }
        if (FollowsNow) Angle = target.LocalAngles.Y + 180;
        if (hasChanged) CalculatePosition();
        CalculateHeight();
        UpdatePosition();
        if (IsCheckObstruction) FadeObstructions();
    }

    void CalculatePosition()
    {
        angle = FollowsNow ? Wrap(LerpAngle(Angle, nextAngle, Clock.FrameLength * 2)) : nextAngle;
        var way = Vector2.Lerp(ZoomDirectionMax, ZoomDirectionMin, MathF.Min(currentZoom, 1));
        fromTarget = Vector3.Transform(new(way, 0), Angles3D.ToRotation(0, Angle + 90, 0));
        hasChanged = action != ActionType.Idle;
    }

    void CalculateHeight()
    {
        nextPosition = target.Position + fromTarget;
        var scene = InGameController.Inst;
        if (scene != null) groundHeight = scene.GetMapHeight(nextPosition);
        nextPosition.Y = MathF.Max(nextPosition.Y, groundHeight * AdditionalHeight);
        if (scene != null && action != ActionType.Focus) LookOverHills(scene);
    }

    /// <summary>A hill between the two would hide the hero, and nobody sees through the ground: the camera rises until it looks over.</summary>
    void LookOverHills(InGameController land)
    {
        const float height = 1.5f, waist = 0.7f, step = 0.1f, highest = 30;
        var hero = target.Position;
        if (land.GetMapHeight(hero) > hero.Y + height) return; // he is in the ground himself
        hero.Y += waist;
        for (float part = step; part < 1; part += step)
        {
            float hill = land.GetMapHeight(Vector3.Lerp(hero, nextPosition, part));
            nextPosition.Y = MathF.Max(nextPosition.Y, MathF.Min(hero.Y + (hill - hero.Y) / part, hero.Y + highest));
        }
    }

    void UpdatePosition()
    {
        var goal = nextPosition + PositionOffset;
        Position = action == ActionType.Idle ? Slerp(Position, goal, MathF.Min(Clock.FrameLength * LerpSpeed, 1)) : goal;
        if (!LooksAtTarget)
        {
            Object.LocalAngles = Rotation;
            return;
        }
        const float liftEvery = 22;
        lifted += Math.Clamp(Lift - lifted, -liftEvery * Clock.FrameLength, liftEvery * Clock.FrameLength);
        Object.LookAt(target.Position);
        Object.Angles += RotationOffset - Vector3.UnitX * lifted;
    }

    /// <summary>Turns the direction and stretches the length.</summary>
    static Vector3 Slerp(Vector3 from, Vector3 to, float part)
    {
        float length = from.Length(), goal = to.Length();
        if (length < 1e-4f || goal < 1e-4f) return Vector3.Lerp(from, to, part);
        float angle = MathF.Acos(Math.Clamp(Vector3.Dot(from, to) / (length * goal), -1, 1)), sin = MathF.Sin(angle);
        if (sin < 1e-4f) return Vector3.Lerp(from, to, part);
        var direction = from / length * (MathF.Sin((1 - part) * angle) / sin) + to / goal * (MathF.Sin(part * angle) / sin);
        return direction * float.Lerp(length, goal, part);
    }

    static float Wrap(float angle) => angle > 360 ? angle - 360 : angle < 0 ? angle + 360 : angle;

    /// <summary>Goes the shorter way around.</summary>
    static float LerpAngle(float from, float to, float part) => from + MathF.IEEERemainder(to - from, 360) * Math.Clamp(part, 0, 1);
}
