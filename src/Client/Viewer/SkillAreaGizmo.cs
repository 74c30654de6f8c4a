using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Shows an area around its own position in see-through shapes: a box, or a sphere with a sector's two edges.</summary>
public sealed partial class SkillAreaGizmo : Behaviour
{
    const float BoxHeight = 5;

    [Child("Sphere")] ModelPart sphere;
    [Child("Box")] ModelPart box;
    [Child("LeftEdge")] ModelPart leftEdge;
    [Child("RightEdge")] ModelPart rightEdge;

    /// <summary>Of the box and the sphere. The edges are always blue.</summary>
    public Color Color { get; set; } = new(255, 255, 255, 128);

    protected override void Wake()
    {
        foreach (var edge in (ModelPart[])[leftEdge, rightEdge]) (edge.OwnMaterial.Color, edge.OwnMaterial.Order) = (new(0, 0, 255, 128), 1);
    }

    public void ShowBox(float width, float depth) => Show(box, new(width, BoxHeight, depth));

    /// <param name="angle">the whole opening, in degrees.</param>
    public void ShowSector(float radius, float angle)
    {
        Show(sphere, new(radius));
        leftEdge.Object.LocalScale = rightEdge.Object.LocalScale = new(1, 1, radius);
        leftEdge.Object.Angles = new(0, -angle / 2, 0);
        rightEdge.Object.Angles = new(0, angle / 2, 0);
    }

    void Show(ModelPart body, Vector3 size)
    {
        box.Object.Active = body == box;
        sphere.Object.Active = leftEdge.Object.Active = rightEdge.Object.Active = body == sphere;
        body.Object.LocalScale = Vector3.Abs(size);
        body.OwnMaterial.Color = Color;
    }
}
