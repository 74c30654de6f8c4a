using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// Pages that go round for ever: after a turn past the end, the first page moves behind the last one, so the page on
/// screen always has neighbours.
/// </summary>
public sealed partial class SlowSwipeCircularScroll : Behaviour, IDragHandler
{
    public enum ScrollDirection { Horizontal, Vertical }

    const float SlideSeconds = 1;

    [Setting] public Rectangle content { get; set; }
    [Setting] public ScrollDirection scrollDirection { get; set; }
    [Setting] public float dragThreshold { get; set; } = 30;
    [Setting] public bool canSwipe { get; set; } = true;

    int currentPage;
    bool hasMovedInDrag;

    /// <summary>The page that is shown after a turn.</summary>
    public readonly Signal<SceneObject> OnChangedPage = new();

    protected override void Start()
    {
        if (content.Object.ChildCount <= 2)
        {
            canSwipe = false;
            var toggle = Object.Parent == null ? null : Object.Parent.Find("Toggle");
            if (toggle != null) toggle.Active = false;
        }
        Run(ShowFirstPage);
    }

    /// <summary>The pages have their places only after the first layout.</summary>
    IEnumerator<Wait> ShowFirstPage()
    {
        yield return Wait.EndOfFrame;
        SetPage(currentPage + 1, slide: false);
    }

    public void Init()
    {
        Stop<Vector3>(Slide);
        content.AnchoredPosition = new(-364, 0, 0);
        content.Object.LocalScale = Vector3.One;
        currentPage = 1;
    }

    public void SetPage(int page, bool slide)
    {
        currentPage = Math.Clamp(page, 0, Math.Max(content.Object.ChildCount - 1, 0));
        Stop<Vector3>(Slide);
        if (content.Object.ChildCount == 0) return;
        var target = PlaceOf(content.Object.Child(currentPage));
        if (slide) Run(Slide, target);
        else content.AnchoredPosition = target;
    }

    public void ToNextPage(bool slide)
    {
        if (currentPage < 2) SetPage(currentPage + 1, slide);
        else
        {
            SetPage(1, slide: false);
            SetPage(2, slide);
            content.Object.Child(0).MoveLast();
        }
        OnChangedPage.Raise(content.Object.Child(currentPage));
    }

    public void ToPreviousPage(bool slide)
    {
        if (currentPage > 1) SetPage(currentPage - 1, slide);
        else
        {
            SetPage(2, slide: false);
            SetPage(1, slide);
            content.Object.Child(content.Object.ChildCount - 1).MoveFirst();
        }
        OnChangedPage.Raise(content.Object.Child(currentPage));
    }

    Vector3 PlaceOf(SceneObject page)
    {
        var (at, place) = (content.AnchoredPosition, page.Rectangle.AnchoredPosition);
        return scrollDirection == ScrollDirection.Horizontal ? at with { X = -place.X } : at with { Y = -place.Y };
    }

    IEnumerator<Wait> Slide(Vector3 end)
    {
        var start = content.AnchoredPosition;
        float began = Clock.Now;
        for (float t = 0; t < SlideSeconds; t = Clock.Now - began)
        {
            content.AnchoredPosition = start + (end - start) * (2 * t - t * t);
            yield return Wait.Frame;
        }
        content.AnchoredPosition = end;
    }

    public void StartDrag(PointerEvent e) => hasMovedInDrag = false;

    public void Drag(PointerEvent e)
    {
        if (!canSwipe || hasMovedInDrag) return;
        float way = scrollDirection == ScrollDirection.Horizontal ? e.Point.X - e.Start.X : e.Point.Y - e.Start.Y;
        if (MathF.Abs(way) <= dragThreshold) return;
        hasMovedInDrag = true;
        if (way > 0) ToPreviousPage(slide: true);
        else ToNextPage(slide: true);
    }

    public void EndDrag(PointerEvent e) => hasMovedInDrag = false;
}
