namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void ActiveRewardNoticeMark(bool isActivate) => NotBuilt();
    public void DisplayEventSystemMessage(string sDescription, string sArgs) => NotBuilt();
    public void EventSystemMessage(string sSystemMessage) => NotBuilt();
    public object GetContinentBossInfo() => NotBuilt<object>();
    public void InitializeMissionNotice() => NotBuilt();
    public void InstantiateEtc() => NotBuilt();
    public IEnumerator<Wait> NoticeFreeGacha() => NotBuiltSteps();
    public IEnumerator<Wait> NoticePlayTimeReward() => NotBuiltSteps();
    public void OpenAchieveAllPopup() => NotBuilt();
    public void OpenClickMissionNotice(int missionType) => NotBuilt();
    public void OpenStartAdventurePopup() => NotBuilt();
    public void SendBossAnnihilationInfo(bool bDirect) => NotBuilt();
    public void SetChangedInventorySlots(object changedInventorySlots) => NotBuilt();
    public void SetVisibleDungeonEnterable(bool bVisible) => NotBuilt();
    public void SetVisibleNewServerEventButton(bool bVisible) => NotBuilt();
    public void SetVisibleNewServerEventRewardable() => NotBuilt();
    public void SetVisibleServiceRelocationButton(bool bVisible) => NotBuilt();
    public void UpdateAdvanceQuestButton() => NotBuilt();
    public void UpdateAssignSet(bool bPassQuestPanel) => NotBuilt();
    public void UpdateAssignmentButton() => NotBuilt();
    public void UpdateIllustButton() => NotBuilt();
    public void UpdateUserLoadingToggleButton() => NotBuilt();
}
