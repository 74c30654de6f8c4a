namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseFlashSalePackagePopup() => NotBuilt();
    public void ClosePickEventPopup() => NotBuilt();
    public void CloseSpecialEventPopup() => NotBuilt();
    public void OnClosePickEventPopup() => NotBuilt();
    public void OpenEventCouponPopup() => NotBuiltWindow();
    public void OpenPickEventPopup() => NotBuiltWindow();
    public void OpenSpecialEventPopup() => NotBuiltWindow();
    public void ReceiveBossSlayerEventInfo(BossSlayerEventInfoResponseBody body) => NotBuilt();
    public void ReceiveBossSlayerEventRewardReceive(bool isRewarded) => NotBuilt();
    public void ReceiveChargeMasterEventInfo(ChargeMasterEventInfoResponseBody body) => NotBuilt();
    public void ReceiveChargeMasterEventRewardReceive(bool isRewarded) => NotBuilt();
    public void ReceiveConsumeMasterEventInfo(ConsumeMasterEventInfoResponseBody body) => NotBuilt();
    public void ReceiveConsumeMasterEventRewardReceive(bool isRewarded) => NotBuilt();
    public void ReceiveDungeonKingEventClearCountChanged() => NotBuilt();
    public void ReceiveDungeonKingEventRewardReceive(bool isSucceeded) => NotBuilt();
    public void ReceiveFirstChargeEventRewardReceive(bool isSucceeded) => NotBuilt();
    public void ReceiveLevelUpPackageEventRewardReceive(bool flag) => NotBuilt();
    public void ReceiveLuckyBagAcquired() => NotBuilt();
    public void ReceiveLuckyBagEventRewardReceive(bool isSucceeded) => NotBuilt();
    public void ReceiveSuperCashbackEventInfo(SuperCashbackEventInfoResponseBody body) => NotBuilt();
    public void SendDungeonKingEventRewardReceive(object entryID) => NotBuilt();
    public void SendFirstChargeEventRewardReceive(object entryID) => NotBuilt();
    public void SendLevelUpPackageEvent2RewardReceive(object entryID) => NotBuilt();
    public void SendLevelUpPackageEvent3RewardReceive(object entryID) => NotBuilt();
    public void SendLevelUpPackageEventRewardReceive(object entryID) => NotBuilt();
    public void SendLuckyBagEventRewardReceive(object entryID) => NotBuilt();
    public void SendPackageProductList() => NotBuilt();
    public void SendPickEventInfo() => NotBuilt();
    public void UpdateFlashSalePackagePopup() => NotBuilt();
    public void UpdateLuckybagEventInfo(LuckyBagEventInfoResponseBody response) => NotBuilt();
    public void UpdatePickEventInfo() => NotBuilt();
    public void UpdateSpecialEventPopup() => NotBuilt();
}
