namespace Zererizoz.Client;

/// <summary>Tells whoever has made a hero before the server opens when that will be.</summary>
public sealed partial class EarlyCreationPanel : StartPanel
{
    [Child("BeforeHandCreateablePopup/Scroll View/Viewport/Text")] Text message;
    [Child("BeforeHandCreateablePopup/Button1")] Button toLobby;
    [Child("BeforeHandCreateablePopup/Button2")] Button toEvent;

    protected override void Wake()
    {
        var opening = ServerDate.Parse(Config.SelectedServerOpenTime);
        message.Content = Say("A43_TXT_001", $"{opening:MM}", $"{opening:dd}", $"{opening:HH}", $"{opening:mm}");
        toLobby.Clicked.On(this, View.CharacterSelect_Close);
        toEvent.Clicked.On(this, () => View.OpenPage("beforehandCreateUrl"));
    }
}
