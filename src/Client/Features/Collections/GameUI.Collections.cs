namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseCollectionPopup() => NotBuilt();
    public void CloseExchangeEssencePopup() => NotBuilt();
    public void OnCloseCollectionPopup() => NotBuilt();
    public void OnCloseExchangeEssencePopup() => NotBuilt();
    public void OpenExchangeEssencePopup() => NotBuiltWindow();
    public void OpenCollectionPopup(int idx) => NotBuiltWindow();
}
