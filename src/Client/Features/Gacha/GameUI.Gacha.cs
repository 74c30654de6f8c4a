namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupGachaShopControl> GachaShopWindow = new("gui_shop", "PanelPopupGachaShop", Popup.GachaMarket) { IsNotBuilt = true };

    public PopupGachaShopControl m_popGachaShopCtrl => Find(GachaShopWindow);

    public bool CheckLimitedPickEventAvailable() => NotBuilt<bool>();
    public void CloseGachaMarketPopup() => NotBuilt();
    public void LimitedPickReward(bool bIsTotalPick, bool bIsNoReward) => NotBuilt();
    public void OnCloseGachaMarketPopup() => NotBuilt();
    public void ResponseLimitedPickInfo(object @event) => NotBuilt();
    public void ResponseLimitedTotalPick(object @event) => NotBuilt();
    public void SendArrangePetInventory() => _controller.SendArrangePetInventory();
    public void SendArrangePickPetWarehouse() => NotBuilt();
    public void SendArrangePickWarehouse() => NotBuilt();
    public void SendLimitedPick(int nEventId) => NotBuilt();
    public void SendLimitedPickInfo(int nEventId) => NotBuilt();
    public void SendLimitedTotalPick(int nEventId) => NotBuilt();
    public void SendPickCostume() => NotBuilt();
    public void SendPickGacha(int nCategoryId, int nPickMethod) => NotBuilt();
    public void SendPickPet(object pickMethod, int categoryId) => NotBuilt();
    public void SendPickPetWarehouseWithdraw(int slotNum) => NotBuilt();
    public void SendPickPointExchangeProductBuy(int productId) => NotBuilt();
    public void SendPickPointExchangeProductBuyCountList() => NotBuilt();
    public void SendPickProduct(object pickMethod, int categoryId) => NotBuilt();
    public void SendPickTenCostume() => NotBuilt();
    public void SendPickTenPet() => NotBuilt();
    public void SendPickTenProduct(object category) => NotBuilt();
    public void SendPickWarehouseWithdrawItem(int itemCount, int nSlotNo) => NotBuilt();
    public void SetReceive() => NotBuilt();
    public void UpdateArrangePickPetWarehouse() => NotBuilt();
    public void UpdatePickCostume(PickCostumeResponseBody body) => NotBuilt();
    public void UpdatePickPet(PickPetResponseBody body) => NotBuilt();
    public void UpdatePickPetWarehouseWithdraw() => NotBuilt();
    public void UpdatePickPointExchangeProductBuy(int productId, DateTime date) => NotBuilt();
    public void UpdatePickPointExchangeProductBuyCountList(PickPointExchangeProductBuyCountListResponseBody body) => NotBuilt();
    public void UpdatePickProduct(object product, int responseCode) => NotBuilt();
    public void UpdatePickTenPet(PickTenPetResponseBody responseBody) => NotBuilt();
    public void UpdatePickTenProduct(object product, int responseCode) => NotBuilt();
    public void UpdatePickWarehouseInvenSlot(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdatePickWarehouseSlot(int nSlotNo) => NotBuilt();
    public void UpdatePickWarehouseSlotAll() => NotBuilt();
    public void UpdatePickWarehouseWithdrawItem(int responseCode) => NotBuilt();
}
