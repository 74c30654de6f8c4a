namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseGrowthPopup(bool bCamAct) => NotBuilt();
    public void OnCloseGrowthPopup() => NotBuilt();
    public void OpenGrowthPopup() => NotBuiltWindow();
}
