namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupUltimateRefineryControl> UltimateRefineryWindow = new("gui_refinery", "PanelPopupUltimateRefinery", Popup.UltimateRefinery)
    {
        IsNotBuilt = true,
    };

    public PopupUltimateRefineryControl m_popUltimateRefineryCtrl => Find(UltimateRefineryWindow);

    public void CloseUltimateRefineryPopup() => NotBuilt();
    public void OnCloseUltimateRefineryPopup() => NotBuilt();
    public void OpenUltimateRefineryPopup() => NotBuiltWindow();
    public void SendCreateGem(int nItemId, bool bUseOwn) => NotBuilt();
    public void SendGemExtract(object list) => NotBuilt();
    public void SendUltimateGearEnchant(string sAccountHeroGearID, bool bUseOwn, bool bUseGold) => NotBuilt();
    public void SendUltimateGearEnchantResultSave(string sAccountHeroGearID, object changedAttributes) => NotBuilt();
    public void SendUltimateGearGemEnchant(string sAccountHeroGearID, int nUltimateGemId, bool bOwnFirstUse) => NotBuilt();
    public void ShortCutUltimateRefinery(int nCombinationIndex, string accountHeroGearId) => NotBuiltWindow();
    public void UpdateCreateGem(bool success) => NotBuilt();
    public void UpdateGemExtract() => NotBuilt();
    public void UpdateUltimateAwakeGear(HeroGear gear, bool bIsSuccess) => NotBuilt();
    public void UpdateUltimateComposeGear(HeroGear gear, bool bIsSuccess) => NotBuilt();
    public void UpdateUltimateGearEnchant(object changedAttributes) => NotBuilt();
    public void UpdateUltimateGearEnchantResultSave(object accountHeroGear) => NotBuilt();
    public void UpdateUltimateGearGemEnchant(object accountHeroGear) => NotBuilt();
}
