using System.Numerics;

namespace Zererizoz.Engine;

public enum Filling { None, Horizontal, Vertical, Radial }

/// <summary>A sprite, or a plain rectangle without one. Sprites with borders keep them at their size.</summary>
public sealed partial class Image : Graphic
{
    Sprite sprite, stateSprite;
    Filling filling;
    float fillAmount = 1;
    bool fillsBackwards, isTiled, keepsShape, needsSprite;

    [Setting] public Sprite Sprite { get => sprite; set => Change(ref sprite, value); }

    /// <summary>Stands in for the own sprite while the image's control is pressed or switched off.</summary>
    internal Sprite StateSprite { set => Change(ref stateSprite, value); }

    /// <summary>How <see cref="FillAmount"/> cuts the image: from the left, from below, or clockwise from the top.</summary>
    [Setting] public Filling Filling { get => filling; set => Change(ref filling, value); }

    /// <summary>From 0, nothing, to 1, all of it.</summary>
    [Setting] public float FillAmount { get => fillAmount; set => Change(ref fillAmount, Math.Clamp(value, 0, 1)); }

    /// <summary>Fills from the other side, or counter-clockwise.</summary>
    [Setting] public bool FillsBackwards { get => fillsBackwards; set => Change(ref fillsBackwards, value); }

    /// <summary>Repeats the sprite instead of stretching it.</summary>
    [Setting] public bool IsTiled { get => isTiled; set => Change(ref isTiled, value); }

    /// <summary>Fits the sprite into the rectangle with its own proportions.</summary>
    [Setting] public bool KeepsShape { get => keepsShape; set => Change(ref keepsShape, value); }

    /// <summary>Nothing is drawn while there is no sprite: for pictures that come later.</summary>
    [Setting] public bool NeedsSprite { get => needsSprite; set => Change(ref needsSprite, value); }

    /// <summary>Gives the rectangle the sprite's own size.</summary>
    public void UseNativeSize()
    {
        if (sprite == null) return;
        (Rectangle.Width, Rectangle.Height) = (sprite.Size.X, sprite.Size.Y);
    }

    internal override void Build(QuadList quads, float scale)
    {
        var sprite = stateSprite ?? this.sprite;
        var (texture, source) = App.Ui.Atlas.Find(sprite);
        quads.Texture = texture;
        var area = keepsShape && sprite != null ? Fitted(Rectangle.Area, sprite) : Rectangle.Area;
        if (sprite is { Overhang: > 0 }) area = area.Grown(sprite.Overhang / sprite.Density);
        var color = ShownColor.Premultiplied;
        if (sprite == null && needsSprite) return;
        if (area.Width <= 0 || area.Height <= 0 || fillAmount == 0 && filling != Filling.None) return;

        if (filling == Filling.Radial) ImageShapes.Pie(quads, area, source, color, fillAmount, fillsBackwards);
        else if (sprite == null) quads.Add(Cut(area), source, color);
        else if (isTiled) ImageShapes.Tiles(quads, area, Cut(area), source, sprite.Size, color);
        else if (sprite.Border == Vector4.Zero) ImageShapes.Part(quads, area, Cut(area), source, color);
        else ImageShapes.Frame(quads, area, Cut(area), source, sprite, color);
    }

    /// <summary>What a straight filling leaves of the image.</summary>
    Area Cut(Area area)
    {
        float width = filling == Filling.Horizontal ? area.Width * fillAmount : area.Width;
        float height = filling == Filling.Vertical ? area.Height * fillAmount : area.Height;
        return fillsBackwards ? new(area.Right - width, area.Top - height, width, height) : new(area.X, area.Y, width, height);
    }

    static Area Fitted(Area area, Sprite sprite)
    {
        float factor = Math.Min(area.Width / sprite.Size.X, area.Height / sprite.Size.Y);
        var size = sprite.Size * factor;
        return new(area.Center.X - size.X / 2, area.Center.Y - size.Y / 2, size.X, size.Y);
    }
}
