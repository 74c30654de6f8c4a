namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadCostumeDraw() =>
        config.PickAvailableCostumeList = Build(data.pickCostumeAvailableProducts, row => new PickAvailableCostume(row));

    void LoadPickEvents()
    {
        config.PickEventList = Build(data.pickEvents, row => new PickEvent(row));
        Attach(data.pickEventRankings, row => row.eventId, config.PickEventList, (pick, row) => pick.PickEventRankingList.Add(new(row)));
        Attach(
            data.pickEventRankingRewards, row => (row.eventId, row.ranking),
            config.PickEventList.SelectMany(pick => pick.PickEventRankingList), ranking => (ranking.EventId, ranking.Ranking),
            (ranking, row) => ranking.PickEventRankingRewardList.Add(new(row.rewardNo, row.itemId, row.count, row.owned)));
        Attach(
            data.pickEventPointRewards, row => row.eventId, config.PickEventList,
            (pick, row) => pick.PickEventPointRewardList.Add(new(row)));
    }
}
