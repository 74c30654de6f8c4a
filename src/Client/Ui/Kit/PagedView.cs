namespace Zererizoz.Client;

/// <summary>Cards or cells on pages that are swiped, with a dot for each page. All of them are made when first needed, and used again.</summary>
public sealed partial class PagedView : Behaviour, IWakesFirst
{
    /// <summary>The cells' template with its bundle, such as "gui_friend/FriendItem".</summary>
    [Setting] public string Cell { get; set; }

    [Setting] public int PerPage { get; set; }

    public readonly Signal<int> PageChanged = new();

    [Child("ScrollView")] PageView view;
    [Child("ScrollView/Viewport/Content")] SceneObject pages;
    [Child("CircleGroup")] SceneObject dots;
    [Child("Samples/Page")] SceneObject samplePage;
    [Child("Samples/Dot")] SceneObject sampleDot;
    [Child("TextEmpty")] SceneObject emptyNote;

    readonly List<SceneObject> cells = [];

    protected override void Wake() => view.PageChanged.On(this, page =>
    {
        MarkDot(page);
        PageChanged.Raise(page);
    });

    public SceneObject this[int index] => cells[index];

    /// <summary>Shows a cell for each entry, from the first page on.</summary>
    /// <param name="fill">gets the cell and the entry's place in the list.</param>
    public void Show(int count, Action<SceneObject, int> fill)
    {
        int pageCount = (count + PerPage - 1) / PerPage;
        while (pages.ChildCount < pageCount) AddPage();
        foreach (var (number, page) in pages.Children.Index()) dots.Child(number).Active = page.Active = number < pageCount;
        while (cells.Count < count) AddCell();
        foreach (var (index, cell) in cells.Index())
        {
            cell.Active = index < count;
            if (cell.Active) fill(cell, index);
        }
        (view.CanSwipe, emptyNote.Active) = (count > 0, count == 0);
        view.GoTo(0, atOnce: true);
        MarkDot(0);
    }

    void AddPage()
    {
        int number = pages.ChildCount;
        var (page, dot) = (samplePage.Copy(pages), sampleDot.Copy(dots));
        (page.Name, dot.Name) = ($"Page{number}", $"Toggle{number}");
        page.Rectangle.Size = view.Object.Rectangle.RealSize;
        dot.Get<Toggle>().Changed.On(this, _ =>
        {
            view.GoTo(number);
            MarkDot(number);
        });
    }

    void AddCell()
    {
        string[] path = Cell.Split('/');
        var cell = Config.LoadBundleAsset<SceneObject>(path[0], path[1]).Copy(pages.Child(cells.Count / PerPage));
        cell.Name = $"{cell.Name.Replace("(Clone)", "")}{cells.Count}";
        cells.Add(cell);
    }

    void MarkDot(int page)
    {
        foreach (var (number, dot) in dots.Children.Index()) dot.Get<Toggle>().SetSilently(number == page);
    }
}
