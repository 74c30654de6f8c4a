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
    public void OpenGetWayPopup(ShortageItem shortage, Action closeCaller) => NotBuiltWindow();
    public void OpenGetWayPopup(object shortage, SceneObject trnfCallPopup) => NotBuiltWindow();
    public void OpenIllustedPopup() => NotBuiltWindow();
    public void SendSubmitMonsterEssence(int id) => NotBuilt();
    public void TurnIllustButton(bool bVisible) => NotBuilt();
    public void UpdateSubmitMonsterEssence(List<MonsterBook> changedPages) => NotBuilt();
    public void OpenCollectionPopup(int idx) => NotBuiltWindow();
}
