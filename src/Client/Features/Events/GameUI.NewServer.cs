namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <summary>One of the events for new servers runs, or can still pay out.</summary>
    static bool IsNewServerEventOn()
    {
        var now = Config.GameConfig.GetCurrentServerTime();
        return IsOn(Config.LevelUpMasterEvent?.StartTime, Config.LevelUpMasterEvent?.RewardEndTime)
            || IsOn(Config.BossSlayerEvent?.StartTime, Config.BossSlayerEvent?.RewardEndTime)
            || IsOn(Config.ChargeMasterEvent?.StartTime, Config.ChargeMasterEvent?.RewardEndTime)
            || IsOn(Config.ConsumeMasterEvent?.StartTime, Config.ConsumeMasterEvent?.RewardEndTime)
            || Config.SuperCashbackEvent?.SuperCashbackEventEntryList.Exists(entry => entry.EventDate.Date == now.Date) == true;

        bool IsOn(DateTime? start, DateTime? end) => start <= now && now <= end;
    }

    public void CloseNewServerEventPopup() => NotBuilt();
    public void CloseNewServerPopup() => NotBuilt();
    public void OpenNewServerEventPopup() => NotBuiltWindow();
    public void OpenNewServerPopup() => NotBuiltWindow();
    public void ReceiveLevelUpMasterEventEntryRewardReceive(bool isRewarded) => NotBuilt();
    public void ReceiveLevelUpMasterEventInfo(LevelUpMasterEventInfoResponseBody body) => NotBuilt();
    public void ReceiveSuperCashbackEventRewardReceive(bool isRewarded) => NotBuilt();
    public void ResponseAtivateNewServerEvent() => NotBuilt();
    public void ResponseNewServerEventRewardReceive() => NotBuilt();
    public void SendActivateNewServerEvent() => NotBuilt();
    public void SendBossSlayerEventInfo() => NotBuilt();
    public void SendBossSlayerEventRewardReceive(int entryId) => NotBuilt();
    public void SendChargeMasterEventInfo() => NotBuilt();
    public void SendChargeMasterEventRewardReceive(int entryId) => NotBuilt();
    public void SendConsumeMasterEventInfo() => NotBuilt();
    public void SendConsumeMasterEventRewardReceive(int entryId) => NotBuilt();
    public void SendLevelUpMasterEventEntryRewardReceive(int entryId) => NotBuilt();
    public void SendLevelUpMasterEventInfo() => NotBuilt();
    public void SendNewServerEventRewardReceive(int nDay) => NotBuilt();
    public void SendSuperCashbackEventInfo() => NotBuilt();
    public void SendSuperCashbackEventRewardReceive(int entryId) => NotBuilt();
    public void SetToggleMark(int toggleIndex) => NotBuilt();
}
