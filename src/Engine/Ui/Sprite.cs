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

    /// <summary>Pixels in one unit of the interface.</summary>
    public float Density { get; init; } = 1;

    public Vector2 Size => new Vector2(Area.Width, Area.Height) / Density;
}
