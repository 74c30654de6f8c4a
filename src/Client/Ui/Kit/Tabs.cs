namespace Zererizoz.Client;

/// <summary>
/// The toggles "Toggle0", "Toggle1" and so on, and the pages behind them, each made when it is first shown:
/// <code>
/// &lt;TabRow name="Toggles" pages="Displays"&gt; &lt;Tab name="Toggle0" text="…" /&gt; … &lt;/TabRow&gt;
///
/// tabs.Page&lt;MembersPage&gt;(0, "gui_guild", "Display0", made: page => page.Invite.On(this, Invite), shown: page => page.Fill());
/// tabs.Show(0);
/// </code>
/// A tab needs no page: a window that only fills its list anew listens to <see cref="Changed"/>.
/// </summary>
public sealed partial class Tabs : Behaviour, IWakesFirst
{
    sealed record Entry(string Bundle, string Template, Action<SceneObject> Made, Action<SceneObject> Shown)
    {
        public SceneObject Object { get; set; }
    }

    readonly Dictionary<int, Entry> entries = [];
    Toggle[] toggles = [];

    /// <summary>Where the pages lie.</summary>
    [Setting] SceneObject pages;

    /// <summary>With the tab that is shown now. Its page stands.</summary>
    public readonly Signal<int> Changed = new();

    /// <summary>-1 until a tab is shown.</summary>
    public int Current { get; private set; } = -1;

    /// <summary>Whether the player may go to a tab. It tells him why not.</summary>
    public Func<int, bool> Allows { get; set; }

    public Toggle this[int number] => toggles[number];

    protected override void Wake() => Listen(Toggles.In(Object));

    void Listen(Toggle[] all)
    {
        toggles = all;
        foreach (var toggle in toggles)
        {
            toggle.Changed.Off(this);
            toggle.Group = Get<ToggleGroup>();
        }
        toggles.OnChosen(this, Chosen);
    }

    void Chosen(int number)
    {
        if (Allows?.Invoke(number) ?? true) Show(number);
        else Light(Current);
    }

    /// <summary>For tabs that come from the game data: as many as there are labels, all like the first.</summary>
    public void Label(IEnumerable<string> labels)
    {
        string[] all = [.. labels];
        Listen(Toggles.AtLeast(Object, all.Length));
        foreach (var (number, toggle) in toggles.Index())
        {
            toggle.Object.Active = number < all.Length;
            if (number < all.Length) toggle.Need<Text>("Label").Content = all[number];
        }
        Light(Current);
    }

    /// <typeparam name="T">the behaviour on the page's root, or <see cref="SceneObject"/>.</typeparam>
    /// <param name="made">listens to the page, the first time only.</param>
    /// <param name="shown">fills it, each time.</param>
    public void Page<T>(int number, string bundle, string template, Action<T> made = null, Action<T> shown = null) where T : class =>
        entries[number] = new(bundle, template, page => made?.Invoke(As<T>(page)), page => shown?.Invoke(As<T>(page)));

    static T As<T>(SceneObject page) where T : class => page as T ?? page.Get<T>();

    /// <returns>the page with that behaviour; null until it has been made.</returns>
    public T Made<T>() where T : Behaviour =>
        entries.Values.Where(entry => entry.Object != null).Select(entry => entry.Object.Get<T>()).FirstOrDefault(page => page != null);

    /// <summary>Passes news on to the page with that behaviour. One that hasn't been made yet needs none.</summary>
    public void Tell<T>(Action<T> news) where T : Behaviour
    {
        if (Made<T>() is { } page) news(page);
    }

    /// <summary>Passes news on only while the page is in view, for pages that are filled anew whenever they are shown.</summary>
    public void TellShown<T>(Action<T> news) where T : Behaviour
    {
        if (Made<T>() is { Object.Active: true } page) news(page);
    }

    /// <summary>Goes to a tab without a sound and without asking. The tab that is shown already is filled again.</summary>
    public void Show(int number)
    {
        Light(Current = number);
        foreach (var (other, known) in entries)
            if (other != number && known.Object != null) known.Object.Active = false;
        if (entries.TryGetValue(number, out var entry)) Open(entry);
        Changed.Raise(number);
    }

    void Open(Entry entry)
    {
        bool isNew = entry.Object == null;
        if (isNew) entry.Object = pages.AddCopy(entry.Bundle, entry.Template);
        entry.Object.Active = true;
        if (isNew) entry.Made(entry.Object);
        entry.Shown(entry.Object);
    }

    void Light(int number)
    {
        foreach (var (other, toggle) in toggles.Index()) toggle.SetSilently(other == number);
    }

    /// <summary>The mark that says there is something to do behind a tab.</summary>
    public void SetNotice(int number, bool isOn)
    {
        const string Name = "ContentsNoticeMark";
        var mark = toggles[number].Find(Name);
        if (mark == null) mark = App.Resources.Load<SceneObject>("common/NoticeMark").Copy(toggles[number].Object);
        (mark.Name, mark.Active) = (Name, isOn);
    }
}
