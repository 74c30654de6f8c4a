namespace Zererizoz.Client;

public static class ClickSounds
{
    /// <summary>Lets all buttons and toggles below an object sound when the player clicks them.</summary>
    /// <remarks>The window's own close button and what lies on pages of cards sound already.</remarks>
    public static void InsertSoundEvents(this SceneObject root, Signal<string> playSound, string sound = "BTN")
    {
        var close = root.Parent != null && root.Parent.Get<Canvas>() != null ? root.Find("PopupBackground/ButtonClose") : null;
        foreach (var control in root.GetInChildren<Control>(hidden: true).Where(control => control is Button or Toggle && control.Object != close))
            if (control.Object.GetInParents<PagedView>() == null) control.Object.Add<PointerTrigger>().Clicked.On(control, _ => playSound.Raise(sound));
    }
}
