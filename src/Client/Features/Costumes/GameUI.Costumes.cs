namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <summary>Asks before material is used that could be traded.</summary>
    public void OnCostumeEnchant(int nCostumeId)
    {
        if (Hero.HeroCostumeList.Find(static owned => owned.CostumeId, nCostumeId) is not { } costume) return;
        int material = costume.Costume.CostumeType.MaterialItemId;
        if (costume.GetCostumeLevel(costume.Level + 1) is not { MaterialItemCount: var needed }) Refuse("A37_TXT_016");
        else if (Hero.GetItemCount(material) < needed) Refuse("A37_TXT_017");
        else AskIf(Hero.GetItemCount(material, owned: true) < needed, "A37_TXT_021", "A37_BTN_006", "A37_BTN_007", () => SendCostumeEnchant(nCostumeId));
    }

    public void SendCostumeEnchant(int nCostumeId) => _controller.SendCostumeEnchant(nCostumeId);

    public void OnDisassembleCostume(int nCostumeId) => NotBuilt();
    public void OpenCostumePopup() => NotBuiltWindow();
    public void ResponseCostumeCollectionApply() => NotBuilt();
    public void ResponseCostumeCollectionShuffle(int nCollectionId) => NotBuilt();
    public void SendCostumeCollectionApply(int nCostumeCollectionId, bool bCollectionFinish) => NotBuilt();
    public void SendCostumeCollectionShuffle() => NotBuilt();
    public void SendCostumeProductBuy(int nMasterId, int nProductId) => NotBuilt();
    public void SendCostumeTicketDisassemble() => NotBuilt();
    public void SendCostumeVisibilityChange() => NotBuilt();
    public void UpdatePickTenCostume(PickTenCostumeResponseBody body) => NotBuilt();
}
