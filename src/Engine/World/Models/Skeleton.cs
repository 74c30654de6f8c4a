using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// The bones that a model's points hang on, as they lie when nothing moves them: none is turned then, so a point's place
/// relative to its bone needs no more than a difference. Parts that share a skeleton share its bones' order.
/// </summary>
public sealed class Skeleton
{
    readonly Dictionary<string, int> byShortName = [], byName = [];
    readonly List<Bone> bones = [];

    /// <param name="ShortName">what descriptions call it; a pair ends in ".L" and ".R".</param>
    /// <param name="Place">in the model's space.</param>
    /// <param name="Scale">of all that hangs on the bone: it gives figures other proportions with the same clothes.</param>
    /// <param name="Girth">makes what is drawn on this bone alone thicker, and no longer.</param>
    /// <param name="IsPoint">a place to hang things on, which moves no points of a mesh.</param>
    public readonly record struct Bone(string ShortName, string Name, int Parent, Vector3 Place, Vector3 Angles, Vector3 Scale, float Girth, bool IsPoint);

    public IReadOnlyList<Bone> Bones => bones;

    /// <summary>From the model's space to each bone's, for points at rest.</summary>
    public Matrix4x4[] InverseBinds { get; private set; } = [];

    /// <summary>How many bones a mesh must know, from the first on, to have all that move points.</summary>
    public int MovingCount { get; private set; }

    public int Find(string shortName) => byShortName.GetValueOrDefault(shortName, -1);

    /// <summary>The bone on the other side; bones in the middle are their own counterpart.</summary>
    public int Mirrored(int bone)
    {
        string name = bones[bone].ShortName;
        string other = name.EndsWith(".L") ? name[..^1] + "R" : name.EndsWith(".R") ? name[..^1] + "L" : name;
        return byShortName.GetValueOrDefault(other, bone);
    }

    /// <summary>
    /// Lines of the form "bone thigh.L  Bip01 L Thigh  in hips  at -0.1 0 0". A bone whose name ends in ".L" brings its
    /// counterpart on the right along.
    /// </summary>
    internal void Read(Line line)
    {
        string shortName = line.Word("a short name");
        string name = line.WordsUntil("in", "at", "turn", "scale", "girth", "point");
        bool isPoint = line.Has("point");
        int parent = line.Option("in") is { } above ? Find(above) is var p and >= 0 ? p : throw line.Wrong($"there is no bone '{above}'") : -1;
        Vector3 at = line.Option("at", Vector3.Zero), angles = line.Option("turn", Vector3.Zero), scale = line.Option("scale", Vector3.One);
        float girth = line.Option("girth", 1f);
        line.Done();
        if (byShortName.ContainsKey(shortName)) throw line.Wrong($"there are two bones '{shortName}'");
        var bone = new Bone(shortName, name, parent, at, angles, scale, girth, isPoint);
        Add(bone);
        if (!shortName.EndsWith(".L")) return;
        string otherName = name.Replace(" L ", " R ").Replace("_L", "_R").Replace("Left", "Right");
        Add(bone with
        {
            ShortName = shortName[..^1] + "R", Name = otherName, Parent = parent < 0 ? -1 : Mirrored(parent),
            Place = at with { X = -at.X }, Angles = angles * new Vector3(1, -1, -1),
        });
    }

    /// <param name="bone">with its place still given from its parent.</param>
    void Add(Bone bone)
    {
        byShortName[bone.ShortName] = bones.Count;
        bones.Add(bone.Parent < 0 ? bone : bone with { Place = bones[bone.Parent].Place + bone.Place });
    }

    internal void Finish(Line line)
    {
        MovingCount = bones.FindLastIndex(b => !b.IsPoint) + 1;
        if (MovingCount > Mesh.MostBones) throw line.Wrong($"{MovingCount} bones; a mesh can follow {Mesh.MostBones}");
        InverseBinds = [.. bones.Take(MovingCount).Select(b => Matrix4x4.CreateTranslation(-b.Place) * Matrix4x4.CreateScale(b.Girth, 1, b.Girth))];
        for (int i = 0; i < MovingCount; i++) byName.TryAdd(bones[i].Name, i);
    }

    /// <summary>The objects with the moving bones' names, at or below another one, depth first; of equal names the first counts.</summary>
    /// <returns>in the bones' order, with gaps for those that are missing.</returns>
    public SceneObject[] FindIn(SceneObject root)
    {
        var found = new SceneObject[MovingCount];
        Collect(root, found);
        return found;
    }

    /// <summary>The bones of the nearest figure that an object belongs to; none if it stands alone.</summary>
    internal SceneObject[] FindAround(SceneObject worn)
    {
        for (var around = worn; around != null; around = around.Parent)
        {
            var found = FindIn(around);
            if (Array.Exists(found, static bone => (object)bone != null)) return found;
        }
        return null;
    }

    void Collect(SceneObject at, SceneObject[] found)
    {
        if (byName.TryGetValue(at.Name, out int bone)) found[bone] = (object)found[bone] == null ? at : found[bone];
        foreach (var child in at.ChildStore.Span) Collect(child, found);
    }

    /// <summary>Makes the bones as objects below another one.</summary>
    public SceneObject[] Build(SceneObject root)
    {
        var built = new SceneObject[bones.Count];
        for (int i = 0; i < built.Length; i++)
        {
            var bone = bones[i];
            built[i] = new(bone.Name, bone.Parent < 0 ? root : built[bone.Parent])
            {
                LocalPosition = bone.Parent < 0 ? bone.Place : bone.Place - bones[bone.Parent].Place,
                LocalAngles = bone.Angles,
                LocalScale = bone.Scale,
            };
        }
        return built;
    }
}
