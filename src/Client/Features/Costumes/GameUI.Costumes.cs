namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void OnDisassembleCostume(int nCostumeId) => NotBuilt();
    public void OpenCostumePopup() => NotBuiltWindow();
    public void ResponseCostumeCollectionApply() => NotBuilt();
    public void ResponseCostumeCollectionShuffle(int nCollectionId) => NotBuilt();
    public void SendCostumeCollectionShuffle() => NotBuilt();
    public void SendCostumeProductBuy(int nMasterId, int nProductId) => NotBuilt();
    public void SendCostumeTicketDisassemble() => NotBuilt();
    public void SendCostumeVisibilityChange() => NotBuilt();
    public void UpdatePickTenCostume(PickTenCostumeResponseBody body) => NotBuilt();
}
