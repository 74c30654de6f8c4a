using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Shows a mesh at its object; a skinned one follows bones wherever they are. Clothes and weapons are put on so: add a part
/// to an empty object, let it <see cref="TakeOver"/> a template's mesh and bind it to the wearer's bones by name. A part that
/// nobody has bound when it is shown looks for its bones around itself.
/// </summary>
public sealed partial class ModelPart : Component
{
    Mesh mesh;
    Material material;
    SceneObject[] bones;
    bool enabled = true;
    bool materialIsOwn;

    /// <summary>What hangs on the same bones is drawn together.</summary>
    Figure figure;

    [Setting] public Mesh Mesh { get => mesh; set => Change(ref mesh, value); }

    /// <summary>The look that the part shares with others. To change it here alone, change <see cref="OwnMaterial"/>.</summary>
    [Setting]
    public Material Material
    {
        get => material;
        set
        {
            materialIsOwn = false;
            Change(ref material, value);
        }
    }

    /// <summary>The bones that the mesh's points name, in that order; none for things that move as one.</summary>
    [Setting] public SceneObject[] Bones { get => bones; set => Change(ref bones, value); }

    /// <summary>What the mesh was made for: the names of its bones and how they lay.</summary>
    [Setting] public Skeleton Skeleton { get; set; }

    [Setting]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (IsActiveInTree) Rejoin();
        }
    }

    /// <summary>A copy of the material for this part alone, made when it is first asked for.</summary>
    public Material OwnMaterial
    {
        get
        {
            if (materialIsOwn || material == null) return material;
            Change(ref material, material.Copy());
            materialIsOwn = true;
            return material;
        }
    }

    internal float Radius { get; private set; }
    internal Vector3 Middle { get; private set; }

    /// <summary>Takes mesh, look and the names of the bones from another part.</summary>
    public void TakeOver(ModelPart other)
    {
        (Mesh, Material, Skeleton) = (other.Mesh, other.Material, other.Skeleton);
    }

    /// <summary>Hangs the mesh on the bones with the right names, at or below an object; of equal names the first counts.</summary>
    public void BindBones(SceneObject root)
    {
        if (Skeleton != null) Bones = Skeleton.FindIn(root);
    }

    internal override void ObjectShown()
    {
        if (bones == null && Skeleton != null) bones = Skeleton.FindAround(Object);
        Rejoin();
    }

    internal override void ObjectHidden()
    {
        Leave();
        if (Object.Scene != null) App.Part<WorldDrawing>().Scenery.Remove(this);
    }

    /// <summary>Whoever still knows an object of a scene that has gone must not keep a whole land in memory.</summary>
    private protected override void Finish() => mesh = null;

    void Change<T>(ref T field, T value)
    {
        if (ReferenceEquals(field, value)) return;
        field = value;
        if (Object != null && IsActiveInTree) Rejoin();
    }

    void Rejoin()
    {
        Leave();
        if (!enabled || mesh == null) return;
        Middle = (mesh.Lowest + mesh.Highest) / 2;
        Radius = (mesh.Highest - mesh.Lowest).Length() / 2;
        var drawing = App.Part<WorldDrawing>();
        if (mesh.IsSkinned && bones is { Length: > 0 } && Skeleton != null) (figure = Figure.Of(bones, Skeleton, drawing)).Add(this);
        else drawing.Add(this);
    }

    void Leave()
    {
        if (figure != null) figure.Remove(this);
        else if (Object.Scene != null) App.Part<WorldDrawing>().Remove(this);
        figure = null;
    }
}
