using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// What one frame shows, as plain data: passes in the order in which they are painted. The engine's systems fill it in
/// the frame's Draw phase; a window paints it; without a window nobody does.
/// </summary>
public sealed class Picture
{
    readonly List<Pass> passes = [];

    /// <summary>The size in pixels that the picture is painted at: the 16:9 part of the window.</summary>
    public int Width { get; set; } = 1920;
    public int Height { get; set; } = 1080;

    public IReadOnlyList<Pass> Passes => passes;

    /// <summary>Passes with a lower depth are painted first.</summary>
    public void Add(Pass pass)
    {
        int at = passes.Count;
        while (at > 0 && passes[at - 1].Depth > pass.Depth) at--;
        passes.Insert(at, pass);
    }

    public void Clear() => passes.Clear();
}

/// <summary>One layer of the picture. Systems keep and refill their passes, so that a still frame allocates nothing.</summary>
public abstract class Pass
{
    public float Depth { get; set; }

    /// <summary>Where it is painted, as parts of the picture from 0 to 1, origin at the lower left.</summary>
    public Area Viewport { get; set; } = new(0, 0, 1, 1);
}

/// <summary>A rectangle with its origin at the lower left.</summary>
public readonly record struct Area(float X, float Y, float Width, float Height)
{
    public float Right => X + Width;
    public float Top => Y + Height;
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public bool Contains(Vector2 p) => p.X >= X && p.X < Right && p.Y >= Y && p.Y < Top;

    public Area Grown(float by) => new(X - by, Y - by, Width + 2 * by, Height + 2 * by);

    public Area Overlap(Area other)
    {
        float x = Math.Max(X, other.X), y = Math.Max(Y, other.Y);
        return new(x, y, Math.Max(0, Math.Min(Right, other.Right) - x), Math.Max(0, Math.Min(Top, other.Top) - y));
    }
}
