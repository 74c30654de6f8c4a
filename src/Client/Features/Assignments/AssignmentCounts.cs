namespace Zererizoz.Client;

/// <summary>How often each of the day's assignments can still be done, and how often it was left undone yesterday.</summary>
public static class AssignmentCounts
{
    /// <param name="Menu">that must be open for it.</param>
    readonly record struct Undone(int Menu, int Today, int Yesterday);

    public static int GetAssignmentCount(TaskEntry assignment) =>
        UndoneOf(assignment) is var left && Ui.IsMenuActivated(left.Menu) ? Math.Max(left.Today, 0) : 0;

    /// <returns>0 also for what has opened only today, and for what was bought back already.</returns>
    public static int GetPastAssignmentCount(TaskEntry assignment)
    {
        if (assignment.OpenDate is not { } opened || opened.Date == ServerNow.Date || assignment.ReceivedEntryId != 0) return 0;
        return UndoneOf(assignment) is var left && Ui.IsMenuActivated(left.Menu) ? Math.Max(left.Yesterday, 0) : 0;
    }

    static Undone UndoneOf(TaskEntry assignment) => assignment.EntryId switch
    {
        AssignmentId.DailyQuests => UndoneHunt(MenuNo.DailyQuests, Config.GameConfig.DailyQuestRoundCount,
            Hero.DailyQuest?.CurrentRound, Hero.DailyQuestOfLastDate != null, Hero.DailyQuestOfLastDate?.CurrentRound),
        AssignmentId.SuppressionQuests => UndoneHunt(MenuNo.SuppressionQuests, Config.GameConfig.SuppressionQuestRoundCount,
            Hero.SuppressionQuest?.CurrentRound, Hero.SuppressionQuestOfLastDate != null, Hero.SuppressionQuestOfLastDate?.CurrentRound),
        AssignmentId.EasyStory or AssignmentId.NormalStory or AssignmentId.HardStory => Of(Config.StoryDungeons),
        var id => Of(PlayMode.OfTask(id)),
    };

    static Undone Of(PlayMode mode) => mode == null ? default : new(mode.Menu, mode.PlaysLeft, mode.PlaysLeftYesterday);

    /// <summary>A hunt without a current round is over. Yesterday's, if it was never begun, has all its rounds left.</summary>
    static Undone UndoneHunt(int menu, int rounds, HuntingRound today, bool wasBegunYesterday, HuntingRound yesterday)
    {
        return new(menu, LeftFrom(today), wasBegunYesterday ? LeftFrom(yesterday) : rounds);

        int LeftFrom(HuntingRound round) => rounds - round?.No + 1 ?? 0;
    }
}
