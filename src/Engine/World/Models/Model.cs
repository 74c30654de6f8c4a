using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// A figure or a thing, read from a description:
/// <code>
/// color steel #9aa4b0
/// skeleton hero             its bones come along as objects; "worn hero" is hung on the bones of whoever wears it
/// animator wolf             what moves it
/// resize head 1.3           bones of another size than the skeleton's
/// lamp #ff9a40 at 0 1 0 reach 6 flickers
/// part Helmet  glow #402000
///   ball 0.13 0.14 0.13  at 0 0.1 0  on head  color steel-,steel
/// </code>
/// With "like sword" a model is another one in the colours that it names.
/// </summary>
public sealed class Model
{
    /// <param name="Material">shared by all copies until a copy asks for its own.</param>
    public sealed record Part(string Name, Mesh Mesh, Material Material);

    internal sealed record Light(Color Color, Vector3 Place, float Reach, bool Flickers);

    public string Name { get; internal init; }
    public Skeleton Skeleton { get; internal init; }
    public IReadOnlyList<Part> Parts { get; internal init; } = [];

    /// <summary>The name of the animator that moves it; none for things that stand still.</summary>
    public string Animator { get; internal init; }
    internal Controller Controller { get; set; }

    /// <summary>Made to be put on: it has no bones of its own.</summary>
    public bool IsWorn { get; internal init; }

    /// <summary>Null if it lights nothing.</summary>
    internal Light Lamp { get; init; }

    public float Scale { get; internal init; } = 1;

    /// <summary>Bones that are larger or smaller here than in the skeleton: the same clothes and movements fit an ogre and a child.</summary>
    internal Dictionary<int, Vector3> Sizes { get; init; } = [];

    /// <summary>An object with the model's bones and parts, to be copied into a scene.</summary>
    public SceneObject NewTemplate()
    {
        var root = SceneObject.NewTemplate(Name);
        Build(root);
        return root;
    }

    /// <summary>Gives an object that is being built the model's bones, parts and animator.</summary>
    internal void Build(SceneObject root)
    {
        root.LocalScale *= Scale;
        var bones = Skeleton == null || IsWorn ? null : Skeleton.Build(root);
        if (bones != null) Resize(bones);
        foreach (var part in Parts)
        {
            // A thing in one piece needs no second object.
            var holder = Parts.Count == 1 && Skeleton == null ? root : new SceneObject(part.Name, root);
            holder.Attach(new ModelPart { Mesh = part.Mesh, Material = part.Material, Skeleton = Skeleton, Bones = bones?[..Skeleton.MovingCount] });
        }
        if (Lamp != null) root.Attach(new Lamp { Color = Lamp.Color, Place = Lamp.Place, Reach = Lamp.Reach, Flickers = Lamp.Flickers });
        if (Controller != null) root.Attach(new Animator { Controller = Controller });
    }

    void Resize(SceneObject[] bones)
    {
        foreach (var (bone, size) in Sizes)
        {
            bones[bone].LocalScale *= size;
            if (Skeleton.Bones[bone].Parent >= 0) continue;
            // The whole figure grows from the ground up, and the places around it with it.
            for (int i = 0; i < bones.Length; i++)
                if (Skeleton.Bones[i].Parent < 0) bones[i].LocalPosition *= size;
        }
    }
}
