using System.Reflection;
using BenchmarkDotNet.Attributes;
using Zererizoz.Protocol;
using Zererizoz.Wire;

namespace Zererizoz.Benchmarks;

/// <summary>
/// A full-size game-data set. Budget: 200 ms, and no more memory than the records that come out of it.
/// </summary>
[MemoryDiagnoser]
public class GameDataDecode
{
    byte[] bytes;
    string text;

    [GlobalSetup]
    public void Setup()
    {
        var writer = new BinWriter();
        MadeUpGameData.Create().Serialize(writer);
        bytes = writer.ToArray();
        text = Convert.ToBase64String(bytes);
    }

    [Benchmark(Baseline = true)]
    public WPDGameDatas FromBytes()
    {
        var data = new WPDGameDatas();
        data.Deserialize(new BinReader(bytes));
        return data;
    }

    [Benchmark]
    public WPDGameDatas FromText()
    {
        var data = new WPDGameDatas();
        data.DeserializeFromBase64String(text);
        return data;
    }
}

/// <summary>Every table of the game data, filled with rows of the size that real ones have.</summary>
static class MadeUpGameData
{
    public static WPDGameDatas Create()
    {
        var data = new WPDGameDatas();
        foreach (var member in typeof(WPDGameDatas).GetFields()) member.SetValue(data, Value(member, 0));
        return data;
    }

    static int RowsOf(Type record) => record.Name switch
    {
        nameof(WPDItem) or nameof(WPDGear) => 20_000,
        nameof(WPDMonster) => 3_000,
        _ => 500,
    };

    static object Value(FieldInfo field, int row)
    {
        var type = field.FieldType;
        if (type == typeof(string)) return $"{field.Name} {row}";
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
        return record;
    }
}
