namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ExceptionFieldOfHonorChallenge() => NotBuilt();
    public void ResponseFieldOfHonorBattleRecordList(FieldOfHonorBattleRecordListResponseBody body) => NotBuilt();
    public void ResponseFieldOfHonorChallenge(FieldOfHonorChallengeResponseBody body) => NotBuilt();
    public void ResponseFieldOfHonorMatchingRankerList(FieldOfHonorMatchingRankerListResponseBody body) => NotBuilt();
    public void ResponseFieldOfHonorRankingRewardReceive(FieldOfHonorRankingRewardReceiveResponseBody body) => NotBuilt();
    public void ResponseFieldOfHonorTopRankerList(FieldOfHonorTopRankerListResponseBody body) => NotBuilt();
    public void ResponseFieldOfHonorWaitingTimeRemove(FieldOfHonorWaitingTimeRemoveResponseBody body) => NotBuilt();
    public void SendFieldOfHonorBattleRecordList() => NotBuilt();
    public void SendFieldOfHonorChallenge(int nAccountHeroId, int nRanking, bool isFree) => NotBuilt();
    public void SendFieldOfHonorMatchingRankerList() => NotBuilt();
    public void SendFieldOfHonorRankingRewardReceive() => NotBuilt();
    public void SendFieldOfHonorTopRankerList() => NotBuilt();
    public void SendFieldOfHonorWaitingTimeRemove() => NotBuilt();
}
