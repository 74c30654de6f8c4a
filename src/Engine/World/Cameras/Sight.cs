using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>What one camera can see in one frame. Everything that asks it first costs nothing when it is out of sight.</summary>
readonly struct Sight
{
    /// <summary>What covers less of the picture's height than this is drawn with fewer triangles, and with fewer again.</summary>
    const float Small = 0.11f, Tiny = 0.05f;

    readonly Vector3 eye, forward;
    readonly Vector4 left, right, bottom, top;
    readonly float near, far, sizeAtOne;
    readonly bool isFlat;
    readonly int layers;
    readonly float[] layerDistances;

    public Sight(Camera camera, in Matrix4x4 viewProjection, float detailReach)
    {
        var m = viewProjection;
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42), w = new(m.M14, m.M24, m.M34, m.M44);
        left = Plane(w + x);
        right = Plane(w - x);
        bottom = Plane(w + y);
        top = Plane(w - y);
        (eye, forward) = (camera.Object.Position, camera.Object.Forward);
        (Right, Up) = (camera.Object.Right, camera.Object.Up);
        (near, far) = (camera.Near, camera.Far);
        isFlat = camera.IsFlat;
        sizeAtOne = detailReach / (isFlat ? camera.HalfHeight : MathF.Tan(camera.FieldOfView * MathF.PI / 360));
        (layers, layerDistances) = (camera.Layers, camera.LayerDistances);
    }

    public Vector3 Eye => eye;
    public Vector3 Forward => forward;
    public Vector3 Right { get; }
    public Vector3 Up { get; }

    static Vector4 Plane(Vector4 p) => p / new Vector3(p.X, p.Y, p.Z).Length();

    /// <param name="distance">from the eye, whichever way it looks.</param>
    public bool Sees(Vector3 center, float radius, out float distance)
    {
        var point = new Vector4(center, 1);
        var way = center - eye;
        distance = way.Length();
        float ahead = Vector3.Dot(way, forward);
        return ahead > near - radius && ahead < far + radius
            && Vector4.Dot(left, point) > -radius && Vector4.Dot(right, point) > -radius
            && Vector4.Dot(bottom, point) > -radius && Vector4.Dot(top, point) > -radius;
    }

    /// <summary>Whether anything of a box between two corners may be in the picture.</summary>
    public bool Sees(Vector3 low, Vector3 high)
    {
        Vector3 middle = (low + high) / 2, half = (high - low) / 2;
        foreach (var side in (ReadOnlySpan<Vector4>)[left, right, bottom, top, new(-forward, far + Vector3.Dot(forward, eye))])
            if (Vector4.Dot(side, new(middle, 1)) < -Vector3.Dot(Vector3.Abs(side.AsVector3()), half)) return false;
        return true;
    }

    public bool ShowsLayer(int layer, float distance) =>
        (layers >> layer & 1) != 0 && (layerDistances == null || layerDistances[layer] <= 0 || distance <= layerDistances[layer]);

    /// <summary>Half the height that a ball takes, as a part of half the picture's height; on a plain display it counts as less.</summary>
    public float PartOfPicture(float radius, float distance) => radius * sizeAtOne / (isFlat ? 1 : MathF.Max(distance, near));

    public static int DetailFor(float partOfPicture) => partOfPicture < Tiny ? 2 : partOfPicture < Small ? 1 : 0;

    public void Add(WorldPass pass, in MeshDraw draw, float distance)
    {
        switch (draw.Material.Surface)
        {
            case Surface.Solid: pass.Solid.Add(draw); break;
            case Surface.Veil: pass.Veils.Add(draw); break;
            default: pass.SeeThrough.Add(draw with { Distance = distance }); break;
        }
    }

    public static float ScaleOf(in Matrix4x4 m) => MathF.Sqrt(MathF.Max(
        m.M11 * m.M11 + m.M12 * m.M12 + m.M13 * m.M13,
        MathF.Max(m.M21 * m.M21 + m.M22 * m.M22 + m.M23 * m.M23, m.M31 * m.M31 + m.M32 * m.M32 + m.M33 * m.M33)));
}
