/*
 * Turns a byte array back into typed values, front to back, with a single cursor that only moves
 * forward. Every read ends in Take, which checks the remaining bytes and advances the cursor.
 * Numbers take their bytes directly, while texts, arrays and nullable values first read a presence
 * byte, and arrays then a count through ReadCount. The bytes carry no names or types of fields, so
 * calls must come in the same order and with the same types as the writes did. PacketReader adds
 * records on top.
 */
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;

namespace Zererizoz.Wire;

/// <summary>
/// Reads what <see cref="BinWriter"/> writes. Any bytes that don't fit end in a <see cref="CodecException"/> before
/// memory is taken for them: a count is held against the bytes that are left.
/// </summary>
/// <param name="data">The bytes; what is left of them after the last field is nobody's concern.</param>
/// <param name="maxLength">The longest array accepted: messages keep to <see cref="MessageMaxLength"/>, game data knows no limit.</param>
public abstract class BinReader(byte[] data, int maxLength)
{
    public const int MessageMaxLength = short.MaxValue;

    /// <summary>
    /// Index of the next unread byte. Take alone moves it, after its check, so it stays between 0
    /// and data.Length.
    /// </summary>
    int position;

    public int Position => position;

    /// <summary>
    /// The count must not be negative: callers pass a constant or a length already checked by
    /// ReadCount or Read7BitLength. The result is a view into data, not a copy.
    /// </summary>
    ReadOnlySpan<byte> Take(int count)
    {
        // Subtracting can't overflow, whereas position + count could when a text claims a length
        // near int.MaxValue. A failed check leaves position unmoved.
        if (count > data.Length - position) throw new CodecException($"The data ends at byte {data.Length}, inside a value of {count} bytes at {position}");
        var taken = new ReadOnlySpan<byte>(data, position, count);
        position += count;
        return taken;
    }

    public bool ReadBoolean() => ReadByte() != 0;

    public byte ReadByte() => Take(1)[0];

    public short ReadInt16() => BinaryPrimitives.ReadInt16LittleEndian(Take(2));

    public int ReadInt32() => BinaryPrimitives.ReadInt32LittleEndian(Take(4));

    public long ReadInt64() => BinaryPrimitives.ReadInt64LittleEndian(Take(8));

    public float ReadSingle() => BinaryPrimitives.ReadSingleLittleEndian(Take(4));

    public double ReadDouble() => BinaryPrimitives.ReadDoubleLittleEndian(Take(8));

    public TimeSpan ReadTimeSpan() => new(ReadInt64());

    /// <summary>
    /// A value marked as local holds UTC ticks, so FromBinary converts it to the time zone of the
    /// machine that reads it.
    /// </summary>
    public DateTime ReadDateTime()
    {
        var value = ReadInt64();
        try
        {
            return DateTime.FromBinary(value);
        }
        catch (ArgumentException e)
        {
            throw new CodecException($"0x{value:X16} is no date", e);
        }
    }

    public DateTimeOffset ReadDateTimeOffset()
    {
        var clock = ReadDateTime();
        var offset = ReadTimeSpan();
        try
        {
            // Throws for an offset that isn't in whole minutes or exceeds 14 hours, for a UTC time
            // outside the calendar, and for a clock whose kind contradicts the offset.
            return new DateTimeOffset(clock, offset);
        }
        catch (ArgumentException e)
        {
            throw new CodecException($"{clock:s} can't be {offset} from UTC", e);
        }
    }

    public Guid ReadGuid() => ReadNullableGuid() ?? throw new CodecException("An identifier is missing");

    /// <summary>
    /// Null is the single byte 0, and an empty text is 1 followed by a zero length. The length
    /// counts UTF-8 bytes, not characters.
    /// </summary>
    public string ReadString()
    {
        if (!ReadBoolean()) return null;

        var count = Read7BitLength();
        return count == 0 ? "" : Encoding.UTF8.GetString(Take(count));
    }

    /// <summary>
    /// Seven bits a byte, lowest first, with the high bit set while more follow: AC 02 gives 0x2C +
    /// (2 &lt;&lt; 7) = 300. Five bytes are the most it accepts.
    /// </summary>
    int Read7BitLength()
    {
        // Five groups make 35 bits, more than an int holds, so the sum is kept in a ulong and
        // compared with int.MaxValue before the cast.
        ulong value = 0;
        for (var shift = 0; shift < 35; shift += 7)
        {
            var next = ReadByte();
            value |= (ulong)(next & 0x7F) << shift;
            if (next > 0x7F) continue;
            if (value <= int.MaxValue) return (int)value;
            break;
        }
        throw new CodecException("The length of a text is malformed");
    }

    public byte? ReadNullableByte() => ReadBoolean() ? ReadByte() : null;

    public short? ReadNullableShort() => ReadBoolean() ? ReadInt16() : null;

    public int? ReadNullableInt() => ReadBoolean() ? ReadInt32() : null;

    public long? ReadNullableLong() => ReadBoolean() ? ReadInt64() : null;

    public TimeSpan? ReadNullableTimeSpan() => ReadBoolean() ? ReadTimeSpan() : null;

    public DateTime? ReadNullableDateTime() => ReadBoolean() ? ReadDateTime() : null;

    public DateTimeOffset? ReadNullableDateTimeOffset() => ReadBoolean() ? ReadDateTimeOffset() : null;

    /// <summary>
    /// An identifier has the layout of a nullable byte array: presence, int32 count, bytes. Only a
    /// count of 16 is accepted.
    /// </summary>
    public Guid? ReadNullableGuid()
    {
        if (!ReadBoolean()) return null;

        var count = ReadCount(1);
        return count == 16 ? new Guid(Take(16)) : throw new CodecException($"An identifier has {count} bytes instead of 16");
    }

    public byte[] ReadBytes() => ReadBoolean() ? Take(ReadCount(1)).ToArray() : null;

    public short[] ReadShorts()
    {
        if (!ReadBoolean()) return null;
        var values = new short[ReadCount(2)];
        for (var i = 0; i < values.Length; i++) values[i] = ReadInt16();
        return values;
    }

    public int[] ReadInts()
    {
        if (!ReadBoolean()) return null;
        var values = new int[ReadCount(4)];
        for (var i = 0; i < values.Length; i++) values[i] = ReadInt32();
        return values;
    }

    public long[] ReadLongs()
    {
        if (!ReadBoolean()) return null;
        var values = new long[ReadCount(8)];
        for (var i = 0; i < values.Length; i++) values[i] = ReadInt64();
        return values;
    }

    public string[] ReadStrings()
    {
        if (!ReadBoolean()) return null;
        // One byte an element is the least possible, since a null text is just its presence byte.
        var values = new string[ReadCount(1)];
        for (var i = 0; i < values.Length; i++) values[i] = ReadString();
        return values;
    }

    public Guid[] ReadGuids()
    {
        if (!ReadBoolean()) return null;
        // 21 is the presence byte, the four bytes of the count and the 16 of the identifier. A
        // null element throws in ReadGuid.
        var values = new Guid[ReadCount(21)];
        for (var i = 0; i < values.Length; i++) values[i] = ReadGuid();
        return values;
    }

    /// <summary>An enumeration's number, whether or not the enumeration names it.</summary>
    public T ReadEnumByte<T>() where T : struct, Enum => Unsafe.BitCast<byte, T>(ReadByte());

    /// <summary>
    /// BitCast needs equal sizes, so T must have a four-byte underlying type, and a one-byte type
    /// in ReadEnumByte; otherwise it throws NotSupportedException.
    /// </summary>
    public T ReadEnumInt<T>() where T : struct, Enum => Unsafe.BitCast<int, T>(ReadInt32());

    public T[] ReadEnumBytes<T>() where T : struct, Enum
    {
        if (!ReadBoolean()) return null;
        var values = new T[ReadCount(1)];
        for (var i = 0; i < values.Length; i++) values[i] = ReadEnumByte<T>();
        return values;
    }

    public T[] ReadEnumInts<T>() where T : struct, Enum
    {
        if (!ReadBoolean()) return null;
        var values = new T[ReadCount(4)];
        for (var i = 0; i < values.Length; i++) values[i] = ReadEnumInt<T>();
        return values;
    }

    /// <summary>The count of an array whose elements take at least so many bytes each.</summary>
    protected int ReadCount(int elementSize)
    {
        var count = ReadInt32();
        if (count < 0 || count > maxLength) throw new CodecException($"배열크기가 유효하지 않습니다. nMaxLength = {maxLength}, nCount = {count}");
        // Dividing avoids the overflow that count * elementSize could have. With 10 bytes left and
        // elements of 4, 10 / 4 = 2, so a count of 3 is refused.
        if (count > (data.Length - position) / elementSize) throw new CodecException($"The data ends inside an array of {count}");
        return count;
    }
}
