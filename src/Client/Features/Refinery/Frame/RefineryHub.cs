namespace Zererizoz.Client;

/// <param name="Title">the key of the window's title.</param>
/// <param name="FirstTab">the one that the page opens with, from 0.</param>
/// <param name="Menu">the one that must be open before the front menu leads to the page; 0 for none.</param>
public sealed record HubPage(string Template, string Title, int FirstTab = 0, int Menu = 0);

/// <summary>
/// The window of a refinery. It shows one <see cref="EnhancementPage"/> at a time. A combination index names a page by its tens and a tab by its
/// units, both from 1; with the hub's own code added, it is the popup code.
/// </summary>
public abstract partial class RefineryHub : Behaviour
{
    public const string Bundle = "gui_refinery";

    [Child("PopupBackground")] SceneObject background;
    [Child("PopupBackground/ImageTitle/Text")] Text title;
    [Child("PopupBackground/ImageFrontMenu")] SceneObject frontMenu;

    readonly WindowPart<RefineryAlert> alert = new(Bundle, "PopupAlert");

    public readonly Signal<int> SetPopupPageEvent = new();
    public readonly Signal<ShortageItem> OpenGetWayEvent = new();
    public readonly Signal<int, string> GoUltimateRefinery = new();
    public readonly Signal<bool> SendCreateShiningOrichalcumEvent = new(), SendCreateMarbleEvent = new();

    /// <summary>With the source and the goal, whether bound gold goes first, and whether diamonds pay.</summary>
    public readonly Signal<string, string, bool, bool> SendInheritGearEnchantLevelEvent = new(), SendInheritGearAttrEnchantLevelEvent = new(),
        SendInheritGearRuneEvent = new();

    /// <summary>Null while the combination index names no page.</summary>
    public EnhancementPage Page { get; private set; }

    /// <summary>Something that the hero wears can be enchanted now. The ultimate refinery isn't told.</summary>
    public bool Enchantable
    {
        get;
        set
        {
            field = value;
            if (Page != null) Page.ShowNotice(value);
        }
    }

    protected abstract GameUI.Popup Code { get; }
    protected abstract HubPage[] Pages { get; }

    /// <summary>The key of the title while no page is open.</summary>
    protected abstract string Title { get; }

    protected override void Wake()
    {
        this.Follow(() => Hero.BagMark, () =>
        {
            if (Page != null) Page.Display.Refresh();
        });
        foreach (var (index, page) in Pages.Index())
        {
            var master = frontMenu.Child(index);
            master.Get<FrontDoor>().ShowLock(page.Menu);
            master.Get<Button>().Does(() => OpenRefinerys(index));
        }
    }

    // --- From page to page ---

    /// <summary>The front menu leads to a page, unless that is locked.</summary>
    public void OpenRefinerys(int pageIndex)
    {
        if (MenuEntry.MayPass(Pages.ElementAtOrDefault(pageIndex)?.Menu ?? 0)) OpenPage(pageIndex);
    }

    public void ShortCutRefinery(int tabCode)
    {
        if (OpenPage(tabCode / 10 - 1)) Page.ChangeDisplayMenuPage(tabCode % 10 - 1);
        Report(tabCode);
    }

    /// <summary>Opens a tab with one of the hero's gears chosen, if the tab has work for it.</summary>
    public abstract void ShortCutRefinery(int tabCode, string accountHeroGearId);

    /// <summary>Follows a gear panel's way to a tab of the ordinary refinery.</summary>
    public virtual void GoToRefinery(int tabCode, string accountHeroGearId) => ShortCutRefinery(tabCode, accountHeroGearId);

    /// <summary>The player turns away from what is chosen on the page. If he would lose what he has paid for, he is asked first.</summary>
    public virtual void Leave(Action go) => go();

    public void Report(int tabCode) => SetPopupPageEvent.Raise((int)Code + tabCode);

    /// <summary>Without such a page, the front menu offers those that there are.</summary>
    /// <returns>whether there is such a page.</returns>
    protected bool OpenPage(int pageIndex)
    {
        if (Page != null)
        {
            Page.CloseDialogs();
            Page.Object.Destroy();
        }
        Page = null;
        var page = Pages.ElementAtOrDefault(pageIndex);
        (frontMenu.Active, title.Content) = (page == null, Say(page?.Title ?? Title));
        if (page == null) return false;
        Page = Config.LoadBundleAsset<SceneObject>(Bundle, page.Template).Copy(background).Get<EnhancementPage>();
        Page.EntryAction(this, pageIndex, page.FirstTab);
        return true;
    }

    // --- Working ---

    /// <summary>The request of the last work. What the next one takes, and what is asked before, goes by what this one leaves.</summary>
    ClientCommandName asked;

    public bool MustWait => GameUI.MustWaitFor(asked);

    /// <param name="send">one request.</param>
    public void Work(Action send)
    {
        send();
        asked = Config.ListSendedCommands.Names.LastOrDefault();
    }

    // --- What the pages share ---

    public InfoCard Card => InfoCard.Over(Object);

    /// <param name="applied">with null, the player is only told.</param>
    /// <param name="isNext">the player has just answered another one.</param>
    public void OpenAlert(string question, Action applied, bool isNext = false) => alert.Show(Object).Show(question, applied, isNext);

    public void CloseAlert() => alert.Hide();

    /// <summary>Shows how an attempt has ended. The hero and his gear have changed already.</summary>
    /// <typeparam name="TDisplay">the one that asks for such work. It may have made way for another, or turned to other gear.</typeparam>
    /// <param name="gear">that was worked on; null for a work that makes something.</param>
    protected void ShowResult<TDisplay>(HeroGear gear, bool isSuccess) where TDisplay : WorkDisplay
    {
        var (attempt, seconds) = isSuccess ? (Attempt.Success, 3.5f) : (Attempt.Failure, 2);
        if (Page == null)
        {
            ResultEffect.Play(attempt);
            return;
        }
        if (Page.Display is TDisplay asker && asker.IsAbout(gear))
        {
            Page.CloseDialogs();
            ResultEffect.Play(attempt, asker.Stage, seconds: seconds, page: asker.Object);
        }
        else Ui.OnDisplayMessage((gear == null ? "" : $"{gear.Name}: ") + Say(isSuccess ? "A99_TXT_935" : "A99_TXT_936"));
        if (Page.Display is TDisplay display) display.Conclude(gear, isSuccess);
        Page.Display.Refresh();
    }

    // --- Called by name only ---

    /// <summary>Reads the pages' templates ahead of their first opening, one in each physics step.</summary>
    public IEnumerator<Wait> LoadResources()
    {
        foreach (var page in Pages)
        {
            yield return Wait.PhysicsStep;
            Config.LoadBundleAsset<SceneObject>(Bundle, page.Template);
        }
    }
}

/// <summary>The question before a work that takes more, or other things, than the player may expect.</summary>
public sealed partial class RefineryAlert : QuestionDialog
{
    [Child("PopupBackground")] Rectangle board;
    [Child("PopupBackground/ButtonOk")] Button ok;

    /// <param name="applied">with null, there is one button, which only closes.</param>
    /// <param name="isNext">it follows another question, and stands lower: who clicks on doesn't agree to it unread.</param>
    public void Show(string text, Action applied, bool isNext)
    {
        board.AnchoredPosition = new(0, isNext ? -100 : 0, 0);
        foreach (var button in Object.GetInChildren<Button>(hidden: true)) button.Object.Active = applied == null ? button == ok : button != ok;
        AskOnce(text, applied);
    }
}
