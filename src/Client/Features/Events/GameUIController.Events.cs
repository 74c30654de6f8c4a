namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ReceiveAccumulateChargeRewardReceive() => NotBuilt();
    public void ReceiveAccumulateConsumeRewardReceive() => NotBuilt();
    public void ReceiveBossSlayerEventInfo(BossSlayerEventInfoResponseBody body) => NotBuilt();
    public void ReceiveBossSlayerEventRewardReceive(BossSlayerEventRewardReceiveResponseBody body) => NotBuilt();
    public void ReceiveChargeMasterEventInfo(ChargeMasterEventInfoResponseBody body) => NotBuilt();
    public void ReceiveChargeMasterEventRewardReceive(ChargeMasterEventRewardReceiveResponseBody body) => NotBuilt();
    public void ReceiveConsumeMasterEventInfo(ConsumeMasterEventInfoResponseBody body) => NotBuilt();
    public void ReceiveConsumeMasterEventRewardReceive(ConsumeMasterEventRewardReceiveResponseBody body) => NotBuilt();
    public void ReceiveContinuationChargeRewardReceive(ContinuationChargeRewardReceiveResponseBody body) => NotBuilt();
    public void ReceiveDailyChargeRewardReceive() => NotBuilt();
    public void ReceiveFirstChargeEventRewardReceive(FirstChargeEventRewardReceiveResponseBody body) => NotBuilt();
    public void ReceiveLevelUpMasterEventEntryRewardReceive(LevelUpMasterEventEntryRewardReceiveResponseBody body) => NotBuilt();
    public void ReceiveLevelUpMasterEventInfo(LevelUpMasterEventInfoResponseBody body) => NotBuilt();
    public void ReceiveLuckyBagAcquired(SEBLuckyBagAcquiredEventBody body) => NotBuilt();
    public void ReceiveLuckyBagEventRewardReceive(LuckyBagEventRewardReceiveResponseBody body) => NotBuilt();
    public void ReceiveSuperCashbackEventInfo(SuperCashbackEventInfoResponseBody body) => NotBuilt();
    public void ReceiveSuperCashbackEventRewardReceive(SuperCashbackEventRewardReceiveResponseBody body) => NotBuilt();
    public void ResponseActivateNewServerEvent(NewServerEventActivateResponseBody response) => NotBuilt();
    public void ResponseCouponInfo(CouponInfoResponseBody response) => NotBuilt();
    public void ResponseCouponInfo() => NotBuilt();
    public void ResponseLuckybagEventInfo(Body response) => NotBuilt();
    public void ResponseNewServerEventRewardReceive(NewServerEventRewardReceiveResponseBody response) => NotBuilt();
    public void SendActivateNewServerEvent() => NotBuilt();
    public void SendBossSlayerEventInfo() => NotBuilt();
    public void SendBossSlayerEventRewardReceive(int entryId) => NotBuilt();
    public void SendChargeMasterEventInfo() => NotBuilt();
    public void SendChargeMasterEventRewardReceive(int entryId) => NotBuilt();
    public void SendConsumeMasterEventInfo() => NotBuilt();
    public void SendConsumeMasterEventRewardReceive(int entryId) => NotBuilt();
    public void SendContinuationChargeRewardReceive(object entryID) => NotBuilt();
    public void SendFirstChargeEventRewardReceive() => NotBuilt();
    public void SendLevelUpMasterEventEntryRewardReceive(int entryId) => NotBuilt();
    public void SendLevelUpMasterEventInfo() => NotBuilt();
    public void SendLuckyBagEventRewardReceive(object entryID) => NotBuilt();
    public void SendLuckybagEventInfo() => NotBuilt();
    public void SendNewServerEventRewardReceive(int nDay) => NotBuilt();
    public void SendSuperCashbackEventInfo() => NotBuilt();
    public void SendSuperCashbackEventRewardReceive(int entryId) => NotBuilt();
    public void SendVipPointEventInfo() => NotBuilt();
}
