namespace Zererizoz.Client;

/// <summary>
/// Fills a list, a grid or any other layout with a row for each of some things. The template holds the first row, of which the others are copies:
/// <code>
/// &lt;List name="Guilds" with="Rows"&gt; &lt;Card name="Row" chosen="true" with="Button, GuildRow" /&gt; &lt;/List&gt;
///
/// guilds.Show(found, (GuildRow row, Guild guild) => row.Fill(guild), chosen: ShowDetails);
/// guilds.Choose(0);
/// </code>
/// Rows are used again, so a filling sets all that can differ, and gives a button its action by <see cref="Buttons.Does"/>.
/// How many there are is for the server to say: where a layout has no room for all of them, it scrolls.
/// </summary>
public sealed partial class Rows : Behaviour, IWakesFirst
{
    static readonly Color BarColor = new(166, 122, 69);

    Action<int> tellChosen;

    /// <summary>Off where code moves the rows.</summary>
    [Setting] bool scrolls = true;

    public int Count { get; private set; }

    /// <summary>-1 while no row is chosen.</summary>
    public int ChosenIndex { get; private set; } = -1;

    SceneObject Content => Get<ScrollView>() is { } view ? view.Content.Object : Object;

    public SceneObject this[int index] => Content.Child(index);

    protected override void Wake()
    {
        foreach (var row in Content.Children) row.Active = false;
        if (scrolls) Scroll(Object);
    }

    /// <summary>Lets a layout scroll that is neither a list already nor grows with what it holds.</summary>
    internal static void Scroll(SceneObject layout)
    {
        if (layout.Get<LayoutGroup>() != null && layout.Get<SizeFitter>() == null && layout.Get<Graphic>() == null) layout.Add<LayoutScroll>().Color = BarColor;
    }

    /// <summary>Shows the rows "Row0", "Row1" and so on, named for the first. The choice keeps its place while there is a row in it.</summary>
    /// <typeparam name="TRow">a component of the row, or <see cref="SceneObject"/>.</typeparam>
    /// <param name="chosen">makes the rows' own buttons choose them. A chosen row shows its child "Mark".</param>
    public void Show<TRow, TThing>(IEnumerable<TThing> things, Action<TRow, TThing> fill, Action<TThing> chosen = null)
        where TRow : class
    {
        TThing[] all = [.. things];
        var content = Content;
        string name = StemOf(content.Child(0));
        while (content.ChildCount < all.Length) content.Child(0).Copy(content);
        (Count, tellChosen) = (all.Length, chosen == null ? null : index => chosen(all[index]));
        if (ChosenIndex >= Count) ChosenIndex = -1;
        for (int i = 0; i < content.ChildCount; i++)
        {
            var row = content.Child(i);
            (row.Name, row.Active) = ($"{name}{i}", i < Count);
            if (i >= Count) continue;
            fill(row as TRow ?? row.Get<TRow>(), all[i]);
            if (chosen != null) Offer(row, i);
        }
    }

    /// <returns>a row's name without its number.</returns>
    internal static string StemOf(SceneObject row) => row.Name.TrimEnd("0123456789".ToCharArray());

    void Offer(SceneObject row, int index)
    {
        if (row.Get<ThingCell>() is { } cell) cell.Tapped = () => Choose(index);
        else row.Get<Button>().Does(() => Choose(index));
        Mark(index);
    }

    /// <summary>Chooses a row as the player would. Where there is no such row, none is chosen, and nobody is told.</summary>
    public void Choose(int index)
    {
        int before = ChosenIndex;
        ChosenIndex = index >= 0 && index < Count ? index : -1;
        Mark(before);
        Mark(ChosenIndex);
        if (ChosenIndex < 0) return;
        if (Get<LayoutScroll>() is { } scroll) scroll.Reveal(this[ChosenIndex].Rectangle);
        tellChosen?.Invoke(ChosenIndex);
    }

    void Mark(int index)
    {
        if (index >= 0 && this[index].Find("Mark") is { } mark) mark.Active = index == ChosenIndex;
    }

    public void ScrollToTop() => Get<ScrollView>().VerticalPosition = 1;
}

public static class Buttons
{
    /// <summary>Gives a button one action, in place of what it did before.</summary>
    public static void Does(this Button button, Action pressed)
    {
        button.Clicked.Clear();
        button.Clicked.On(button, pressed);
    }
}
