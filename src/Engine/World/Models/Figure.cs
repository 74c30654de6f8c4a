using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// All that hangs on the same bones: a body with its clothes and weapons. The bones' matrices are worked out once, and
/// parts of one look are drawn as one mesh, since each call to the graphics card costs as much as hundreds of triangles.
/// </summary>
sealed class Figure
{
    readonly record struct Piece(Mesh Mesh, Material Material, int Layer);

    /// <summary>Limbs reach farther than they do at rest.</summary>
    const float Reach = 1.3f;

    readonly SceneObject[] bones;
    readonly Skeleton skeleton;
    readonly WorldDrawing drawing;
    readonly Matrix4x4[] matrices;
    readonly List<ModelPart> parts = [];
    readonly List<Piece> pieces = [];
    Vector3 middle;
    float radius;
    bool isStale;
    long posedIn = -1;

    Figure(SceneObject[] bones, Skeleton skeleton, WorldDrawing drawing)
    {
        (this.bones, this.skeleton, this.drawing) = (bones, skeleton, drawing);
        matrices = new Matrix4x4[bones.Length];
    }

    /// <summary>The figure on these bones. The first bone knows it, so no search is needed.</summary>
    public static Figure Of(SceneObject[] bones, Skeleton skeleton, WorldDrawing drawing)
    {
        var first = bones[0];
        if ((object)first != null)
            foreach (var known in first.Figures)
                if (known.IsOn(bones, skeleton)) return known;
        var figure = new Figure(bones, skeleton, drawing);
        if ((object)first != null) first.Figures = [.. first.Figures, figure];
        return figure;
    }

    bool IsOn(SceneObject[] others, Skeleton other)
    {
        if (!ReferenceEquals(skeleton, other) || others.Length != bones.Length) return false;
        for (int i = 0; i < others.Length; i++)
            if (!ReferenceEquals(others[i], bones[i])) return false;
        return true;
    }

    public void Add(ModelPart part)
    {
        parts.Add(part);
        if (parts.Count == 1) drawing.Add(this);
        isStale = true;
    }

    public void Remove(ModelPart part)
    {
        parts.RemoveAll(p => ReferenceEquals(p, part));
        isStale = true;
        if (parts.Count > 0) return;
        drawing.Remove(this);
        Forget();
    }

    void Forget()
    {
        foreach (var piece in pieces) drawing.Merged.Release(piece.Mesh);
        pieces.Clear();
    }

    /// <param name="seen">how large one camera sees the figure, and from how far.</param>
    public bool IsSeen(in Sight sight, out Seen seen)
    {
        seen = default;
        if (isStale || HasLost()) Renew();
        if (pieces.Count == 0) return false;
        var root = Root;
        float size = radius * Sight.ScaleOf(root);
        if (!sight.Sees(Vector3.Transform(middle, root), size, out float distance)) return false;
        seen = new(this, sight.PartOfPicture(size, distance), distance);
        return true;
    }

    public readonly record struct Seen(Figure Figure, float Size, float Distance);

    public void Draw(in Sight sight, WorldPass pass, float distance, int detail, bool castsShadow)
    {
        bool isPosed = false;
        foreach (var piece in pieces)
        {
            if (!sight.ShowsLayer(piece.Layer, distance)) continue;
            if (!isPosed) Pose();
            isPosed = true;
            var draw = new MeshDraw(piece.Mesh.AtDetail(detail), piece.Material, Matrix4x4.Identity, matrices);
            sight.Add(pass, draw, distance);
            if (castsShadow && piece.Material.Surface == Surface.Solid) pass.Casters.Add(draw with { Mesh = piece.Mesh.AtDetail(detail + 1) });
        }
    }

    /// <summary>What was destroyed in this frame leaves at its end, but isn't seen any more.</summary>
    bool HasLost()
    {
        foreach (var part in parts)
            if (part.IsDestroyed) return true;
        return false;
    }

    Matrix4x4 Root => (object)bones[0] == null ? Matrix4x4.Identity : skeleton.InverseBinds[0] * bones[0].World;

    void Pose()
    {
        long frame = drawing.FrameCount;
        if (posedIn == frame) return;
        posedIn = frame;
        var binds = skeleton.InverseBinds;
        // What a missing bone should move follows the root.
        for (int i = 0; i < matrices.Length; i++)
            matrices[i] = (object)bones[i] == null ? matrices[0] : binds[i] * bones[i].World;
    }

    void Renew()
    {
        isStale = false;
        Forget();
        Vector3 low = new(float.MaxValue), high = new(float.MinValue);
        var living = parts.FindAll(p => !p.IsDestroyed);
        foreach (var part in living) (low, high) = (Vector3.Min(low, part.Mesh.Lowest), Vector3.Max(high, part.Mesh.Highest));
        middle = (low + high) / 2;
        radius = (high - low).Length() / 2 * Reach;
        foreach (var look in living.GroupBy(p => (Look: p.Material ?? drawing.Plain, p.Object.Layer)))
        {
            var mesh = drawing.Merged.Of([.. look.Select(p => p.Mesh)]);
            pieces.Add(new(mesh, look.Key.Look, look.Key.Layer));
        }
    }
}

public sealed partial class SceneObject
{
    /// <summary>The figures that begin at this bone.</summary>
    internal Figure[] Figures = [];
}
