namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseCollectionPopup() => NotBuilt();
    public void CloseExchangeEssencePopup() => NotBuilt();
    public void CloseIllustratedPopup() => NotBuilt();
    public void OnCloseCollectionPopup() => NotBuilt();
    public void OnCloseExchangeEssencePopup() => NotBuilt();
    public void OnCloseIllustratedPopup() => NotBuilt();
    public void OpenExchangeEssencePopup() => NotBuiltWindow();
    public void OpenIllustedPopup() => NotBuiltWindow();
    public void SendSubmitMonsterEssence(int id) => NotBuilt();
    public void UpdateSubmitMonsterEssence(List<MonsterBook> changedPages) => NotBuilt();
    public void OpenCollectionPopup(int idx) => NotBuiltWindow();
}
