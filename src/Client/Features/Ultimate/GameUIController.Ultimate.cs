namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseGemCreate(Body body) => NotBuilt();
    public void ResponseGemExtract(Body body) => NotBuilt();
    public void ResponseUltimateAwakeGear(Body body) => NotBuilt();
    public void ResponseUltimateComposeGear(Body body) => NotBuilt();
    public void ResponseUltimateGearEnchant(UltimateGearEnchantResponseBody body) => NotBuilt();
    public void ResponseUltimateGearEnchantResultSave(UltimateGearEnchantResultSaveResponseBody body) => NotBuilt();
    public void ResponseUltimateGearNormalEnchant(UltimateGearNormalEnchantResponseBody body) => NotBuilt();
    public void SendCreateGem(int nItemId, bool bUseOwn) => NotBuilt();
    public void SendGemExtract() => NotBuilt();
    public void SendUltimateAwakeGear(string sGearAccountId, bool bOwnFirstUse, int nAssistantItemId) => NotBuilt();
    public void SendUltimateComposeGear(string sMainGearId, string sSubGearId1, string sSubGearId2,
        bool bOwnFirstUse, int assistantItemId, bool isProtectionUse) => NotBuilt();
    public void SendUltimateGearEnchant(string sAccountHeroGearID, bool bUseOwn, bool bUseGold) => NotBuilt();
    public void SendUltimateGearEnchantResultSave(string sAccountHeroGearID, object changedAttributes) => NotBuilt();
    public void SendUltimateGearGemEnchant(string sAccountHeroGearID, int nUltimateGemId, bool bOwnFirstUse) => NotBuilt();
    public void SendUltimateGearNoramlEnchant(string sTargetGearId, string sMaterialGearId, int nSubMaterialItemId, bool bUseOwn) => NotBuilt();
    public void UltimateEnchantFailMessage() => NotBuilt();
    public void UpdateUltimateGearGemEnchant(UltimateGearGemEnchantResponseBody body) => NotBuilt();
}
