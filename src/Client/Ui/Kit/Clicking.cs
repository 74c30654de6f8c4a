namespace Zererizoz.Client;

/// <summary>On a window's root it lets all buttons and toggles sound, also those of pages and dialogs that join the window later.</summary>
public sealed partial class Clicking : Behaviour
{
    /// <summary>The window's own close button makes no sound.</summary>
    [Setting] public bool ClosesQuietly { get; set; }

    protected override void Wake() => App.Ui.Clicked.On(this, Sound);

    void Sound(SceneObject clicked)
    {
        if (Ui == null || clicked.GetInParents<Clicking>() != this || clicked.Get<Control>() is not { IsUsable: true } control) return;
        if (ClosesQuietly && clicked == Object.Find("PopupBackground/ButtonClose")) return;
        if (control is Button) Ui.PlaySound("BTN");
        else if (control is Toggle) Ui.PlaySound("CHK");
    }
}
