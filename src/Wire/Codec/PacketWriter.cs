namespace Zererizoz.Wire;

/// <summary>Writes plain values, and the records that are made of them.</summary>
public sealed class PacketWriter(int capacity = 256) : BinWriter(capacity)
{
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
