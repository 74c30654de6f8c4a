using System.Numerics;

namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void Alert(string message, string buttonText, Action action) => NotBuilt();
    public void CheckPopupControl(object achievement) => NotBuilt();
    public void ClearPopup() => NotBuilt();
    public void CloseBuffPopup() => NotBuilt();
    public void ClosePanelPopup() => NotBuilt();
    public void ClosePopupTime() => NotBuilt();
    public void DestroyTarget() => NotBuilt();
    public void DisplayToastMessage(string sMsg, int type = 0, ToastPosition position = ToastPosition.Top) => NotBuilt();
    public bool IsMenuActivated(int nMenuActivationNo) => NotBuilt<bool>();
    public void LoadingBannerImageRoutine() => NotBuilt();
    public void OnDisplayMessage(string sMsg) => NotBuilt();
    public void OpenAchievePopup(int nDv) => NotBuilt();
    public void OpenAssignmentPopup() => NotBuilt();
    public void OpenCharacterPopup(int nDv) => NotBuilt();
    public void OpenCollectionPopup(object idx) => NotBuilt();
    public void OpenDungeonTalkPopup(object scripts) => NotBuilt();
    public void OpenFriendsPopup() => NotBuilt();
    public void OpenGrowthPopup() => NotBuilt();
    public void OpenGuildPopup(int nGuildIndex) => NotBuilt();
    public void OpenHonorPopup() => NotBuilt();
    public void OpenNpcTalkPopup() => NotBuilt();
    public void OpenPanelPopup(bool isTranslucence) => NotBuilt();
    public void OpenPopupTime() => NotBuilt();
    public void OpenQuestEqmtInfoPopup(int itemId, int itemCount, object gearIns, object petIns) => NotBuilt();
    public void OpenRankingPopup() => NotBuilt();
    public void OpenRewardsPopup(int nType) => NotBuilt();
    public void OpenUltimateRefineryPopup() => NotBuilt();
    public void OpenVIPPopup(int type) => NotBuilt();
    public void PanelOff() => NotBuilt();
    public void PanelOn() => NotBuilt();
    public void RecoveryPopup() => NotBuilt();
    public void SwitchUICamera1(bool bIsEnabled) => NotBuilt();
    public void UpdateMenuActivationByQuest(bool playActivationEffect) => NotBuilt();
}
