/*
 * Puts the given text into a popup, punches it briefly as it appears, and passes the confirm press
 * to the view instead of hiding itself.
 */
namespace Zererizoz.Client;

/// <summary>A short message over the hero screens.</summary>
public sealed partial class MessagePanel : StartPanel
{
    [Child("Popup")] SceneObject popup;
    [Child("Popup/Text")] Text message;
    [Child("Popup/ButtonConfirm")] Button confirm;

    protected override void Wake() => confirm.Clicked.On(this, View.MessageLog_Close);

    public void Open(string text)
    {
        IsOpen = true;
        message.Content = text;
        Tween.Punch(popup, new(0.1f), 0.4f, vibrations: 1);
    }
}
