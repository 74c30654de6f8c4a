using System.Numerics;

namespace Zererizoz.Client;

/// <summary>
/// A list of the hub. It fills one card a frame, uses its cards again and names each for what it shows. A chosen card shows its "Mark", and the
/// list's "ImageMenuBg", if it has one, opens at it.
/// </summary>
public sealed partial class GuildCardList : Behaviour
{
    static readonly Vector3 MenuUpPosition = new(-300, -5, 0), MenuDownPosition = new(-300, 5, 0);
    static readonly Vector3 TailUpPosition = new(-6.5f, -45, 0), TailDownPosition = new(-6.5f, 45, 0);

    /// <summary>The cards' template.</summary>
    [Setting] public string Card { get; set; }

    /// <summary>The key of what a tap is told while the list is being drawn; null ignores it.</summary>
    [Setting] public string Busy { get; set; }

    [Child("Viewport")] Rectangle viewport;
    [Child("Viewport/Content")] SceneObject content;

    /// <summary>Fills the cards that are still to be drawn.</summary>
    readonly Queue<Action<SceneObject>> waiting = [];

    SceneObject selected;
    int drawn, shown;

    SceneObject Menu => Find("ImageMenuBg");
    bool IsMenuOpen => Menu != null && Menu.Active;

    public bool HasSelection => selected != null;
    public bool IsEmpty => shown == 0;

    /// <returns>null if no card shows that.</returns>
    public SceneObject this[object id] => content.Children.FirstOrDefault(card => card.Active && card.Name == $"{id}");

    /// <param name="chosen">null for cards that take no taps.</param>
    public void Show<T>(IEnumerable<T> things, Func<T, object> idOf, Action<SceneObject, T> assemble, Action<T> chosen = null)
    {
        RelieveSelection();
        waiting.Clear();
        drawn = 0;
        foreach (var thing in things)
            waiting.Enqueue(card =>
            {
                (card.Name, card.Active) = ($"{idOf(thing)}", true);
                assemble(card, thing);
                if (chosen != null) card.Get<Button>().Does(() => Tap(card, () => chosen(thing)));
            });
        shown = waiting.Count;
        foreach (var spare in content.Children.Skip(shown)) spare.Active = false;
        Frame();
    }

    protected override void Frame()
    {
        if (!waiting.TryDequeue(out var fill)) return;
        fill(drawn < content.ChildCount ? content.Child(drawn) : PopupGuildControl.CreateGuildObject(Card, content));
        drawn++;
    }

    public void Remove(object id)
    {
        while (waiting.Count > 0) Frame();
        var card = this[id];
        if (card != null)
        {
            if (shown > 1 && card.IsActiveInTree) App.Ui.Surprise(); // the next one comes to lie where it was
            card.Active = false;
            shown--;
        }
        RelieveSelection();
    }

    // --- Selection and menu ---

    void Tap(SceneObject card, Action chosen)
    {
        if (waiting.Count > 0)
        {
            if (Busy != null) Object.GetInParents<PopupGuildControl>().DisplayToasting(Say(Busy));
            return;
        }
        bool opensMenu = card != selected || !IsMenuOpen;
        Select(card);
        chosen();
        if (Menu != null) Menu.Active = opensMenu;
    }

    public void Select(SceneObject card)
    {
        RelieveSelection();
        (selected = card).Need("Mark").Active = true;
    }

    public void RelieveSelection()
    {
        if (selected != null) selected.Need("Mark").Active = false;
        if (Menu != null) Menu.Active = false;
        selected = null;
    }

    protected override void LateFrame() => PlaceMenu();

    /// <summary>The menu hangs down from its card if there is room, and stands on it otherwise. It closes when the card is scrolled out of sight.</summary>
    void PlaceMenu()
    {
        if (!IsMenuOpen) return;
        var menu = Menu;
        var middle = new Vector3(selected.Rectangle.Area.Center, 0);
        float aboveBottom = viewport.Object.ToLocal(selected.ToWorld(middle)).Y - viewport.Area.Y;
        bool hangs = aboveBottom + selected.Rectangle.Height / 2 > menu.Rectangle.Height;
        var tail = menu.Need("ImageTail").Rectangle;
        var half = new Vector3(0, menu.Rectangle.Height / 2, 0);
        menu.Position = selected.ToWorld(middle + (hangs ? MenuUpPosition - half : MenuDownPosition + half));
        menu.Active = aboveBottom > 0 && aboveBottom < viewport.Height;
        tail.AnchorMin = tail.AnchorMax = new(0, hangs ? 1 : 0);
        tail.AnchoredPosition = hangs ? TailUpPosition : TailDownPosition;
    }
}
