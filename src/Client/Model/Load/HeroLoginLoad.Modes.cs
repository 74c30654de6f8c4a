namespace Zererizoz.Client;

// How often the hero has played each mode, today and the day before, and how it stands there.
partial class HeroLoginLoad
{
    void LoadPlayCounts()
    {
        foreach (var continent in config.ContinentList) continent.SetStoryDungeonCount(login.storyDungeonPlayCounts);
        config.FieldOfHonor = new();

        Count(config.ExpDungeonList[0], login.expDungeonPlayCount, login.expDungeonPlayCountOfLastDate);
        Count(config.GoldDungeonList[0], login.goldDungeonPlayCount, login.goldDungeonPlayCountOfLastDate);
        (hero.TrainingTime, hero.StartTrainingTime) = (login.trainingTime, now);
        Count(config.CursedDock, login.cursedDockPlayCount, login.cursedDockPlayCountOfLastDate);
        Log.Info($"expDungeonPlayCountOfLastDate : {login.expDungeonPlayCountOfLastDate}");
        Log.Info($"goldDungeonPlayCountOfLastDate : {login.goldDungeonPlayCountOfLastDate}");
        Log.Info($"cursedDockPlayCountOfLastDate : {login.cursedDockPlayCountOfLastDate}");

        Count(config.DararTomb, login.dararTombPlayCount, login.dararTombPlayCountOfLastDate);
        Count(config.TradeShip, login.tradeShipPlayCount, login.tradeShipPlayCountOfLastDate);
        Count(config.FallenCity, login.fallenCityPlayCount, login.fallenCityPlayCountOfLastDate);
        Count(config.BossAnnihilation, login.bossAnnihilationPlayCount, login.bossAnnihilationPlayCountOfLastDate);
        LoadBossAnnihilation();
        Count(config.Arena, login.arenaPlayCount, login.arenaPlayCountOfLastDate);
        Count(config.TournamentArenaTrial, login.tournamentArenaPlayCount, login.tournamentArenaPlayCountOfLastDate);
        Count(config.SecretChamber, login.secretChamberPlayCount, login.secretChamberPlayCountOfLastDate);
        Count(config.FOH, login.fieldOfHonorFreePlayCount, login.fieldOfHonorFreePlayCountOfLastDate);
        config.FOH.VipPlayCount = login.fieldOfHonorVipPlayCount;
    }

    /// <summary>Game data may come without some of the modes.</summary>
    static void Count(PlayMode mode, int today, int lastDate)
    {
        if (mode != null) (mode.PlayCount, mode.PlayCountOfLastDate) = (today, lastDate);
    }

    /// <summary>A fight that can't be entered although its time has come is over.</summary>
    void LoadBossAnnihilation()
    {
        var mode = config.BossAnnihilation;
        mode.isOpened = login.isBossAnnihilationEnterable;
        int time = (int)config.GameConfig.GetCurrentServerTime().TimeOfDay.TotalSeconds;
        if (mode.isOpened) mode.isFinished = false;
        else if (mode.OpenScheduleList.Exists(IsNow)) mode.isFinished = true;

        bool IsNow(OpenSchedule opening) =>
            opening.OpenTime < time && time < opening.OpenTime + mode.StartDelayTime + mode.LimitTime - 1;
    }

    void LoadFieldOfHonor()
    {
        hero.BestFieldOfHonorSuccessiveVictories = login.fieldOfHonorBestSuccessiveVictories;
        hero.FieldOfHonorRanking = login.fieldOfHonorRanking == 0 ? LadderRank.Unranked : login.fieldOfHonorRanking;
        hero.SetFieldOfHonorRewardRemainTime(login.fieldOfHonorRankingRewardRemainingTime);
        hero.SetFieldOfHonorWaitingTime(login.fieldOfHonorWaitingRemainingTime);
        (hero.AbyssTowerFloor, hero.AbyssTowerSweepCount) = (login.abyssTowerFloor, login.abyssTowerSweepCount);
    }

    void LoadActualTraining()
    {
        var training = config.ActualTraining;
        training.SetRemainTime(login.actualTrainingRemainingTime);
        training.RemainingTimeOfLastDate = login.actualTrainingRemainingTimeOfLastDate;
        (training.ActualTrainingTurn, training.ActualTrainingTurnOfLastDate) = (login.actualTrainingTurn, login.actualTrainingTurnOfLastDate);
        training.ActualTrainingAdvertisementPlayCount = login.actualTrainingAdvertisementPlayCount;
    }

    void LoadBattlefields()
    {
        ui.MenuMarks.UpdateTrainingNotice();
        Count(config.TeamBattlefield, login.teamBattlefieldPlayCount, login.teamBattlefieldPlayCountOfLastDate);
        Count(config.GuildBattlefield, login.guildBattlefieldPlayCount, login.guildBattlefieldPlayCountOfLastDate);
        if (login.guildBattlefieldWinnerBuffRemainingTime > 0) config.GuildBattlefield?.SetBuff(login.guildBattlefieldWinnerBuffRemainingTime + now);
        else config.GuildBattlefield?.ClearBuff();
        if (login.guildBattlefieldStatue != null) scene.CreateGuildBattlefieldStatue(login.guildBattlefieldStatue);
        hero.PossibleGuildBattlefieldStatuePraise = login.possibleGuildBattlefieldPraise;
    }

    void LoadEssenceExchange()
    {
        foreach (var continent in config.ContinentList) continent.ClearEssenceExchangeRoundList();
        foreach (var row in login.essenceExchangeContinents) config.ContinentList.Find(row.continentId)?.SetEssenceExchange(row, now);
    }
}
