using System.Runtime.CompilerServices;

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
    static Table<TRecord> Build<TRow, TRecord>(
        TRow[] rows, Func<TRow, TRecord> build, [CallerArgumentExpression(nameof(rows))] string source = "")
    {
        var table = new Table<TRecord>();
        ForEach(rows, row => table.Add(build(row)), source);
        return table;
    }

    /// <summary>Hands each row to the first parent with its key. A row without a parent ends the load.</summary>
    static void Attach<TRow, TParent, TKey>(
        TRow[] rows, Func<TRow, TKey> parentKey, IEnumerable<TParent> parents, Func<TParent, TKey> key, Action<TParent, TRow> add,
        [CallerArgumentExpression(nameof(rows))] string source = "")
    {
        var first = FirstByKey(parents, key);
        ForEach(rows, row => add(first.GetValueOrDefault(parentKey(row)) ?? throw Missing<TParent>(parentKey(row)), row), source);
    }

    /// <summary>Hands each row to the first parent with its key. Rows without a parent are left out.</summary>
    static void AttachKnown<TRow, TParent, TKey>(
        TRow[] rows, Func<TRow, TKey> parentKey, IEnumerable<TParent> parents, Func<TParent, TKey> key, Action<TParent, TRow> add,
        [CallerArgumentExpression(nameof(rows))] string source = "")
    {
        var first = FirstByKey(parents, key);
        ForEach(rows, row =>
        {
            if (first.TryGetValue(parentKey(row), out var parent)) add(parent, row);
        }, source);
    }

    static Dictionary<TKey, TParent> FirstByKey<TParent, TKey>(IEnumerable<TParent> parents, Func<TParent, TKey> key)
    {
        var first = new Dictionary<TKey, TParent>();
        foreach (var parent in parents) first.TryAdd(key(parent), parent);
        return first;
    }

    /// <summary>An error names the row that it comes from.</summary>
    static void ForEach<TRow>(TRow[] rows, Action<TRow> load, string source)
    {
        int i = 0;
        try
        {
            for (; i < rows.Length; i++) load(rows[i]);
        }
        catch (Exception e)
        {
            throw new GameDataException($"{source}[{i}]: {e.Message}", e);
        }
    }

    static GameDataException Missing<TParent>(object key) => new($"there is no {typeof(TParent).Name} {key}");
}

/// <summary>Game data that doesn't fit together.</summary>
public sealed class GameDataException(string message, Exception cause = null) : Exception(message, cause);
