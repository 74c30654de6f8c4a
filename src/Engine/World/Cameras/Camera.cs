using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>What a camera paints behind everything.</summary>
public enum Backdrop { Sky, Color, Nothing }

/// <summary>
/// Shows the world as seen from its object, which looks along its forward axis, in a rectangle of the picture. A play scene
/// has one main camera or none; others show a single model in a window.
/// </summary>
public sealed partial class Camera : Component
{
    public const int AllLayers = -1;

    readonly WorldPass pass = new();
    bool enabled = true;

    [Setting]
    public bool Enabled
    {
        get => enabled;
        set
        {
            if (enabled == value) return;
            enabled = value;
            if (!IsActiveInTree) return;
            if (enabled) ObjectShown();
            else ObjectHidden();
        }
    }

    [Setting] public bool IsMain { get; set; }

    /// <summary>Lower ones are painted first.</summary>
    [Setting] public float Depth { get; set; }

    /// <summary>From the lower to the upper edge, in degrees.</summary>
    [Setting] public float FieldOfView { get; set; } = 45;

    /// <summary>Without perspective: everything keeps its size however far away it is.</summary>
    [Setting] public bool IsFlat { get; set; }

    /// <summary>Without perspective: half of what fits between the lower and the upper edge.</summary>
    [Setting] public float HalfHeight { get; set; } = 5;

    [Setting] public float Near { get; set; } = 0.1f;
    [Setting] public float Far { get; set; } = 300;

    /// <summary>One bit for each layer that the camera shows.</summary>
    [Setting] public int Layers { get; set; } = AllLayers;

    /// <summary>For each of the 32 layers how far its objects are seen; 0 leaves it to <see cref="Far"/>.</summary>
    [Setting] public float[] LayerDistances { get; set; }

    /// <summary>Left, bottom, width and height as parts of the picture; what lies outside the picture is cut off.</summary>
    [Setting] public Vector4 Viewport { get; set; } = new(0, 0, 1, 1);

    [Setting] public Backdrop Backdrop { get; set; }
    [Setting] public Color BackColor { get; set; } = Color.Black;

    /// <summary>The main camera of the scenes in play; none if there is none.</summary>
    public static Camera Main => App.Current.Part<WorldDrawing>().MainCamera;

    internal override void ObjectShown()
    {
        if (enabled) App.Part<WorldDrawing>().Add(this);
    }

    internal override void ObjectHidden() => App.Part<WorldDrawing>().Remove(this);

    /// <summary>Lets go of the meshes that it saw last.</summary>
    private protected override void Finish() => pass.Clear();

    /// <summary>The part of the viewport that is on the picture. The camera looks at its middle.</summary>
    Area Shown => new Area(Viewport.X, Viewport.Y, Viewport.Z, Viewport.W).Overlap(new(0, 0, 1, 1));

    Matrix4x4 View
    {
        get
        {
            var rotation = Matrix4x4.CreateFromQuaternion(Quaternion.Conjugate(Object.Rotation));
            return Matrix4x4.CreateTranslation(-Object.Position) * rotation;
        }
    }

    Matrix4x4 Projection(Area area)
    {
        float aspect = area.Width * App.Picture.Width / (area.Height * App.Picture.Height);
        return IsFlat
            ? Matrix4x4.CreateOrthographicLeftHanded(2 * HalfHeight * aspect, 2 * HalfHeight, Near, Far)
            : Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(Math.Clamp(FieldOfView, 1, 179) * MathF.PI / 180, aspect, Near, Far);
    }

    /// <summary>Where a point of the world is on the picture, in pixels from its lower left corner.</summary>
    /// <returns>z is how far ahead of the camera the point lies; below 0 it is behind.</returns>
    public Vector3 ToScreen(Vector3 point)
    {
        var area = Shown;
        if (area.Width <= 0 || area.Height <= 0) return new(0, 0, -1);
        var seen = Vector3.Transform(point, View);
        var p = Vector4.Transform(seen, Projection(area));
        float w = MathF.Abs(p.W) < 1e-6f ? 1e-6f : p.W;
        return new(
            (area.X + (p.X / w + 1) / 2 * area.Width) * App.Picture.Width,
            (area.Y + (p.Y / w + 1) / 2 * area.Height) * App.Picture.Height,
            seen.Z);
    }

    /// <summary>The ray from the camera through a point of the picture, in pixels from its lower left corner.</summary>
    public (Vector3 Origin, Vector3 Direction) ToRay(Vector2 point)
    {
        var area = Shown;
        if (area.Width <= 0 || area.Height <= 0 || !Matrix4x4.Invert(View * Projection(area), out var back)) return (Object.Position, Object.Forward);
        float x = (point.X / App.Picture.Width - area.X) / area.Width * 2 - 1, y = (point.Y / App.Picture.Height - area.Y) / area.Height * 2 - 1;
        Vector3 from = Back(0), to = Back(1);
        return (from, Vector3.Normalize(to - from));

        Vector3 Back(float depth)
        {
            var p = Vector4.Transform(new Vector4(x, y, depth, 1), back);
            return new Vector3(p.X, p.Y, p.Z) / p.W;
        }
    }

    /// <returns>the camera's pass, empty; none if nothing of it is on the picture or it shows no layer.</returns>
    internal WorldPass BeginPass(out Sight sight)
    {
        sight = default;
        var area = Shown;
        if (area.Width <= 0 || area.Height <= 0 || Layers == 0) return null;
        pass.Clear();
        pass.Depth = Depth;
        pass.Viewport = area;
        pass.View = View;
        pass.Projection = Projection(area);
        pass.Background = Backdrop switch { Backdrop.Sky => null, Backdrop.Color => BackColor, _ => Color.Clear };
        sight = new(this, pass.View * pass.Projection, IsMain ? App.Display.DetailReach : 1);
        return pass;
    }
}
