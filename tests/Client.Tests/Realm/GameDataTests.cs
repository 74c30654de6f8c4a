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
    public void A_client_loads_it()
    {
        using var app = new App();
        Running.Config.LoadClientTexts(data.Texts.In(Language.Korean).SerializeBase64String());
        new GameDataLoad(data.Tables, Running.Config).Run();
        Assert.Equal("^[A-Za-z0-9가-힣]{2,12}$", Running.Config.GameConfig.NameRegex);
    }

    internal static void AssertComplete(WireRecord record, Texts texts)
    {
        string[] faults = [.. Faults(record, texts).Distinct().Take(20)];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    /// <summary>All that a client would stumble over: nulls, numbers without a record, keys without a text.</summary>
    static IEnumerable<string> Faults(WireRecord record, Texts texts) =>
        from field in record.GetType().GetFields(BindingFlags.Instance | BindingFlags.Public)
        from fault in field.GetValue(record) switch
        {
            null => ["null"],
            WireRecord inner => Faults(inner, texts),
            WireRecord[] many => many.SelectMany(one => Faults(one, texts)),
            int id when IsUnknown(field.Name, id) => [$"there is no {id}"],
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
