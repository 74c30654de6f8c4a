namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void GotoLogin() => NotBuilt();
    public void OnClosePackagePopup() => NotBuilt();
    public void ReStatrt(string sState) => NotBuilt();
    public void Reconnect() => NotBuilt();
    public void ReconnectForPurchase() => NotBuilt();
    public void StartAutoReconnect() => NotBuilt();
    public void StartServerLogin() => NotBuilt();
    public void UpdateCharacter() => NotBuilt();
}
