/*
 * Opens and closes the growth guide, both through the one window description in GrowthWindow.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupGrowthControl> GrowthWindow = new("gui_growth", "PanelPopupGrowth", Popup.Growth);

    public void OpenGrowthPopup() => Open(GrowthWindow);
    public void OnCloseGrowthPopup() => OnClose(GrowthWindow);
}
