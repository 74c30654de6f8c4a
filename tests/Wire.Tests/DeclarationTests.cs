/*
 * Finds the bodies and records by reflection and tests them as a whole, so a newly declared class
 * is covered without being listed here. Random builds an instance with arbitrary content,
 * RandomArray and RandomRecord call back into it for nested values, and Describe turns an instance
 * into text for comparison. On these rest the round trip through PacketWriter and PacketReader and
 * the check of CompleteLists. Two more tests guard the number of classes and the link from each
 * command name to its bodies.
 */
using System.Reflection;
using System.Text;
using Xunit;
using Zererizoz.Protocol;

namespace Zererizoz.Wire.Tests;

/// <summary>What holds for every declared body and record.</summary>
public sealed class DeclarationTests
{
    /// <summary>
    /// Abstract classes are included; Concrete leaves them out, since only the rest can be
    /// instantiated.
    /// </summary>
    static readonly Type[] Declared = [.. typeof(Body).Assembly.GetTypes().Where(t => t.IsSubclassOf(typeof(WireRecord)))];
    static readonly Type[] Concrete = [.. Declared.Where(t => !t.IsAbstract)];

    /// <summary>
    /// The counts are lower bounds: declaring more classes passes, losing one fails.
    /// </summary>
    [Theory]
    [InlineData(typeof(CommandBody), 460)]
    [InlineData(typeof(ResponseBody), 460)]
    [InlineData(typeof(SEBServerEventBody), 243)]
    [InlineData(typeof(CEBClientEventBody), 19)]
    [InlineData(typeof(WPDPacketData), 388)]
    public void None_is_missing(Type family, int count) => Assert.InRange(Concrete.Count(t => t.IsSubclassOf(family)), count, int.MaxValue);

    [Fact]
    public void Every_command_makes_the_bodies_that_carry_its_name()
    {
        var commands = Enum.GetValues<ClientCommandName>().Except([ClientCommandName.kCommand_None]).ToList();

        Assert.InRange(commands.Count, 454, int.MaxValue);
        // Compared in order, so a command that makes another command's body fails at its own
        // position.
        Assert.Equal(commands, commands.Select(c => c.NewCommandBody().Name));
        Assert.Equal(commands, commands.Select(c => c.NewResponseBody().Name));
    }

    [Fact]
    public void Random_content_comes_back_as_it_was_sent()
    {
        // A fixed seed, so a failure comes back on the next run over the same types.
        var random = new Random(1);
        foreach (var type in Concrete)
        {
            for (var round = 0; round < 5; round++)
            {
                var sent = (WireRecord)Random(type, random, 0);
                var writer = new PacketWriter();
                sent.Serialize(writer);

                var reader = new PacketReader(writer.ToArray());
                // A record tagged with a kind writes that kind before its fields, but its
                // Deserialize expects it to be consumed already, since a reader needs it to choose
                // the class. Without this read, the fields would start four bytes early.
                if (type.GetInterfaces().Any(i => i.Name.StartsWith("IKindTagged"))) reader.ReadInt32();
                var received = (WireRecord)Activator.CreateInstance(type);
                received.Deserialize(reader);

                // Compared as text because records needn't define equality, and because the text
                // shows which field differs. The position check that follows catches bytes that
                // were written but not read.
                Assert.Equal(Describe(sent), Describe(received));
                Assert.Equal(writer.Written.Length, reader.Position);
            }
        }
    }

    [Fact]
    public void Who_completes_a_record_finds_no_list_absent()
    {
        var random = new Random(2);
        foreach (var type in Concrete)
        {
            var record = (WireRecord)Random(type, random, 0);
            // RandomArray leaves about one list in four null, at each depth, so there is something
            // to complete.
            record.CompleteLists();
            AssertComplete(record, type.Name);
        }
    }

    static void AssertComplete(WireRecord record, string path)
    {
        foreach (var field in record.GetType().GetFields().Where(field => !field.IsStatic))
        {
            var value = field.GetValue(record);
            Assert.False(value == null && field.FieldType.IsArray, $"{path}.{field.Name} is absent");
            // The first cast succeeds for an array of any record class, through array covariance.
            // Other values are wrapped as a single record, and what is no record becomes null and
            // drops out.
            foreach (var inner in (value as WireRecord[] ?? [value as WireRecord]).Where(inner => inner != null)) AssertComplete(inner, $"{path}.{field.Name}");
        }
    }

    /// <summary>
    /// Nullables, arrays, enums and records must be sorted out first, because the conversion at the
    /// end can handle only plain numbers.
    /// </summary>
    static object Random(Type type, Random random, int depth)
    {
        if (Nullable.GetUnderlyingType(type) is { } underlying) return random.Next(2) == 0 ? null : Random(underlying, random, depth);
        if (type.IsArray) return RandomArray(type.GetElementType(), random, depth);
        if (type.IsEnum) return Enum.ToObject(type, random.Next(3));
        if (type.IsSubclassOf(typeof(WireRecord)) || type == typeof(PDVector3)) return RandomRecord(type, random, depth);

        var number = random.Next(-100_000, 100_000);
        var time = new DateTime(2020, 1, 1).AddSeconds(number);
        if (type == typeof(string)) return random.Next(3) switch { 0 => null, 1 => "", _ => $"글자 {number}" };
        if (type == typeof(Guid)) return new Guid(number, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10);
        // Draws Unspecified (0) or Utc (1), never Local (2), whose round-trip text would contain
        // the offset of the machine.
        if (type == typeof(DateTime)) return DateTime.SpecifyKind(time, (DateTimeKind)random.Next(2));
        // The time is of unspecified kind here, so the constructor accepts any offset; whole hours
        // from -12 to 12 stay within the 14 that DateTimeOffset allows.
        if (type == typeof(DateTimeOffset)) return new DateTimeOffset(time, TimeSpan.FromHours(random.Next(-12, 13)));
        // The literal makes this a long multiplication. Results reach 10^15 in size, so a field
        // cut to 32 bits would show.
        if (type == typeof(long)) return number * 10_000_000_000;
        if (type == typeof(bool)) return number > 0;
        if (type == typeof(byte)) return (byte)number;
        return Convert.ChangeType(number, type);
    }

    static Array RandomArray(Type element, Random random, int depth)
    {
        // Covers the three forms of a list: null in about one case of four, else a length of 0, 1
        // or 2.
        if (random.Next(4) == 0) return null;
        var array = Array.CreateInstance(element, random.Next(3));
        for (var i = 0; i < array.Length; i++) array.SetValue(Random(element, random, depth), i);
        return array;
    }

    static object RandomRecord(Type type, Random random, int depth)
    {
        // The root is never null, because callers cast and use it at once. Depth serves only to
        // tell the root from the rest and sets no limit to nesting; chance ends that.
        if (depth > 0 && !type.IsValueType && random.Next(4) == 0) return null;

        var kinds = Concrete.Where(type.IsAssignableFrom).ToList();
        // An abstract field type gets one of its concrete subclasses at random, which exercises
        // the kinds too. A struct stays boxed in this variable, so SetValue changes the very copy
        // that is returned.
        var record = Activator.CreateInstance(type.IsAbstract ? kinds[random.Next(kinds.Count)] : type);
        foreach (var field in record.GetType().GetFields())
            if (!field.IsStatic) field.SetValue(record, Random(field.FieldType, random, depth + 1));
        return record;
    }

    static string Describe(object value)
    {
        var text = new StringBuilder();
        Describe(value, text);
        return text.ToString();
    }

    /// <summary>
    /// Keeps apart what must not be mistaken for equal: strings are quoted, so null differs from an
    /// empty text, the class name shows which kind was made, and the "O" format shows a DateTime
    /// down to the tick and marks UTC with Z.
    /// </summary>
    static void Describe(object value, StringBuilder text)
    {
        if (value is Array array)
        {
            text.Append('[');
            foreach (var element in array) Describe(element, text);
            text.Append(']');
        }
        else if (value is WireRecord or PDVector3)
        {
            text.Append(value.GetType().Name).Append('{');
            foreach (var field in value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
            {
                text.Append(field.Name).Append('=');
                Describe(field.GetValue(value), text);
            }
            text.Append('}');
        }
        else text.Append(value switch { null => "null", DateTime time => time.ToString("O"), string s => $"\"{s}\"", _ => value }).Append(' ');
    }
}
