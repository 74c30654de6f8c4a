namespace Zererizoz.Wire;

/// <summary>Reads what <see cref="PacketWriter"/> writes: plain values, and the records that are made of them.</summary>
public sealed class PacketReader(byte[] data, int maxLength = int.MaxValue) : BinReader(data, maxLength)
{
    /// <summary>Far more than any message nests.</summary>
    const int MaxDepth = 32;

    int depth;

    public T ReadPDPacketData<T>() where T : WireRecord, new() => ReadBoolean() ? Fill(new T()) : null;

    public T[] ReadPDPacketDatas<T>() where T : WireRecord, new()
    {
        if (!ReadBoolean()) return null;
        var records = new T[ReadCount(1)];
        for (var i = 0; i < records.Length; i++) records[i] = ReadPDPacketData<T>();
        return records;
    }

    /// <summary>Reads a member of a kind-tagged family where only <typeparamref name="T"/> and what derives from it may stand.</summary>
    public T ReadTagged<TFamily, T>() where TFamily : WireRecord, IKindTagged<TFamily> where T : TFamily
    {
        if (!ReadBoolean()) return null;

        var kind = ReadInt32();
        return TFamily.Create(kind) is T record ? Fill(record) : throw new CodecException($"Kind {kind} is no {typeof(T).Name}");
    }

    public T[] ReadTaggeds<TFamily, T>() where TFamily : WireRecord, IKindTagged<TFamily> where T : TFamily
    {
        if (!ReadBoolean()) return null;
        var records = new T[ReadCount(1)];
        for (var i = 0; i < records.Length; i++) records[i] = ReadTagged<TFamily, T>();
        return records;
    }

    T Fill<T>(T record) where T : WireRecord
    {
        if (++depth > MaxDepth) throw new CodecException($"Records nest deeper than {MaxDepth} levels");
        record.Deserialize(this);
        depth--;
        return record;
    }
}
