namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ClearGoodsBuffs() => NotBuilt();
    public void MakeBuffItem(SceneObject trnfParnt, int nId, bool bTimer) => NotBuilt();
    public void OnSelectBuffItem(int nId) => NotBuilt();
    public void OpenBuffPopup() => NotBuilt();
    public void SendMoneyBuffUse(int nBuffId) => NotBuilt();
    public void SetBuff(int count) => NotBuilt();
    public void UpdateBuffs() => NotBuilt();
    public void UpdateMoneyBuffUse() => NotBuilt();
}
