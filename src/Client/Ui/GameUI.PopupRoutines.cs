namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void OnCostumeEnchant(int nCostumeId) => NotBuilt();
    public void OnExtendSlots(int nDv, int nSlotNo) => NotBuilt();
    public void OnExtendWarehouseSlots(int nSlotNo) => NotBuilt();
    public void OnSplitHeroItem() => NotBuilt();
    public void OpenBannerPopup() => NotBuilt();
    public void ResponseAdvertisementRewardReceive(int nContentId) => NotBuilt();
    public void ResponsePurchaseSpecialPass(int nEventId) => NotBuilt();
    public void RetryPurchase() => NotBuilt();
    public void SendAdvertisementStart(int nContentId) => NotBuilt();
    public void SendBeadEnchant(string accountHeroBeadId, object materialList) => NotBuilt();
    public void SendBeadSocketExtend(int nSocketId, int nTraditionId) => NotBuilt();
    public void SendCostumeCollectionApply(int nCostumeCollectionId, bool bCollectionFinish) => NotBuilt();
    public void SendDailyAccessGetReward(object accessTime) => NotBuilt();
    public void SendDailyBenefitProductPurchase(int nProductId) => NotBuilt();
    public void SendEssenceExchangeRoundRewardReceive(int nContinentId, int nRound) => NotBuilt();
    public void SendMountAdditionalEnchant(int nEnchantId, int nRequiredGold) => NotBuilt();
    public void SendPetCollectionActivate(int nPetCollectionId) => NotBuilt();
    public void SendPetSlotExtend(int nSlotId) => NotBuilt();
    public void SendPickGacha(int nCategoryId, int nPickMethod) => NotBuilt();
    public void UpdateAccountHeroAdvance() => NotBuilt();
    public void UpdatePackageProductList(object list, int nDv) => NotBuilt();
}
