using System.Numerics;

namespace Zererizoz.Client;

// Notices of all kinds share the screen. Each has a place of its own there, and none covers a button.
public sealed partial class ToastControl
{
    /// <summary>A part of the screen, in the panel's units.</summary>
    /// <param name="Behind">what lies in front there, behind the notice.</param>
    readonly record struct Spot(SceneObject Taker, Area Area, Graphic Behind);

    /// <summary>A round button's name stands below it.</summary>
    const float NameHeight = 30;

    readonly List<Spot> taken = [];

    /// <summary>Moves a notice on from where it belongs, until it stands clear.</summary>
    /// <param name="body">what the player sees of it.</param>
    /// <param name="width">how much of the body is filled, from its pivot on.</param>
    /// <param name="direction">1 for upwards, -1 for downwards. If that way is full, it goes the other way.</param>
    /// <param name="canWait">others will soon be gone; otherwise it takes a place over buttons before it covers another notice.</param>
    /// <returns>whether it stands now.</returns>
    public bool FindRoom(SceneObject notice, Rectangle body, float width, int direction, bool canWait = false)
    {
        const float gap = 3;
        taken.RemoveAll(spot => spot.Taker == null || spot.Taker == notice || !spot.Taker.Active);
        var place = AreaOf(body);
        place = place with { X = place.X + body.Pivot.X * (place.Width - width), Y = place.Y - gap, Width = width, Height = place.Height + 2 * gap };
        float? free = FindShift(place, direction) ?? FindShift(place, -direction);
        if (free == null && canWait && taken.Count > 0) return false;
        float shift = free ?? FindShift(place, direction, coversButtons: true) ?? 0;
        Take(notice, place, shift);
        return true;
    }

    void Take(SceneObject notice, Area place, float shift)
    {
        notice.Rectangle.AnchoredPosition += new Vector3(0, shift, 0);
        place = place with { Y = place.Y + shift };
        taken.Add(new(notice, place, FrontAt(place.Center)));
    }

    Graphic FrontAt(Vector2 point) => App.Ui.Hits(Object.Rectangle.ToScreen(point)) is [var front, ..] ? front : null;

    /// <summary>A window may have opened behind notices that stand already: they clear its buttons.</summary>
    void MakeWay()
    {
        taken.RemoveAll(static spot => spot.Taker == null || !spot.Taker.Active);
        for (int i = taken.Count - 1; i >= 0; i--)
        {
            var spot = taken[i];
            if (FrontAt(spot.Area.Center) == spot.Behind) continue;
            taken.RemoveAt(i);
            Take(spot.Taker, spot.Area, FindShift(spot.Area, -1) ?? FindShift(spot.Area, 1) ?? 0);
        }
    }

    /// <returns>null if there is no room in that direction.</returns>
    float? FindShift(Area place, int direction, bool coversButtons = false)
    {
        const float hair = 0.01f, edge = 96; // where the play screen has its bars and the names of its buttons
        float shift = 0, limit = Object.Rectangle.Height / 2 - edge;
        while (FindObstacle(place with { Y = place.Y + shift + hair, Height = place.Height - 2 * hair }, coversButtons) is { } obstacle)
        {
            shift = direction > 0 ? obstacle.Top - place.Y : obstacle.Y - place.Top;
            if (place.Top + shift > limit || place.Y + shift < -limit) return null;
        }
        return shift;
    }

    Area AreaOf(Rectangle one)
    {
        Vector2 from = Object.Rectangle.ToLocal(one.ToScreen(new(one.Area.X, one.Area.Y))), to = Object.Rectangle.ToLocal(one.ToScreen(new(one.Area.Right, one.Area.Top)));
        return new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
    }

    Area? FindObstacle(Area place, bool coversButtons)
    {
        foreach (var spot in taken)
            if (spot.Area.Overlap(place) is { Width: > 0, Height: > 0 }) return spot.Area;
        return coversButtons ? null : FindButton(place, place.Y) ?? FindButton(place, place.Center.Y) ?? FindButton(place, place.Top) ?? FindButton(place, place.Top + NameHeight);
    }

    /// <summary>Looks for a button along a line.</summary>
    Area? FindButton(Area place, float y)
    {
        const float step = 40;
        for (float x = place.X; x < place.Right + step; x += step)
            if (App.Ui.Hits(Object.Rectangle.ToScreen(new(MathF.Min(x, place.Right), y))) is [var front, ..]
                && front.Object.GetInParents<Control>() is var control && control != null && StaysFree(control))
            {
                // What was hit may stand out from its button.
                Area button = AreaOf(control.Rectangle), hit = AreaOf(front.Rectangle);
                float bottom = MathF.Min(button.Y, hit.Y) - NameHeight;
                return button with { Y = bottom, Height = MathF.Max(button.Top, hit.Top) - bottom };
            }
        return null;
    }

    /// <summary>A window's cells and pictures may be covered for a moment, but nothing that the player reaches for while he fights.</summary>
    bool StaysFree(Control control)
    {
        if (control.IsBackdrop || control is not (Button or Toggle)) return false;
        if (control is Button && control.Caption != null) return true;
        var panel = control.Object;
        while (panel.Parent != null && panel.Parent != mainCanvas) panel = panel.Parent;
        return panel.Parent != null && !Ui.OpenWindows.Contains(panel);
    }
}
