namespace Zererizoz.Client;

/// <summary>
/// Cards or cells on pages that are swiped, in the templates "Pages" and "Shelf". Dots or numbers mark the pages and lead to them.
/// Cards are used again, like <see cref="Rows"/>, and numbered through all pages.
/// </summary>
public sealed partial class PagedView : Behaviour, IWakesFirst
{
    [Setting] PageView view;
    [Setting] Tabs marks;
    [Setting] bool hidesLoneMark;

    /// <summary>Shown while there is no card; null where that can't be.</summary>
    [Setting] SceneObject emptyNote;

    [Setting] public int PerPage { get; set; }

    bool isEmpty;

    public Signal<int> PageChanged => view.PageChanged;

    Rows Pages => view.Content.Get<Rows>();

    public SceneObject this[int index] => Pages[index / PerPage].Child(index % PerPage);

    protected override void Wake()
    {
        view.PageChanged.On(this, marks.Show);
        marks.Changed.On(this, page => view.GoTo(page));
    }

    /// <summary>Shows a card for each thing, from the first page on.</summary>
    /// <typeparam name="TCard">a component of the card, or <see cref="SceneObject"/>.</typeparam>
    public void Show<TCard, TThing>(IEnumerable<TThing> things, Action<TCard, TThing> fill) where TCard : class
    {
        Refill(things, fill);
        view.GoTo(0, atOnce: true);
        marks.Show(0);
    }

    /// <summary>Like <see cref="Show"/>, but the page in view stays.</summary>
    public void Refill<TCard, TThing>(IEnumerable<TThing> things, Action<TCard, TThing> fill) where TCard : class
    {
        Pages.Show(things.Index().Chunk(PerPage), (Rows page, (int Index, TThing Thing)[] some) =>
        {
            page.Object.Rectangle.Size = view.Object.Rectangle.RealSize;
            page.Show(some, (SceneObject card, (int Index, TThing Thing) one) =>
            {
                card.Name = $"{Rows.StemOf(card)}{one.Index}";
                fill(card as TCard ?? card.Get<TCard>(), one.Thing);
            });
        });
        marks.Label(Enumerable.Range(1, hidesLoneMark && Pages.Count == 1 ? 0 : Pages.Count).Select(number => $"{number}"));
        view.CanSwipe = Pages.Count > 0;
        isEmpty = Pages.Count == 0;
    }

    protected override void LateFrame()
    {
        if (emptyNote != null) App.Ui.ShowEmptiness(emptyNote, isEmpty);
    }

    /// <summary>Glides to the page of a card.</summary>
    public void TurnTo(int index) => marks.Show(index / PerPage);

    /// <summary>A card at the right edge has no room for a menu on that side.</summary>
    public bool IsLastOnPage(SceneObject card) => card.SiblingIndex == PerPage - 1;
}
