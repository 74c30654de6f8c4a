using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Shows of everything below its object only what lies inside its rectangle. Touches end there too.</summary>
public sealed partial class Mask : UiPart
{
    /// <summary>In the canvas's units. A turned mask cuts along the box around it.</summary>
    internal Area Area
    {
        get
        {
            var (world, area) = (Object.World, Rectangle.Area);
            Vector2 a = Flat(area.X, area.Y), b = Flat(area.Right, area.Y), c = Flat(area.X, area.Top), d = Flat(area.Right, area.Top);
            Vector2 low = Vector2.Min(Vector2.Min(a, b), Vector2.Min(c, d)), high = Vector2.Max(Vector2.Max(a, b), Vector2.Max(c, d));
            return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);

            Vector2 Flat(float x, float y) => Vector2.Transform(new Vector2(x, y), world);
        }
    }

    internal override void Attached()
    {
        Object.NeedRectangle().Mask = this;
        Switched();
    }

    internal override void Detached()
    {
        if (ReferenceEquals(Rectangle.Mask, this)) Rectangle.Mask = null;
        Switched();
    }

    internal override void Switched() => Canvas.OrderChanged(Object);
}
