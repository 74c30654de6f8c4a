namespace Zererizoz.Client;

/// <summary>The shop of wishes.</summary>
public sealed partial class PopupGachaShopControl : Behaviour, IBagWindow
{
    public BagHost Host => BagHost.GachaShop;

    public void UpdateInventorySlotAll() => NotBuilt();
    public void OnPickItem() => NotBuilt();
    public void OnPick1xItem() => NotBuilt();
    public void TurnOverCardFromOut(SceneObject trnfCard, bool bUnique) => NotBuilt();
    public void ClosePopupItemBox() => NotBuilt();
    public int GetSelectedInventorySlotCount() => NotBuilt<int>();
    public void ChangePickButton(int nCategoryId) => NotBuilt();
}
