namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseRewardPopup() => NotBuilt();
    public void FinishedRullet() => NotBuilt();
    public void InitRewardDisplay() => NotBuilt();
    public void NoticeDailyAccessReward() => NotBuilt();
    public void OnCloseRewardPopup() => NotBuilt();
    public void OpenContinuationPopup() => NotBuilt();
    public void OpenDailyActiveResPopup(object subActive) => NotBuilt();
    public void ResetRewardList() => NotBuilt();
    public void SendAccumulateLoginGetReward(int nLoginCount) => NotBuilt();
    public void SendContinuationLoginGetReward() => NotBuilt();
    public void SendDailyActiveGetReward(int nRewardNum) => NotBuilt();
    public void SendHeroLevelGetReward(int nRewardNum) => NotBuilt();
    public void SendLastTaskRewardDiaAccomplished() => NotBuilt();
    public void SendLastTaskRewardGoldAccomplished() => NotBuilt();
    public void UpdateAccumulateLoginGetReward() => NotBuilt();
    public void UpdateContinuationLoginGetReward(int[] rewardNos) => NotBuilt();
    public void UpdateDailyAccessGetReward(int[] rewardNos) => NotBuilt();
    public void UpdateDailyActiveGetReward() => NotBuilt();
    public void UpdateHeroLevelGetReward() => NotBuilt();
    public void OpenRewardsPopup(int nType) => NotBuiltWindow();
}
