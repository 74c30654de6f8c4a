namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadFieldOfHonor()
    {
        config.FOH = new(data.fieldOfHonor);
        Fill(config.FOH.FieldOfHonorRankingRewardList, data.fieldOfHonorRankingRewards, row => new(row));
        Attach(
            data.fieldOfHonorRankingRewardItems, row => (row.minRank, row.maxRank),
            config.FOH.FieldOfHonorRankingRewardList, reward => (reward.MinRank, reward.MaxRank),
            (reward, row) => reward.FieldOfHonorRankingRewardItemList.Add(new(row)));
    }

    void LoadArena()
    {
        var arena = config.Arena = new(data.arena);
        Fill(arena.ArenaWinnerBuffList, data.arenaWinnerBuffs, row => new(row.attrId, (float)row.value));
        Fill(arena.ArenaAvailableRewardList, data.arenaAvailableRewards, row => new(row.rewardNo, (int)row.itemId));
        Fill(arena.OpenScheduleList, data.arenaOpenSchedules, row => new(row.scheduleId, row.openTime));
    }

    /// <summary>Data without a tournament leaves the earlier one, but may still bring other rewards, times and buffs for it.</summary>
    void LoadTournament()
    {
        if (data.tournamentArenaTrial != null) config.TournamentArenaTrial = new(data.tournamentArenaTrial);
        else Log.Info("tournamentArenaTrial is null");
        var trial = config.TournamentArenaTrial;
        Fill(trial?.TournamentArenaTrialAvailableRewardList, data.tournamentArenaTrialAvailableRewards, row => new(row.rewardNo, row.itemId));
        config.TournamentArenaTrialRewardList = Build(data.tournamentArenaTrialRewards, row => new TournamentArenaTrialReward(row));
        Fill(trial?.OpenScheduleList, data.tournamentArenaTrialOpenSchedules, row => new(row.scheduleId, row.openTime));

        if (data.tournamentArenaFinal != null) config.TournamentArenaFinal = new(data.tournamentArenaFinal);
        config.TournamentArenaTrialRankingRewardList =
            Build(data.tournamentArenaTrialRankingRewards, row => new TournamentArenaTrialRankingReward(row));
        config.TournamentArenaFinalRewardList = Build(data.tournamentArenaFinalRewards, row => new TournamentArenaFinalReward(row));
        config.TournamentArenaFinalRankingRewardList =
            Build(data.tournamentArenaFinalRankingRewards, row => new TournamentArenaFinalRankingReward(row));
        Fill(
            config.TournamentArenaFinal?.TournamentArenaWinnerBuffList, data.tournamentArenaWinnerBuffs,
            row => new(row.attrId, (float)row.value));
        config.TournamentArenaTrialResurrectionList =
            Build(data.tournamentArenaTrialResurrections, row => new TournamentArenaTrialResurrection(row));
        config.TournamentArenaFinalResurrectionList =
            Build(data.tournamentArenaFinalResurrections, row => new TournamentArenaFinalResurrection(row));
    }

    void LoadBattlefields()
    {
        if (data.teamBattlefield != null)
        {
            var field = config.TeamBattlefield = new(data.teamBattlefield);
            Fill(field.TeamBattlefieldAvailableRewardList, data.teamBattlefieldAvailableRewards, row => new(row.rewardNo, (int)row.itemId));
        }
        if (data.jobBattlefield != null)
        {
            var field = config.JobBattlefield = new(data.jobBattlefield);
            Fill(field.JobBattlefieldAvailableRewardList, data.jobBattlefieldAvailableRewards, row => new(row.rewardNo, (int)row.itemId));
            Fill(field.JobBattlefieldWinnerBuffList, data.jobBattlefieldWinnerBuffs, row => new(row.attrId, (float)row.value));
        }
        if (data.guildBattlefield != null)
        {
            var field = config.GuildBattlefield = new(data.guildBattlefield);
            Fill(field.GuildBattlefieldAvailableRewardList, data.guildBattlefieldAvailableRewards, row => new(row.rewardNo, (int)row.itemId));
            Fill(field.GuildBattlefieldWinnerBuffList, data.guildBattlefieldWinnerBuffs, row => new(row.attrId, (float)row.value));
        }
    }

    void LoadPvpModes()
    {
        config.PvpModeList = Build(data.pvpModes, row => new PvpMode(row));
        config.ChaoticStepList = Build(data.chaoticSteps, row => new ChaoticStep(row));
    }
}
