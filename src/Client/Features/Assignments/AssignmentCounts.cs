namespace Zererizoz.Client;

/// <summary>How often each of the day's assignments can still be done, and how often it was left undone yesterday.</summary>
public static class AssignmentCounts
{
    /// <param name="Menu">that must be open for it.</param>
    readonly record struct Undone(int Menu, int Today, int Yesterday)
    {
        public static Undone Of(int menu, int most, int playedToday, int playedYesterday) => new(menu, most - playedToday, most - playedYesterday);

        public static Undone Of(int menu, int most, FlightMission mode) => Of(menu, most, mode.PlayCount, mode.PlayCountOfLastDate);

        /// <summary>Extra entries count only on their day.</summary>
        public Undone WithVip(Func<VIPLevel, int> extra) => this with { Today = Today + GameUI.VipExtra(extra) };
    }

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
        1 when Config.ExpDungeonList is [var trial, ..] => Undone.Of(24, trial.EnterCount, trial.PlayCount, trial.PlayCountOfLastDate),
        2 => UndoneHunt(15, Config.GameConfig.DailyQuestRoundCount,
            Hero.DailyQuest?.CurrentRound, Hero.DailyQuestOfLastDate != null, Hero.DailyQuestOfLastDate?.CurrentRound),
        3 when Config.DararTomb is { } tomb => Undone.Of(13, tomb.EnterCount, tomb).WithVip(vip => vip.AdditionalTombEnterCount),
        4 when Config.TradeShip is { } ship => Undone.Of(14, ship.EnterCount, ship).WithVip(vip => vip.AdditionalTradeShipEnterCount),
        5 => UndoneHunt(16, Config.GameConfig.SuppressionQuestRoundCount,
            Hero.SuppressionQuest?.CurrentRound, Hero.SuppressionQuestOfLastDate != null, Hero.SuppressionQuestOfLastDate?.CurrentRound),
        6 when Config.GoldDungeonList is [var vault, ..] => Undone.Of(25, vault.EnterCount, vault.PlayCount, vault.PlayCountOfLastDate),
        7 when Config.CursedDock is { } dock => Undone.Of(26, dock.EnterCount, dock.PlayCount, dock.PlayCountOfLastDate),
        10 or 11 or 12 => new(1, StoryPlaysLeft(), 0),
        13 when Config.BossAnnihilation is { } boss => Undone.Of(20, boss.MaxPlayCount, boss),
        14 when Config.ActualTraining is { } training => new(23, (int)training.RemainTime / 60,
            training.ActualTrainingTurnOfLastDate == 0 && training.RemainingTimeOfLastDate == training.AvailableTime ? 1 : 0),
        15 when Config.Arena is { } arena => Undone.Of(21, arena.MaxPlayCount, arena),
        16 when Config.SecretChamber is { } chamber => Undone.Of(45, chamber.EnterCount, chamber.PlayCount, chamber.PlayCountOfLastDate),
        17 when Config.FallenCity is { } city => Undone.Of(44, city.EnterCount, city.PlayCount, city.PlayCountOfLastDate),
        18 when Config.FOH is { } field =>
            Undone.Of(8, field.FreeChallengeCount, field.FreePlayCount, field.FreePlayCountOfLastDate).WithVip(vip => vip.FieldOfHonorBuyLimitCount),
        19 when Config.RedevevMine is { } mine => new(22, Config.GameConfig.RedevevMineMiningCount, mine.MiningCount - mine.MiningCountOfLastDate),
        20 when Config.TeamBattlefield is { } battle => Undone.Of(21, battle.MaxPlayCount, battle),
        21 when Config.GuildBattlefield is { } battle && Hero.Guild != null => Undone.Of(21, battle.MaxPlayCount, battle),
        22 when Config.TournamentArenaTrial is { } heats => Undone.Of(53, heats.MaxPlayCount, heats),
        _ => default,
    };

    /// <summary>A hunt without a current round is over. Yesterday's, if it was never begun, has all its rounds left.</summary>
    static Undone UndoneHunt(int menu, int rounds, HuntingRound today, bool wasBegunYesterday, HuntingRound yesterday)
    {
        return new(menu, LeftFrom(today), wasBegunYesterday ? LeftFrom(yesterday) : rounds);

        int LeftFrom(HuntingRound round) => rounds - round?.No + 1 ?? 0;
    }

    static int StoryPlaysLeft()
    {
        const int playsADay = 3;
        return Config.ContinentList.SelectMany(land => land.StoryDungeonList)
            .Where(dungeon => dungeon.RequiredMainQuestId < Hero.MainQuestId).Sum(dungeon => Math.Max(playsADay - dungeon.PlayCount, 0));
    }
}
