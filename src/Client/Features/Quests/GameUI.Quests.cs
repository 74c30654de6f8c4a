/*
 * Connects the quest window with the server and the rest of the HUD. Claims pass through here on
 * their way out, where the room for daily rewards is checked first; the Update methods then
 * refresh the window if it is open, and also the quest lines and the assignment mark, which show
 * without it.
 */
namespace Zererizoz.Client;

// The quest window: what its buttons ask of the server, and what the replies change.
public sealed partial class GameUI
{
    internal static readonly Window<PopupQuestControl> QuestWindow = new("gui_quests", "PanelPopupQuest", Popup.QuestMain) { StaysOpen = true, Asks = true };

    public PopupQuestControl QuestPopup => Find(QuestWindow);

    /// <param name="type">its page: 0 the story, 1 the daily quest, 2 the suppression.</param>
    public void OpenQuestPopup(int type) => Open(QuestWindow, window =>
    {
        PopupClear.On(window, OnCloseQuestPopup);
        window.SetPopupPageEvent.On(this, SetPopupPage);
        // Each page has its own popup code, counted from QuestMain: page 2 gets QuestMain + 2. The
        // codes of the pages must therefore follow one another in the enum.
        PopupCode = (int)Popup.QuestMain + type;
        window.DisplaySetPage(type);
        Requests.SendPurchaseProductList();
    });

    public void OnCloseQuestPopup() => OnClose(QuestWindow);
    public void GoToDailyQuest() => OpenQuestPopup((int)EnSubQuestType.Daily);
    public void GoToSupressQuest() => OpenQuestPopup((int)EnSubQuestType.Supression);

    public void UpdateStoryPage() => WhenOpen(QuestWindow, window => window.DisplayChapterQuestComplete());
    /// <summary>The day's hunts have come.</summary>
    public void UpdateHuntPages()
    {
        // The same hunts show in two windows, and either may be open. The mark on the assignment
        // button is renewed in any case.
        WhenOpen(QuestWindow, window => window.UpdateHuntPages());
        WhenOpen(AssignmentWindow, window => window.ShowToday());
        MenuMarks.UpdateAssignmentButton();
    }

    // --- Daily quests ---

    public void UpdateDailyQuestRoundStarGradeUpgrade() => WhenOpen(QuestWindow, window => window.UpdateDailyQuestRoundStarGradeUpgrade());

    /// <summary>
    /// Even with endsDay false the day's reward is counted in if this is the last round;
    /// ClaimDailyQuest finds that out from the round's number.
    /// </summary>
    public void SendDailyQuestRoundComplete() => ClaimDailyQuest(Requests.SendDailyQuestRoundComplete, endsDay: false);
    public void UpdateDailyQuestRoundComplete() => ShowDailyClaim(window => window.UpdateDayQuestCompleteReward());

    public void SendDailyQuestRoundPayComplete() => ClaimDailyQuest(Requests.SendDailyQuestRoundPayComplete, endsDay: false);

    public void SendDailyQuestTotalComplete() => ClaimDailyQuest(Requests.SendDailyQuestTotalComplete, endsDay: true);
    public void UpdateDailyQuestTotalComplete() => ShowDailyClaim(window => window.UpdateDayQuestAllComplete());

    /// <param name="endsDay">all rounds are finished at once. The last one brings the day's reward, too.</param>
    void ClaimDailyQuest(Action send, bool endsDay)
    {
        // Without a quest or a current round there are no items to make room for, and the request
        // goes out unchecked.
        if (Hero.DailyQuest is { CurrentRound: { } round } quest)
        {
            // Only the items of the round's own reward group count, as rounds can have different
            // groups.
            var items = Config.DailyQuestRoundRewardItemList.Where(row => row.RewardItemGroupId == round.RewardItemGroupId).Select(row => row.ItemId);
            // Rounds count from 1, so the last one's number equals the count: with 10 rounds,
            // round 10 adds the day's items, while round 9 adds them only if endsDay is set.
            if (endsDay || round.No == Config.GameConfig.DailyQuestRoundCount)
                items = items.Concat(Config.DailyQuestRewardItemList.Where(row => row.RewardItemGroupId == quest.RewardItemGroupId).Select(row => row.ItemId));
            // Leaves before anything has changed, so the player can make room and claim again.
            if (!HasRoomFor(new() { Items = items })) return;
        }
        // Cleared before sending, so it is already off when the reply is handled.
        Hero.OpenDailyQuestPopupAuto = false;
        send();
    }

    void ShowDailyClaim(Action<PopupQuestControl> show)
    {
        // Stands outside WhenOpen, because the quest line has to follow the claim even when the
        // window is closed.
        SubQuestLines.UpdateDailyQuest();
        WhenOpen(QuestWindow, show);
        MenuMarks.UpdateAssignmentButton();
    }

    // --- Suppression quests ---

    public void SendSuppressionQuestRoundComplete()
    {
        // The suppression has its own flag, and its claim goes out without the check for room that
        // the daily quests make.
        Hero.OpenSupressionQuestPopupAuto = false;
        Requests.SendSuppressionQuestRoundComplete();
    }

    public void UpdateSuppressionQuestRoundComplete()
    {
        WhenOpen(QuestWindow, window => window.UpdateSuppressionCompleteReward());
        SubQuestLines.UpdateSupressionQuest();
        MenuMarks.UpdateAssignmentButton();
    }

    /// <summary>While the hero takes off or lands, no quest begins.</summary>
    internal bool RefusesInLift()
    {
        // The pattern also fails on null, so with no controller or no player nothing is refused.
        // Only a hero who is in the lift sequence gets the message and true.
        if (InGameController.Inst?.FindPlayer() is not { IsInFlyingLiftSequence: true }) return false;
        Tell("A02_TXT_120");
        return true;
    }

    // --- The HUD's quest panel ---

    [Child(".")] public MainQuestLine MainQuestLine { get; private set; }
    [Child(".")] public SubQuestLines SubQuestLines { get; private set; }

    public QuestPopupQueue QuestPopupQueue { get; } = new();

    // --- Called by name only ---

    public void UpdateDailyQuestRoundPayComplete() => UpdateDailyQuestRoundComplete();
    public void RemoveQuestPopup(EnSubQuestType type) => QuestPopupQueue.RemoveQuestPopup(type);
}
