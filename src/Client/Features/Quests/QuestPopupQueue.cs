namespace Zererizoz.Client;

/// <summary>Pages of the quest window that open by themselves as soon as the player can be spoken to.</summary>
public sealed class QuestPopupQueue
{
    /// <summary>Quest windows that wait to be shown.</summary>
    public readonly List<GameUI.EnSubQuestType> SubQuests = [];

    public void OpenQueuedQuestPopup()
    {
        if (SubQuests.Count == 0 || !Ui.CanBeSpokenTo) return;
        var next = TakeNext();
        if (next != GameUI.EnSubQuestType.None) Ui.OpenQuestPopup((int)next);
    }

    GameUI.EnSubQuestType TakeNext()
    {
        Log.Info("DeQueueQuestPopup");
        var first = SubQuests.FirstOrDefault();
        SubQuests.Remove(first);
        return first;
    }

    /// <summary>The player has turned to that page himself.</summary>
    public void RemoveQuestPopup(GameUI.EnSubQuestType type)
    {
        Log.Info($"RemoveQuestPopup : {type}");
        if (Ui.PopupCode != 0) SubQuests.Remove(type);
    }

    // --- The names by which others know them ---

    public List<GameUI.EnSubQuestType> m_listSubQuestQueue => SubQuests;
}
