using System.Collections.Concurrent;
using System.Reflection;
using System.Text.RegularExpressions;
using Zererizoz.LocalRealm;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>How another server fills the records that ours fills, too. All of it says the same to whoever reads only what a record means.</summary>
sealed partial class Habits(Random whim)
{
    /// <summary>What becomes of a field's value.</summary>
    delegate object Habit(Habits server, WireRecord record, object value);

    static readonly ConcurrentDictionary<Type, (FieldInfo Field, Habit Change)[]> Known = [];

    static (FieldInfo Field, Habit Change)[] Of(Type type) => Known.GetOrAdd(type, static type =>
        [.. from field in type.GetFields(BindingFlags.Instance | BindingFlags.Public) let habit = For(type, field) where habit != null select (field, habit)]);

    public static bool Concern(Type type) => Of(type).Length > 0;

    readonly Random whim = whim;

    public void Change(WireRecord record)
    {
        foreach (var (field, change) in Of(record.GetType()))
            if (field.GetValue(record) is { } value) field.SetValue(record, change(this, record, value));
    }

    /// <summary>
    /// Lists whose order says something: a server arranges its shelves, boards and letters, its items and the sockets of its gear; a store, a rival, a
    /// portal or a monster's skill has a place; the first protection that fits is the one that is paid, and the first menu that a quest opens is the one that
    /// is presented; and ways, talks, a text's arguments and the slots for gear that makes room go on from one to the next.
    /// </summary>
    static readonly HashSet<string> Arranged =
    [
        "accountHeroAchieveEntries", "achieveMasters", "buybackProducts", "contentTextArgs", "cursedDockWayPoints", "dailyExchangeProducts",
        "deduzPassEventEntries", "dialogues", "equipmentProducts", "gearTypeRunes", "guildActiveLogs", "guildProducts", "items", "jewelRecipes",
        "limitedPickEventEntries", "limitedPickEvents", "magicPowderExchangeProducts", "mails", "mainQuestDialogues", "marketProductItems",
        "marketProductLogItems", "menuActivations", "monsterSkills", "packageProductItems", "packageProducts", "pickPointExchangeProducts", "placedInventorySlots",
        "premiumPackageProductItems", "products", "rankers", "searchMarketProductItems", "secretChamberFloorPortals", "stores", "systemMessageValues",
        "taskEntries", "titleTextArgs", "ultimateAwakeLevelAttrs", "ultimateGearComposeProtectionRecipe", "ultimateGemCreateRecipes",
    ];

    static Habit For(Type type, FieldInfo field) => (type.Name, field.Name) switch
    {
        // Nobody reads these.
        (nameof(AbyssTowerSweepResponseBody) or nameof(FieldOfHonorChallengeResponseBody), "date") or (nameof(WPDCursedDockNpc), "moveSpeed") => Blank,

        _ when Arranged.Contains(field.Name) => InOrder,
        (nameof(PickEventInfoResponseBody), "rankings") => InOrder,

        (_, "guildDonationCounts" or "guildOwnBuffs" or "guildProductCounts") => NamedTwice,
        (_, "id") when type.Name.EndsWith("PickEntry", StringComparison.Ordinal) => CardNumber,
        (_, "pickedPickEntryId") => CardNumber,
        _ when NumbersOffer(type, field) => OfferNumber,
        (_, "date") when field.FieldType == typeof(DateTime) => SomeTimeOfThatDay,
        _ when field.FieldType == typeof(DateTime) => Day,
        _ when field.FieldType == typeof(string) => Time,
        _ when IsResult(type, field) => OnlyOfSuccess,
        _ when field.FieldType.IsAssignableTo(typeof(WireRecord)) => Inside,
        _ when field.FieldType.GetElementType() is { } row && row.IsAssignableTo(typeof(WireRecord)) =>
            row.Name.EndsWith("Count", StringComparison.Ordinal) ? Counts : InAnyOrder,
        _ => null,
    };

    // --- Values ---

    static object Blank(Habits server, WireRecord record, object value) => value.GetType().IsValueType ? Activator.CreateInstance(value.GetType()) : null;

    static object CardNumber(Habits server, WireRecord record, object value) => (int)value * 5 + 3;

    /// <summary>Products and events only have to be told apart. Just the pages of the special events go by their numbers.</summary>
    static bool NumbersOffer(Type type, FieldInfo field) => field.FieldType == typeof(int) && type != typeof(WPDEventList)
        && (type.Name.EndsWith("PackageProductItem", StringComparison.Ordinal) && field.Name == "id" || OfferId.IsMatch(field.Name));

    [GeneratedRegex(@"^(productId|premiumPackageProductId|eventId|progressPickEventId|deduzPassSpecialPurchasedEventId)$")]
    private static partial Regex OfferId { get; }

    static object OfferNumber(Habits server, WireRecord record, object value) => NumberOf((int)value);

    const int HighestNumber = 900_003, Gap = 7;

    /// <summary>How this server numbers one of our offers: downwards, and with gaps. 0 is none.</summary>
    public static int NumberOf(int ours) => ours == 0 ? 0 : HighestNumber - Gap * ours;

    /// <summary>Puts our own numbers back into what a game asks for.</summary>
    public static void Understand(CommandBody request)
    {
        foreach (var field in request.GetType().GetFields().Where(field => NumbersOffer(request.GetType(), field)))
            if ((int)field.GetValue(request) is var number and not 0)
                field.SetValue(request, (HighestNumber - number) % Gap == 0 ? (HighestNumber - number) / Gap : -1);
    }

    static object SomeTimeOfThatDay(Habits server, WireRecord record, object value) => ((DateTime)value).Date.AddSeconds(server.whim.Next(24 * 60 * 60));

    static object Day(Habits server, WireRecord record, object value) => (DateTime)value == Season.Dusk ? DateTime.MaxValue : value;

    /// <summary>A time counts as it is written, and the offset behind it doesn't. What has no end may end with all years.</summary>
    static object Time(Habits server, WireRecord record, object value)
    {
        string written = (string)value;
        if (written == Season.Always.To) return "9999-12-31 23:59:59 -05:00";
        if (written == Season.Always.From) return "0001-01-01 00:00:00 +09:00";
        return WrittenTime.IsMatch(written) ? $"{written[..^6]}{(server.whim.Next(2) == 0 ? '+' : '-')}{server.whim.Next(12):00}:30" : written;
    }

    [GeneratedRegex(@"^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d [+-]\d\d:\d\d$")]
    private static partial Regex WrittenTime { get; }

    // --- Results ---

    /// <summary>What a reply tells only if the work has succeeded.</summary>
    static bool IsResult(Type reply, FieldInfo field) =>
        (reply == typeof(UltimateGearComposeResponseBody) || reply.Name.StartsWith("InheritGear", StringComparison.Ordinal) && reply.GetField("success") != null)
        && field.Name is not ("isSuccess" or "success" or "ownGold" or "gold" or "magicPowder" or "changedInventorySlots" or "equipRequirementIgnored");

    static object OnlyOfSuccess(Habits server, WireRecord record, object value) => record
        is UltimateGearComposeResponseBody { isSuccess: false } or InheritGearEnchantLevelResponseBody { success: false }
        or InheritGearAttrEnchantLevelResponseBody { success: false } or InheritGearRuneResponseBody { success: false } ? Blank(server, record, value) : value;

    // --- Refusals ---

    /// <summary>It lets a hero into a mode, or picks a card. Nothing says what the codes of its refusals mean.</summary>
    public static bool HasOpenCodes(ClientCommandName command) => OpenCodes.IsMatch($"{command}");

    [GeneratedRegex("RewardPick|(Story|Exp|Gold)DungeonPlay|(GuildDungeon|Mine|BossAnnihilation|ActualTraining|TradeShip|DararTomb)Enter$|TowerChallenge$")]
    private static partial Regex OpenCodes { get; }

    // --- Lists ---

    static object Inside(Habits server, WireRecord record, object value)
    {
        server.Change((WireRecord)value);
        return value;
    }

    static object InOrder(Habits server, WireRecord record, object value)
    {
        foreach (var row in (WireRecord[])value) server.Change(row);
        return value;
    }

    static object InAnyOrder(Habits server, WireRecord record, object value)
    {
        server.whim.Shuffle((WireRecord[])value);
        return InOrder(server, record, value);
    }

    /// <summary>What counts nothing isn't named.</summary>
    static object Counts(Habits server, WireRecord record, object value)
    {
        var rows = (WireRecord[])InAnyOrder(server, record, value);
        return rows.GetType().GetElementType().GetField("count") is { } count ? ListLike(rows, rows.Where(row => (int)count.GetValue(row) != 0)) : rows;
    }

    /// <summary>Of what is named twice, the later entry holds.</summary>
    static object NamedTwice(Habits server, WireRecord record, object value)
    {
        var rows = (WireRecord[])InAnyOrder(server, record, value);
        var id = rows.GetType().GetElementType().GetFields()[0];
        return ListLike(rows, [.. rows.Select(row =>
        {
            var outdated = (WireRecord)Activator.CreateInstance(row.GetType());
            id.SetValue(outdated, id.GetValue(row));
            return outdated;
        }), .. rows]);
    }

    static Array ListLike(WireRecord[] rows, IEnumerable<WireRecord> others)
    {
        WireRecord[] all = [.. others];
        var list = Array.CreateInstance(rows.GetType().GetElementType(), all.Length);
        all.CopyTo(list, 0);
        return list;
    }
}
