using System.Numerics;

namespace Zererizoz.Engine;

public sealed partial class Rectangle
{
    /// <summary>The canvas that it stands on; none outside of every canvas.</summary>
    public Canvas Canvas => Object.GetInParents<Canvas>();

    /// <summary>Where a point of the own space is painted, in pixels of the picture.</summary>
    public Vector2 ToScreen(Vector2 local) => Canvas.ToScreen(Object.ToWorld(new Vector3(local, 0)));

    /// <summary>Where the pivot is painted.</summary>
    public Vector2 ScreenPoint => ToScreen(Vector2.Zero);

    /// <summary>The point of the own space that is painted at a place of the picture.</summary>
    /// <returns>zero for a rectangle that is seen from the side.</returns>
    public Vector2 ToLocal(Vector2 screenPoint) => TryToLocal(Canvas.ToWorld(screenPoint), out var local) ? local : Vector2.Zero;

    /// <summary>Whether the rectangle is painted at a place of the picture.</summary>
    public bool IsAt(Vector2 screenPoint) => Contains(Canvas.ToWorld(screenPoint));

    internal bool Contains(Vector3 canvasPoint) => TryToLocal(canvasPoint, out var local) && Area.Contains(local);

    /// <summary>Looks along the canvas's depth, so a turned rectangle is hit where it is seen.</summary>
    bool TryToLocal(Vector3 canvasPoint, out Vector2 local)
    {
        var m = Object.World;
        float x = canvasPoint.X - m.M41, y = canvasPoint.Y - m.M42, turn = m.M11 * m.M22 - m.M12 * m.M21;
        local = new((x * m.M22 - y * m.M21) / turn, (y * m.M11 - x * m.M12) / turn);
        return MathF.Abs(turn) > 1e-9f;
    }
}
