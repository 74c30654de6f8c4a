namespace Zererizoz.Wire;

/// <summary>Writes plain values, and the records that are made of them.</summary>
public sealed class PacketWriter : BinWriter
{
    [ThreadStatic] static PacketWriter spare;

    /// <summary>Writes a record in borrowed room, so that nothing is allocated but what <paramref name="keep"/> makes of its bytes.</summary>
    public static T Encode<T>(WireRecord record, Func<ReadOnlySpan<byte>, T> keep)
    {
        var writer = spare ?? new();
        spare = null;
        try
        {
            record.Serialize(writer);
            return keep(writer.Written);
        }
        finally
        {
            writer.Clear();
            spare = writer;
        }
    }

    public void Write(WireRecord record)
    {
        if (WritePresence(record)) record.Serialize(this);
    }

    public void Write(WireRecord[] records)
    {
        if (!WriteCount(records)) return;
        foreach (var record in records) Write(record);
    }
}
