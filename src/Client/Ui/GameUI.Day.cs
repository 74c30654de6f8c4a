namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <summary>A new day begins on the server: everything can be done again, and what was left undone counts as yesterday's.</summary>
    public void UpdateLastData(DateTime dateTime)
    {
        var hero = Config.SelectedPlayCharacter;
        if (hero.Date.Date != dateTime.Date)
        {
            (hero.DailyQuestOfLastDate, hero.DailyQuest) = (hero.DailyQuest, null);
            (hero.SuppressionQuestOfLastDate, hero.SuppressionQuest) = (hero.SuppressionQuest, null);
            hero.CheerAccountHeroList.Clear();
        }
        KeepYesterdaysPlays();
        KeepYesterdaysTraining(dateTime.Date);
        Config.ResetDungeonCounts();
        Config.GameConfig.RedevevMineMiningCount = Config.RedevevMine.MiningCount;
        hero.PossiblePraise = hero.PossibleGuildBattlefieldStatuePraise = true;

        UpdateDailyQuest();
        UpdateSupressionQuest();
        UpdateDungeonNotice();
        UpdateTrainingNotice();
        ResetRewardList();
        ResetFieldOfHonorPlayCount();
        (hero.AbyssTowerSweepCount, hero.DailyAccumulateChargeDia) = (0, 0);
        UpdateAssignmentButton();
        NoticeActiveReward();
        NoticeLoginReward();
        NoticeLevelReward();
        NoticeDailyAccessReward();
        CheckEventNotice();
        InitRewardDisplay();
        UpdateTogglesMark();
        UpdateAssignSet(false);
    }

    public static void ResetFieldOfHonorPlayCount() => Config.FOH.FreePlayCount = 0;

    static void KeepYesterdaysPlays()
    {
        var (experience, gold) = (Config.ExpDungeonList[0], Config.GoldDungeonList[0]);
        experience.PlayCountOfLastDate = experience.PlayCount;
        gold.PlayCountOfLastDate = gold.PlayCount;
        if (Config.CursedDock is { } dock) dock.PlayCountOfLastDate = dock.PlayCount;
        Config.FallenCity.PlayCountOfLastDate = Config.FallenCity.PlayCount;
        Config.SecretChamber.PlayCountOfLastDate = Config.SecretChamber.PlayCount;
        foreach (var mode in (FlightMission[])[Config.DararTomb, Config.TradeShip, Config.BossAnnihilation, Config.Arena])
            mode.PlayCountOfLastDate = mode.PlayCount;
        foreach (var battle in (FlightMission[])[Config.TournamentArenaTrial, Config.TeamBattlefield, Config.GuildBattlefield])
            battle?.PlayCountOfLastDate = battle.PlayCount;
        Config.RedevevMine.MiningCountOfLastDate = Config.RedevevMine.MiningCount - Config.GameConfig.RedevevMineMiningCount;
        Config.FOH.FreePlayCountOfLastDate = Config.FOH.FreePlayCount;
    }

    static void KeepYesterdaysTraining(DateTime today)
    {
        var training = Config.ActualTraining;
        if (training.Date.Date == today) return;
        (training.RemainingTimeOfLastDate, training.ActualTrainingTurnOfLastDate) = (training.RemainTime, training.ActualTrainingTurn);
        (training.Date, training.ActualTrainingTurn) = (today, 0);
        training.SetRemainTime(training.AvailableTime);
    }
}
