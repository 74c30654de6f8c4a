namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseGemCreate(Body body) => NotBuilt();
    public void ResponseGemExtract(Body body) => NotBuilt();
    public void ResponseUltimateGearEnchant(UltimateGearEnchantResponseBody body) => NotBuilt();
    public void ResponseUltimateGearEnchantResultSave(UltimateGearEnchantResultSaveResponseBody body) => NotBuilt();
    public void SendCreateGem(int nItemId, bool bUseOwn) => NotBuilt();
    public void SendGemExtract() => NotBuilt();
    public void SendUltimateGearEnchant(string sAccountHeroGearID, bool bUseOwn, bool bUseGold) => NotBuilt();
    public void SendUltimateGearEnchantResultSave(string sAccountHeroGearID, object changedAttributes) => NotBuilt();
    public void SendUltimateGearGemEnchant(string sAccountHeroGearID, int nUltimateGemId, bool bOwnFirstUse) => NotBuilt();
    public void UpdateUltimateGearGemEnchant(UltimateGearGemEnchantResponseBody body) => NotBuilt();
}
