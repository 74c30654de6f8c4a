namespace Zererizoz.Client;

/// <summary>The quest panel's line about the day's contents, and the short way to the one that it names.</summary>
public sealed class AssignmentLine
{
    /// <summary>The day's contents in the order in which the assignment line offers them.</summary>
    public static readonly string[] selectedEntryList =
    [
        "moco", "anku", "sanche", "coral", "arena", "teamfight", "guildfight", "fight",
        "colo", "cloud", "eren", "seint", "infinite", "atown", "secret", "tournamentarena",
    ];

    public const int AssignmentLineActivationNo = 13;

    /// <param name="Menu">that must be open for it.</param>
    /// <param name="Left">how often it can still be played today.</param>
    /// <param name="Shown">and <paramref name="OutOf"/>: the two numbers in its text.</param>
    readonly record struct DayContent(int Menu, string TextKey, int Left, int Shown, int OutOf)
    {
        public static DayContent Counted(int menu, string textKey, int played, int most) => new(menu, textKey, most - played, played, most);

        /// <summary>Level 0 shows its extra entries, if it has any, but can't use them.</summary>
        public DayContent WithVip(int? extra) => this with
        {
            Left = Left + (Hero.VIPLevel >= 1 ? extra ?? 0 : 0), OutOf = OutOf + (extra ?? 0),
        };
    }

    /// <summary>The line is written twice a second, and hardly ever changes.</summary>
    readonly Dictionary<DayContent, string> dayTexts = [];

    bool isDayDone;

    /// <summary>Names the first content that can still be played today, or says that all is done.</summary>
    public void UpdateAssignSet(bool bPassQuestPanel)
    {
        if (!Ui.IsMenuActivated(AssignmentLineActivationNo)) return;
        if (!Ui.SubQuestLines.HasLine(SubQuestLines.QuestLine.Assignment)) Ui.SubQuestLines.InstantiateEtc();
        bool wasDayDone = isDayDone;
        isDayDone = NextAssignment() == null;
        if (!isDayDone) return;
        WriteAssignment(Say("Q-LOG_DESC_0001"));
        // Only once, so that the player can still turn the pages.
        if (!bPassQuestPanel && !wasDayDone) Ui.SubQuestLines.SetQuestPanel();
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
        if (ContentOf(assignment) is not { } content || !Ui.IsMenuActivated(content.Menu))
        {
            WriteAssignment("");
            return 0;
        }
        if (!dayTexts.TryGetValue(content, out string text)) dayTexts[content] = text = Say(content.TextKey, content.Shown, content.OutOf);
        WriteAssignment(text);
        return Math.Max(content.Left, 0);
    }

    static DayContent? ContentOf(string assignment)
    {
        const int minePicks = 30;
        return assignment switch
        {
            "moco" when Config.ExpDungeonList is [var trial, ..] => DayContent.Counted(24, "Q-LOG_DESC_0002", trial.PlayCount, trial.EnterCount),
            "seint" when Config.GoldDungeonList is [var vault, ..] => DayContent.Counted(25, "Q-LOG_DESC_0013", vault.PlayCount, vault.EnterCount),
            "anku" when Config.DararTomb is { } tomb =>
                DayContent.Counted(13, "Q-LOG_DESC_0003", tomb.PlayCount, tomb.EnterCount).WithVip(Hero.MyVIPLevel?.AdditionalTombEnterCount),
            "sanche" when Config.TradeShip is { } ship =>
                DayContent.Counted(14, "Q-LOG_DESC_0004", ship.PlayCount, ship.EnterCount).WithVip(Hero.MyVIPLevel?.AdditionalTradeShipEnterCount),
            "eren" when Config.CursedDock is { } dock => DayContent.Counted(26, "Q-LOG_DESC_0012", dock.PlayCount, dock.EnterCount),
            "colo" when Config.BossAnnihilation is { } boss => DayContent.Counted(20, "Q-LOG_DESC_0002", boss.PlayCount, boss.MaxPlayCount),
            "arena" when Config.Arena is { } arena => DayContent.Counted(21, "Q-LOG_DESC_0006", arena.PlayCount, arena.MaxPlayCount),
            "tournamentarena" when Config.TournamentArenaTrial is { } heats => DayContent.Counted(53, "Q-LOG_DESC_0017", heats.PlayCount, heats.MaxPlayCount),
            "secret" when Config.SecretChamber is { } chamber => DayContent.Counted(45, "Q-LOG_DESC_0016", chamber.PlayCount, chamber.EnterCount),
            "atown" when Config.FallenCity is { } city => DayContent.Counted(44, "Q-LOG_DESC_0015", city.PlayCount, city.EnterCount),
            "fight" when Config.FOH is { } field => DayContent.Counted(8, "Q-LOG_DESC_0009", field.FreePlayCount, field.FreeChallengeCount),
            "coral" when (int?)Config.ActualTraining?.RemainTime is { } seconds => new(23, "Q-LOG_DESC_0005", seconds / 60, seconds / 60, seconds % 60),
            "cloud" when Config.GameConfig.RedevevMineMiningCount is var picks => new(22, "Q-LOG_DESC_0015", picks, picks, minePicks),
            "teamfight" when Config.TeamBattlefield is { } battle => Battle(battle),
            "guildfight" when Config.GuildBattlefield is { } battle => Battle(battle),
            "infinite" => new(29, "Q-LOG_DESC_0015", Hero.CanSweepAbyssTower ? 1 : 0, Hero.AbyssTowerSweepCount, 1),
            _ => null,
        };

        static DayContent Battle(FlightMission battle) => new(21, "Q-LOG_DESC_0007", battle.IsEnterAdmitted ? 1 : 0, battle.PlayCount, 1);
    }

    /// <summary>Opens the window of the content that the line names.</summary>
    public void DoQuest4()
    {
        const int assignments = 9;
        if (!Ui.IsMenuActivated(assignments) || Ui.RefusesInLift()) return;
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
