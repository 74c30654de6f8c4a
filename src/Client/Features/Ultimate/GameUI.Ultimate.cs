namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupUltimateRefineryControl> UltimateRefineryWindow = new("gui_refinery", "PanelPopupUltimateRefinery", Popup.UltimateRefinery)
    {
        IsNotBuilt = true,
    };

    public PopupUltimateRefineryControl m_popUltimateRefineryCtrl => Find(UltimateRefineryWindow);

    public void CloseAdvanceQuestPopup() => NotBuilt();
    public void CloseUltimateRefineryPopup() => NotBuilt();
    public void OnCloseAdvanceQuestPopup() => NotBuilt();
    public void OnCloseUltimateRefineryPopup() => NotBuilt();
    public void OpenUltimateRefineryPopup() => NotBuiltWindow();
    public void SendAccountHeroAdvance(int nAdvanceHeroId) => NotBuilt();
    public void SendAccountHeroAdvanceQuestReceive(int nAdvanceQuestId) => NotBuilt();
    public void SendCreateGem(int nItemId, bool bUseOwn) => NotBuilt();
    public void SendGemExtract(object list) => NotBuilt();
    public void SendUltimateAwakeGear() => NotBuilt();
    public void SendUltimateComposeGear(string sMainGearId, string sSubGearId1, string sSubGearId2,
        bool bOwnFirstUse, int assistantItemId, bool isProtectionUse) => NotBuilt();
    public void SendUltimateGearEnchant(string sAccountHeroGearID, bool bUseOwn, bool bUseGold) => NotBuilt();
    public void SendUltimateGearEnchantResultSave(string sAccountHeroGearID, object changedAttributes) => NotBuilt();
    public void SendUltimateGearGemEnchant(string sAccountHeroGearID, int nUltimateGemId, bool bOwnFirstUse) => NotBuilt();
    public void SendUltimateGearNormalEnchant() => NotBuilt();
    public void UpdateCreateGem(bool success) => NotBuilt();
    public void UpdateGemExtract() => NotBuilt();
    public void UpdateUltimateComposeGear(int nGearId, int nGrade, int nAwakeLevel, bool bOwned, object pdAccountHeroGearAttribute, bool bIsSuccess) =>
        NotBuilt();
    public void UpdateUltimateGearEnchant(object changedAttributes) => NotBuilt();
    public void UpdateUltimateGearEnchantResultSave(object accountHeroGear) => NotBuilt();
    public void UpdateUltimateGearGemEnchant(object accountHeroGear) => NotBuilt();
    public void UpdateUltimateGearNormalEnchant() => NotBuilt();
}
