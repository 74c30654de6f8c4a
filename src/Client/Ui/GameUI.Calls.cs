namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void SelectCharacterMenu(int nDv) => NotBuilt();
    public void UpdateKilledMonster(int type) => NotBuilt();
}
