/*
 * Takes over play counts, rankings, remaining times and buffs of the game modes from the login
 * response into Config and Hero. LoadPlayCounts covers most modes through Count, which skips a
 * mode that is null, and calls LoadBossAnnihilation for the extra open and finished flags. The
 * other methods are called separately by Run. Where a mode or continent may hold earlier state, it
 * is reset or cleared before the server's rows are applied.
 */
namespace Zererizoz.Client;

// How often the hero has played each mode, today and the day before, and how it stands there.
partial class HeroLoginLoad
{
    void LoadPlayCounts()
    {
        foreach (var continent in Config.ContinentList)
        {
            continent.ResetStoryDungeonCount(); // a server may name only what was played today
            continent.SetStoryDungeonCount(login.storyDungeonPlayCounts);
        }
        Config.FieldOfHonor = new();

        // The count for exp dungeons is kept in the first entry of the list, which therefore must
        // not be empty; gold dungeons work the same way.
        Count(Config.ExpDungeonList[0], login.expDungeonPlayCount, login.expDungeonPlayCountOfLastDate);
        Count(Config.GoldDungeonList[0], login.goldDungeonPlayCount, login.goldDungeonPlayCountOfLastDate);
        (Hero.TrainingTime, Hero.StartTrainingTime) = (login.trainingTime, now);
        Count(Config.CursedDock, login.cursedDockPlayCount, login.cursedDockPlayCountOfLastDate);
        Log.Info($"expDungeonPlayCountOfLastDate : {login.expDungeonPlayCountOfLastDate}");
        Log.Info($"goldDungeonPlayCountOfLastDate : {login.goldDungeonPlayCountOfLastDate}");
        Log.Info($"cursedDockPlayCountOfLastDate : {login.cursedDockPlayCountOfLastDate}");

        Count(Config.DararTomb, login.dararTombPlayCount, login.dararTombPlayCountOfLastDate);
        Count(Config.TradeShip, login.tradeShipPlayCount, login.tradeShipPlayCountOfLastDate);
        Count(Config.FallenCity, login.fallenCityPlayCount, login.fallenCityPlayCountOfLastDate);
        Count(Config.BossAnnihilation, login.bossAnnihilationPlayCount, login.bossAnnihilationPlayCountOfLastDate);
        LoadBossAnnihilation();
        Count(Config.Arena, login.arenaPlayCount, login.arenaPlayCountOfLastDate);
        Count(Config.TournamentArenaTrial, login.tournamentArenaPlayCount, login.tournamentArenaPlayCountOfLastDate);
        Count(Config.SecretChamber, login.secretChamberPlayCount, login.secretChamberPlayCountOfLastDate);
        Count(Config.FOH, login.fieldOfHonorFreePlayCount, login.fieldOfHonorFreePlayCountOfLastDate);
        Config.FOH.VipPlayCount = login.fieldOfHonorVipPlayCount;
    }

    /// <summary>Game data may come without some of the modes.</summary>
    static void Count(PlayMode mode, int today, int lastDate)
    {
        if (mode != null) (mode.PlayCount, mode.PlayCountOfLastDate) = (today, lastDate);
    }

    /// <summary>A fight that can't be entered although its time has come is over.</summary>
    void LoadBossAnnihilation()
    {
        var mode = Config.BossAnnihilation;
        mode.isOpened = login.isBossAnnihilationEnterable;
        // Whole seconds since midnight on the server's clock, the scale OpenTime is compared on.
        int time = (int)Config.GameConfig.GetCurrentServerTime().TimeOfDay.TotalSeconds;
        if (mode.isOpened) mode.isFinished = false;
        else if (mode.OpenScheduleList.Exists(IsNow)) mode.isFinished = true;

        // Both ends are excluded. With OpenTime 36000, StartDelayTime 60 and LimitTime 600 the
        // upper bound is 36659, so seconds 36001 to 36658 count as inside.
        bool IsNow(OpenSchedule opening) =>
            opening.OpenTime < time && time < opening.OpenTime + mode.StartDelayTime + mode.LimitTime - 1;
    }

    void LoadFieldOfHonor()
    {
        Hero.BestFieldOfHonorSuccessiveVictories = login.fieldOfHonorBestSuccessiveVictories;
        // The server's 0 stands for having no rank; it is replaced so that it can't pass for a
        // place ahead of the first.
        Hero.FieldOfHonorRanking = login.fieldOfHonorRanking == 0 ? LadderRank.Unranked : login.fieldOfHonorRanking;
        Hero.SetFieldOfHonorRewardRemainTime(login.fieldOfHonorRankingRewardRemainingTime);
        Hero.SetFieldOfHonorWaitingTime(login.fieldOfHonorWaitingRemainingTime);
        (Hero.AbyssTowerFloor, Hero.AbyssTowerSweepCount) = (login.abyssTowerFloor, login.abyssTowerSweepCount);
    }

    void LoadActualTraining()
    {
        var training = Config.ActualTraining;
        training.SetRemainTime(login.actualTrainingRemainingTime);
        training.RemainingTimeOfLastDate = login.actualTrainingRemainingTimeOfLastDate;
        (training.ActualTrainingTurn, training.ActualTrainingTurnOfLastDate) = (login.actualTrainingTurn, login.actualTrainingTurnOfLastDate);
        training.ActualTrainingAdvertisementPlayCount = login.actualTrainingAdvertisementPlayCount;
    }

    void LoadBattlefields()
    {
        // Run has called LoadActualTraining by now, so the notice is refreshed with this login's
        // training values in place.
        Ui.MenuMarks.UpdateTrainingNotice();
        Count(Config.TeamBattlefield, login.teamBattlefieldPlayCount, login.teamBattlefieldPlayCountOfLastDate);
        Count(Config.GuildBattlefield, login.guildBattlefieldPlayCount, login.guildBattlefieldPlayCountOfLastDate);
        // With time left the buff gets an end time, the remaining seconds plus now. With none left
        // it is cleared, so a buff from before doesn't linger.
        if (login.guildBattlefieldWinnerBuffRemainingTime > 0) Config.GuildBattlefield?.SetBuff(login.guildBattlefieldWinnerBuffRemainingTime + now);
        else Config.GuildBattlefield?.ClearBuff();
        if (login.guildBattlefieldStatue != null) scene.CreateGuildBattlefieldStatue(login.guildBattlefieldStatue);
        Hero.PossibleGuildBattlefieldStatuePraise = login.possibleGuildBattlefieldPraise;
    }

    void LoadEssenceExchange()
    {
        // Cleared on all continents first, because the rows may not name each of them and an
        // unnamed one would keep its old rounds.
        foreach (var continent in Config.ContinentList) continent.ClearEssenceExchangeRoundList();
        foreach (var row in login.essenceExchangeContinents) Config.ContinentList.Find(row.continentId)?.SetEssenceExchange(row, now);
    }
}
