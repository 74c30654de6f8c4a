namespace Zererizoz.Client;

public partial class GameUIController
{
    public void MovePrevScene() => NotBuilt();
    public void ResponseAccountPreferencesSetting() => NotBuilt();
    public void ResponseGamePreferencesSetting() => NotBuilt();
    public void ResponseLootingBattleSetting() => NotBuilt();
    public void SendAccountPreferencesSetting(object list) => NotBuilt();
    public void SendGamePreferencesSetting(int nType, bool bValue) => NotBuilt();
    public void SendLootingBattleSetting(object list) => NotBuilt();
}
