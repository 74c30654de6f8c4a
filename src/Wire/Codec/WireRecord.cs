namespace Zererizoz.Wire;

/// <summary>
/// Anything that travels as bytes: a message body or a record in one. It has no header; its fields follow one another
/// in declaration order. Which class the bytes hold is known from what travels beside them.
/// </summary>
public abstract class WireRecord
{
    public virtual void Serialize(PacketWriter writer) { }

    public virtual void Deserialize(PacketReader reader) { }

    /// <summary>
    /// Puts an empty list in the place of each absent one, in the records that this one holds, too. The codec tells the two
    /// apart; to whoever reads a record, both mean that there is nothing.
    /// </summary>
    public virtual void CompleteLists() { }

    protected static T[] Completed<T>(T[] records) where T : WireRecord
    {
        foreach (var record in records ?? []) record?.CompleteLists();
        return records ?? [];
    }
}

/// <summary>A family of records that writes an int32 kind before its fields, so that the reader knows which member follows.</summary>
public interface IKindTagged<out TFamily> where TFamily : WireRecord
{
    /// <summary>An empty record of this kind, or null for an unknown one.</summary>
    static abstract TFamily Create(int nType);
}
