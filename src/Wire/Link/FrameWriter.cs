namespace Zererizoz.Wire;

/// <summary>Cuts what is sent into frames and passes them on as fast as the pipe takes them.</summary>
sealed class FrameWriter(LinkPipe pipe, LinkSettings settings)
{
    readonly ByteQueue unsent = new();
    readonly Queue<(long End, bool Reliable)> messages = new();
    long sent;

    /// <summary>Seals what asks for it; none before the keys are agreed on.</summary>
    public FrameCipher Cipher { get; set; }

    /// <summary>The messages of which something is still unsent.</summary>
    public MessageCount Waiting { get; } = new(settings.WarningSize);

    public int Backlog => unsent.Length;

    public void Write(FrameKind kind, ReadOnlySpan<byte> body = default, FrameFlags flags = FrameFlags.None)
    {
        bool isSealed = flags.HasFlag(FrameFlags.Sealed);
        int length = body.Length + (isSealed ? FrameCipher.TagLength : 0);
        var frame = unsent.Add(FrameHeader.Length + length);
        new FrameHeader(length, kind, flags).Write(frame);
        body.CopyTo(frame[FrameHeader.Length..]);
        if (isSealed) Cipher.Seal(frame);
    }

    /// <summary>Writes a message, in pieces if it is long.</summary>
    /// <returns>whether so many wait now that it is worth a warning.</returns>
    public bool WriteMessage(FrameKind kind, FrameFlags flags, ReadOnlySpan<byte> body)
    {
        int piece = settings.TransferUnit - FrameHeader.Length - (flags.HasFlag(FrameFlags.Sealed) ? FrameCipher.TagLength : 0);
        for (; body.Length > piece; body = body[piece..]) Write(kind, body[..piece], flags | FrameFlags.More);
        Write(kind, body, flags);

        bool reliable = !flags.HasFlag(FrameFlags.Unreliable);
        messages.Enqueue((sent + unsent.Length, reliable));
        return Waiting.Add(reliable);
    }

    public void Flush()
    {
        while (unsent.Length > 0)
        {
            int count = pipe.Write(unsent.Bytes);
            if (count <= 0) break;
            unsent.Drop(count);
            sent += count;
        }
        while (messages.TryPeek(out var message) && message.End <= sent) Waiting.Remove(messages.Dequeue().Reliable);
    }
}
