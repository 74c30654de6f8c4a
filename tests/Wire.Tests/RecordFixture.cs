using System.Globalization;
using System.Text.RegularExpressions;
using Xunit;

namespace Zererizoz.Wire.Tests;

/// <summary>
/// Bytes as a peer sends them, written down by hand. Each line holds some bytes in hex and says which value they are:
/// <c>05000000  gears[0].level = 5</c>. A line without "=" only names what its bytes are for.
/// </summary>
static partial class RecordFixture
{
    /// <summary>The bytes fill a record with the values beside them, and the record writes the same bytes again.</summary>
    public static void Check<T>(string fixture) where T : WireRecord, new()
    {
        var (bytes, values) = Parse(fixture);
        var record = new T();
        var reader = new PacketReader(bytes, PacketReader.MessageMaxLength);
        record.Deserialize(reader);

        Assert.Equal(bytes.Length, reader.Position);
        Assert.Equal(values, values.Select(v => (v.Path, Show(Find(record, v.Path)))));
        Assert.Equal(Convert.ToHexString(bytes), Convert.ToHexString(Write(record)));
    }

    /// <summary>A record that nobody has touched holds these values and travels as these bytes.</summary>
    public static void CheckNew<T>(string fixture) where T : WireRecord, new()
    {
        Assert.Equal(Convert.ToHexString(Parse(fixture).Bytes), Convert.ToHexString(Write(new T())));
        Check<T>(fixture);
    }

    static byte[] Write(WireRecord record)
    {
        var writer = new PacketWriter();
        record.Serialize(writer);
        return writer.ToArray();
    }

    static (byte[] Bytes, List<(string Path, string Value)> Values) Parse(string fixture)
    {
        var lines = fixture.Split('\n').Select(l => Line().Match(l)).ToList();
        Assert.All(lines, l => Assert.True(l.Success));
        var bytes = Convert.FromHexString(string.Concat(lines.Select(l => l.Groups["hex"].Value)).Replace(" ", ""));
        var values = lines.Where(l => l.Groups["value"].Success).Select(l => (l.Groups["path"].Value, l.Groups["value"].Value));
        return (bytes, values.ToList());
    }

    [GeneratedRegex(@"^(?<hex>([0-9A-F]{2} ?)+) +(?<path>[\w.\[\]]+)( = (?<value>.*))?$")]
    private static partial Regex Line();

    static object Find(object record, string path)
    {
        foreach (var step in path.Replace("[", ".").Replace("]", "").Split('.'))
            record = record is Array array && int.TryParse(step, out var index) ? array.GetValue(index)
                : record.GetType().GetField(step) is { } field ? field.GetValue(record)
                : record.GetType().GetProperty(step).GetValue(record);
        return record;
    }

    static string Show(object value) => value switch
    {
        null => "null",
        string text => $"\"{text}\"",
        DateTime time => $"{time:yyyy-MM-dd HH:mm:ss} {time.Kind}",
        Enum => $"{value:G}",
        _ => Convert.ToString(value, CultureInfo.InvariantCulture),
    };
}
