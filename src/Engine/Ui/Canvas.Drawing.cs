using System.Numerics;
using System.Runtime.InteropServices;

namespace Zererizoz.Engine;

// The canvas keeps a list of what it shows, back to front, and its quads. The list is made anew after objects came, went,
// moved among their siblings or changed their group or state; the quads are filled anew after anything on the canvas changed.
public sealed partial class Canvas
{
    readonly record struct Item(Graphic Graphic, int Clip, float Alpha, bool TakesTouches, Shine Shine);

    /// <summary>A mask and the one around it.</summary>
    record struct Clip(Mask Mask, int Outer, Area Area);

    readonly List<Item> items = [];
    readonly List<Clip> clips = [];
    readonly QuadPass pass = new();
    bool orderIsStale = true, pictureIsStale = true;
    (float Scale, int Atlas) drawnWith;

    /// <summary>Something on the canvas looks different.</summary>
    internal void Changed() => pictureIsStale = true;

    /// <summary>Below this object something came, went, changed places or its group.</summary>
    internal static void OrderChanged(SceneObject o)
    {
        for (; (object)o != null; o = o.Parent)
        {
            if ((object)o.RectangleOrNone == null || (object)o.RectangleOrNone.DrawnBy == null) continue;
            o.RectangleOrNone.DrawnBy.orderIsStale = true;
            return;
        }
    }

    internal void Draw(Picture picture)
    {
        if (orderIsStale) MakeList();
        var with = (Scale, App.Ui.Atlas.Version);
        if (pictureIsStale || with != drawnWith) Fill(with);
        pass.Depth = Depth;
        if (pass.Batches.Count > 0) picture.Add(pass);
    }

    void MakeList()
    {
        items.Clear();
        clips.Clear();
        List(Object, clip: -1, alpha: 1, takesTouches: true, Shine.Plain);
        orderIsStale = false;
        pictureIsStale = true;
    }

    void List(SceneObject o, int clip, float alpha, bool takesTouches, Shine shine)
    {
        if (!o.Active) return;
        var rectangle = o.RectangleOrNone;
        if ((object)rectangle != null)
        {
            rectangle.DrawnBy = this;
            if (rectangle.Group is { IsOn: true } group)
            {
                alpha *= group.Alpha;
                takesTouches &= group.TakesTouches;
            }
            shine = rectangle.Shine ?? shine;
            // Light would wash a caption out, so a text gets it only if it is the control itself.
            var own = rectangle is { Graphic: Text, Shine: null } ? shine with { Light = default } : shine;
            if (rectangle.Graphic is { IsOn: true } graphic) items.Add(new(graphic, clip, alpha, takesTouches, own));
            if (rectangle.Mask is { IsOn: true } mask)
            {
                clips.Add(new(mask, clip, default));
                clip = clips.Count - 1;
            }
        }
        foreach (var child in o.ChildStore.Span) List(child, clip, alpha, takesTouches, shine);
    }

    void Fill((float Scale, int Atlas) with)
    {
        pass.Clear();
        pass.Size = new(Width, Height);
        FindClips();
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items))
        {
            if (item.Graphic.IsDestroyed) continue;
            var quads = item.Graphic.Quads(with.Scale, with.Atlas);
            if (item.Alpha <= 0) continue;
            var fade = Color.White.WithAlpha(item.Alpha).Premultiplied;
            Area? clip = item.Clip < 0 ? null : clips[item.Clip].Area;
            quads.AddTo(pass, item.Graphic.Object.World, with.Scale, item.Shine.Tint.Premultiplied * fade, clip);
            // Premultiplied colours without alpha hide nothing: they add up.
            if (item.Shine.Light != default) quads.AddTo(pass, item.Graphic.Object.World, with.Scale, item.Shine.Light * fade, clip);
        }
        // New glyphs can make the atlas grow, and then what was filled in before is in other places.
        drawnWith = with;
        pictureIsStale = false;
        if (App.Ui.Atlas.Version != with.Atlas) Fill((with.Scale, App.Ui.Atlas.Version));
    }

    void FindClips()
    {
        foreach (ref var clip in CollectionsMarshal.AsSpan(clips))
        {
            clip.Area = clip.Mask.Area;
            if (clip.Outer >= 0) clip.Area = clip.Area.Overlap(clips[clip.Outer].Area);
        }
    }

    /// <summary>Every graphic at a place of the picture that takes touches, front to back.</summary>
    internal void Hits(Vector2 screenPoint, List<Graphic> found)
    {
        if (orderIsStale) MakeList();
        FindClips();
        var point = ToWorld(screenPoint);
        for (int i = items.Count - 1; i >= 0; i--)
        {
            var item = items[i];
            if (!item.TakesTouches || !item.Graphic.CatchesTouches || !item.Graphic.Object.IsActiveInTree) continue;
            if (item.Clip >= 0 && !clips[item.Clip].Area.Contains(new(point.X, point.Y))) continue;
            if (item.Graphic.Rectangle.Contains(point)) found.Add(item.Graphic);
        }
    }
}
