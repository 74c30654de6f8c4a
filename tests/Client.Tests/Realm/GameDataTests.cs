using System.Collections;
using System.Reflection;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

public class GameDataTests
{
    static readonly GameData data = new(new(2026, 2, 28, 23, 59, 0, TimeSpan.FromHours(9)), []);

    /// <summary>Records that others name, by the endings of the fields that do.</summary>
    static readonly Dictionary<string, HashSet<int>> known = new()
    {
        ["attrId"] = Ids(data.Tables.attrs, row => row.attrId),
        ["itemId|pieceId|jewelId|gemId|orichalcumId|moonstoneId"] = Ids(data.Tables.items, row => row.itemId),
        ["itemType"] = Ids(data.Tables.itemTypes, row => row.itemType),
        ["gearId"] = Ids(data.Tables.gears, row => row.gearId),
        ["gearType"] = Ids(data.Tables.gearTypes, row => row.gearType),
        ["monsterId"] = Ids(data.Tables.monsters, row => row.monsterId),
        ["monsterCharacterId"] = Ids(data.Tables.monsters, row => row.monsterCharacterId),
        ["monsterSkillId"] = Ids(data.Tables.monsterSkills, row => row.monsterSkillId),
        ["heroId"] = Ids(data.Tables.heros, row => row.heroId),
        ["heroSkillId"] = Ids(data.Tables.heroSkills, row => row.heroSkillId),
        ["continentId"] = Ids(data.Tables.continents, row => row.continentId),
        ["locationId"] = Ids(data.Tables.locations, row => row.locationId),
        ["npcId"] = Ids(data.Tables.npcs, row => row.npcId),
        ["petId"] = Ids(data.Tables.pets, row => row.petId),
        ["costumeId"] = Ids(data.Tables.costumes, row => row.costumeId),
        ["chapterId"] = Ids(data.Tables.mainChapters, row => row.chapterId),
        ["mainQuestId"] = [.. Ids(data.Tables.mainQuestAdjustTokens, row => row.mainQuestId), Quests.AllDone],
        ["linkedPortalId"] = Ids(data.Tables.portals, row => row.portalId),
    };

    static HashSet<int> Ids<T>(T[] rows, Func<T, int> id) => [.. rows.Select(id)];

    [Fact]
    public void Whatever_a_record_names_exists() => AssertComplete(data.Tables, data.Texts);

    /// <summary>It looks up numbers and texts while it loads, and a gap ends the load.</summary>
    [Fact]
    public void A_client_loads_it_into_every_table_and_list()
    {
        using var app = new App { Calendar = new FrameClock() };
        var today = new GameData(FrameClock.Start, []);
        Running.Config.LoadClientTexts(today.Texts.In(Language.Korean).SerializeBase64String());
        Running.Config.ParseGameData(today.Tables);
        Assert.Equal("^[A-Za-z0-9가-힣]{2,12}$", Running.Config.GameConfig.NameRegex);

        var filled = new Dictionary<string, bool>();
        foreach (var table in typeof(ConfigStore).GetProperties().Where(IsGameData)) Look(table, Running.Config, filled);
        string[] filledInPlay =
        [
            "AchieveMaster.AccountHeroAchieveEntryList", "Continent.MonsterBookList", "FallenCity.MonsterList",
            "CursedDock.DungeonPartyList", "FallenCity.DungeonPartyList", "SecretChamber.DungeonPartyList", "SkyDungeon.DungeonPartyList",
        ];
        string[] empty = [.. filled.Where(list => !list.Value).Select(list => list.Key).Except(filledInPlay).Order()];
        Assert.True(empty.Length == 0, string.Join('\n', empty));
    }

    static readonly HashSet<Type> rows = [.. typeof(WPDGameDatas).GetFields().Select(field => field.FieldType.GetElementType() ?? field.FieldType)];

    /// <summary>Most records of the game data are made from its rows.</summary>
    static bool IsGameData(PropertyInfo table) =>
        table.PropertyType == typeof(Table<Trophy>)
        || (table.PropertyType.IsGenericType ? table.PropertyType.GenericTypeArguments[0] : table.PropertyType)
            .GetConstructors().Any(make => make.GetParameters().Any(parameter => rows.Contains(parameter.ParameterType)));

    /// <summary>Notes for each list of each kind of record whether any such record has something in it.</summary>
    static void Look(PropertyInfo property, object record, Dictionary<string, bool> filled)
    {
        string name = $"{record.GetType().Name}.{property.Name}";
        filled.TryAdd(name, false);
        object value = property.GetValue(record);
        foreach (object one in value as IEnumerable ?? (value == null ? Array.Empty<object>() : new[] { value }))
        {
            filled[name] = true;
            foreach (var list in one.GetType().GetProperties().Where(list => typeof(IList).IsAssignableFrom(list.PropertyType))) Look(list, one, filled);
        }
    }

    internal static void AssertComplete(WireRecord record, Texts texts)
    {
        string[] faults = [.. Faults(record, texts).Distinct().Take(20)];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    [Fact]
    public void The_chances_that_players_read_for_a_draw_add_up_to_a_hundred_per_cent() =>
        Assert.All(Draws.Categories.Values, category => Assert.Equal(1_000, category.Prizes.Sum(prize => prize.Chance)));

    /// <summary>All that a client would stumble over: nulls, numbers without a record, keys without a text.</summary>
    static IEnumerable<string> Faults(WireRecord record, Texts texts) =>
        from field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public)
        from fault in field.GetValue(record) switch
        {
            null => ["null"],
            WireRecord inner => Faults(inner, texts),
            WireRecord[] many => many.SelectMany(one => Faults(one, texts)),
            int id when IsUnknown(field.Name, id) => [$"there is no {id}"],
            string when field.Name == nameof(WPDInAppProduct.inAppProductKey) => [], // the store's own name for it
            string key when field.Name.EndsWith("Key", StringComparison.Ordinal) && IsWithoutText(key, texts) => [$"no text for {key}"],
            _ => Array.Empty<string>(),
        }
        select $"{record.GetType().Name}.{field.Name}: {fault}";

    static bool IsUnknown(string field, int id)
    {
        if (id <= 0 || field.StartsWith("account", StringComparison.Ordinal)) return false;
        string ending = field.TrimEnd('1', '2', '3');
        var ids = known.FirstOrDefault(one => one.Key.Split('|').Any(key => ending.EndsWith(key, StringComparison.OrdinalIgnoreCase))).Value;
        return ids?.Contains(id) == false;
    }

    static bool IsWithoutText(string key, Texts texts) =>
        key.Length > 0 && !key.StartsWith("dia_", StringComparison.Ordinal)
        && (!texts.All.TryGetValue(key, out var words) || string.IsNullOrWhiteSpace(words.English) || string.IsNullOrWhiteSpace(words.Korean));
}
