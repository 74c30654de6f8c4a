namespace Zererizoz.Client;

// The field of honor's page, and what the cards of the battles between heroes open.
public sealed partial class PopupTrainingControl
{
    static bool HasHonorPage()
    {
        NotBuiltWindow();
        return false;
    }

    public void ExceptionFieldOfHonorChallenge() => NotBuilt();
    public void SleepFieldOfHonor() => NotBuilt();
    public void RevivalFieldOfHonor() => NotBuilt();
    public void UpdateAbnormalPlayLogRewarded(bool isRewarded) => NotBuilt();
    public void UpdateArenaInfo(ArenaInfoResponseBody body) => NotBuilt();
    public void UpdateFieldOfHonorBattleRecordList(PDFieldOfHonorBattleRecord[] battleRecords) => NotBuilt();
    public void UpdateFieldOfHonorMatchingRankerList(PDFieldOfHonorRanker[] rankers) => NotBuilt();
    public void UpdateFieldOfHonorRankingRewardReceive() => NotBuilt();
    public void UpdateFieldOfHonorTopRankerList(PDFieldOfHonorRanker[] rankers) => NotBuilt();
    public void UpdateFieldOfHonorWaitingTimeRemove() => NotBuilt();
    public void UpdateFOHViewAdvertisementPopup() => NotBuilt();
    public void UpdateGuildBattlefieldInfo(GuildBattlefieldInfoResponseBody body) => NotBuilt();
    public void UpdateTeamBattlefieldInfo(TeamBattlefieldInfoResponseBody body) => NotBuilt();
    public void UpdateTournamentArenaTrialInfo(TournamentArenaTrialInfoResponseBody body) => NotBuilt();
}
