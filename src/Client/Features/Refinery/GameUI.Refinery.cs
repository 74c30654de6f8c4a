namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupRefineryControl> RefineryWindow = new("gui_refinery", "PanelPopupRefinery", Popup.Refinery) { IsNotBuilt = true };

    public void CloseRefineryPopup() => NotBuilt();
    public void OnAcquireMarble() => NotBuilt();
    public void OnCloseRefineryPopup() => NotBuilt();
    public void OnCostumeEquip(int nCostumeId) => NotBuilt();
    public void OnCostumeUnequip() => NotBuilt();
    public void OnCostumeVisibilityChange(bool bVisible) => NotBuilt();
    public void OnDisassembleCostumeTicket(int nSlotNo, int nCnt, bool bIsExtraSlot) => NotBuilt();
    public void OnGoRefinery(int nDv, string sAccountHeroGearId) => NotBuilt();
    public void OnGoUltimateRefinery(int nDv, string sAccountHeroGearId) => NotBuilt();
    public void OnRefineryRefresh() => NotBuilt();
    public void OpenRefineryPopup() => NotBuiltWindow();
    public void SendAcquireVipLevelReward(int nSelectedVip) => NotBuilt();
    public void SendComposeGear(string sMainGearId, string sSubGearId1, string sSubGearId2, bool bOwnFirstUse, int assistantItemId) => NotBuilt();
    public void SendCostumeDisassemble() => NotBuilt();
    public void SendCostumeEquip() => NotBuilt();
    public void SendCostumeUnequip() => NotBuilt();
    public void SendCreateJewel() => NotBuilt();
    public void SendCreateMarble(bool bUseOwn) => NotBuilt();
    public void SendCreateShiningOrichalcum() => NotBuilt();
    public void SendEnchantGear(string sAccountGearId, bool bOwnFristUse, bool bIsProtection, int nAssistantItemId) => NotBuilt();
    public void SendGearAttributeEnchant(string sAccountHeroGearId, bool bOwnFirstUse) => NotBuilt();
    public void SendGearRuneEnchant(string sAccountHeroGearId, int nRuneId, bool bOwnFirstUse) => NotBuilt();
    public void SendInheritGearAttrEnchantLevel() => NotBuilt();
    public void SendInheritGearEnchantLevel() => NotBuilt();
    public void SendInheritGearRune() => NotBuilt();
    public void SetBackground(object transform) => NotBuilt();
    public void ShortCutRefinery(int nCombinationIndex, string accountHeroGearId) => NotBuiltWindow();
    public void ShortCutUltimateRefinery(int nCombinationIndex, string accountHeroGearId) => NotBuilt();
    public void ToggleMainCamera(bool bVisible) => NotBuilt();
    public void UpdateComposeGear(int gearId, bool gearOwned, object changedGearAttributes) => NotBuilt();
    public void UpdateCostumeDisassemble() => NotBuilt();
    public void UpdateCostumeEnchant() => NotBuilt();
    public void UpdateCostumeEquip() => NotBuilt();
    public void UpdateCostumeTicketDisassemble() => NotBuilt();
    public void UpdateCostumeUnequip() => NotBuilt();
    public void UpdateCostumeVisibilityChange() => NotBuilt();
    public void UpdateCreateJewel() => NotBuilt();
    public void UpdateCreateMarble(bool success) => NotBuilt();
    public void UpdateCreateShiningOrichalcum() => NotBuilt();
    public void UpdateEnchantGear(int gearEnchantLevel, bool gearOwned, bool success) => NotBuilt();
    public void UpdateEssenceExchangeContinentInit() => NotBuilt();
    public void UpdateEssenceExchangeNextRound() => NotBuilt();
    public void UpdateEssenceExchangeRoundRewardReceive() => NotBuilt();
    public void UpdateGearAttributeEnchant() => NotBuilt();
    public void UpdateGearRuneEnchant(bool bSuccess) => NotBuilt();
    public void UpdateInheritGearAttrEnchantLevel(int nExtractionGearAttrEnchantLevel, int nInheritGearAttrEnchantLevel, bool bOwned, bool bSuccess) =>
        NotBuilt();
    public void UpdateInheritGearEnchantLevel(int nExtractionEnchantLevel, int nExtractionAwakeningLevel,
        int nInheritEnchantLevel, int nInheritAwakeningLevel, bool bOwned, bool bSuccess) => NotBuilt();
    public void UpdateInheritGearRune(object extractionGearRunes, object inheritGearRunes, bool inheritGearOwned, bool bSuccess) => NotBuilt();
    public void UpdateUltimateAwakeGear(int gearUltimateAwakeningLevel, bool gearOwned, bool success) => NotBuilt();
}
