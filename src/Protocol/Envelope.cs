using Zererizoz.Wire;

namespace Zererizoz.Protocol;

/// <summary>What the codes of the server's events are called in logs. Their numbers lie inside.</summary>
public enum ClientEventCode : byte { Chat, ServerPacket }

/// <summary>
/// How commands, replies and events lie in the link's messages: the number of what is sent, and its body. A body that is taken
/// out has all its lists: one that the peer left out is empty.
/// </summary>
public static class Envelope
{
    /// <summary>The codes of the two operations that a client sends.</summary>
    public const byte CommandOperation = 0, EventOperation = 1;

    const byte NameKey = 0, PacketIdKey = 1, EventBodyKey = 1, CommandBodyKey = 2;

    public static LinkMessage Command(ClientCommandName name, Body body) =>
        new(CommandOperation, new() { [NameKey] = (short)name, [PacketIdKey] = 0L, [CommandBodyKey] = Body.SerializeRaw(body) });

    public static LinkMessage ClientEvent(ClientEventName name, Body body) =>
        new(EventOperation, new() { [NameKey] = (short)name, [EventBodyKey] = Body.SerializeRaw(body) });

    /// <param name="body">none when the command is refused.</param>
    public static LinkParameters Reply(ClientCommandName name, ResponseBody body = null) =>
        new() { [NameKey] = (short)name, [CommandBodyKey] = Body.SerializeRaw(body) };

    public static LinkMessage ServerEvent(SEBServerEventBody body) =>
        new((byte)ClientEventCode.ServerPacket, new() { [NameKey] = (short)body.Name, [EventBodyKey] = Body.SerializeRaw(body) });

    /// <returns>the command's or event's number; none if the peer sent none.</returns>
    public static short? NameOf(LinkMessage message) => message.Parameters[NameKey].AsInt16;

    /// <summary>The body of a command or of a reply to one. A body without fields may be left out.</summary>
    public static T CommandBody<T>(LinkMessage message) where T : Body, new() => Read<T>(message, CommandBodyKey);

    /// <summary>Replies to refused commands mostly have none.</summary>
    public static bool HasCommandBody(LinkMessage message) => message.Parameters[CommandBodyKey].AsBytes is { Length: > 0 };

    /// <summary>The body of an event, whoever sent it.</summary>
    public static T EventBody<T>(LinkMessage message) where T : Body, new() => Read<T>(message, EventBodyKey);

    static T Read<T>(LinkMessage message, byte key) where T : Body, new()
    {
        var body = Body.DeserializeRaw<T>(message.Parameters[key].AsBytes ?? []);
        body.CompleteLists();
        return body;
    }
}
