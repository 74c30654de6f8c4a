using System.Numerics;

namespace Zererizoz.Engine;

// The world is left-handed: x right, y up, z forward. Angles are degrees; yaw grows clockwise seen from above,
// positive pitch looks down.
public sealed partial class SceneObject
{
    Vector3 localPosition;
    Quaternion localRotation = Quaternion.Identity;
    Vector3 localScale = Vector3.One;
    Matrix4x4 world = Matrix4x4.Identity;
    bool worldIsStale = true;

    public Vector3 LocalPosition
    {
        get => (object)RectangleOrNone == null ? localPosition : RectangleOrNone.Place;
        set
        {
            if ((object)RectangleOrNone != null) RectangleOrNone.Place = value;
            else localPosition = value;
            PlacementChanged();
        }
    }

    public Quaternion LocalRotation { get => localRotation; set { localRotation = value; PlacementChanged(); } }
    public Vector3 LocalScale { get => localScale; set { localScale = value; PlacementChanged(); } }

    /// <summary>Pitch, yaw and roll relative to the parent, each from 0 to 360.</summary>
    public Vector3 LocalAngles { get => Angles3D.From(localRotation); set => LocalRotation = Angles3D.ToRotation(value); }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = (object)parent == null ? value : Vector3.Transform(value, parent.Inverse);
    }

    public Quaternion Rotation
    {
        get => (object)parent == null ? localRotation : Quaternion.Normalize(parent.Rotation * localRotation);
        set => LocalRotation = (object)parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value);
    }

    public Vector3 Angles { get => Angles3D.From(Rotation); set => Rotation = Angles3D.ToRotation(value); }

    public Vector3 WorldScale
    {
        get => (object)parent == null ? localScale : localScale * parent.WorldScale;
        set => LocalScale = (object)parent == null ? value : Angles3D.Divide(value, parent.WorldScale);
    }

    public Vector3 Forward { get => Vector3.Transform(Vector3.UnitZ, Rotation); set => Rotation = Angles3D.Looking(value); }
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    /// <summary>From the object's own space to the world's, for row vectors.</summary>
    public Matrix4x4 World
    {
        get
        {
            if (!worldIsStale) return world;
            world = LocalMatrix;
            if ((object)parent != null) world *= parent.World;
            worldIsStale = false;
            return world;
        }
    }

    public Matrix4x4 LocalMatrix
    {
        get
        {
            var matrix = Matrix4x4.CreateFromQuaternion(localRotation);
            (matrix.M11, matrix.M12, matrix.M13) = (matrix.M11 * localScale.X, matrix.M12 * localScale.X, matrix.M13 * localScale.X);
            (matrix.M21, matrix.M22, matrix.M23) = (matrix.M21 * localScale.Y, matrix.M22 * localScale.Y, matrix.M23 * localScale.Y);
            (matrix.M31, matrix.M32, matrix.M33) = (matrix.M31 * localScale.Z, matrix.M32 * localScale.Z, matrix.M33 * localScale.Z);
            matrix.Translation = LocalPosition;
            return matrix;
        }
    }

    /// <summary>A flat axis has no inverse; everything then lies in the origin.</summary>
    Matrix4x4 Inverse => Matrix4x4.Invert(World, out var inverse) ? inverse : default;

    public Vector3 ToWorld(Vector3 point) => Vector3.Transform(point, World);
    public Vector3 ToLocal(Vector3 point) => Vector3.Transform(point, Inverse);

    public void LookAt(Vector3 point)
    {
        if (point != Position) Forward = point - Position;
    }

    /// <summary>Turns about the object's own axes.</summary>
    public void Turn(Vector3 angles) => LocalRotation = Quaternion.Normalize(localRotation * Angles3D.ToRotation(angles));

    /// <summary>All at once, as movements do for hundreds of bones a frame.</summary>
    internal void SetPlacement(Vector3 position, Quaternion rotation, Vector3 scale)
    {
        (localPosition, localRotation, localScale) = (position, rotation, scale);
        PlacementChanged();
    }

    /// <summary>Whoever is stale has stale children only, so the walk stops at the first stale object.</summary>
    internal void PlacementChanged()
    {
        if (worldIsStale) return;
        worldIsStale = true;
        if ((object)RectangleOrNone != null) RectangleOrNone.PictureChanged();
        foreach (var child in children.Span) child.PlacementChanged();
    }
}

/// <summary>Rotations as three angles in degrees: x pitch, y yaw, z roll.</summary>
public static class Angles3D
{
    const float Degree = MathF.PI / 180;

    public static Quaternion ToRotation(Vector3 angles) =>
        Quaternion.CreateFromYawPitchRoll(angles.Y * Degree, angles.X * Degree, angles.Z * Degree);

    public static Quaternion ToRotation(float pitch, float yaw, float roll) => ToRotation(new Vector3(pitch, yaw, roll));

    public static Vector3 From(Quaternion q)
    {
        float sinPitch = 2 * (q.W * q.X - q.Y * q.Z);
        // Looking straight up or down, yaw and roll are one turn: it counts as yaw.
        if (MathF.Abs(sinPitch) > 0.99999f) return new(sinPitch > 0 ? 90 : 270, Round(2 * MathF.Atan2(q.Y, q.W)), 0);
        return new(
            Round(MathF.Asin(sinPitch)),
            Round(MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y))),
            Round(MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z))));
    }

    /// <summary>The rotation that looks along a direction with its head up; none for no direction.</summary>
    public static Quaternion Looking(Vector3 direction)
    {
        if (direction.LengthSquared() < 1e-12f) return Quaternion.Identity;
        direction = Vector3.Normalize(direction);
        float yaw = MathF.Atan2(direction.X, direction.Z), pitch = -MathF.Asin(Math.Clamp(direction.Y, -1, 1));
        return Quaternion.CreateFromYawPitchRoll(yaw, pitch, 0);
    }

    public static Vector3 Divide(Vector3 a, Vector3 b) =>
        new(b.X == 0 ? 0 : a.X / b.X, b.Y == 0 ? 0 : a.Y / b.Y, b.Z == 0 ? 0 : a.Z / b.Z);

    static float Round(float radians)
    {
        float degrees = radians / Degree;
        return degrees < 0 ? degrees + 360 : degrees;
    }
}
