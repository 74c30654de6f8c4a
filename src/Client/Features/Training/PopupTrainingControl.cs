namespace Zererizoz.Client;

public sealed partial class PopupTrainingControl : Behaviour
{
    public readonly Signal StartTrainingEvent = new(), EndTrainingEvent = new(), ReceiveTrainingEvent = new(), ReceiveTraining2xEvent = new(),
        ReceiveTraining4xEvent = new(), DararTombInfoEvent = new(), TradeShipInfoEvent = new(), AbyssTowerInfoEvent = new(), AbyssTowerSweepEvent = new();
    public readonly Signal<bool> BossAnnihilationInfoEvent = new(), ArenaInfoEvent = new(), TournamentArenaTrialInfoEvent = new(),
        TeamBattleFieldInfoEvent = new(), GuildBattleFieldInfoEvent = new();
    public readonly Signal DararTombEnterEvent = new(), TradeShipEnterEvent = new(), BossAnnihilationEnterEvent = new(), ArenaEnterEvent = new(),
        TournamentArenaTrialEnterEvent = new(), TeamBattleFieldEnterEvent = new(), GuildBattleFieldEnterEvent = new(), AbyssTowerEnterEvent = new(),
        ActualTrainingEnterEvent = new();
    public readonly Signal FieldOfHonorMatchingRankerListEvent = new(), FieldOfHonorTopRankerListEvent = new(), FieldOfHonorBattleRecordListEvent = new(),
        FieldOfHonorWaitingTimeRemoveEvent = new(), FieldOfhonorRankingRewardReceiveEvent = new(), GoRanking = new(), GoHonor = new();
    public readonly Signal<int, int, bool> FieldOfHonorChallengeEvent = new();
    public readonly Signal<string> PlaySound = new();
    public readonly Signal<string, int, GameUI.ToastPosition> ToastingEvent = new();

    public void ChangeFieldBossStatus(bool isSpawned, int continentId) => NotBuilt();
    public void DisplayMenuPage(int nPage) => NotBuilt();
    public void ExceptionFieldOfHonorChallenge() => NotBuilt();
    public void SleepFieldOfHonor() => NotBuilt();
    public void RevivalFieldOfHonor() => NotBuilt();
    public void SetMark(bool isActive, int toggleIndex) => NotBuilt();
    public void SetMarkButtonMenu(bool isActive, int toggleIndex, int buttonIndex) => NotBuilt();
    public void UpdateAbnormalPlayLogRewarded(bool isRewarded) => NotBuilt();
    public void UpdateAbyssTowerInfo(int nTopRankingFloor) => NotBuilt();
    public void UpdateAbyssTowerSweep() => NotBuilt();
    public void UpdateArenaInfo(ArenaInfoResponseBody body) => NotBuilt();
    public void UpdateBattleFieldNotice(bool isOpen) => NotBuilt();
    public void UpdateBossAnnihilationInfo(BossAnnihilationInfoResponseBody body) => NotBuilt();
    public void UpdateDararTombEnter(DararTombEnterResponseBody body) => NotBuilt();
    public void UpdateDararTombInfo(DararTombInfoResponseBody body) => NotBuilt();
    public void UpdateFieldOfHonorBattleRecordList(PDFieldOfHonorBattleRecord[] battleRecords) => NotBuilt();
    public void UpdateFieldOfHonorMatchingRankerList(PDFieldOfHonorRanker[] rankers) => NotBuilt();
    public void UpdateFieldOfHonorRankingRewardReceive() => NotBuilt();
    public void UpdateFieldOfHonorTopRankerList(PDFieldOfHonorRanker[] rankers) => NotBuilt();
    public void UpdateFieldOfHonorWaitingTimeRemove() => NotBuilt();
    public void UpdateGuildBattlefieldInfo(GuildBattlefieldInfoResponseBody body) => NotBuilt();
    public void UpdateMissionNotice(bool isMissionOpen, bool isMineOpen) => NotBuilt();
    public void UpdateReceiveTraining() => NotBuilt();
    public void UpdateTeamBattlefieldInfo(TeamBattlefieldInfoResponseBody body) => NotBuilt();
    public void UpdateTournamentArenaTrialInfo(TournamentArenaTrialInfoResponseBody body) => NotBuilt();
    public void UpdateTradeShipEnter(TradeShipEnterResponseBody body) => NotBuilt();
    public void UpdateTradeShipInfo(TradeShipInfoResponseBody body) => NotBuilt();
    public void UpdateTrainingButton() => NotBuilt();
    public void UpdateViewAdvertisementRewardReceive() => NotBuilt();
    public void UpdateFOHViewAdvertisementPopup() => NotBuilt();
}
