namespace Zererizoz.Client;

/// <summary>
/// Turns the downloaded game data into the store's constants and tables. The order binds: records look up texts and
/// earlier tables while they are built. A failure leaves the call as an error.
/// </summary>
sealed partial class GameDataLoad(WPDGameDatas data, ConfigStore config)
{
    public void Run()
    {
        LoadConstants();
        LoadHeroItemAndGearTables();
        LoadQuestPetModeAndGuildTables();
        LoadDungeonProductAndEventTables();
        LoadBuffEnhancementAndCostumeTables();
        LoadTrophyMountOfferAndPassTables();
    }

    partial void LoadConstants();
    partial void LoadHeroItemAndGearTables();
    partial void LoadQuestPetModeAndGuildTables();
    partial void LoadDungeonProductAndEventTables();
    partial void LoadBuffEnhancementAndCostumeTables();
    partial void LoadTrophyMountOfferAndPassTables();

    /// <summary>Builds a table from its source rows, in their order.</summary>
    static Table<TRecord> Build<TRow, TRecord>(TRow[] rows, Func<TRow, TRecord> build)
    {
        var table = new Table<TRecord>();
        foreach (var row in rows) table.Add(build(row));
        return table;
    }
}
