using System.Reflection;
using Zererizoz.Protocol;

namespace Zererizoz.Benchmarks;

/// <summary>
/// Every table of the game data, filled with rows of the size that real ones have. A row's first number is its own, and the
/// others name rows that exist.
/// </summary>
static class MadeUpGameData
{
    public static WPDGameDatas Create()
    {
        var data = new WPDGameDatas();
        foreach (var member in typeof(WPDGameDatas).GetFields()) member.SetValue(data, Value(member, 0));
        return data;
    }

    /// <summary>What the rows name as their texts.</summary>
    public static IEnumerable<string> TextKeys(object record) =>
        from field in record.GetType().GetFields()
        from key in field.GetValue(record) switch
        {
            string key when field.Name.EndsWith("Key") => [key],
            object[] rows => rows.SelectMany(TextKeys),
            _ => Array.Empty<string>(),
        }
        select key;

    static int RowsOf(Type record) => record.Name switch
    {
        nameof(WPDItem) or nameof(WPDGear) => 20_000,
        nameof(WPDMonster) => 3_000,
        _ => 500,
    };

    static object Value(FieldInfo field, int row)
    {
        var type = field.FieldType;
        if (type == typeof(string)) return field.Name.EndsWith("Time") || field.Name.EndsWith("Date") ? "2026-01-01 00:00:00 +00:00" : $"{field.Name} {row}";
        if (type == typeof(DateTime)) return new DateTime(2025, 1, 1).AddHours(row);
        if (type.IsValueType) return Convert.ChangeType(row % 2, type);
        if (!type.IsArray) return Record(type, row);

        var rows = Array.CreateInstance(type.GetElementType(), RowsOf(type.GetElementType()));
        for (var i = 0; i < rows.Length; i++) rows.SetValue(Record(type.GetElementType(), i), i);
        return rows;
    }

    static object Record(Type type, int row)
    {
        var record = Activator.CreateInstance(type);
        foreach (var field in type.GetFields()) field.SetValue(record, Value(field, row));
        if (type.GetFields() is [var first, ..] && first.FieldType == typeof(int)) first.SetValue(record, row);
        return record;
    }
}
