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
    const float NearestZoom = 0.65f, ZoomPerPixel = 0.02f, ZoomPerNotch = 0.1f, AnglePerPixel = 1.5f, MostAngle = 15;

    const int WhatIsObstructions = 1 << Layers.CullFar | 1 << Layers.CullMiddle | 1 << Layers.CullNear | 1 << Layers.Npc;

    /// <summary>How far back and up the camera is at the zooms 1 and 0.</summary>
    static readonly Vector2 ZoomDirectionMin = new(-5, 3), ZoomDirectionMax = new(-14.17f, 12);

    public static readonly Vector3 PositionOffsetOrigin = new(-0.4f, 0, 0);
    static readonly Vector3 RotationOffsetOrigin = new(-6.07779f, 0, 0), RotationOrigin = new(28.4618f, 0, 0);

    ActionType m_actionState;
    SceneObject m_trnfTarget;
    PanelTouch m_panelTouch;
    Vector3 m_cameraPosition, m_nextPosition;
    float m_fTouchedTime, m_fNextAngle = StartAngle, m_fCurrentAngle = StartAngle, m_fTerrainHeight, m_fZoom;
    bool m_bChanged = true;

    public Camera MainCamera { get; private set; }

    /// <summary>0 is far away. Fingers bring it to 0.65, actions anywhere.</summary>
    public float Zoom
    {
        get => m_fZoom;
        set
        {
            m_fZoom = value;
            m_bChanged = true;
        }
    }

    /// <summary>From which side the hero is seen, as shown now. What is set is reached at once, unless the camera follows.</summary>
    public float Angle
    {
        get => m_fCurrentAngle;
        set
        {
            m_fNextAngle = Wrap(value);
            m_bChanged = true;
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
    bool FollowsNow => FollowingBack && (between == null || m_trnfTarget != between);

    protected override void Start()
    {
        MainCamera = Get<Camera>();
        MainCamera.FieldOfView = InGameController.Inst.FieldOfView;
        m_panelTouch = Any<PanelTouch>();
        m_panelTouch.OnPanelTouchDown.On(this, OnPanelTouchDown);
        m_panelTouch.OnPanelTouchUp.On(this, OnPanelTouchUp);
        m_panelTouch.Turned.On(this, notches => ZoomBy(notches * ZoomPerNotch));
    }

    // --- Fingers ---

    void OnPanelTouchDown(PointerEvent e)
    {
        if (m_panelTouch.TouchCount == 0) m_fTouchedTime = Clock.RealNow;
    }

    void OnPanelTouchUp(PointerEvent e)
    {
        if (m_panelTouch.TouchCount == 0) m_fTouchedTime = 0;
    }

    protected override void Frame()
    {
        if (m_actionState != ActionType.Idle || m_fTouchedTime == 0 || Clock.RealNow <= m_fTouchedTime + CancelFollowBackInterval) return;
        if (m_panelTouch.TouchCount == 1)
        {
            FollowingBack = false;
            Angle = m_fNextAngle + Math.Clamp(m_panelTouch.GetFingerTouch(0).Move.X * AnglePerPixel, -MostAngle, MostAngle);
        }
        else if (m_panelTouch.TouchCount == 2)
        {
            Touch a = m_panelTouch.GetFingerTouch(0), b = m_panelTouch.GetFingerTouch(1);
            ZoomBy((Vector2.Distance(a.Point, b.Point) - Vector2.Distance(a.Point - a.Move, b.Point - b.Move)) * ZoomPerPixel);
        }
    }

    void ZoomBy(float change)
    {
        if (m_actionState != ActionType.Idle) return;
        FollowingBack = false;
        Zoom = Math.Clamp(Zoom + change, 0, NearestZoom);
    }

    // --- Following the target ---

    public SceneObject TargetTransform
    {
        get => m_trnfTarget;
        set
        {
            m_trnfTarget = value;
            IsCheckObstruction = value == null || value.Tag == "Player"; // without a target it finds the hero
        }
    }

    protected override void LateFrame()
    {
        if (m_trnfTarget == null && Any<PlayerControl>() is var player)
        {
            if (player == null) return;
            m_trnfTarget = player.Object;
        }
        if (FollowsNow) Angle = m_trnfTarget.LocalAngles.Y + 180;
        if (m_bChanged) CalculatePosition();
        CalculateHeight();
        UpdatePosition();
        if (IsCheckObstruction) CheckObstruction();
    }

    void CalculatePosition()
    {
        m_fCurrentAngle = FollowsNow ? Wrap(LerpAngle(Angle, m_fNextAngle, Clock.FrameLength * 2)) : m_fNextAngle;
        var way = Vector2.Lerp(ZoomDirectionMax, ZoomDirectionMin, MathF.Min(m_fZoom, 1));
        m_cameraPosition = Vector3.Transform(new(way, 0), Angles3D.ToRotation(0, Angle + 90, 0));
        m_bChanged = m_actionState != ActionType.Idle;
    }

    void CalculateHeight()
    {
        m_nextPosition = m_trnfTarget.Position + m_cameraPosition;
        var scene = InGameController.Inst;
        if (scene != null) m_fTerrainHeight = scene.GetMapHeight(m_nextPosition);
        m_nextPosition.Y = MathF.Max(m_nextPosition.Y, m_fTerrainHeight * AdditionalHeight);
        if (scene != null && m_actionState != ActionType.Focus) LookOverHills(scene);
    }

    /// <summary>A hill between the two would hide the hero, and nobody sees through the ground: the camera rises until it looks over.</summary>
    void LookOverHills(InGameController land)
    {
        const float height = 1.5f, waist = 0.7f, step = 0.1f, highest = 30;
        var hero = m_trnfTarget.Position;
        if (land.GetMapHeight(hero) > hero.Y + height) return; // he is in the ground himself
        hero.Y += waist;
        for (float part = step; part < 1; part += step)
        {
            float hill = land.GetMapHeight(Vector3.Lerp(hero, m_nextPosition, part));
            m_nextPosition.Y = MathF.Max(m_nextPosition.Y, MathF.Min(hero.Y + (hill - hero.Y) / part, hero.Y + highest));
        }
    }

    void UpdatePosition()
    {
        var goal = m_nextPosition + PositionOffset;
        Position = m_actionState == ActionType.Idle ? Slerp(Position, goal, MathF.Min(Clock.FrameLength * LerpSpeed, 1)) : goal;
        if (!LooksAtTarget)
        {
            Object.LocalAngles = Rotation;
            return;
        }
        const float liftEvery = 22;
        lifted += Math.Clamp(Lift - lifted, -liftEvery * Clock.FrameLength, liftEvery * Clock.FrameLength);
        Object.LookAt(m_trnfTarget.Position);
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
