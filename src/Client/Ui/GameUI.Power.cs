namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void DisplayBattlePower() => NotBuilt();
    public void SaveCurrentBattlePower() => NotBuilt();
    public void SetBattlePower() => NotBuilt();
    public void UpdatePlayerHUD() => NotBuilt();
    public void SetHP() => NotBuilt();
}
