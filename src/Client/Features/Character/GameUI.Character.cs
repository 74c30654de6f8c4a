namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupCharacterControl> CharacterWindow = new("gui_popupcharacter", "PanelPopupCharacter", Popup.Character) { IsNotBuilt = true };

    public PopupCharacterControl m_popCharcCtrl => Find(CharacterWindow);

    public void OpenCharacterPopup(int nDv) => Open(CharacterWindow, _ => SetPopupPage((int)Popup.Character + nDv));
    public void OnCloseCharacterPopup() => OnClose(CharacterWindow);
    public void CloseCharacterPopup() => Close(CharacterWindow);

    public void ChangeEnchantItemCount() => NotBuilt();
    public void GoHonor() => NotBuilt();
    public void NextFameTrophyActivate(int trophyId, int switchId, int entryId) => NotBuilt();
    public void NextTrophyActivate(int trophyId, int switchId, int entryId) => NotBuilt();
    public void OnAcquireTradition() => NotBuilt();
    public void OnEnchantMountHandler(object mount) => NotBuilt();
    public void OnEvolveMountHandler(object mount) => NotBuilt();
    public void OnLevelUpSkill(object accountHeroSkill) => NotBuilt();
    public void ResponseEnchantAchieveTrophy() => NotBuilt();
    public void ResponseEnchantFameTrophy() => NotBuilt();
    public void SelectCharacterMenu(int nDv) => NotBuilt();
    public void SendAchieveTrophyEnchant() => NotBuilt();
    public void SendAcquireAchieve() => NotBuilt();
    public void SendAcquireFame() => NotBuilt();
    public void SendFameTrophyEnchant(int nEnchantItemUseCount) => NotBuilt();
    public void ShowBottomMenu(bool bVisible) => NotBuilt();
    public void UpdateAcquireAchieve() => NotBuilt();
    public void UpdateAcquireConstellationStep(int nStep) => NotBuilt();
    public void UpdateAcquireFame() => NotBuilt();
    public void UpdateAcquireTradition() => NotBuilt();
    public void UpdateEnchantMount(bool isLevelUp, bool isJackpot) => NotBuilt();
    public void UpdateEvolveMount(bool isTierUp, bool isJackpot) => NotBuilt();
    public void UpdateFameTrophyImage(int trophyId, int switchId, int entryId) => NotBuilt();
    public void UpdateGearSkillDegreeChangedEvent(bool bChg) => NotBuilt();
    public void UpdateTrophyImage(int trophyId, int switchId, int entryId) => NotBuilt();
}
