namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ResponseComposeGear(ComposeGearResponseBody body) => NotBuilt();
    public void ResponseCreateJewel(CreateJewelResponseBody body) => NotBuilt();
    public void ResponseCreateMarble(CreateMarbleResponseBody body) => NotBuilt();
    public void ResponseCreateShiningOrichalcum(CreateShiningOrichalcumResponseBody body) => NotBuilt();
    public void ResponseEnchantGear(EnchantGearResponseBody body) => NotBuilt();
    public void ResponseGearAttributeEnchant(GearAttributeEnchantResponseBody body) => NotBuilt();
    public void ResponseGearRuneEnchant(GearRuneEnchantResponseBody body) => NotBuilt();
    public void ResponseInheritGearAttrEnchantLevel(InheritGearAttrEnchantLevelResponseBody body) => NotBuilt();
    public void ResponseInheritGearAttrEnchantLevel(InheritGearAttrEnchantLevelbyDiaResponseBody body) => NotBuilt();
    public void ResponseInheritGearEnchantLevel(InheritGearEnchantLevelResponseBody body) => NotBuilt();
    public void ResponseInheritGearEnchantLevel(InheritGearEnchantLevelbyDiaResponseBody body) => NotBuilt();
    public void ResponseInheritGearRune(InheritGearRuneResponseBody body) => NotBuilt();
    public void ResponseInheritGearRune(InheritGearRunebyDiaResponseBody body) => NotBuilt();
    public void SendComposeGear(string sMainGearId, string sSubGearId1, string sSubGearId2, bool bOwnFirstUse, int assistantItemId) => NotBuilt();
    public void SendCreateJewel() => NotBuilt();
    public void SendCreateMarble(bool bUseOwned) => NotBuilt();
    public void SendCreateShiningOrichalcume() => NotBuilt();
    public void SendEnchantGear(int gearId, object ownFirstUse, bool isProtection, int assistantItemId) => NotBuilt();
    public void SendGearAttributeEnchant(string sAccountHeroGearId, bool bOwnFirstUse) => NotBuilt();
    public void SendGearRuneEnchant(string sAccountHeroGearId, int nRuneId, bool bOwnFirstUse) => NotBuilt();
    public void SendInheritGearAttrEnchantLevel() => NotBuilt();
    public void SendInheritGearEnchantLevel(string sExtractionGearId, string sInheritGearId, bool bOwned, bool bUseDia) => NotBuilt();
    public void SendInheritGearRune() => NotBuilt();
}

sealed class ComposeGearHandler(GameUIController ui) : ReplyHandler<ComposeGearResponseBody>(
    ui.ResponseComposeGear, refused: Toasts((101, "A22_TXT_039"), (102, "A03_TXT_518")), log: "GameUIController");
