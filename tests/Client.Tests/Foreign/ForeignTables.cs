using System.Collections;
using System.Reflection;
using System.Text.RegularExpressions;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>
/// Makes another server's game data from ours, by rule. A table has a key: its first columns, as many as tell its rows apart. The last of
/// them numbers the rows, of the whole table or below each parent, and by it the table grows.
/// </summary>
sealed partial class ForeignTables
{
    const int Times = 3;
    const double MostDigits = 999_999_999;

    [GeneratedRegex("(Gold|Dia|price|Price|Powder|Essence|Essense|Point|exp|Exp|[pP]ower)$|^(value|count|itemCount|amount|gold|dia)$")]
    private static partial Regex Amount();

    /// <summary>
    /// The numbers that the game itself sets, and the tables that stay as they are: it has pictures, scenes, slots or rules for just these.
    /// Where such a number names something, as an attribute does, a table may name more of them.
    /// </summary>
    static readonly HashSet<string> Fixed =
    [
        "activationNo", "attrId", "attrEnchantLevel", "awakeLevel", "chapterId", "constellationStepEntries", "continentId", "cycle",
        "day", "difficulty", "elemental", "elementalLevel", "enchantLevel", "expDungeonId", "faceId", "gearId", "gearType", "goldDungeonId", "grade",
        "guildMemberGrade", "heroId", "heroSkillId", "isAdvanced", "itemType", "level", "locationId", "marketCategories", "messageId", "monsterId", "monsterSkillId",
        "npcId", "phaseId", "portalId", "pvpModeId", "regionId", "slotId", "slotNo", "socketId", "storeType", "switchId", "tier", "tradition",
        "ultimateAwakeningLevel", "word",
    ];

    /// <summary>Without these nobody could play. The game may do without all the others.</summary>
    static readonly HashSet<string> Kept =
    [
        "abyssTower", "achieveMasters", "achieves", "actualTraining", "arena", "attrs", "bossAnnihilation", "continents", "cursedDockNpc",
        "dararTomb", "day180Reward", "elementals", "expDungeonDifficulties", "expDungeons", "faces", "fallenCity", "fames", "fieldOfHonor",
        "gameConfig", "gearAttrs", "gearGrades", "gearOptionAttrs", "gearTiers", "gearTypes", "gears", "goldDungeonDifficulties", "goldDungeons",
        "grades", "heroAchieves", "heroLevels", "heroSkills", "heros", "itemTypes", "items", "locations", "mainChapters", "marbleRecipe",
        "menuActivations", "monsterSkills", "monsters", "mountTierLevels", "mountTiers", "npcBuffMaster", "npcs", "petLevels", "pets", "portals",
        "pvpModes", "redevevMine", "regions", "secretChamber", "statWeightingFactors", "storyDungeonDifficulties", "storyDungeons", "tradeShip",
        "traditions", "ultimateNormalEnchantRecipe", "vipLevels",
    ];

    readonly HashSet<object> added = [];
    readonly WireRecord data;
    readonly Table[] tables;

    /// <param name="data">game data, or anything else that holds tables.</param>
    /// <param name="which">those that may change; all without it.</param>
    public ForeignTables(WireRecord data, Func<string, bool> which = null)
    {
        this.data = data;
        tables = [.. from field in data.GetType().GetFields()
                     where typeof(WireRecord[]).IsAssignableFrom(field.FieldType) && which?.Invoke(field.Name) != false
                     select new Table(data, field)];
        foreach (var table in tables)
            table.Root = tables.Where(other => other.Key.Length == 1 && table.Begins(other) && table.Key[0].Name == other.Key[0].Name).MaxBy(other => other.Name.Length);
    }

    sealed class Table
    {
        static readonly MethodInfo Clone = typeof(object).GetMethod("MemberwiseClone", BindingFlags.Instance | BindingFlags.NonPublic);

        readonly WireRecord data;
        readonly FieldInfo member;
        readonly FieldInfo[] columns;
        readonly List<WireRecord> news = [];

        public Table(WireRecord data, FieldInfo member)
        {
            (this.data, this.member, columns) = (data, member, member.FieldType.GetElementType().GetFields());
            Key = [.. columns.Take(Enumerable.Range(1, columns.Length).FirstOrDefault(n => Rows.DistinctBy(row => KeyOf(row, n)).Count() == Rows.Length, columns.Length))];
        }

        public string Name => member.Name;
        public FieldInfo[] Key { get; }
        public FieldInfo Number => Key[^1];

        public WireRecord[] Rows => (WireRecord[])member.GetValue(data) ?? [];

        public string KeyOf(WireRecord row, int length) => string.Join('/', columns.Take(length).Select(column => column.GetValue(row)));

        /// <summary>The table on top of those that are called like it and begin with its key; null if there is none.</summary>
        public Table Root { get; set; }

        /// <summary>Its rows belong to the other's: they begin with the other's whole key.</summary>
        public bool IsBelow(Table other) => other != this && (Begins(other) || Root != null && Root == other.Root)
            && Key.Length >= other.Key.Length && other.Key.Select(column => column.Name).SequenceEqual(Key.Take(other.Key.Length).Select(column => column.Name));

        public bool Begins(Table other) => Name.StartsWith(other.Stem, StringComparison.Ordinal);

        /// <summary>The number in this column names one of its rows.</summary>
        public bool Lists(string column) => Key.Length == 1 && column == Stem + "Id";

        string Stem => Name.EndsWith("ies", StringComparison.Ordinal) ? Name[..^3] + "y" : Name.TrimEnd('s');

        /// <summary>Columns in which a row may name another table's.</summary>
        public IEnumerable<FieldInfo> Names => columns.Except(Key).Where(column => column.FieldType == typeof(int));

        public IEnumerable<FieldInfo> Amounts => columns.Except(Key).Where(column => Amount().IsMatch(column.Name));

        public IEnumerable<IEnumerable<string>> NameKeys => from column in columns
                                                            where column.Name is "nameKey" or "titleKey"
                                                            select Rows.Select(row => (string)column.GetValue(row));

        public int NumberOf(WireRecord row) => (int)Number.GetValue(row);

        /// <summary>Makes another row like this one, with another number.</summary>
        public WireRecord Add(WireRecord row, string column, int number)
        {
            var copy = (WireRecord)Clone.Invoke(row, null);
            columns.First(one => one.Name == column).SetValue(copy, number);
            news.Add(copy);
            return copy;
        }

        public void Settle()
        {
            var array = Array.CreateInstance(member.FieldType.GetElementType(), Rows.Length + news.Count);
            Rows.CopyTo(array, 0);
            ((ICollection)news).CopyTo(array, Rows.Length);
            member.SetValue(data, array);
            news.Clear();
        }
    }

    /// <summary>Makes each table three times as long. What lies below an added row is only copied from the row that it is made after.</summary>
    public void Grow()
    {
        foreach (var table in tables.Where(table => table.Rows.Length > 1 && table.Number.FieldType == typeof(int)).OrderBy(table => table.Key.Length))
        {
            var named = tables.FirstOrDefault(other => other != table && other.Lists(table.Number.Name));
            if (!Fixed.Contains(table.Name) && (named != null || !Fixed.Contains(table.Number.Name))) Grow(table, named);
        }
        foreach (var table in tables) Spread(table);
    }

    /// <summary>What was added names all in turn that it can name, so that no added category stays empty.</summary>
    void Spread(Table table)
    {
        WireRecord[] news = [.. table.Rows.Where(added.Contains)];
        foreach (var column in table.Names)
        {
            if (tables.FirstOrDefault(other => other.Key is [var key] && key.Name == column.Name && other.Rows.Any(added.Contains)) is not { } named) continue;
            foreach (var (i, row) in news.Index()) column.SetValue(row, named.NumberOf(named.Rows[i % named.Rows.Length]));
        }
    }

    void Grow(Table table, Table named)
    {
        var below = tables.Where(other => other.IsBelow(table)).Select(other => (Table: other, Rows: other.Rows.ToLookup(row => other.KeyOf(row, table.Key.Length)))).ToArray();
        foreach (var siblings in table.Rows.Where(row => !added.Contains(row)).GroupBy(row => table.KeyOf(row, table.Key.Length - 1)))
        {
            WireRecord[] rows = [.. siblings];
            foreach (var (i, number) in NewNumbers(Array.ConvertAll(rows, table.NumberOf), named).Index())
            {
                var model = rows[i % rows.Length];
                Add(table, model);
                foreach (var (other, children) in below)
                    foreach (var child in children[table.KeyOf(model, table.Key.Length)]) Add(other, child);

                void Add(Table into, WireRecord row) => added.Add(into.Add(row, table.Number.Name, number));
            }
        }
        foreach (var changed in below.Select(entry => entry.Table).Prepend(table)) changed.Settle();
    }

    /// <summary>The next ones, or such as name something.</summary>
    static IEnumerable<int> NewNumbers(int[] numbers, Table named) => named != null
        ? named.Rows.Select(named.NumberOf).Except(numbers).Take(numbers.Length * (Times - 1))
        : Enumerable.Range(1, Times - 1).SelectMany(time => numbers.Select(number => number + time * (numbers.Max() - numbers.Min() + 1)));

    /// <summary>Prices, prizes and values have some digits more.</summary>
    public void Enlarge()
    {
        foreach (var table in tables)
        {
            foreach (var column in table.Amounts)
            {
                foreach (var row in table.Rows)
                {
                    double more = Convert.ToDouble(column.GetValue(row)) * 100;
                    column.SetValue(row, Convert.ChangeType(Math.Clamp(more, -MostDigits, MostDigits), column.FieldType));
                }
            }
        }
    }

    /// <summary>Takes away whole tables and records: those that are named, with commas between them, or all without which the game can do.</summary>
    public void Strip(string names = null)
    {
        foreach (var field in data.GetType().GetFields())
            if (names?.Split(',').Contains(field.Name) ?? !Kept.Contains(field.Name)) field.SetValue(data, null);
    }

    /// <summary>Each name and title is as long as the longest of its kind.</summary>
    public void LengthenNames(WPDClientTexts texts)
    {
        var byKey = texts.clientTexts.ToDictionary(text => text.name);
        foreach (var kind in tables.SelectMany(table => table.NameKeys))
        {
            WPDClientText[] names = [.. kind.Distinct().Where(byKey.ContainsKey).Select(key => byKey[key]).Where(text => !text.value.Contains('{'))];
            int length = names.Max(text => (int?)text.value.Length) ?? 0;
            foreach (var name in names) name.value = Lengthen(name.value, length);
        }
    }

    /// <summary>Says its words again, as far as there is room for them.</summary>
    static string Lengthen(string name, int length)
    {
        string[] words = name.Split(' ');
        for (int next = 0; name.Length > 0 && name.Length + 1 + words[next % words.Length].Length <= length; next++) name += " " + words[next % words.Length];
        return name;
    }
}
