using System.Numerics;

namespace Zererizoz.Client;

// How a step points at a button: a copy of it lies on the veil, exactly over the real one, with an arrow beside it.
public sealed partial class TutorialControl
{
    /// <summary>The side of the button on which the arrow stands.</summary>
    public enum ArrowPosition { TOP, BOTTOM, LEFT, RIGHT }

    /// <summary>Seconds after which a step that was clicked counts as stuck: its request was refused, or never sent.</summary>
    const float Patience = 5;

    [Child("TextSkip")] Button skip;
    [Child("Halo")] Rectangle halo;

    /// <summary>The window in which the steps look for their buttons.</summary>
    SceneObject window;

    /// <summary>The real button, its copy, and the one arrow.</summary>
    Rectangle realButton, buttonCopy, shownArrow;

    SceneObject arrowTemplate;

    /// <summary>Off until there is something to show: a tutorial that completes at once doesn't flicker.</summary>
    Image Veil => Get<Image>();

    protected override void Wake()
    {
        arrowTemplate = Config.LoadBundleAsset<SceneObject>("gui_tutorial", "TutorialArrow");
        skip.Clicked.On(this, EndTutorial);
        skip.Object.Active = false;
    }

    /// <summary>Without its button, the tutorial ends.</summary>
    /// <param name="click">what the copy does in place of the button.</param>
    /// <param name="size">the copy's, if it isn't the button's.</param>
    void Highlight(string path, ArrowPosition arrow, Action click, Vector2? size = null)
    {
        if (!PullTargetObject(path))
        {
            Log.Warning($"the tutorial finds no button '{path}'");
            EndTutorial();
            return;
        }
        if (size != null) buttonCopy.Size = size.Value;
        SetTargetObjectPosition(realButton.Pivot);
        SetArrowPosition(arrow, null);
        ShowHalo();

        var button = buttonCopy.Get<Button>();
        (button.ClickCalls, button.IsInteractable, button.TakesDoubleClicks) = ([], true, false);
        button.Clicked.Clear();
        button.Clicked.On(this, () =>
        {
            CallLater(OfferSkip, Patience);
            click();
        });
    }

    void OfferSkip() => skip.Object.Active = true;

    /// <returns>whether the window has such a button.</returns>
    public bool PullTargetObject(string path)
    {
        var button = window == null ? null : window.Find<Button>(path);
        if (button == null) return false;
        realButton = button.Rectangle;
        realButton.ArrangeNow();
        var copy = button.Object.Copy(Object);
        // Windows tell the buttons of a list apart by their names.
        (copy.Name, copy.LocalScale, copy.Active) = (button.Object.Name, Vector3.One, true);
        buttonCopy = copy.Rectangle;
        (buttonCopy.AnchorMin, buttonCopy.AnchorMax, buttonCopy.Size) = (new(0.5f), new(0.5f), realButton.RealSize);
        return true;
    }

    public void SetTargetObjectPosition(Vector2 pivot) =>
        (buttonCopy.Pivot, buttonCopy.AnchoredPosition) = (pivot, new(Object.Rectangle.ToLocal(realButton.ScreenPoint), 0));

    /// <param name="target">what it points at; null for the copy.</param>
    public void SetArrowPosition(ArrowPosition position, SceneObject target)
    {
        if (shownArrow == null) shownArrow = arrowTemplate.Copy(Object).Rectangle;
        var arrow = shownArrow;
        var parent = target != null ? target : buttonCopy.Object;
        var (angle, side) = position switch
        {
            ArrowPosition.TOP => (270, Vector2.UnitY),
            ArrowPosition.BOTTOM => (90, -Vector2.UnitY),
            ArrowPosition.LEFT => (0, -Vector2.UnitX),
            ArrowPosition.RIGHT => (180, Vector2.UnitX),
            _ => (0, Vector2.Zero),
        };
        arrow.Object.SetParent(parent, keepPlacement: false);
        arrow.AnchorMin = arrow.AnchorMax = arrow.Pivot = new(0.5f);
        arrow.AnchoredPosition = new(side * parent.Rectangle.RealSize / 2, 0);
        (arrow.Object.LocalScale, arrow.Object.LocalAngles) = (Vector3.One, new(0, 0, angle));
    }

    void ShowHalo()
    {
        (halo.Size, halo.AnchoredPosition) = (buttonCopy.Size, buttonCopy.AnchoredPosition + new Vector3(buttonCopy.Area.Center, 0));
        halo.Object.Active = Veil.Enabled = true;
    }

    /// <summary>The step is over. Its copy stays, hidden, because the arrow is its child until the next one comes.</summary>
    public void RevertTargetObject()
    {
        CancelCalls(OfferSkip);
        skip.Object.Active = halo.Object.Active = false;
        if (buttonCopy != null) buttonCopy.Object.Active = false;
    }
}
