namespace Zererizoz.Client;

/// <summary>A house, a tree or a wall that the camera can look through while it hides the hero.</summary>
public sealed partial class SemiTransparentProp : Behaviour
{
    const float LeastOpacity = 0.3f, FadeSeconds = 0.2f;

    (ModelPart Part, Material Material)[] parts = [];
    float opacity = 1, goal = 1;
    Routine fading;

    public Collider Collider { get; private set; }

    protected override void Wake()
    {
        Collider = Get<Collider>();
        // Light only adds itself to what is behind it.
        parts = [.. Object.GetInChildren<ModelPart>(hidden: true).Where(p => p.Material is { Surface: not Surface.Light }).Select(p => (p, p.Material))];
        FitHeight();
    }

    /// <summary>A scene only says how wide a thing is: a low one hides nobody who stands behind it.</summary>
    void FitHeight()
    {
        if (Collider is not BoxCollider box || parts.Length == 0) return;
        float top = box.Center.Y + box.Size.Y / 2, bottom = box.Center.Y - box.Size.Y / 2;
        top = MathF.Min(top, parts.Max(entry => entry.Part.Mesh?.Highest.Y ?? top));
        (box.Center, box.Size) = (box.Center with { Y = (top + bottom) / 2 }, box.Size with { Y = top - bottom });
    }

    public bool SemiTransparent
    {
        set
        {
            goal = value ? LeastOpacity : 1;
            if (fading is not { IsRunning: true }) fading = Run(Fade);
        }
    }

    IEnumerator<Wait> Fade()
    {
        while (opacity != goal)
        {
            float most = Clock.FrameLength * (1 - LeastOpacity) / FadeSeconds;
            opacity += Math.Clamp(goal - opacity, -most, most);
            foreach (var (part, material) in parts)
                if (opacity == 1) part.Material = material;
                else (part.OwnMaterial.Surface, part.OwnMaterial.Color) = (Surface.Veil, material.Color.WithAlpha(opacity));
            yield return Wait.Frame;
        }
    }
}
