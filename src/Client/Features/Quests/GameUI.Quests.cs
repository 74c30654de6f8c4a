namespace Zererizoz.Client;

// The quest window: what its buttons ask of the server, and what the replies change.
public sealed partial class GameUI
{
    static readonly Window<PopupQuestControl> QuestWindow = new("gui_quests", "PanelPopupQuest", Popup.QuestMain) { StaysOpen = true, Asks = true };

    public PopupQuestControl m_popQuestCtrl => Find(QuestWindow);

    /// <param name="type">its page: 0 the story, 1 the daily quest, 2 the suppression.</param>
    public void OpenQuestPopup(int type) => Open(QuestWindow, window =>
    {
        PopupClear.On(window, OnCloseQuestPopup);
        window.SetPopupPageEvent.On(this, SetPopupPage);
        m_nPopup = (int)Popup.QuestMain + type;
        window.DisplaySetPage(type);
        _controller.SendPurchaseProductList();
    });

    public void OnCloseQuestPopup() => OnClose(QuestWindow);
    public void GoToDailyQuest() => OpenQuestPopup((int)EnSubQuestType.Daily);
    public void GoToSupressQuest() => OpenQuestPopup((int)EnSubQuestType.Supression);

    public void UpdateStoryPage() => WhenOpen(QuestWindow, window => window.DisplayChapterQuestComplete());
    public void UpdateHuntPages() => WhenOpen(QuestWindow, window => window.UpdateHuntPages());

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
    public void UpdateDailyQuestRoundStarGradeUpgrade() => WhenOpen(QuestWindow, window => window.UpdateDailyQuestRoundStarGradeUpgrade());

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
        WhenOpen(QuestWindow, show);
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
        WhenOpen(QuestWindow, window => window.UpdateSuppressionCompleteReward());
        UpdateSupressionQuest();
        UpdateAssignmentButton();
    }
}
