using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Lets the player turn a hero by dragging him. When he is let go he turns on, slowly.</summary>
public sealed partial class IntroCharacterRotation : Behaviour
{
    /// <summary>What a drag across the whole picture counts.</summary>
    const float WholeWidth = 96;

    /// <summary>How much of the hand's speed the hero takes over in a second.</summary>
    const float Inertia = 0.1f;

    float speed, averageSpeed;
    bool isDragged;

    [Setting] public float RotationSpeed { get; set; } = 10;

    protected override void Frame()
    {
        var touches = App.Input.Touches;
        var touch = touches.Count > 0 ? touches[0] : default;
        bool isHeld = touches.Count > 0 && touch.Step != TouchStep.Ended;
        if (isHeld && touch.Step == TouchStep.Began) isDragged = IsHit(touch.Point);
        if (isDragged && isHeld)
        {
            speed = -touch.Move.X / App.Picture.Width * WholeWidth;
            averageSpeed = float.Lerp(averageSpeed, speed, Clock.FrameLength * Inertia);
        }
        else if (isDragged)
        {
            isDragged = false;
            speed = averageSpeed;
        }
        if (speed != 0) Object.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, speed * RotationSpeed * MathF.PI / 180) * Object.Rotation;
    }

    /// <summary>Panels before the hero keep touches from him.</summary>
    bool IsHit(Vector2 point)
    {
        if (Camera.Main == null || !App.Ui.TakesInput || App.Ui.IsTouched(point)) return false;
        var (origin, direction) = Camera.Main.ToRay(point);
        return Physics.Ray(origin, direction, out var hit) && hit.Object == Object;
    }
}
