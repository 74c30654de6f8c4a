using System.Buffers.Binary;
using System.Text;

namespace Zererizoz.Wire;

/// <summary>A message's body in bytes.</summary>
static class MessageCodec
{
    public static void Write(ByteQueue bytes, LinkMessage message)
    {
        bytes.Add([message.Channel, message.Code]);
        if (message is LinkResponse response)
        {
            BinaryPrimitives.WriteInt16LittleEndian(bytes.Add(sizeof(short)), response.ReturnCode);
            WriteText(bytes, response.DebugMessage ?? "");
        }
        foreach (var (key, value) in message.Parameters)
        {
            bytes.Add([key, (byte)value.Kind]);
            WriteValue(bytes, value);
        }
    }

    static void WriteValue(ByteQueue bytes, LinkValue value)
    {
        switch (value.Content)
        {
            case string text:
                WriteText(bytes, text);
                break;
            case byte[] content:
                WriteLength(bytes, content.Length);
                bytes.Add(content);
                break;
            default:
                Span<byte> number = stackalloc byte[sizeof(long)];
                BinaryPrimitives.WriteInt64LittleEndian(number, value.Number);
                bytes.Add(number[..SizeOf(value.Kind)]);
                break;
        }
    }

    static void WriteText(ByteQueue bytes, string text)
    {
        int length = Encoding.UTF8.GetByteCount(text);
        WriteLength(bytes, length);
        Encoding.UTF8.GetBytes(text, bytes.Add(length));
    }

    static void WriteLength(ByteQueue bytes, int length) => BinaryPrimitives.WriteInt32LittleEndian(bytes.Add(sizeof(int)), length);

    public static LinkMessage Read(FrameKind kind, FrameFlags flags, ReadOnlySpan<byte> body)
    {
        var bytes = new MessageBytes(body);
        byte channel = bytes.Take(1)[0], code = bytes.Take(1)[0];
        var message = kind == FrameKind.Response
            ? new LinkResponse(code, BinaryPrimitives.ReadInt16LittleEndian(bytes.Take(sizeof(short))), bytes.TakeText(), [])
            : new LinkMessage(code, []);
        while (!bytes.AtEnd)
        {
            byte key = bytes.Take(1)[0];
            if (message.Parameters[key].Kind != LinkValueKind.Nothing) throw new InvalidDataException($"the key {key} comes twice");
            message.Parameters[key] = ReadValue(ref bytes, (LinkValueKind)bytes.Take(1)[0]);
        }
        return message with
        {
            Channel = channel,
            Reliable = !flags.HasFlag(FrameFlags.Unreliable),
            Encrypted = flags.HasFlag(FrameFlags.Sealed),
        };
    }

    static LinkValue ReadValue(ref MessageBytes bytes, LinkValueKind kind)
    {
        if (kind == LinkValueKind.String) return bytes.TakeText();
        if (kind == LinkValueKind.Bytes) return bytes.TakeCounted().ToArray();
        Span<byte> number = stackalloc byte[sizeof(long)];
        number.Clear();
        bytes.Take(SizeOf(kind)).CopyTo(number);
        return new(kind, BinaryPrimitives.ReadInt64LittleEndian(number));
    }

    static int SizeOf(LinkValueKind kind) => kind switch
    {
        LinkValueKind.Bool or LinkValueKind.Byte => 1,
        LinkValueKind.Int16 => 2,
        LinkValueKind.Int32 or LinkValueKind.Float => 4,
        LinkValueKind.Int64 or LinkValueKind.Double => 8,
        _ => throw new InvalidDataException($"no value has the kind {(byte)kind}"),
    };
}

/// <summary>What is left of a message. A length is believed only as far as the bytes reach.</summary>
ref struct MessageBytes(ReadOnlySpan<byte> bytes)
{
    ReadOnlySpan<byte> rest = bytes;

    public readonly bool AtEnd => rest.IsEmpty;

    public ReadOnlySpan<byte> Take(int count)
    {
        if ((uint)count > (uint)rest.Length) throw new InvalidDataException("a length beyond the message's end");
        var taken = rest[..count];
        rest = rest[count..];
        return taken;
    }

    public ReadOnlySpan<byte> TakeCounted() => Take(BinaryPrimitives.ReadInt32LittleEndian(Take(sizeof(int))));
    public string TakeText() => Encoding.UTF8.GetString(TakeCounted());
}
