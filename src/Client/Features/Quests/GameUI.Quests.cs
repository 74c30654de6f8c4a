namespace Zererizoz.Client;

// The quest window: what its buttons ask of the server, and what the replies change.
public sealed partial class GameUI
{
    static readonly Window<PopupQuestControl> QuestWindow = new("gui_quests", "PanelPopupQuest", Popup.QuestMain) { IsNotBuilt = true };

    public PopupQuestControl m_popQuestCtrl => Find(QuestWindow);

    public void OnCloseQuestPopup() => OnClose(QuestWindow);
    public void CloseQuestPopup() => Close(QuestWindow);
    public void GoToDailyQuest() => OpenQuestPopup((int)EnSubQuestType.Daily);
    public void GoToSupressQuest() => OpenQuestPopup((int)EnSubQuestType.Supression);

    void InQuestWindow(Action<PopupQuestControl> act)
    {
        if (m_popQuestCtrl != null) act(m_popQuestCtrl);
    }

    // --- Pages that wait to open by themselves ---

    public EnSubQuestType DeQueueQuestPopup()
    {
        Log.Info("DeQueueQuestPopup");
        var first = m_listSubQuestQueue.FirstOrDefault();
        m_listSubQuestQueue.Remove(first);
        return first;
    }

    /// <summary>The player has turned to that page himself.</summary>
    public void RemoveQuestPopup(EnSubQuestType type)
    {
        Log.Info($"RemoveQuestPopup : {type}");
        if (m_nPopup != 0) m_listSubQuestQueue.Remove(type);
    }

    // --- Daily quests ---

    public void SendDailyQuestRoundStarGradeUpgrade() => _controller.SendDailyQuestRoundStarGradeUpgrade();
    public void UpdateDailyQuestRoundStarGradeUpgrade() => InQuestWindow(window => window.UpdateDailyQuestRoundStarGradeUpgrade());

    public void SendDailyQuestRoundComplete() => ClaimDailyQuest(_controller.SendDailyQuestRoundComplete);
    public void UpdateDailyQuestRoundComplete() => ShowDailyClaim(window => window.UpdateDayQuestCompleteReward());

    public void SendDailyQuestRoundPayComplete() => ClaimDailyQuest(_controller.SendDailyQuestRoundPayComplete);
    public void UpdateDailyQuestRoundPayComplete() => UpdateDailyQuestRoundComplete();

    public void SendDailyQuestTotalComplete() => ClaimDailyQuest(_controller.SendDailyQuestTotalComplete);
    public void UpdateDailyQuestTotalComplete() => ShowDailyClaim(window => window.UpdateDayQuestAllComplete());

    static void ClaimDailyQuest(Action send)
    {
        Config.SelectedPlayCharacter.OpenDailyQuestPopupAuto = false;
        send();
    }

    void ShowDailyClaim(Action<PopupQuestControl> show)
    {
        UpdateDailyQuest();
        InQuestWindow(show);
        UpdateAssignmentButton();
    }

    // --- Suppression quests ---

    public void SendSuppressionQuestRoundComplete()
    {
        Config.SelectedPlayCharacter.OpenSupressionQuestPopupAuto = false;
        _controller.SendSuppressionQuestRoundComplete();
    }

    public void UpdateSuppressionQuestRoundComplete()
    {
        InQuestWindow(window => window.UpdateSuppressionCompleteReward());
        UpdateSupressionQuest();
        UpdateAssignmentButton();
    }
}
