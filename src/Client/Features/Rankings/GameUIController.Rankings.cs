namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventBossSlayerEventRankingDetermined(int nRanking) => NotBuilt();
    public void EventChargeMasterEventRankingDetermined(int nRanking) => NotBuilt();
    public void EventConsumeMasterEventRankingDetermined(int nRanking) => NotBuilt();
    public void EventSuperCashbackEventRankingDetermined(int nEntryId, int nRanking, int nCashbackBonusUnOwnDia) => NotBuilt();
    public void ResponseAbyssTowerRankings(AbyssTowerRankingsResponseBody response) => NotBuilt();
    public void ResponseAccountHeroCheerCount(AccountHeroCheerCountResponseBody body) => NotBuilt();
    public void ResponseBattlePowerRankings(BattlePowerRankingsResponseBody body) => NotBuilt();
    public void ResponseCheer(SendCheerResponseBody body) => NotBuilt();
    public void ResponseFieldOfHonorRankings(FieldOfHonorRankingsResponseBody response) => NotBuilt();
    public void ResponseGoldRankings(GoldRankingsResponseBody body) => NotBuilt();
    public void ResponseLevelRankings(LevelRankingsResponseBody body) => NotBuilt();
    public void ResponseSendFieldOfHonorRankingCheer(SendFieldOfHonorRankingCheerResponseBody body) => NotBuilt();
    public void SendAbyssTowerRankings() => NotBuilt();
    public void SendAccountHeroCheerCount(int nAccountHeroId) => NotBuilt();
    public void SendBattlePowerRankings() => NotBuilt();
    public void SendCheer(int nAccountHeroId) => NotBuilt();
    public void SendFieldOfHonorRankingCheer(int nTargetRanking) => NotBuilt();
    public void SendFieldOfHonorRankings() => NotBuilt();
    public void SendGoldRankings() => NotBuilt();
    public void SendLevelRankings() => NotBuilt();
}
