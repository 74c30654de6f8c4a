namespace Zererizoz.Client;

// What events put on the play screen.
public sealed partial class GameUI
{
    public void OpenBannerPopup() => EntryBanners.OpenBannerPopup();

    [Child(".")] public EventIcons EventIcons { get; private set; }
    public void UpdatePickEventButton(int nEventId) => EventIcons.UpdatePickEventButton(nEventId);
    public void OnEventClickHandler() => EventIcons.OpenEventPage();
}
