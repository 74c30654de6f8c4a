namespace Zererizoz.Client;

/// <summary>Cards on pages that are swiped. Where there are several pages, numbers lead to them.</summary>
public sealed partial class CardShelf : Behaviour, IWakesFirst
{
    [Child("Scroll View")] PageView view;
    [Child("Scroll View/List")] Rows grids;
    [Child("Pages")] Tabs numbers;

    protected override void Wake()
    {
        view.PageChanged.On(this, numbers.Show);
        numbers.Changed.On(this, page => view.GoTo(page));
    }

    public void Show<TCard, TThing>(IEnumerable<TThing> things, int onPage, Action<TCard, TThing> fill) where TCard : class
    {
        grids.Show(things.Chunk(onPage), (Rows grid, TThing[] some) => grid.Show(some, fill));
        numbers.Label(Enumerable.Range(1, grids.Count > 1 ? grids.Count : 0).Select(number => $"{number}"));
    }

    public void TurnTo(int page) => numbers.Show(page);
}
