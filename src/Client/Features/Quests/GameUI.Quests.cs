namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupQuestControl> QuestWindow = new("gui_quests", "PanelPopupQuest", Popup.QuestMain);

    static readonly Window<PopupQuestRewardControl> QuestRewardWindow = new("popup", "PanelPopupQuestReward") { IsOnTop = true, CloseButtons = [] };

    public PopupQuestControl m_popQuestCtrl => Find(QuestWindow);
    public PopupQuestRewardControl m_popQuestRewardCtrl => Find(QuestRewardWindow);

    public bool CanDailyQuest() => NotBuilt<bool>();
    public bool CanSupressionQuest() => NotBuilt<bool>();
    public void CloseQuestEqmtInfoPopup() => NotBuilt();
    public void CloseQuestPopup() => NotBuilt();
    public void CloseQuestRewardPopup() => NotBuilt();
    public void DoQuest1() => NotBuilt();
    public void DoQuest2() => NotBuilt();
    public void DoQuest3() => NotBuilt();
    public void DoQuest4() => NotBuilt();
    public void GoToDailyQuest() => NotBuilt();
    public void GoToSupressQuest() => NotBuilt();
    public void InstantiateDailyQuestPanel() => NotBuilt();
    public void InstantiateEtc() => NotBuilt();
    public void InstantiateSupressionQuestPanel() => NotBuilt();
    public bool IsDeadTipLowLevelEntryDailyQuest() => NotBuilt<bool>();
    public bool IsDeadTipLowLevelEntrySuppressionQuest() => NotBuilt<bool>();
    public void OnCloseQuestPopup() => NotBuilt();
    public void OnPageChangedQuest(SceneObject currentPage) => NotBuilt();
    public void OnQuestComplete() => NotBuilt();
    public void OnUpdateMainQuest() => NotBuilt();
    public void OnValueChangedQuest() => NotBuilt();
    public void OpenChapterOpenPopup(Chapter chapter) => NotBuilt();
    public void RemoveQuestPopup() => NotBuilt();
    public void SendCompleteMainQuest() => NotBuilt();
    public void SendDailyQuestRoundComplete() => NotBuilt();
    public void SendDailyQuestRoundPayComplete() => NotBuilt();
    public void SendDailyQuestRoundStarGradeUpgrade() => NotBuilt();
    public void SendDailyQuestTotalComplete() => NotBuilt();
    public void SendSuppressionQuestRoundComplete() => NotBuilt();
    public void SetMainQuestComplete(int nDv) => NotBuilt();
    public void SetQuestPanel() => NotBuilt();
    public void SetVisibleMainQuestArrow(bool bVisible) => NotBuilt();
    public void SetVisibleMainQuestBorder(bool flag) => NotBuilt();
    public void SetVisibleSubQuestBorder(bool flag) => NotBuilt();
    public void ShowQuestInfo(bool bVisible) => NotBuilt();
    public void UpdateCompleteMainQuest() => NotBuilt();
    public void UpdateDailyQuestRoundComplete() => NotBuilt();
    public void UpdateDailyQuestRoundPayComplete() => NotBuilt();
    public void UpdateDailyQuestRoundStarGradeUpgrade() => NotBuilt();
    public void UpdateDailyQuestTotalComplete() => NotBuilt();
    public void UpdateSubQuest(bool canDaily, bool canSupress) => NotBuilt();
    public void UpdateSuppressionQuestRoundComplete() => NotBuilt();
    public void SetQuest1() => NotBuilt();
}
