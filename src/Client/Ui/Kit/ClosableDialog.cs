namespace Zererizoz.Client;

/// <summary>A dialog in the common frame. Its cross hides it, and it stays for the next time.</summary>
public abstract partial class ClosableDialog : Behaviour
{
    [Child("PopupBackground/ButtonClose")] Button close;

    protected override void Wake() => close.Does(Hide);

    public void Hide() => Object.Active = false;
}
