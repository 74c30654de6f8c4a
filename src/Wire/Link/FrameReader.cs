/*
 * Turns the byte stream of a pipe into whole messages for a handler. Receive reads into the
 * arrived queue, TakeFrame cuts complete frames off its front and opens sealed ones, and TakeBody
 * passes a lone frame straight on or gathers pieces in joined until the last has come. An
 * unfinished frame or message stays in these queues for a later call.
 */
namespace Zererizoz.Wire;

/// <summary>Finds the frames in what arrives and joins pieces. It keeps no more than has really come.</summary>
sealed class FrameReader(LinkPipe pipe, FrameHandler take)
{
    const int ReadLength = 1 << 16;

    readonly ByteQueue arrived = new(), joined = new();
    /// <summary>
    /// Header of the first piece while a message is being joined, otherwise null.
    /// </summary>
    FrameHeader? first;

    /// <summary>Opens what came sealed; none before the keys are agreed on.</summary>
    public FrameCipher Cipher { get; set; }

    public int LongestMessage { get; set; } = LinkLimits.Message;

    /// <summary>Takes in what is there.</summary>
    /// <returns>whether there was anything.</returns>
    public bool Receive()
    {
        int total = 0;
        // Checked before each read, so the last read may carry the total past the limit.
        while (total < LinkLimits.TakenPerCall)
        {
            int count = pipe.Read(arrived.Room(ReadLength));
            if (count == 0) break;
            arrived.Add(count);
            total += count;
            // Frames are handled one by one, so a Cipher set while one is being handled already
            // serves the next.
            while (TakeFrame()) { }
        }
        return total > 0;
    }

    bool TakeFrame()
    {
        var bytes = arrived.Bytes;
        if (bytes.Length < FrameHeader.Length) return false;
        var header = FrameHeader.Read(bytes);
        int length = FrameHeader.Length + header.BodyLength;
        // With a body length of 10 the frame takes 14 bytes; if only 9 are here, nothing is
        // dropped and the next read completes it.
        if (bytes.Length < length) return false;
        TakeBody(header, header.Flags.HasFlag(FrameFlags.Sealed) ? Open(bytes[..length]) : bytes[FrameHeader.Length..length]);
        // Only after the handler returns, since the body is a view into this queue.
        arrived.Drop(length);
        return true;
    }

    Span<byte> Open(Span<byte> frame) =>
        Cipher == null ? throw new InvalidDataException("a sealed frame before the keys") : Cipher.Open(frame);

    void TakeBody(FrameHeader header, ReadOnlySpan<byte> body)
    {
        bool more = header.Flags.HasFlag(FrameFlags.More);
        var flags = header.Flags & ~FrameFlags.More;
        if (first == null && !more)
        {
            take(header.Kind, flags, body);
            return;
        }

        first ??= header;
        // Pieces of two messages can't be interleaved: kind and flags must equal the first
        // piece's, leaving aside More, which the last piece lacks.
        if (header.Kind != first.Value.Kind || flags != (first.Value.Flags & ~FrameFlags.More))
            throw new InvalidDataException("another frame among a message's pieces");
        // Checked before adding, so joined never outgrows the limit.
        if (joined.Length + body.Length > LongestMessage) throw new InvalidDataException("a message longer than allowed");
        joined.Add(body);
        if (more) return;

        take(header.Kind, flags, joined.Bytes);
        // Follows the handler, which reads directly from joined; resetting both lets the next
        // frame start a new message.
        joined.Clear();
        first = null;
    }
}
