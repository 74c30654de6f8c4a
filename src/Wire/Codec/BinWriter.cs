/*
 * Builds a growing run of bytes in an array rented from the shared pool. Every write ends in Take,
 * which reserves the next bytes and calls Grow when the room runs out; composite values are made
 * of the simpler overloads, led by WritePresence or WriteCount. The layout must match BinReader
 * method by method, so a change to one side needs the same change to the other. PacketWriter adds
 * records and calls Clear when its bytes have been used, after which the writer can start again.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Runtime.CompilerServices;
using System.Text;

namespace Zererizoz.Wire;

/// <summary>
/// Writes plain values as little-endian bytes. Whatever may be null (texts, arrays, records, nullable values) is led by a
/// presence byte, and arrays by an int32 count after it.
/// </summary>
public abstract class BinWriter
{
    const int FirstCapacity = 1024;

    /// <summary>Borrowed. A writer that is never cleared leaves it to the collector.</summary>
    byte[] buffer = [];
    /// <summary>
    /// Bytes written so far. The buffer is usually longer, and what lies beyond this is leftover
    /// content of the rented array.
    /// </summary>
    int length;

    /// <summary>
    /// A view of the rented buffer, valid only until the next write or Clear, either of which may
    /// hand the array back to the pool. ToArray makes a copy that lasts.
    /// </summary>
    public ReadOnlySpan<byte> Written => buffer.AsSpan(0, length);

    public byte[] ToArray() => Written.ToArray();

    /// <summary>
    /// The reserved bytes aren't zeroed, so the caller must fill them all, and before another
    /// write, because Grow would move the content to a different array.
    /// </summary>
    Span<byte> Take(int count)
    {
        if (count > buffer.Length - length) Grow(count);
        var taken = buffer.AsSpan(length, count);
        length += count;
        return taken;
    }

    void Grow(int count)
    {
        // Throws OverflowException instead of wrapping to a negative size.
        int needed = checked(length + count);
        // Doubles the room, with FirstCapacity as the least and never below what is needed. An
        // empty buffer asks for 1024; a full one of 1024 that needs 5000 more asks for 6024, as
        // 2048 is too little. The 2L keeps the doubling from overflowing an int.
        var larger = ArrayPool<byte>.Shared.Rent((int)Math.Clamp(Math.Max(buffer.Length * 2L, FirstCapacity), needed, Array.MaxLength));
        Written.CopyTo(larger);
        // Comes after the copy, because once returned the array may be rented and overwritten by
        // someone else.
        ArrayPool<byte>.Shared.Return(buffer);
        buffer = larger;
    }

    /// <summary>Forgets what is written, and gives its room back.</summary>
    private protected void Clear()
    {
        // The field is replaced right afterwards, so that this writer neither writes to an array
        // it has given up nor returns it twice.
        ArrayPool<byte>.Shared.Return(buffer);
        (buffer, length) = ([], 0);
    }

    public void Write(bool value) => Write((byte)(value ? 1 : 0));

    public void Write(byte value) => Take(1)[0] = value;

    public void Write(short value) => BinaryPrimitives.WriteInt16LittleEndian(Take(2), value);

    public void Write(int value) => BinaryPrimitives.WriteInt32LittleEndian(Take(4), value);

    public void Write(long value) => BinaryPrimitives.WriteInt64LittleEndian(Take(8), value);

    public void Write(float value) => BinaryPrimitives.WriteSingleLittleEndian(Take(4), value);

    public void Write(double value) => BinaryPrimitives.WriteDoubleLittleEndian(Take(8), value);

    public void Write(TimeSpan value) => Write(value.Ticks);

    /// <summary>Ticks with the kind in the two highest bits; a local time travels as UTC ticks.</summary>
    public void Write(DateTime value) => Write(value.ToBinary());

    /// <summary>The clock time, then its offset from UTC.</summary>
    public void Write(DateTimeOffset value)
    {
        Write(value.DateTime);
        Write(value.Offset);
    }

    /// <summary>Sent as an array of 16 bytes, so 21 bytes in all.</summary>
    public void Write(Guid value)
    {
        Write(true);
        Write(16);
        value.TryWriteBytes(Take(16));
    }

    public void Write(string value)
    {
        if (!WritePresence(value)) return;

        // The length stands before the text, so the bytes are counted first. "é" is one character
        // but two bytes, and becomes 01 02 C3 A9.
        var count = Encoding.UTF8.GetByteCount(value);
        Write7BitLength((uint)count);
        Encoding.UTF8.GetBytes(value, Take(count));
    }

    void Write7BitLength(uint value)
    {
        // The cast keeps the low eight bits, seven of value and the mark that more follow. 300
        // gives AC, then 300 >> 7 = 2 ends it as 02.
        for (; value > 0x7F; value >>= 7) Write((byte)(value | 0x80));
        Write((byte)value);
    }

    public void Write(byte? value)
    {
        Write(value.HasValue);
        if (value.HasValue) Write(value.Value);
    }

    public void Write(short? value)
    {
        Write(value.HasValue);
        if (value.HasValue) Write(value.Value);
    }

    public void Write(int? value)
    {
        Write(value.HasValue);
        if (value.HasValue) Write(value.Value);
    }

    public void Write(long? value)
    {
        Write(value.HasValue);
        if (value.HasValue) Write(value.Value);
    }

    /// <summary>
    /// Goes through the long? overload, which writes the presence byte, then the ticks if there are
    /// any.
    /// </summary>
    public void Write(TimeSpan? value) => Write(value?.Ticks);

    public void Write(DateTime? value) => Write(value?.ToBinary());

    public void Write(DateTimeOffset? value)
    {
        Write(value.HasValue);
        if (value.HasValue) Write(value.Value);
    }

    public void Write(Guid? value)
    {
        // The Guid overload writes its own presence byte, so HasValue isn't written first as in
        // the other nullable overloads; a second one would shift all that follows.
        if (value.HasValue) Write(value.Value);
        else Write(false);
    }

    /// <summary>
    /// Null is written as one zero byte, an empty array as presence and a count of 0, so the reader
    /// can tell them apart.
    /// </summary>
    public void Write(byte[] values)
    {
        if (!WriteCount(values)) return;
        values.CopyTo(Take(values.Length));
    }

    public void Write(short[] values)
    {
        if (!WriteCount(values)) return;
        foreach (var value in values) Write(value);
    }

    public void Write(int[] values)
    {
        if (!WriteCount(values)) return;
        foreach (var value in values) Write(value);
    }

    public void Write(long[] values)
    {
        if (!WriteCount(values)) return;
        foreach (var value in values) Write(value);
    }

    public void Write(string[] values)
    {
        if (!WriteCount(values)) return;
        foreach (var value in values) Write(value);
    }

    public void Write(Guid[] values)
    {
        if (!WriteCount(values)) return;
        foreach (var value in values) Write(value);
    }

    /// <summary>
    /// T must have a one-byte underlying type, and a four-byte one in WriteEnumInt; BitCast throws
    /// NotSupportedException if the sizes differ.
    /// </summary>
    public void WriteEnumByte<T>(T value) where T : struct, Enum => Write(Unsafe.BitCast<T, byte>(value));

    public void WriteEnumInt<T>(T value) where T : struct, Enum => Write(Unsafe.BitCast<T, int>(value));

    public void WriteEnumBytes<T>(T[] values) where T : struct, Enum
    {
        if (!WriteCount(values)) return;
        foreach (var value in values) WriteEnumByte(value);
    }

    public void WriteEnumInts<T>(T[] values) where T : struct, Enum
    {
        if (!WriteCount(values)) return;
        foreach (var value in values) WriteEnumInt(value);
    }

    protected bool WritePresence(object value)
    {
        Write(value != null);
        return value != null;
    }

    /// <summary>
    /// False means that the array is null and its presence byte already says so; the caller must
    /// then write nothing more.
    /// </summary>
    protected bool WriteCount(Array values)
    {
        if (!WritePresence(values)) return false;
        Write(values.Length);
        return true;
    }
}
