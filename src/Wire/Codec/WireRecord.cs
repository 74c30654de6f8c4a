namespace Zererizoz.Wire;

/// <summary>
/// Anything that travels as bytes: a message body or a record in one. It has no header; its fields follow one another
/// in declaration order. Which class the bytes hold is known from what travels beside them.
/// </summary>
public abstract class WireRecord
{
    public virtual void Serialize(PacketWriter writer) { }

    public virtual void Deserialize(PacketReader reader) { }
}

/// <summary>A family of records that writes an int32 kind before its fields, so that the reader knows which member follows.</summary>
public interface IKindTagged<out TFamily> where TFamily : WireRecord
{
    /// <summary>An empty record of this kind, or null for an unknown one.</summary>
    static abstract TFamily Create(int nType);
}
