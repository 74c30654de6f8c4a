namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadEssenceExchange()
    {
        Attach(
            data.essenceExchangeRounds, row => row.continentId, config.ContinentList,
            (continent, row) => continent.EssenceExchangeRoundList.Add(new(row)));
        var rounds = config.ContinentList.SelectMany(continent => continent.EssenceExchangeRoundList);
        Attach(
            data.essenceExchangeRoundEntries, row => (row.continentId, row.round), rounds, round => (round.ContinentId, round.Round),
            (round, row) => round.EssenceExchangeRoundEntryList.Add(new(row)));
        Attach(
            data.essenceExchangeRoundRewardEntries, row => (row.continentId, row.round), rounds, round => (round.ContinentId, round.Round),
            (round, row) => round.EssenceExchangeRoundRewardEntryList.Add(new(row.entryNo, row.itemId, row.count, row.owned)));
    }
}
