using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>Shows a canvas while it is on; switching it off hides the whole canvas.</summary>
public sealed class CanvasCamera : Behaviour;

/// <summary>
/// A layer of the interface. It covers the picture, which is 16:9, with its own units; one unit of it is one of the world's,
/// with the origin at the picture's lower left. No camera of the world is needed to draw it.
/// </summary>
public sealed partial class Canvas : Component
{
    const float Aspect = 16 / 9f;

    float height = 1080;

    [Setting]
    public float Height
    {
        get => height;
        set
        {
            height = value;
            Fit();
        }
    }

    public float Width => height * Aspect;

    /// <summary>Canvases, worlds and model cameras are painted from low to high.</summary>
    [Setting] public float Depth { get; set; }

    /// <summary>Without one the canvas is always shown.</summary>
    [Setting] public CanvasCamera Camera { get; set; }

    /// <summary>Pixels of the picture in one unit.</summary>
    public float Scale => App.Picture.Height / height;

    public bool IsShown => IsActiveInTree && (Camera == null || Camera.IsRunning);

    public Vector2 ToScreen(Vector3 worldPoint) => new Vector2(worldPoint.X, worldPoint.Y) * Scale;

    public Vector3 ToWorld(Vector2 screenPoint) => new(screenPoint / Scale, 0);

    internal override void Attached()
    {
        Object.NeedRectangle();
        Fit();
    }

    internal override void ObjectShown() => App.Ui.Add(this);
    internal override void ObjectHidden() => App.Ui.Remove(this);

    void Fit()
    {
        var rectangle = Object.NeedRectangle();
        (rectangle.AnchorMin, rectangle.AnchorMax, rectangle.Pivot) = (Vector2.Zero, Vector2.Zero, new(0.5f));
        rectangle.Size = new(Width, height);
        rectangle.AnchoredPosition = new(Width / 2, height / 2, 0);
    }
}
