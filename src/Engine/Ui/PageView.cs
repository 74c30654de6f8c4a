using System.Numerics;

namespace Zererizoz.Engine;

/// <summary>
/// Shows one page of several that lie side by side. One swipe, or one notch of the wheel, goes one page on.
/// Pages are the content's active children; they may come, go and hide at any time.
/// </summary>
public sealed partial class PageView : Behaviour, IDragHandler, IWheelHandler, IAfterLayout
{
    const float GlideSeconds = 0.08f;

    SceneObject page;
    int lastIndex;
    bool isDragged, isPlaced;

    /// <summary>The new page's child index, each time another page is shown.</summary>
    public readonly Signal<int> PageChanged = new();

    /// <summary>The pages' parent, a child of this object.</summary>
    [Setting] public Rectangle Content { get; set; }

    /// <summary>Off, only code turns pages.</summary>
    [Setting] public bool CanSwipe { get; set; } = true;

    /// <summary>How far a finger must go to turn the page, as a part of the view's width.</summary>
    [Setting] public float SwipeLength { get; set; } = 0.1f;

    Rectangle View => Object.RectangleOrNone;

    /// <summary>The child index of the page that is shown; -1 without pages.</summary>
    public int Page
    {
        get
        {
            FindPage();
            return page == null ? -1 : page.SiblingIndex;
        }
    }

    /// <summary>Glides to a page, or jumps there. Hidden and missing pages change nothing.</summary>
    public void GoTo(int childIndex, bool atOnce = false)
    {
        FindPage();
        var wanted = Content == null ? null : Content.Object.Child(childIndex);
        if (wanted == null || !wanted.Active) return;
        if (atOnce) isPlaced = false;
        Show(wanted);
    }

    void Show(SceneObject next)
    {
        if (page == next) return;
        page = next;
        lastIndex = next == null ? 0 : next.SiblingIndex;
        if (next != null) PageChanged.Raise(lastIndex);
    }

    /// <summary>If the shown page has gone, the one that took its place follows, or the last one.</summary>
    void FindPage()
    {
        if (Content == null || page != null && page.Active && page.Parent == Content.Object) return;
        bool isFirst = (object)page == null;
        SceneObject next = null;
        foreach (var child in Content.Object.Children)
            if (child.Active && (next == null || child.SiblingIndex <= lastIndex)) next = child;
        if (isFirst) (page, lastIndex) = (next, next == null ? 0 : next.SiblingIndex);
        else Show(next);
    }

    internal override void Attached() => Object.NeedRectangle();
    protected override void Shown() => App.Ui.AfterLayout.Add(this);

    protected override void Hidden()
    {
        App.Ui.AfterLayout.Remove(this);
        (isDragged, isPlaced) = (false, false);
    }

    void IDragHandler.StartDrag(PointerEvent e) => isDragged = CanSwipe;

    void IDragHandler.Drag(PointerEvent e)
    {
        if (isDragged && Content != null) Content.AnchoredPosition += new Vector3(e.Move.X / View.Canvas.Scale, 0, 0);
    }

    void IDragHandler.EndDrag(PointerEvent e)
    {
        if (!isDragged) return;
        isDragged = false;
        float way = (e.Point.X - e.Start.X) / View.Canvas.Scale;
        if (MathF.Abs(way) >= View.Width * SwipeLength) Turn(way < 0 ? 1 : -1);
    }

    void IWheelHandler.Turn(PointerEvent e)
    {
        if (CanSwipe && !isDragged && e.PageTurn != 0) Turn(e.PageTurn);
    }

    void Turn(int step)
    {
        FindPage();
        if (page == null) return;
        for (int i = page.SiblingIndex + step; Content.Object.Child(i) is var next && next != null; i += step)
        {
            if (!next.Active) continue;
            Show(next);
            return;
        }
    }

    /// <summary>Brings the page's middle to the view's.</summary>
    void IAfterLayout.AfterLayout(float seconds)
    {
        FindPage();
        if (isDragged || page == null || page.RectangleOrNone == null) return;
        var rectangle = page.RectangleOrNone;
        float middle = Content.Place.X + rectangle.Place.X + rectangle.Area.Center.X;
        float way = View.Area.Center.X - middle;
        if (MathF.Abs(way) < 0.01f) return;
        if (isPlaced && MathF.Abs(way) > 0.5f) way *= 1 - MathF.Exp(-seconds / GlideSeconds);
        isPlaced = true;
        Content.AnchoredPosition += new Vector3(way, 0, 0);
    }
}
