using System.Numerics;

namespace Zererizoz.Client;

/// <summary>The stick with which the player walks his hero: its knob follows the finger as far as it can.</summary>
public sealed partial class CJoyStick : Behaviour, IPressHandler
{
    const float Sector = 22.5f;

    [Setting] public Image m_imgBackground { get; set; } // none for the image on the stick itself
    [Child("Joystick")] Rectangle knob;

    float range;
    Vector2 anchoredRest, restPlace;

    /// <summary>The player holds the stick.</summary>
    public bool Move { get; private set; }

    protected override void Wake()
    {
        var background = m_imgBackground != null ? m_imgBackground : Get<Image>();
        range = MathF.Abs(background.Rectangle.Size.X * 0.25f);
        anchoredRest = knob.AnchoredPosition.AsVector2();
        restPlace = knob.Object.LocalPosition.AsVector2();
    }

    void IPressHandler.Press(PointerEvent e)
    {
        SetPosition(e.Point);
        Move = true;
    }

    void IPressHandler.Release(PointerEvent e) => Reset();

    public void Reset()
    {
        Put(default);
        Move = false;
    }

    protected override void Frame()
    {
        if (Move && App.Input.Touches.Count > 0) SetTouchPosition();
    }

    /// <summary>Of several fingers the last one that is near the stick leads it.</summary>
    public void SetTouchPosition()
    {
        var touches = App.Input.Touches;
        var leading = touches[0].Point;
        for (int i = 0; i < touches.Count; i++)
            if (FromRest(touches[i].Point).Length() < 3 * range) leading = touches[i].Point;
        SetPosition(leading);
    }

    /// <summary>Moves the knob towards a point of the screen.</summary>
    public void SetPosition(Vector2 position)
    {
        var way = FromRest(position);
        float length = way.Length();
        Put(length < range ? way : way * (range / length));
    }

    Vector2 FromRest(Vector2 screenPoint) => Object.Rectangle.ToLocal(screenPoint) - restPlace;

    void Put(Vector2 fromRest) => knob.AnchoredPosition = new(anchoredRest + fromRest, 0);

    // --- Where it points ---

    /// <summary>Degrees from 0, which is right, counter-clockwise to 360.</summary>
    public float GetAngle()
    {
        var way = knob.AnchoredPosition.AsVector2() - anchoredRest;
        float angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        return angle < 0 ? angle + 360 : angle;
    }

    public Vector3 GetDirection() => moveVector3(GetAngle());

    /// <summary>The nearest of sixteen directions over the ground.</summary>
    public static Vector3 moveVector3(float angle)
    {
        // What lies between two sectors belongs to the lower one, but not to the very first.
        int sector = angle < Sector / 2 ? 0 : Math.Max((int)MathF.Ceiling(angle / Sector - 0.5f), 1) % 16;
        var (sin, cos) = MathF.SinCos(sector * Sector * MathF.PI / 180);
        return new(cos, 0, sin);
    }
}
