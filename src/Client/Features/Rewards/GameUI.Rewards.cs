namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupRewardControl> RewardWindow = new("gui_reward", "PanelPopupReward") { IsNotBuilt = true };

    public void CloseRewardPopup() => NotBuilt();
    public void FinishedRullet() => NotBuilt();
    public void OnCloseRewardPopup() => NotBuilt();
    public void OpenContinuationPopup() => NotBuilt();
    public void OpenDailyActiveResPopup(DailyActiveEntry subActive) => NotBuilt();
    public void OpenRewardsPopup(int nType) => NotBuiltWindow();
    public void SendAccumulateLoginGetReward(int nLoginCount) => NotBuilt();
    public void SendContinuationLoginGetReward() => NotBuilt();
    public void SendDailyAccessGetReward(int[] accessTimes) => NotBuilt();
    public void SendDailyActiveGetReward(int nRewardNum) => NotBuilt();
    public void SendHeroLevelGetReward(int nRewardNum) => NotBuilt();
    public void UpdateAccumulateLoginGetReward() => NotBuilt();
    public void UpdateContinuationLoginGetReward(int[] rewardNos) => NotBuilt();
    public void UpdateDailyAccessGetReward(int[] rewardNos) => NotBuilt();
    public void UpdateDailyActiveGetReward() => NotBuilt();
    public void UpdateHeroLevelGetReward() => NotBuilt();
}
