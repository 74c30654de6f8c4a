namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseExchangeEssencePopup() => NotBuilt();
    public void OnCloseExchangeEssencePopup() => NotBuilt();
    public void OpenExchangeEssencePopup() => NotBuiltWindow();
}
