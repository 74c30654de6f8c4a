using System.Numerics;

namespace Zererizoz.Client;

// The pieces of the HUD that belong to no single feature, and what the game tells them.
public sealed partial class GameUI
{
    [Child(".")] public WarningButtons WarningButtons { get; private set; }
    [Child(".")] public WorldTouches WorldTouches { get; private set; }
    [Child(".")] public StatusMeter StatusMeter { get; private set; }

    [Child(".")] public HeroCorner HeroCorner { get; private set; }
    public void SetVIPLevel() => HeroCorner.SetVIPLevel();
    public void SetLevel() => HeroCorner.SetLevel();
    public void SetCharacterName() => HeroCorner.SetCharacterName();
    public void SetCharacterImage() => HeroCorner.SetCharacterImage();
    public void SetFP() => HeroCorner.SetFP();
    public void SetExperience() => HeroCorner.SetExperience();
    public void SetPartyMemberCount() => HeroCorner.SetPartyMemberCount();
    public void SetHP() => HeroCorner.SetHP();
    public void SetBattlePower() => HeroCorner.SetBattlePower();

    [Child(".")] public MenuMarks MenuMarks { get; private set; }
    public void TurnPostButton(bool bVisible) => MenuMarks.TurnPostButton(bVisible);
    public void SetVisibleNewServerEventRewardable() => MenuMarks.SetVisibleNewServerEventRewardable();
    public void UpdateIllustButton() => MenuMarks.UpdateIllustButton();
    public void UpdateAssignmentButton() => MenuMarks.UpdateAssignmentButton();
    public void UpdateTogglesMark() => MenuMarks.UpdateTogglesMark();
    public void CheckLimitedPickEventAvailable() => MenuMarks.CheckLimitedPickEventAvailable();
    public void UpdateDungeonNotice() => MenuMarks.UpdateDungeonNotice();
    public void UpdateTrainingNotice() => MenuMarks.UpdateTrainingNotice();

    [Child(".")] public HudMenus HudMenus { get; private set; }
    public void ShowRightBottomTownMenu(bool bVisible) => HudMenus.ShowRightBottomTownMenu(bVisible);
    public void ShowRightBottomBattleMenu(bool bVisible) => HudMenus.ShowRightBottomBattleMenu(bVisible);
    public void CloseRightBottomMenu() => HudMenus.CloseRightBottomMenu();
    public void ShowAutoPlayerButton(bool bVisible) => HudMenus.ShowAutoPlayerButton(bVisible);
    public void ShowRightTopMenu(bool bVisible) => HudMenus.ShowRightTopMenu(bVisible);
    public void ShowLeftTopMenu(bool bShow) => HudMenus.ShowLeftTopMenu(bShow);
    public void SetActionButton(int nId) => HudMenus.SetActionButton(nId);
    public void SetVisibleNewServerEventButton(bool bVisible) => HudMenus.SetVisibleNewServerEventButton(bVisible);
    public void UpdateAdvanceQuestButton() => HudMenus.UpdateAdvanceQuestButton();

    [Child(".")] public Overheads Overheads { get; private set; }
    public void UpdatePlayerHUD() => Overheads.UpdatePlayerHUD();
    public SceneObject CreateHUD(int nAccountHeroId) => Overheads.CreateHUD(nAccountHeroId);
    public SceneObject CreateNPCHUD() => Overheads.CreateNPCHUD();
    public SceneObject DisplayHUDText(Vector3 position, string sType, string sText) => Overheads.DisplayHUDText(position, sType, sText);
    public void PlayerDisplayHUDText(Vector3 position, string sType, string sText) => Overheads.PlayerDisplayHUDText(position, sType, sText);

    [Child(".")] public TargetPanels TargetPanels { get; private set; }
    public void OpenTargetInfo(int nAccountId, long lnMonsterInstanceId, string sName, int nLvl, int nMaxHp, int nCurHp) =>
        TargetPanels.OpenTargetInfo(nAccountId, lnMonsterInstanceId, sName, nLvl, nMaxHp, nCurHp);
    public void UpdateTargetHp(int nAccountId, long lnInstanceId, int nLvl, int nCurHp, int nMaxHp) =>
        TargetPanels.UpdateTargetHp(nAccountId, lnInstanceId, nLvl, nCurHp, nMaxHp);
    public void CloseTargetInfo() => TargetPanels.CloseTargetInfo();
    public void UpdateTargetPlayerHp(int nAccountId, int nLvl, int nCurHp, int nMaxHp) => TargetPanels.UpdateTargetPlayerHp(nAccountId, nLvl, nCurHp, nMaxHp);
    public void CloseTargetPlayerInfo() => TargetPanels.CloseTargetPlayerInfo();
}
