/*
 * Feeds PacketReader bytes that no proper writer would produce and demands a CodecException from
 * each, without a large allocation for a length that the bytes merely claim. Cases pairs hex text
 * with the read to try, and the first theory runs each pair on a fresh reader. The other two tests
 * build their input with PacketWriter, to probe the array limit for messages and the depth of
 * nested records.
 */
using Xunit;

namespace Zererizoz.Wire.Tests;

public sealed class HostileBytesTests
{
    /// <summary>
    /// Holds an array of its own type, so the bytes alone decide how deep the reading recurses.
    /// </summary>
    sealed class Box : WireRecord
    {
        public Box[] inside;

        public override void Serialize(PacketWriter writer) => writer.Write(inside);

        public override void Deserialize(PacketReader reader) => inside = reader.ReadPDPacketDatas<Box>();
    }

    static object[] Case(string hex, Func<PacketReader, object> read) => [hex, read];

    public static IEnumerable<object[]> Cases =>
    [
        Case("", r => r.ReadBoolean()),
        Case("010203", r => r.ReadInt32()),
        Case("01 05 6162", r => r.ReadString()),
        Case("01 8080808008", r => r.ReadString()), // 2 GB
        Case("01 808080808001", r => r.ReadString()), // six bytes of length
        Case("01 FFFFFFFF", r => r.ReadBytes()),
        Case("01 03000000 0102", r => r.ReadBytes()),
        Case("01 FFFFFF7F 00", r => r.ReadInts()),
        Case("01 FFFFFF7F 00", r => r.ReadStrings()),
        Case("01 FFFFFF7F 00", r => r.ReadPDPacketDatas<Box>()),
        Case("01 00000080 00", r => r.ReadPDPacketDatas<Box>()),
        Case("00", r => r.ReadGuid()),
        Case("01 0F000000 00112233445566778899AABBCCDDEE", r => r.ReadGuid()),
        Case("FFFFFFFFFFFFFF3F", r => r.ReadDateTime()), // beyond the year 9999
        Case("00007C8B4D8ED708 0100000000000000", r => r.ReadDateTimeOffset()), // no whole minute
        Case("00007C8B4D8ED708 0060920CB5000000", r => r.ReadDateTimeOffset()), // 21.6 hours
    ];

    [Theory]
    [MemberData(nameof(Cases))]
    public void End_in_one_error_and_take_no_memory(string hex, Func<PacketReader, object> read)
    {
        var reader = new PacketReader(Convert.FromHexString(hex.Replace(" ", "")));
        // Counted for this thread only, so tests that run beside this one don't add to it.
        // FFFFFF7F claims 2,147,483,647 elements; the budget below leaves room for an exception,
        // not for such an array.
        var before = GC.GetAllocatedBytesForCurrentThread();

        Assert.Throws<CodecException>(() => read(reader));

        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 100_000);
    }

    [Theory]
    [InlineData(32767, true)]
    [InlineData(32768, false)]
    public void Messages_keep_to_short_arrays(int count, bool accepted)
    {
        var writer = new PacketWriter();
        writer.Write(new int[count]);

        // Without a limit given, both counts read back, so the refusal below comes from
        // MessageMaxLength alone.
        Assert.Equal(count, new PacketReader(writer.ToArray()).ReadInts().Length);
        var reader = new PacketReader(writer.ToArray(), PacketReader.MessageMaxLength);
        if (accepted) Assert.Equal(count, reader.ReadInts().Length);
        else Assert.Equal("배열크기가 유효하지 않습니다. nMaxLength = 32767, nCount = 32768", Assert.Throws<CodecException>(reader.ReadInts).Message);
    }

    [Fact]
    public void Nesting_has_an_end()
    {
        var bytes = new PacketWriter();
        // Each round opens one more level: an array that is present, its count of 1, and an
        // element that is present. Unbounded recursion would overflow the stack and kill the test
        // process, which no assert can catch.
        for (var i = 0; i < 10_000; i++)
        {
            bytes.Write(true);
            bytes.Write(1);
            bytes.Write(true);
        }

        Assert.Throws<CodecException>(() => new PacketReader(bytes.ToArray()).ReadPDPacketDatas<Box>());
    }
}
