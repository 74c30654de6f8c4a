/*
 * Pins the wire form of each field type in both directions. Case ties expected hex, a value, a
 * PacketWriter call and a PacketReader call together under one type, and Cases lists them for the
 * theory. Bytes_there_and_back first compares what the writer produced with the hex, then reads
 * the hex and compares the value and the final position. Two further facts cover what that
 * comparison can't see: presence bytes other than 0 and 1, and the kind of a DateTime.
 */
using Xunit;

namespace Zererizoz.Wire.Tests;

/// <summary>The bytes of every type that a field can have, as the servers write them.</summary>
public sealed class WireTypeTests
{
    /// <summary>
    /// Small is one byte wide and Large four, to match the two families of enum calls. Only 1 is
    /// declared in each, so the cases with 7 show that undeclared values pass through unchanged.
    /// </summary>
    enum Small : byte { One = 1 }
    enum Large { One = 1 }

    sealed class Point : WireRecord
    {
        public int x;

        public override void Serialize(PacketWriter writer) => writer.Write(x);

        public override void Deserialize(PacketReader reader) => x = reader.ReadInt32();

        /// <summary>
        /// Compares by content, because the instance that is read is never the one that was
        /// written; without this, Assert.Equal would compare references and the Point cases would
        /// fail.
        /// </summary>
        public override bool Equals(object other) => other is Point p && p.x == x;

        public override int GetHashCode() => x;
    }

    static readonly Guid Id = new("00112233-4455-6677-8899-aabbccddeeff");
    /// <summary>
    /// A presence byte, the length 16 as an int, then the order of Guid.ToByteArray: the first
    /// three groups are little-endian, so 00112233 becomes 33221100, and the last eight bytes stay
    /// as they are printed.
    /// </summary>
    const string IdBytes = "01 10000000 33221100 5544 7766 8899AABBCCDDEEFF";
    static readonly DateTime Utc2020 = new(2020, 1, 1, 0, 0, 0, DateTimeKind.Utc);
    static readonly DateTimeOffset InSeoul = new(2020, 1, 1, 0, 0, 0, TimeSpan.FromHours(9));
    /// <summary>
    /// Ticks of the local clock, then ticks of the offset. The first half is the same as for an
    /// unspecified midnight of that day, not shifted to UTC; the second is 9 hours, or
    /// 324,000,000,000 ticks.
    /// </summary>
    const string InSeoulBytes = "00007C8B4D8ED708 00A8E76F4B000000";
    /// <summary>
    /// Longer than 127 bytes, so the length needs a second byte: C8 01 is 72 + 1 * 128 = 200.
    /// </summary>
    static readonly string Long = new('a', 200);

    /// <summary>
    /// One T binds the value, the writer and the reader, so the compiler picks the overload of
    /// Write for exactly that type, even for null. The lambdas then hide T behind object, because
    /// all rows share one test signature.
    /// </summary>
    static object[] Case<T>(string bytes, T value, Action<PacketWriter, T> write, Func<PacketReader, T> read) =>
        [bytes, typeof(T).Name, value, (Action<PacketWriter>)(w => write(w, value)), (Func<PacketReader, object>)(r => read(r))];

    /// <summary>
    /// A DateTime keeps its kind in the top two bits, so the same ticks end in 08 for unspecified,
    /// 48 for UTC and 88 for local. The local case holds UTC ticks, which keeps its bytes the same
    /// in whatever time zone the test runs. For arrays and strings, 00 is null, while an empty one
    /// is a presence byte and a zero length.
    /// </summary>
    public static IEnumerable<object[]> Cases =>
    [
        Case("01", true, (w, v) => w.Write(v), r => r.ReadBoolean()),
        Case("FF", (byte)255, (w, v) => w.Write(v), r => r.ReadByte()),
        Case("FEFF", (short)-2, (w, v) => w.Write(v), r => r.ReadInt16()),
        Case("78563412", 0x12345678, (w, v) => w.Write(v), r => r.ReadInt32()),
        Case("FEFFFFFFFFFFFFFF", -2L, (w, v) => w.Write(v), r => r.ReadInt64()),
        Case("0000C0BF", -1.5f, (w, v) => w.Write(v), r => r.ReadSingle()),
        Case("000000000000F8BF", -1.5, (w, v) => w.Write(v), r => r.ReadDouble()),
        Case("00", null, (w, v) => w.Write(v), r => r.ReadString()),
        Case("01 00", "", (w, v) => w.Write(v), r => r.ReadString()),
        Case("01 06 EAB080EB8298", "가나", (w, v) => w.Write(v), r => r.ReadString()),
        Case("01 C801" + string.Concat(Enumerable.Repeat("61", 200)), Long, (w, v) => w.Write(v), r => r.ReadString()),
        Case(IdBytes, Id, (w, v) => w.Write(v), r => r.ReadGuid()),
        Case("00007C8B4D8ED748", Utc2020, (w, v) => w.Write(v), r => r.ReadDateTime()),
        Case("00007C8B4D8ED708", DateTime.SpecifyKind(Utc2020, DateTimeKind.Unspecified), (w, v) => w.Write(v), r => r.ReadDateTime()),
        Case("00007C8B4D8ED788", Utc2020.ToLocalTime(), (w, v) => w.Write(v), r => r.ReadDateTime()),
        Case("8096980000000000", TimeSpan.FromSeconds(1), (w, v) => w.Write(v), r => r.ReadTimeSpan()),
        Case(InSeoulBytes, InSeoul, (w, v) => w.Write(v), r => r.ReadDateTimeOffset()),
        Case<byte?>("00", null, (w, v) => w.Write(v), r => r.ReadNullableByte()),
        Case<byte?>("01 07", 7, (w, v) => w.Write(v), r => r.ReadNullableByte()),
        Case<short?>("01 0700", 7, (w, v) => w.Write(v), r => r.ReadNullableShort()),
        Case<int?>("00", null, (w, v) => w.Write(v), r => r.ReadNullableInt()),
        Case<int?>("01 07000000", 7, (w, v) => w.Write(v), r => r.ReadNullableInt()),
        Case<long?>("01 0700000000000000", 7, (w, v) => w.Write(v), r => r.ReadNullableLong()),
        Case<Guid?>("00", null, (w, v) => w.Write(v), r => r.ReadNullableGuid()),
        Case<Guid?>(IdBytes, Id, (w, v) => w.Write(v), r => r.ReadNullableGuid()),
        Case<DateTime?>("00", null, (w, v) => w.Write(v), r => r.ReadNullableDateTime()),
        Case<DateTime?>("01 00007C8B4D8ED748", Utc2020, (w, v) => w.Write(v), r => r.ReadNullableDateTime()),
        Case<TimeSpan?>("01 8096980000000000", TimeSpan.FromSeconds(1), (w, v) => w.Write(v), r => r.ReadNullableTimeSpan()),
        Case<DateTimeOffset?>("00", null, (w, v) => w.Write(v), r => r.ReadNullableDateTimeOffset()),
        Case<DateTimeOffset?>("01" + InSeoulBytes, InSeoul, (w, v) => w.Write(v), r => r.ReadNullableDateTimeOffset()),
        Case<byte[]>("00", null, (w, v) => w.Write(v), r => r.ReadBytes()),
        Case<byte[]>("01 02000000 0708", [7, 8], (w, v) => w.Write(v), r => r.ReadBytes()),
        Case<short[]>("01 01000000 0700", [7], (w, v) => w.Write(v), r => r.ReadShorts()),
        Case<int[]>("00", null, (w, v) => w.Write(v), r => r.ReadInts()),
        Case<int[]>("01 00000000", [], (w, v) => w.Write(v), r => r.ReadInts()),
        Case<int[]>("01 01000000 01000000", [1], (w, v) => w.Write(v), r => r.ReadInts()),
        Case<long[]>("01 01000000 0700000000000000", [7], (w, v) => w.Write(v), r => r.ReadLongs()),
        Case<string[]>("01 02000000 00 0100", [null, ""], (w, v) => w.Write(v), r => r.ReadStrings()),
        Case<Guid[]>("01 01000000" + IdBytes, [Id], (w, v) => w.Write(v), r => r.ReadGuids()),
        Case("01", Small.One, (w, v) => w.WriteEnumByte(v), r => r.ReadEnumByte<Small>()),
        Case("07000000", (Large)7, (w, v) => w.WriteEnumInt(v), r => r.ReadEnumInt<Large>()),
        Case<Small[]>("01 02000000 0107", [Small.One, (Small)7], (w, v) => w.WriteEnumBytes(v), r => r.ReadEnumBytes<Small>()),
        Case<Large[]>("01 01000000 01000000", [Large.One], (w, v) => w.WriteEnumInts(v), r => r.ReadEnumInts<Large>()),
        Case<Point>("00", null, (w, v) => w.Write(v), r => r.ReadPDPacketData<Point>()),
        Case<Point>("01 07000000", new() { x = 7 }, (w, v) => w.Write(v), r => r.ReadPDPacketData<Point>()),
        Case<Point[]>("01 02000000 01 07000000 00", [new() { x = 7 }, null], (w, v) => w.Write(v), r => r.ReadPDPacketDatas<Point>()),
    ];

    [Theory]
    [MemberData(nameof(Cases))]
    public void Bytes_there_and_back(string hex, string type, object value, Action<PacketWriter> write, Func<PacketReader, object> read)
    {
        // The spaces only group the hex for the eye; FromHexString would reject them.
        var bytes = Convert.FromHexString(hex.Replace(" ", ""));
        var writer = new PacketWriter();
        write(writer);
        Assert.Equal(Convert.ToHexString(bytes), Convert.ToHexString(writer.Written));

        var reader = new PacketReader(bytes);
        Assert.Equal(value, read(reader));
        // A right value isn't enough: a byte left over would shift each field that follows in a
        // real record. The type name serves only this message.
        Assert.True(reader.Position == bytes.Length, $"{type} leaves bytes");
    }

    /// <summary>
    /// The bytes are presence 2, length 1 and the letter, so a reader that tests for exactly 1
    /// would fail here.
    /// </summary>
    [Fact]
    public void Any_presence_byte_but_zero_means_present() => Assert.Equal("a", new PacketReader([2, 1, (byte)'a']).ReadString());

    /// <summary>
    /// Needed beside the cases above because DateTime equality compares ticks and ignores Kind, so
    /// a lost kind would pass there unnoticed.
    /// </summary>
    [Fact]
    public void Times_keep_their_kind()
    {
        foreach (var time in new[] { Utc2020, Utc2020.ToLocalTime(), DateTime.SpecifyKind(Utc2020, DateTimeKind.Unspecified) })
        {
            var writer = new PacketWriter();
            writer.Write(time);
            Assert.Equal(time.Kind, new PacketReader(writer.ToArray()).ReadDateTime().Kind);
        }
    }
}
