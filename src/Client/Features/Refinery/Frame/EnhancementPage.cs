namespace Zererizoz.Client;

/// <summary>
/// A page of a refinery: the menu at the left, and a <see cref="WorkDisplay"/> for each of its tabs, made when it is first shown.
/// The displays do the work; those for gear fill the <see cref="GearList"/> at the right.
/// </summary>
public abstract partial class EnhancementPage : Behaviour
{
    [Child("Toggles")] SceneObject menu;
    [Child("LeftDisplay")] SceneObject leftDisplay;

    readonly Dictionary<int, WorkDisplay> displays = [];
    MenuEntry[] entries;
    SceneObject dialog;
    int number;

    public RefineryHub Hub { get; private set; }

    /// <summary>The tab that is shown, from 0.</summary>
    public int DisplayIndex { get; private set; } = -1;

    public WorkDisplay Display => displays[DisplayIndex];

    /// <summary>What the names of its displays' templates begin with.</summary>
    protected abstract string DisplayTemplate { get; }

    /// <param name="pageIndex">the page's place in its hub.</param>
    public void EntryAction(RefineryHub hub, int pageIndex, int firstTab)
    {
        (Hub, number, entries) = (hub, pageIndex + 1, [.. menu.Children.Select(entry => entry.Get<MenuEntry>())]);
        foreach (var entry in entries) entry.Begin(() => Follow(entry));
        ShowNotice(hub.Enchantable);
        OnChangeLeftToggleValue(firstTab);
    }

    /// <summary>The first entry of the menu leads to enchanting.</summary>
    public void ShowNotice(bool isEnchantable) => entries[0].HasNotice = isEnchantable;

    void Follow(MenuEntry entry)
    {
        if (entry.Code / 10 != number) Hub.Leave(() => Hub.ShortCutRefinery(entry.Code));
        else if (!entry.IsLit) Hub.Leave(() => ChangeDisplayMenuPage(entry.Code % 10 - 1));
    }

    /// <summary>Goes to a tab that the page has. A locked one says so, and the tab that is shown begins anew.</summary>
    public void ChangeDisplayMenuPage(int tab)
    {
        if (tab == DisplayIndex || !HasTab(tab)) return;
        OnChangeLeftToggleValue(MenuEntry.MayPass(MenuOf(tab)) ? tab : DisplayIndex);
    }

    protected virtual bool HasTab(int tab) => entries.Any(entry => entry.Object.Active && entry.Code == number * 10 + tab + 1);

    /// <returns>the menu that has to be open for a tab; 0 for none.</returns>
    protected virtual int MenuOf(int tab) => 0;

    /// <summary>Shows a tab with nothing chosen.</summary>
    public void OnChangeLeftToggleValue(int tab)
    {
        CloseDialogs();
        DisplayIndex = tab;
        var own = Array.FindAll(entries, entry => entry.Code / 10 == number);
        foreach (var entry in own) entry.IsLit = own.Length == 1 || entry.Code % 10 - 1 == tab;
        ChangeDisplay();
        Display.InitDisplay();
        Hub.Report(number * 10 + tab + 1);
    }

    void ChangeDisplay()
    {
        foreach (var (index, display) in displays) display.Object.Active = index == DisplayIndex;
        if (displays.ContainsKey(DisplayIndex)) return;
        var made = Config.LoadBundleAsset<SceneObject>(RefineryHub.Bundle, $"{DisplayTemplate}{DisplayIndex}").Copy(leftDisplay).Get<WorkDisplay>();
        (made.Name, made.Page) = ($"Display{DisplayIndex}", this);
        displays[DisplayIndex] = made;
    }

    /// <summary>Opens a tab, if it isn't locked, and chooses one of the hero's gears on it.</summary>
    public void ShortCut(int tab, string accountHeroGearId)
    {
        if (!HasTab(tab)) return;
        ChangeDisplayMenuPage(tab);
        if (Display is GearDisplay display && Hero.FindGear(accountHeroGearId) is { } gear) display.ShortCut(gear);
    }

    // --- Dialogs ---

    /// <summary>Lays a dialog over the whole window, in place of the one that was open.</summary>
    public T OpenDialog<T>(string template) where T : Behaviour
    {
        CloseDialogs();
        dialog = Hub.Object.AddCopy(RefineryHub.Bundle, template);
        return dialog.Get<T>();
    }

    public void CloseDialogs()
    {
        Hub.CloseAlert();
        if (dialog != null) dialog.Destroy();
    }
}

/// <summary>An entry of a page's menu: one of its own tabs, or the way to another page's.</summary>
public sealed partial class MenuEntry : Behaviour, IWakesFirst
{
    [Child("Mark")] SceneObject mark;
    [Child("ContentsNoticeMark")] SceneObject notice;

    /// <summary>The entry isn't shown, though its tab works: another template of the page may show it.</summary>
    [Setting] bool isHidden;

    /// <summary>The entry is there once this menu is open.</summary>
    [Setting] int shownBy;

    /// <summary>Until this menu is open, the entry only says so.</summary>
    [Setting] int opensWith;

    /// <summary>The combination index that it leads to.</summary>
    [Setting] public int Code { get; set; }

    public bool IsLit { get => mark.Active; set => mark.Active = value; }
    public bool HasNotice { get => notice.Active; set => notice.Active = value; }

    public void Begin(Action follow)
    {
        Object.Active = !isHidden && IsOpen(shownBy);
        Get<Button>().Does(() =>
        {
            if (MayPass(opensWith)) follow();
        });
    }

    static bool IsOpen(int menuNo) => menuNo == 0 || Ui.IsMenuActivated(menuNo);

    /// <summary>Tells the player if he may not.</summary>
    public static bool MayPass(int menuNo)
    {
        if (!IsOpen(menuNo)) Ui.Tell("A03_TXT_280");
        return IsOpen(menuNo);
    }
}
