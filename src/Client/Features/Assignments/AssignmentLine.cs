namespace Zererizoz.Client;

/// <summary>The quest panel's line about the day's contents, and the short way to the one that it names.</summary>
public sealed class AssignmentLine
{
    /// <summary>
    /// The day's contents in the order in which the line offers them, by their <see cref="PlayMode.LineKey"/>: "anku" is Darar's Tomb, for example.
    /// </summary>
    public static readonly string[] selectedEntryList =
    [
        "moco", "anku", "sanche", "coral", "arena", "teamfight", "guildfight", "fight",
        "colo", "cloud", "eren", "seint", "infinite", "atown", "secret", "tournamentarena",
    ];

    public const int AssignmentLineActivationNo = MenuNo.Tomb;

    /// <summary>The line is written twice a second, and hardly ever changes.</summary>
    readonly Dictionary<DayContent, string> dayTexts = [];

    bool isDayDone;

    /// <summary>Names the first content that can still be played today, or says that all is done.</summary>
    public void UpdateAssignSet(bool keepsQuestPanel)
    {
        if (!Ui.IsMenuActivated(AssignmentLineActivationNo)) return;
        if (!Ui.SubQuestLines.HasLine(SubQuestLines.QuestLine.Assignment)) Ui.SubQuestLines.InstantiateEtc();
        bool wasDayDone = isDayDone;
        isDayDone = NextAssignment() == null;
        if (!isDayDone) return;
        WriteAssignment(Say("Q-LOG_DESC_0001"));
        // Only once, so that the player can still turn the pages.
        if (!keepsQuestPanel && !wasDayDone) Ui.SubQuestLines.SetQuestPanel();
    }

    string NextAssignment()
    {
        foreach (string key in selectedEntryList)
            if (GetCountAssign(key) > 0) return key;
        return null;
    }

    /// <summary>Writes that content into the line.</summary>
    /// <returns>how often it can still be played today.</returns>
    public int GetCountAssign(string assignment)
    {
        if (PlayMode.OfLine(assignment)?.Line is not { } content || !Ui.IsMenuActivated(content.Menu))
        {
            WriteAssignment("");
            return 0;
        }
        if (!dayTexts.TryGetValue(content, out string text)) dayTexts[content] = text = Say(content.TextKey, content.Shown, content.OutOf);
        WriteAssignment(text);
        return Math.Max(content.Left, 0);
    }

    /// <summary>Opens the window of the content that the line names.</summary>
    public void DoQuest4()
    {
        if (!Ui.IsMenuActivated(MenuNo.Assignments) || Ui.RefusesInLift()) return;
        switch (NextAssignment())
        {
            case "moco" or "seint": Ui.GoToDailyDungeon(); break;
            case "anku" or "sanche" or "arena" or "colo": Ui.GoToSpecificTraining(); break;
            case "coral": Ui.GoToActualTraining(); break;
            case "teamfight" or "guildfight": Ui.GoToBattleField(); break;
            case "fight": Ui.GoToFieldOfHonor(); break;
            case "cloud": Ui.GoToRedevevMine(); break;
            case "eren" or "atown" or "secret": Ui.GotoPartyDungeon(); break;
            case "infinite": Ui.GotoInfiniteTop(); break;
            case null: WriteAssignment(Say("Q-LOG_DESC_0001")); break;
        }
    }

    static void WriteAssignment(string text) => Ui.SubQuestLines.Write(SubQuestLines.QuestLine.Assignment, text);
}
