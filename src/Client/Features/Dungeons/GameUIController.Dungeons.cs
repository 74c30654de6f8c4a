namespace Zererizoz.Client;

public partial class GameUIController
{
    public void AutoEnterPartyDungeon() => NotBuilt();
    public void CheckPartyDungeonEnterCommandSended() => NotBuilt();
    public void EventPartyDungeonMasterChanged(int masterId) => NotBuilt();
    public void EventPartyDungeonMemberReadyChanged(int memberId, bool isReady) => NotBuilt();
    public void EventPartydungeonMemberBanished() => NotBuilt();
    public void ReceiveDungeonKingEventClearCountChanged(SEBDungeonKingEventClearCountChangedEventBody body) => NotBuilt();
    public void ReceiveDungeonKingEventRewardReceive(DungeonKingEventRewardReceiveResponseBody body) => NotBuilt();
    public void ResponseAbyssTowerInfo(AbyssTowerInfoResponseBody body) => NotBuilt();
    public void ResponseAbyssTowerSweep(AbyssTowerSweepResponseBody body) => NotBuilt();
    public void ResponseArenaInfo(ArenaInfoResponseBody body) => NotBuilt();
    public void ResponseBossAnnihilationEnter() => NotBuilt();
    public void ResponseBossAnnihilationInfo(BossAnnihilationInfoResponseBody body) => NotBuilt();
    public void ResponseCursedDockCreate(CursedDockCreateResponseBody body) => NotBuilt();
    public void ResponseCursedDockEnter(CursedDockEnterResponseBody body) => NotBuilt();
    public void ResponseCursedDockEnterFailed() => NotBuilt();
    public void ResponseCursedDockExit(CursedDockExitResponseBody body) => NotBuilt();
    public void ResponseCursedDockList(CursedDockListResponseBody body) => NotBuilt();
    public void ResponseDararTombEnter() => NotBuilt();
    public void ResponseDararTombInfo(DararTombInfoResponseBody body) => NotBuilt();
    public void ResponseDararTombReceiveAdditionalReward(DararTombReceiveAdditionalRewardResponseBody body) => NotBuilt();
    public void ResponseFallenCityCreate(FallenCityCreateResponseBody body, int returnCode) => NotBuilt();
    public void ResponseFallenCityEnter(FallenCityEnterResponseBody body, int returnCode) => NotBuilt();
    public void ResponseFallenCityExit(FallenCityExitResponseBody body, int returnCode) => NotBuilt();
    public void ResponseFallenCityList(FallenCityListResponseBody body, int returnCode) => NotBuilt();
    public void ResponsePartyDungeonAdvertise(PartyDungeonAdvertiseResponseBody body) => NotBuilt();
    public void ResponsePartyDungeonAdvertisementEvent(SEBPartyDungeonAdvertisementEventBody body) => NotBuilt();
    public void ResponsePartyDungeonBanishMember() => NotBuilt();
    public void ResponsePartyDungeonChangeMaster(PartyDungeonChangeMasterResponseBody body) => NotBuilt();
    public void ResponsePartyDungeonMemberChangeReady(PartyDungeonMemberChangeReadyResponseBody body) => NotBuilt();
    public void ResponseSecretChamberCreate(SecretChamberCreateResponseBody body, int returnCode) => NotBuilt();
    public void ResponseSecretChamberEnter(SecretChamberEnterResponseBody body, int returnCode) => NotBuilt();
    public void ResponseSecretChamberExit(SecretChamberExitResponseBody body, int returnCode) => NotBuilt();
    public void ResponseSecretChamberList(SecretChamberListResponseBody body, int returnCode) => NotBuilt();
    public void ResponseSkyDungeonCreate(SkyDungeonCreateResponseBody body) => NotBuilt();
    public void ResponseSkyDungeonEnter(SkyDungeonEnterResponseBody body) => NotBuilt();
    public void ResponseSkyDungeonExit(SkyDungeonExitResponseBody body) => NotBuilt();
    public void ResponseSkyDungeonList(SkyDungeonListResponseBody body) => NotBuilt();
    public void ResponseTournamentArenaTrialInfo(TournamentArenaTrialInfoResponseBody body) => NotBuilt();
    public void ResponseTradeShipEnter() => NotBuilt();
    public void ResponseTradeShipInfo(TradeShipInfoResponseBody body) => NotBuilt();
    public void ResponseTradeShipReceiveAdditionalReward(TradeShipReceiveAdditionalRewardResponseBody body) => NotBuilt();
    public void SendAbyssTowerInfo() => NotBuilt();
    public void SendAbyssTowerSweep() => NotBuilt();
    public void SendActualTrainingEnter() => NotBuilt();
    public void SendArenaEnter() => NotBuiltMission();
    public void SendArenaInfo() => NotBuiltWindow();
    public void SendBossAnnihilationEnter() => NotBuiltMission();
    public void SendBossAnnihilationInfo() => NotBuiltWindow();
    public void SendCursedDockCreate(bool autoStart, int battlePower) => NotBuiltWindow();
    public void SendCursedDockEnter(long id) => NotBuilt();
    public void SendCursedDockExit() => NotBuilt();
    public void SendCursedDockList() => NotBuilt();
    public void SendDararTombEnter() => NotBuiltMission();
    public void SendDararTombInfo() => NotBuilt();
    public void SendDararTombReceiveAdditionalReward(int nExpType) => NotBuilt();
    public void SendDungeonKingEventRewardReceive(object entryID) => NotBuilt();
    public void SendFallenCityCreate(bool autoStart, int requiredBattlePower) => NotBuilt();
    public void SendFallenCityEnter(long instanceId) => NotBuilt();
    public void SendFallenCityExit() => NotBuilt();
    public void SendFallenCityList() => NotBuilt();
    public void SendPartyDungeonAdvertise() => NotBuilt();
    public void SendPartyDungeonBanishMember(int memberId) => NotBuilt();
    public void SendPartyDungeonChangeMaster(int memberId) => NotBuilt();
    public void SendPartyDungeonMemberChangeReady() => NotBuilt();
    public void SendSecretChamberCreate(bool autoStart, int requiredBattlePower) => NotBuilt();
    public void SendSecretChamberEnter(long instanceId) => NotBuilt();
    public void SendSecretChamberExit() => NotBuilt();
    public void SendSecretChamberList() => NotBuilt();
    public void SendSkyDungeonCreate(bool autoStart, int requiredBattlePower, int nDungeonId) => NotBuilt();
    public void SendSkyDungeonEnter(long instanceId, int nDungeonId) => NotBuilt();
    public void SendSkyDungeonExit() => NotBuilt();
    public void SendSkyDungeonList(int nDungeonId) => NotBuilt();
    public void SendTournamentArenaFinalEnter() => NotBuilt();
    public void SendTournamentArenaInfo() => NotBuiltWindow();
    public void SendTournamentArenaTrialEnter() => NotBuiltMission();
    public void SendTradeShipEnter() => NotBuiltMission();
    public void SendTradeShipInfo() => NotBuilt();
    public void SendTradeShipReceiveAdditionalReward(int nExpType) => NotBuilt();
    public void UpdatePartyDungeonLeave(string sSceneName) => NotBuilt();
    public void UpdateSkyDungeonStart(SkyDungeonStartResponseBody body) => NotBuilt();

    /// <summary>Tells the player so, and brings down a hero who was being carried there.</summary>
    static void NotBuiltMission([System.Runtime.CompilerServices.CallerMemberName] string member = "")
    {
        NotBuiltWindow(member);
        var player = InGameController.Inst.FindPlayer();
        Hero.Teleport = false;
        if (!Hero.IsFlying && player.m_vehicleObject != null) player.UpdateFlying(bFlying: false, bAnimated: true, bSend: false);
    }
}
