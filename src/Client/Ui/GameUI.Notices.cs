namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CheckEventNotice() => NotBuilt();
    public void CheckMountUpgrade() => NotBuilt();
    public void CheckRewardNotice() => NotBuilt();
    public IEnumerator<Wait> NoticeEnchantGear() => NotBuiltSteps();
    public void NoticeActiveReward() => NotBuilt();
    public void NoticeLoginReward() => NotBuilt();
    public void OpenWarningPopup() => NotBuilt();
    public void StartAchieveAccomplishedEvent(int nArrEntry) => NotBuilt();
    public void UpdateLuckybagEventInfo(Body response) => NotBuilt();
    public void UpdateTogglesMark() => NotBuilt();
}
