namespace Zererizoz.Wire;

/// <summary>Bytes that wait in line: added at the end, taken from the front.</summary>
sealed class ByteQueue
{
    /// <summary>A larger buffer isn't kept once it is empty.</summary>
    const int Kept = 1 << 20;

    byte[] buffer = [];
    int start, end;

    public int Length => end - start;
    public Span<byte> Bytes => buffer.AsSpan(start, end - start);

    /// <summary>Makes the line longer and gives the new bytes, to be written at once.</summary>
    public Span<byte> Add(int count)
    {
        var added = Room(count)[..count];
        end += count;
        return added;
    }

    public void Add(ReadOnlySpan<byte> bytes) => bytes.CopyTo(Add(bytes.Length));

    /// <summary>Free space behind the line; <see cref="Add(int)"/> takes it in.</summary>
    public Span<byte> Room(int count)
    {
        if (buffer.Length - end < count) Move(count);
        return buffer.AsSpan(end);
    }

    void Move(int room)
    {
        int length = Length;
        // Room is made at the front only where it is worth the copying.
        var target = 2 * length + room <= buffer.Length ? buffer : new byte[Math.Max(length + room, 2 * buffer.Length)];
        Bytes.CopyTo(target);
        (buffer, start, end) = (target, 0, length);
    }

    public void Drop(int count)
    {
        start += count;
        if (start < end) return;
        start = end = 0;
        if (buffer.Length > Kept) buffer = [];
    }

    public void Clear() => Drop(Length);
}
