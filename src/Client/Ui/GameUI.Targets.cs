namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseCouponPopup() => NotBuilt();
    public void CloseStatuePopup() => NotBuilt();
    public void CloseTargetInfo() => NotBuilt();
    public void CloseTargetPlayerInfo() => NotBuilt();
    public void CloseTargetPlayerMenu() => NotBuilt();
    public void InitNpcBuffPopup() => NotBuilt();
    public void OnCloseLuxuryMarketPopup() => NotBuilt();
    public void OnPraiseStatueHandler(int statueType, int nType) => NotBuilt();
    public void OpenNpcBuffPopup() => NotBuiltWindow();
    public void OpenPlayerTrading() => NotBuilt();
    public void OpenQuestPopup(int type) => NotBuiltWindow();
    public void OpenStatuePopup(int type) => NotBuiltWindow();
    public void OpenTargetInfo(int nAccountId, long lnMonsterInstanceId, string sName, int nLvl, int nMaxHp, int nCurHp) => NotBuilt();
    public void OpenTargetPlayerMenu() => NotBuilt();
    public void OpenTargetPlayerInfo(object accountHero) => NotBuilt();
    public void UpdateTargetHp(int nAccountId, long lnInstanceId, int nLvl, int nCurHp, int nMaxHp) => NotBuilt();
    public void UpdateTargetPlayerHp(int nLvl, int nCurHp, int nMaxHp) => NotBuilt();
}
