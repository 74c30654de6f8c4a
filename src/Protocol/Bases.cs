using Zererizoz.Wire;

namespace Zererizoz.Protocol;

/// <summary>What a message carries: a command's request or reply, or an event.</summary>
public abstract class Body : WireRecord
{
    public byte[] Serialize() => PacketWriter.Encode(this, static bytes => bytes.ToArray());

    /// <returns>The number of bytes read; bytes after the last field don't matter.</returns>
    public long Deserialize(byte[] data)
    {
        var reader = new PacketReader(data, PacketReader.MessageMaxLength);
        Deserialize(reader);
        return reader.Position;
    }

    public static byte[] SerializeRaw(Body body) => body?.Serialize();

    public static T DeserializeRaw<T>(byte[] rawBody) where T : Body, new()
    {
        if (rawBody == null) return null;

        var body = new T();
        body.Deserialize(rawBody);
        return body;
    }

    // --- Called by name only ---

    public virtual string Trace() => GetType().Name;

    /// <param name="lnReadCount">how many bytes the body took.</param>
    public static T DeserializeRaw<T>(byte[] rawBody, out long lnReadCount) where T : Body => (T)DeserializeRaw(rawBody, typeof(T), out lnReadCount);

    /// <summary>Makes a body whose class is only known at run time.</summary>
    public static Body DeserializeRaw(byte[] rawBody, Type type, out long lnReadCount)
    {
        lnReadCount = 0;
        if (!typeof(Body).IsAssignableFrom(type)) throw new ArgumentException("type이 Body의 서브클래스가 아닙니다.");
        if (rawBody == null) return null;

        var body = (Body)Activator.CreateInstance(type);
        lnReadCount = body.Deserialize(rawBody);
        return body;
    }
}

/// <summary>The request of a command.</summary>
public abstract class CommandBody : Body
{
    public virtual ClientCommandName Name => ClientCommandName.kCommand_None;
}

/// <summary>The reply to a command.</summary>
public abstract class ResponseBody : Body
{
    public virtual ClientCommandName Name => ClientCommandName.kCommand_None;
}

/// <summary>An event that the server pushes.</summary>
public abstract class SEBServerEventBody : Body
{
    public virtual ServerEventName Name => ServerEventName.kEvent_None;
}

/// <summary>An event that the client sends.</summary>
public abstract class CEBClientEventBody : Body
{
    public virtual ClientEventName Name => ClientEventName.kEvent_None;
}

/// <summary>A record nested in the bodies of the realtime protocol.</summary>
public abstract class PDPacketData : WireRecord;

/// <summary>A record of the downloaded game data, the client texts or a hero's snapshot.</summary>
public abstract class WPDPacketData : WireRecord
{
    /// <summary>The text in which the game's web service hands out whole records.</summary>
    public string SerializeBase64String() => PacketWriter.Encode(this, static bytes => Convert.ToBase64String(bytes));

    /// <summary>Fills this record. If that fails halfway, the record is of no use.</summary>
    public void DeserializeFromBase64String(string sData) => Deserialize(new PacketReader(Convert.FromBase64String(sData)));
}
