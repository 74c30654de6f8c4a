using System.Buffers.Binary;

namespace Zererizoz.Wire;

enum FrameKind : byte { Hello = 1, Welcome, KeyOffer, KeyAnswer, Ping, Pong, Goodbye, Operation, Response, Event }

[Flags]
enum FrameFlags : byte { None = 0, More = 1, Sealed = 2, Unreliable = 4 }

/// <summary>Takes what came in a frame, or in the pieces that belong together. The bytes are valid during the call.</summary>
delegate void FrameHandler(FrameKind kind, FrameFlags flags, ReadOnlySpan<byte> body);

/// <summary>The first bytes of every frame: the body's length, its kind and its flags.</summary>
readonly record struct FrameHeader(int BodyLength, FrameKind Kind, FrameFlags Flags)
{
    public const int Length = 4;

    public void Write(Span<byte> frame)
    {
        BinaryPrimitives.WriteUInt16LittleEndian(frame, (ushort)BodyLength);
        frame[2] = (byte)Kind;
        frame[3] = (byte)Flags;
    }

    public static FrameHeader Read(ReadOnlySpan<byte> frame)
    {
        var header = new FrameHeader(BinaryPrimitives.ReadUInt16LittleEndian(frame), (FrameKind)frame[2], (FrameFlags)frame[3]);
        if (header.Kind is < FrameKind.Hello or > FrameKind.Event) throw new InvalidDataException($"no frame has the kind {frame[2]}");
        return header;
    }
}
