/*
 * Builds the training modes in config from the rows of the loaded game data. Each loader first
 * creates the mode from its own row and then fills the lists that belong to it, so a list can be
 * filled only once its mode exists.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadMine()
    {
        var mine = config.RedevevMine = new(data.redevevMine);
        Fill(mine.RedevevMineMineralList, data.redevevMineMinerals, row => new(row));
        Fill(mine.RedevevMineMineralArrangeList, data.redevevMineMineralArranges, row => new(row));
        Fill(mine.RedevevMineEventScheduleList, data.redevevMineEventSchedules, row => new(row));
    }

    void LoadAbyssTower()
    {
        config.AbyssTower = new(data.abyssTower);
        Fill(config.AbyssTower.AbyssTowerFloorList, data.abyssTowerFloors, row => new(row));
    }

    /// <summary>
    /// Has to run before LoadTrainingPrices, which fills a list of the object created here.
    /// </summary>
    void LoadActualTraining() => config.ActualTraining = new(data.actualTraining);

    void LoadTimedModes()
    {
        var tomb = config.DararTomb = new(data.dararTomb);
        Fill(tomb.DararTombDifficultyList, data.dararTombDifficulties, row => new(row));
        Fill(tomb.DararTombAvailableRewardList, data.dararTombAvailableRewards, row => new(row.tradition, row.isAdvanced, row.rewardNo, row.itemId));
        // The rows have to come in ascending order of openTime, since CalculateRemainSeconds stops
        // at the first opening still ahead. With 36000 before 72000 it answers 6000 at second
        // 30000; the other way round it would answer 42000. The same holds for the two schedules
        // below.
        Fill(tomb.OpenScheduleList, data.dararTombOpenSchedules, row => new(row.scheduleId, row.openTime));

        var boss = config.BossAnnihilation = new(data.bossAnnihilation);
        Fill(boss.BossAnnihilationDifficultyList, data.bossAnnihilationDifficulties, row => new(row));
        // These rewards all get false where the tomb and the ship pass the row's isAdvanced.
        Fill(boss.BossAnnihilationAvailableRewardList, data.bossAnnihilationAvailableRewards, row => new(row.tradition, false, row.rewardNo, row.itemId));
        Fill(boss.OpenScheduleList, data.bossAnnihilationOpenSchedules, row => new(row.scheduleId, row.openTime));

        var ship = config.TradeShip = new(data.tradeShip);
        Fill(ship.TradeShipDifficultyList, data.tradeShipDifficulties, row => new(row));
        Fill(ship.TradeShipAvailableRewardList, data.tradeShipAvailableRewards, row => new(row.tradition, row.isAdvanced, row.rewardNo, row.itemId));
        Fill(ship.TradeShipObstacleList, data.tradeShipObstacles, row => new(row));
        Fill(ship.TradeShipStepList, data.tradeShipSteps, row => new(row));
        Fill(ship.OpenScheduleList, data.tradeShipOpenSchedules, row => new(row.scheduleId, row.openTime));
        Fill(ship.TradeShipObjectList, data.tradeShipObjects, row => new(row));
    }

    void LoadTrainingPrices() =>
        Fill(config.ActualTraining.ActualTrainingAdditionalEnterList, data.actualTrainingAdditionalEnters, row => new(row));
}
