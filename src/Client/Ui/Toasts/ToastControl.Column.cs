using System.Numerics;

namespace Zererizoz.Client;

// Notices of all kinds share one column. Each has a place of its own there, and none covers a button.
public sealed partial class ToastControl
{
    /// <summary>A part of the column, in the panel's units.</summary>
    readonly record struct Stretch(SceneObject Taker, float Bottom, float Top)
    {
        public bool Meets(float bottom, float top) => Bottom < top && bottom < Top;
    }

    readonly List<Stretch> taken = [];

    /// <summary>Moves a notice on from where it belongs, until it stands clear.</summary>
    /// <param name="body">what the player sees of it.</param>
    /// <param name="width">how much of the body is filled.</param>
    /// <param name="direction">1 for upwards, -1 for downwards. If that way is full, it goes the other way.</param>
    public void FindRoom(SceneObject notice, Rectangle body, float width, int direction)
    {
        const float gap = 3;
        taken.RemoveAll(stretch => stretch.Taker == null || stretch.Taker == notice || !stretch.Taker.Active);
        var place = new Stretch(notice, HeightOf(body, body.Area.Y) - gap, HeightOf(body, body.Area.Top) + gap);
        float shift = FindShift(place, width / 2, direction) ?? FindShift(place, width / 2, -direction) ?? 0;
        notice.Rectangle.AnchoredPosition += new Vector3(0, shift, 0);
        taken.Add(place with { Bottom = place.Bottom + shift, Top = place.Top + shift });
    }

    /// <returns>null if there is no room in that direction.</returns>
    float? FindShift(Stretch place, float reach, int direction)
    {
        const float hair = 0.01f;
        float shift = 0, limit = Object.Rectangle.Height / 2;
        while (FindObstacle(place.Bottom + shift + hair, place.Top + shift - hair, reach) is { } obstacle)
        {
            shift = direction > 0 ? obstacle.Top - place.Bottom : obstacle.Bottom - place.Top;
            if (place.Top + shift > limit || place.Bottom + shift < -limit) return null;
        }
        return shift;
    }

    float HeightOf(Rectangle body, float y) => Object.Rectangle.ToLocal(body.ToScreen(new(0, y))).Y;

    Stretch? FindObstacle(float bottom, float top, float reach)
    {
        foreach (var stretch in taken)
            if (stretch.Meets(bottom, top)) return stretch;
        return FindButton(bottom, reach) ?? FindButton(top, reach) ?? FindButton((bottom + top) / 2, reach);
    }

    /// <summary>Looks along a line for a button with a caption. Cells and pictures may be covered for a moment.</summary>
    Stretch? FindButton(float y, float reach)
    {
        const float step = 80;
        for (float x = -reach; x < reach + step; x += step)
            if (App.Ui.Hits(Object.Rectangle.ToScreen(new(MathF.Min(x, reach), y))) is [var front, ..]
                && front.Object.GetInParents<Button>() is var button && button != null && button.Caption != null)
                return new(button.Object, HeightOf(button.Rectangle, button.Rectangle.Area.Y), HeightOf(button.Rectangle, button.Rectangle.Area.Top));
        return null;
    }
}
