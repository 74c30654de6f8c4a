namespace Zererizoz.Client;

// What events put on the play screen.
public sealed partial class GameUI
{
    [Child(".")] public EventIcons EventIcons { get; private set; }

    // --- Called by name only ---

    public void OnEventClickHandler() => EventIcons.OpenEventPage();
    public void OpenBannerPopup() => EntryBanners.OpenBannerPopup();
}
