using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>A picture, or a part of one, for images.</summary>
public sealed class Sprite
{
    /// <param name="name">the asset's name.</param>
    public Sprite(string name, Texture texture) : this(name, texture, new(0, 0, texture.Width, texture.Height)) { }

    /// <param name="area">in pixels, with the origin at the texture's top left.</param>
    public Sprite(string name, Texture texture, Area area) => (Name, Texture, Area) = (name, texture, area);

    public string Name { get; }
    public Texture Texture { get; }
    public Area Area { get; }

    /// <summary>Left, bottom, right and top part in pixels that keep their size when the sprite is stretched.</summary>
    public Vector4 Border { get; init; }

    /// <summary>How far the picture reaches beyond the rectangle of its image, in pixels: room for shadows and glows.</summary>
    public float Overhang { get; init; }

    /// <summary>Between the borders the picture repeats instead of being stretched, so that its texture keeps its grain.</summary>
    public bool IsTiled { get; init; }

    /// <summary>Pixels in one unit of the interface.</summary>
    public float Density { get; init; } = 1;

    public Vector2 Size => new Vector2(Area.Width - 2 * Overhang, Area.Height - 2 * Overhang) / Density;

    /// <summary>The same picture under another name.</summary>
    internal Sprite Named(string name) => new(name, Texture, Area) { Border = Border, Overhang = Overhang, IsTiled = IsTiled, Density = Density };
}
