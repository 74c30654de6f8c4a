using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Looks at one camera.</summary>
public sealed partial class Billboard : Behaviour
{
    [Setting] public Camera Cam { get; set; }
    [Setting] public bool FixedY { get; set; } // turns about the vertical axis only

    protected override void Frame()
    {
        if (Cam != null) Object.LookAt(FixedY ? Cam.Position with { Y = Position.Y } : Cam.Position);
    }
}

/// <summary>Looks at a camera, or else at the main one, as if it stood at the object's own place along the fixed axes.</summary>
public sealed partial class FixBillboard : Behaviour
{
    [Setting] public Camera camera { get; set; }
    [Setting] public bool fixedX { get; set; }
    [Setting] public bool fixedY { get; set; }
    [Setting] public bool fixedZ { get; set; }

    protected override void Frame()
    {
        if (camera == null) camera = Camera.Main;
        if (camera == null) return;
        Vector3 at = Position, eye = camera.Position;
        Object.LookAt(new(fixedX ? at.X : eye.X, fixedY ? at.Y : eye.Y, fixedZ ? at.Z : eye.Z));
    }
}

/// <summary>Stands as the main camera does.</summary>
public sealed partial class HYBillboard : Behaviour
{
    protected override void Frame()
    {
        if (Camera.Main != null) Object.Rotation = Camera.Main.Object.Rotation;
    }
}

/// <summary>Turns one of its sides to the main camera, and rolls it by chance or all the time.</summary>
public sealed partial class CsVaduParticleBillboardManager : Behaviour
{
    public enum AXIS_TYPE { AXIS_FORWARD, AXIS_BACK, AXIS_RIGHT, AXIS_LEFT, AXIS_UP, AXIS_DOWN }
    public enum ROTATION { NONE, RND, ROTATE }
    public enum AXIS { X, Y, Z }

    [Setting] public bool m_bCameraLookAt { get; set; } // at the camera itself, not only against its direction
    [Setting] public bool m_bFixedObjectUp { get; set; }
    [Setting] public bool m_bFixedStand { get; set; }
    [Setting] public AXIS_TYPE m_FrontAxis { get; set; }
    [Setting] public ROTATION m_RatationMode { get; set; }
    [Setting] public AXIS m_RatationAxis { get; set; } = AXIS.Z;
    [Setting] public float m_fRotationValue { get; set; } = 180; // degrees a second

    float randomAngle;

    protected override void Shown()
    {
        randomAngle = Chance.NextSingle() * 360;
        UpdateBillboard();
    }

    protected override void Frame() => UpdateBillboard();

    public void UpdateBillboard()
    {
        if (Camera.Main == null) return;
        var eye = Camera.Main.Object;
        var forward = m_bCameraLookAt ? eye.Position - Position : -eye.Forward;
        Object.Rotation = Looking(forward, m_bFixedObjectUp ? Object.Up : eye.Up);
        Object.Turn(m_FrontAxis switch
        {
            AXIS_TYPE.AXIS_BACK => new(0, 180, 0),
            AXIS_TYPE.AXIS_RIGHT => new(0, 270, 0),
            AXIS_TYPE.AXIS_LEFT => new(0, 90, 0),
            AXIS_TYPE.AXIS_UP => new(90, 0, 0),
            AXIS_TYPE.AXIS_DOWN => new(270, 0, 0),
            _ => default,
        });
        if (m_bFixedStand) Object.Angles = Object.Angles with { X = 0 };
        if (m_RatationMode != ROTATION.NONE) Object.Turn(Axis * (m_RatationMode == ROTATION.RND ? randomAngle : Clock.FrameLength * m_fRotationValue));
    }

    Vector3 Axis => m_RatationAxis switch { AXIS.X => Vector3.UnitX, AXIS.Y => Vector3.UnitY, _ => Vector3.UnitZ };

    static Quaternion Looking(Vector3 forward, Vector3 up)
    {
        forward = Vector3.Normalize(forward);
        var right = Vector3.Normalize(Vector3.Cross(up, forward));
        up = Vector3.Cross(forward, right);
        return Quaternion.CreateFromRotationMatrix(new(
            right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
    }
}
