namespace Zererizoz.Client;

/// <summary>A house, a tree or a wall that the camera can look through while it hides the hero.</summary>
public sealed partial class SemiTransparentProp : Behaviour
{
    /// <summary>Low, since a tree is several layers, and in a wood several trees stand in the way.</summary>
    const float Opacity = 0.16f;

    (ModelPart Part, Material Material)[] parts = [];

    public Collider Collider { get; private set; }

    protected override void Wake()
    {
        Collider = Get<Collider>();
        // Light only adds itself to what is behind it.
        parts = [.. Object.GetInChildren<ModelPart>(hidden: true).Where(p => p.Material is { Surface: not Surface.Light }).Select(p => (p, p.Material))];
    }

    public bool SemiTransparent
    {
        set
        {
            foreach (var (part, material) in parts)
            {
                part.Material = material;
                if (!value) continue;
                (part.OwnMaterial.Surface, part.OwnMaterial.Color) = (Surface.Glass, material.Color.WithAlpha(Opacity));
            }
        }
    }
}
