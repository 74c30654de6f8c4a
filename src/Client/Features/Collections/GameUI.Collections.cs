namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseCollectionPopup() => NotBuilt();
    public void CloseExchangeEssencePopup() => NotBuilt();
    public void CloseIllustratedPopup() => NotBuilt();
    public void OnCloseCollectionPopup() => NotBuilt();
    public void OnCloseExchangeEssencePopup() => NotBuilt();
    public void OnCloseIllustratedPopup() => NotBuilt();
    public void OpenExchangeEssencePopup() => NotBuilt();
    public void OpenGetWayPopup(object shortage, SceneObject trnfCallPopup) => NotBuilt();
    public void OpenIllustedPopup() => NotBuilt();
    public void SendSubmitMonsterEssence(int id) => NotBuilt();
    public void TurnIllustButton(bool bVisible) => NotBuilt();
    public void UpdateSubmitMonsterEssence(object monsterbook) => NotBuilt();
}
