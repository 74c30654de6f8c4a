using System.Runtime.CompilerServices;

namespace Zererizoz.Client;

/// <summary>
/// Turns the downloaded game data into the store's constants and tables. The order binds: records look up texts and
/// earlier tables while they are built. A failure leaves the call as an error.
/// </summary>
/// <param name="isForViewer">the character viewer does with fewer tables and constants, sorts only the events, and forgives no missing text.</param>
sealed partial class GameDataLoad(WPDGameDatas data, ConfigStore config, bool isForViewer = false)
{
    /// <param name="record">a <see cref="WPDGameDatas"/> as Base64 text, such as the cache keeps.</param>
    public static WPDGameDatas Decode(string record)
    {
        var data = new WPDGameDatas();
        data.DeserializeFromBase64String(record);
        return data;
    }

    public void Run()
    {
        data.CompleteLists();
        if (!isForViewer)
        {
            PutStepsInOrder();
            PutGainsInOrder();
        }
        config.Dic.IsStrict = true;
        try
        {
            LoadConstants();
            LoadTables();
            config.ListPlayModes();
        }
        finally
        {
            config.Dic.IsStrict = false;
        }
    }

    /// <summary>
    /// All tables in their fixed order. Each loader lies with its feature's records. A new one goes to the end, unless an earlier table needs it.
    /// </summary>
    void LoadTables()
    {
        LoadAttributes();
        LoadItems();
        LoadTraditionsAndLevels();
        LoadHeroes();
        LoadGear();
        LoadTitles();
        LoadMakingRecipes();
        LoadSkills();
        LoadContinents();
        LoadChapters();
        LoadMonsters();
        LoadGearRecipes();
        LoadMonsterPlaces();
        LoadSlotRecipes();
        LoadGearLevels();
        LoadAchievements();
        LoadMonsterBook();
        LoadTraditionBuffs();
        AttachMonsterSkills();
        LoadVipLevels();
        LoadStatWeights();
        LoadGearSets();
        LoadCursedDock();
        LoadMarketCategories();
        LoadLocations();
        LoadMine();
        LoadSystemMessages();
        LoadMenus();
        LoadGrowth();
        LoadMoneyBuffs();
        LoadQuestRewards();
        LoadMarbleRecipe();
        LoadPets();
        LoadFieldOfHonor();
        LoadAbyssTower();
        LoadArena();
        if (!isForViewer) LoadTournament();
        LoadBattlefields();
        LoadLinkPlaces();
        LoadActualTraining();
        LoadBeads();
        LoadPvpModes();
        LoadGuilds();
        LoadPartyDungeons();
        LoadDisassembling();
        LoadConstellations();
        LoadQuestTokens();
        LoadGameTips();
        LoadBanWords();
        LoadGearGrades();
        LoadFieldBosses();
        LoadMounts();
        LoadStoryDungeons();
        LoadDailyDungeons();
        LoadTimedModes();
        LoadInAppProducts();
        LoadNewServerEvents();
        LoadRewardSteps();
        LoadTrainingPrices();
        LoadStoryDungeonPrices();
        LoadHelp();
        LoadRewardCards();
        if (!isForViewer) LoadDailyBenefits();
        LoadSpecialEvents();
        LoadFullMoonBuffs();
        LoadEssenceExchange();
        LoadElementsAndRunes();
        LoadPetSlots();
        LoadPatterns();
        LoadElementInheriting();
        LoadSkyDungeons();
        LoadCostumes();
        LoadDeathTips();
        LoadCostumeDraw();
        LoadEventList();
        LoadUltimateAttributes();
        LoadAwakening();
        LoadAdvanceQuests();
        LoadUltimateRecipes();
        if (isForViewer) return;
        LoadCostumeCollections();
        LoadPetCollections();
        LoadCostumeProducts();
        LoadTrophies();
        LoadMountBreaths();
        LoadMountEnchants();
        LoadNewServerRewards();
        LoadSharingEvent();
        LoadNpcBuffs();
        LoadPromotions();
        LoadPickEvents();
        LoadAdvertisements();
        LoadLimitedPickEvents();
        LoadSeasonPass();
        LoadVipPointEvents();
    }

    void SortForPlay<TRecord>(Table<TRecord> table, Func<TRecord, int> by)
    {
        if (!isForViewer) table.Sort(by);
    }

    /// <summary>Builds a table from its source rows, in their order.</summary>
    internal static Table<TRecord> Build<TRow, TRecord>(
        TRow[] rows, Func<TRow, TRecord> build, [CallerArgumentExpression(nameof(rows))] string source = "")
    {
        var table = new Table<TRecord>();
        ForEach(rows, row => table.Add(build(row)), source);
        return table;
    }

    /// <summary>Hands each row to the parent that it names. A row without a parent ends the load.</summary>
    internal static void Attach<TRow, TParent>(
        TRow[] rows, Func<TRow, int> parentId, Table<TParent> parents, Action<TParent, TRow> add,
        [CallerArgumentExpression(nameof(rows))] string source = "") where TParent : class, IRecord =>
        ForEach(rows, row => add(parents.Get(parentId(row)), row), source);

    /// <summary>For the lists of single records. One that an earlier load left gets the new rows in place of its old ones.</summary>
    internal static void Fill<TRow, TRecord>(
        List<TRecord> list, TRow[] rows, Func<TRow, TRecord> build, [CallerArgumentExpression(nameof(rows))] string source = "")
    {
        if (rows.Length == 0) return;
        if (list == null) throw new GameDataException($"{source} belong to nothing");
        list.Clear();
        ForEach(rows, row => list.Add(build(row)), source);
    }

    /// <summary>For parents that another key than their id tells apart: the first one with the row's key gets it.</summary>
    internal static void Attach<TRow, TParent, TKey>(
        TRow[] rows, Func<TRow, TKey> parentKey, IEnumerable<TParent> parents, Func<TParent, TKey> key, Action<TParent, TRow> add,
        [CallerArgumentExpression(nameof(rows))] string source = "") where TParent : class
    {
        var first = FirstByKey(parents, key);
        ForEach(rows, row =>
        {
            var key = parentKey(row);
            add(first.GetValueOrDefault(key) ?? throw new GameDataException($"there is no {typeof(TParent).Name} {key}"), row);
        }, source);
    }

    /// <summary>Hands each row to the parent that it names. Rows without a parent are left out.</summary>
    internal static void AttachKnown<TRow, TParent>(
        TRow[] rows, Func<TRow, int> parentId, Table<TParent> parents, Action<TParent, TRow> add,
        [CallerArgumentExpression(nameof(rows))] string source = "") where TParent : class, IRecord =>
        ForEach(rows, row =>
        {
            if (parents.Find(parentId(row)) is { } parent) add(parent, row);
        }, source);

    internal static void AttachKnown<TRow, TParent, TKey>(
        TRow[] rows, Func<TRow, TKey> parentKey, IEnumerable<TParent> parents, Func<TParent, TKey> key, Action<TParent, TRow> add,
        [CallerArgumentExpression(nameof(rows))] string source = "") where TParent : class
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
    internal static void ForEach<TRow>(
        TRow[] rows, Action<TRow> load, [CallerArgumentExpression(nameof(rows))] string source = "")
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
}

public partial class ConfigStore
{
    /// <summary>Replaces the constants and all tables. After an error those that were already replaced stay so.</summary>
    public void ParseGameData(WPDGameDatas data) => new GameDataLoad(data, this).Run();

    public void ParseGameData(string record) => ParseGameData(GameDataLoad.Decode(record));
}

/// <summary>Game data that doesn't fit together.</summary>
public sealed class GameDataException(string message, Exception cause = null) : Exception(message, cause);
