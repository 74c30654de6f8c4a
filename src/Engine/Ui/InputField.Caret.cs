using System.Numerics;

namespace Zererizoz.Engine;

// Where the player writes: keys, clicks and strokes move the caret, and a long line moves along.
public sealed partial class InputField
{
    float scrolled;
    int clicks;
    (double Time, Vector2 Point) lastClick;

    void MoveCaret(int to, bool selects) => Selection = (selects ? anchor : to, to);

    private protected override void Pressed(PointerEvent e)
    {
        Focus();
        if (Text == null) return;
        int place = Text.LetterAt(Text.Rectangle.ToLocal(e.Point));
        CountClick(e);
        if (clicks == 1) MoveCaret(place, selects: false);
        else Selection = clicks == 2 ? WordAt(place) : (0, content.Length);
    }

    void CountClick(PointerEvent e)
    {
        bool goesOn = App.Time.InputSince - lastClick.Time < UserInterface.DoubleClick && Vector2.Distance(lastClick.Point, e.Point) < App.Ui.DragThreshold;
        clicks = goesOn ? clicks + 1 : 1;
        lastClick = (App.Time.Real, e.Point);
    }

    /// <summary>The letters and digits around a place; none between blanks.</summary>
    (int Start, int End) WordAt(int place)
    {
        int start = place, end = place;
        while (start > 0 && char.IsLetterOrDigit(content[start - 1])) start--;
        while (end < content.Length && char.IsLetterOrDigit(content[end])) end++;
        return (start, end);
    }

    void IDragHandler.StartDrag(PointerEvent e) { }
    void IDragHandler.EndDrag(PointerEvent e) { }

    void IDragHandler.Drag(PointerEvent e)
    {
        if (isEditing && Text != null) MoveCaret(Text.LetterAt(Text.Rectangle.ToLocal(e.Point)), selects: true);
    }

    void ShowCaret()
    {
        if (Text == null) return;
        bool blinks = (int)(App.Time.RealNow * 2) % 2 == 0;
        if (isEditing) Text.Select(anchor + composed.Length, caret + composed.Length, blinks && !IsLocked, composed.Length);
        else Text.Select(0, 0, false);
    }

    void IAfterLayout.AfterLayout(float seconds)
    {
        if (!isEditing) return;
        ShowCaret();
        KeepCaretInView();
        if (!IsLocked) App.Ui.InputMethod.Caret = Text == null ? default(Area) : Text.CaretOnScreen;
    }

    /// <summary>A text that is longer than the field moves along with the caret, and leaves no room behind its end.</summary>
    void KeepCaretInView()
    {
        if (Text == null || HasLines) return;
        float left = Text.Rectangle.Area.X, right = Text.Rectangle.Area.Right;
        float at = PlaceOf(caret + composed.Length), end = PlaceOf(content.Length + composed.Length);
        float toCaret = at > right ? right - at : Math.Max(left - at, 0);
        Scroll(Text.PreferredWidth <= Text.Rectangle.Width ? -scrolled : Math.Min(Math.Max(toCaret, right - end), -scrolled));
    }

    /// <summary>Within the text's rectangle, as it lies before it moves along.</summary>
    float PlaceOf(int letter) => Text.PlaceOf(letter).X + scrolled;

    void Scroll(float move)
    {
        scrolled += move;
        if (move != 0) Text.Rectangle.AnchoredPosition += new Vector3(move, 0, 0);
    }
}
