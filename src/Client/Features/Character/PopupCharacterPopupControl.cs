namespace Zererizoz.Client;

/// <summary>
/// The small pages over the character window and over the other windows with a bag. It never talks to the server: every action ends in
/// a signal, and the window that hears it closes the page.
/// </summary>
public sealed partial class PopupCharacterPopupControl : Behaviour
{
    const string Template = "PanelPopupCharacterPopup";

    public readonly Signal InitiateStats = new(), UpdateMenuActivationByLevelEvent = new(), SendBuyRentalBagEvent = new();

    /// <summary>What is added to strength, agility, stamina and intelligence.</summary>
    public readonly Signal<int, int, int, int> ChangeStats = new();

    /// <summary>With the locked slot that the player has chosen.</summary>
    public readonly Signal<int> ExtendSlots = new();

    /// <summary>The tutorial leads the player through the pages.</summary>
    public bool IsTutorial { get; set; }

    /// <summary>Makes a window's own copy, which is hidden until a page opens and ends with the window.</summary>
    /// <param name="parent">for a window whose model would lie over its children: the upper canvas.</param>
    public static PopupCharacterPopupControl Create(SceneObject window, SceneObject parent = null)
    {
        var made = Config.LoadBundleAsset<SceneObject>("gui_popupcharacter", Template).Copy(parent == null ? window : parent);
        (made.Name, made.Active) = (Template, false);
        if (parent != null) window.Add<Annex>().Outside = made;
        return made.Get<PopupCharacterPopupControl>();
    }

    void ShowPage(SceneObject page)
    {
        Object.Active = page.Active = true;
        Object.MoveLast();
        page.MoveLast();
    }

    /// <summary>Whatever else the player has opened meanwhile stays.</summary>
    void HidePage(SceneObject page)
    {
        page.Active = false;
        Object.Active = Object.Children.Any(other => other.Active);
    }
}
