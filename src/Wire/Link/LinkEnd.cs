using System.Security.Cryptography;

namespace Zererizoz.Wire;

/// <summary>
/// What both ends of a link do alike. They are pumped once a frame: all sending and receiving happens in that call, and
/// everything that arrived reaches the owner in it, though of each client a server takes only its share, and a client may let messages
/// wait. What the owner throws passes to the caller. What came behind waits for the next call, and nothing more is received before it is gone.
/// </summary>
public abstract class LinkEnd
{
    /// <summary>More milliseconds between two pumps are this end's own pause, not the other's silence.</summary>
    const int LongestPause = 1000;

    readonly record struct Notice(LinkMessage Message, LinkStatus Status, string Why);

    readonly LinkPipe pipe;
    readonly FrameReader reader;
    readonly FrameWriter writer;
    readonly FrameKind messageKind;
    readonly ByteQueue body = new();
    readonly Queue<Notice> notices = new();
    readonly MessageCount waiting;
    long pumpedAt;
    double silence, heard;
    int delivered;

    private protected LinkEnd(LinkPipe pipe, LinkSettings settings, FrameKind messageKind)
    {
        (this.pipe, Settings, this.messageKind) = (pipe, settings, messageKind);
        reader = new(pipe, Take);
        writer = new(pipe, settings);
        waiting = new(settings.WarningSize);
        pumpedAt = Now;
    }

    /// <summary>For how long nothing has come from the other end. A living one is heard about every second.</summary>
    public TimeSpan Silence => TimeSpan.FromMilliseconds(silence);

    /// <summary>For how long something has come from the other end, all pauses left out.</summary>
    public TimeSpan Heard => TimeSpan.FromMilliseconds(heard);

    /// <summary>Received messages that the owner hasn't got yet.</summary>
    public int QueuedIncoming => waiting.Total;

    /// <summary>Messages that are not wholly sent yet.</summary>
    public int QueuedOutgoing => writer.Waiting.Total;

    /// <summary>Both ends have greeted, and neither has left.</summary>
    public bool IsConnected => IsGreeted && !IsClosed;

    private protected LinkSettings Settings { get; }
    private protected bool IsGreeted { get; private set; }

    /// <summary>Nothing passes any more.</summary>
    private protected bool IsClosed { get; private set; }

    /// <summary>The pipe is given back. An end that left may keep it, until the other has heard and closes.</summary>
    internal bool IsGone { get; private set; }

    /// <summary>The owner hasn't heard everything yet.</summary>
    internal bool HasNews => notices.Count > 0;

    /// <summary>Messages that the owner gets in one call.</summary>
    private protected virtual int Share => int.MaxValue;

    /// <summary>The longest message that is taken.</summary>
    private protected int LongestMessage { set => reader.LongestMessage = value; }

    private protected bool IsEncrypted => writer.Cipher != null;
    long Now => Settings.Time.GetTimestamp();

    /// <summary>Sends a message with the next pump.</summary>
    /// <returns>whether it will go: not without a connection, and never in the clear when it asks for encryption.</returns>
    public bool Send(LinkMessage message)
    {
        if (!IsConnected || (message.Encrypted && !IsEncrypted)) return false;

        body.Clear();
        MessageCodec.Write(body, message);
        if (body.Length > LinkLimits.Message) throw new ArgumentException($"A message of {body.Length} bytes is longer than allowed.");
        var flags = (message.Encrypted ? FrameFlags.Sealed : 0) | (message.Reliable ? 0 : FrameFlags.Unreliable);
        if (writer.WriteMessage(message is LinkResponse ? FrameKind.Response : messageKind, flags, body.Bytes))
            Notify(message.Reliable ? LinkStatus.QueueOutgoingReliableWarning : LinkStatus.QueueOutgoingUnreliableWarning);
        return true;
    }

    internal void Pump()
    {
        delivered = 0;
        Deliver();
        if (!IsGone && !HasNews) Receive();
        if (!IsClosed) KeepAlive();
        Deliver();
        writer.Flush();
    }

    void Receive()
    {
        silence += Math.Min(Settings.Time.GetElapsedTime(pumpedAt).TotalMilliseconds, LongestPause);
        pumpedAt = Now;
        try
        {
            if (reader.Receive() && !IsClosed)
            {
                heard += Math.Min(silence, LongestPause);
                silence = 0;
            }
        }
        catch (Exception e) when (e is InvalidDataException or CryptographicException)
        {
            End(IsGreeted ? LinkStatus.ExceptionOnReceive : LinkStatus.ExceptionOnConnect, e.Message);
            return;
        }
        if (pipe.End != null) End(IsGreeted ? LinkStatus.Disconnect : LinkStatus.ExceptionOnConnect, pipe.End);
        else if (silence >= Settings.DisconnectTimeout) End(LinkStatus.TimeoutDisconnect, "the other end is silent");
        else if (writer.Backlog > LinkLimits.Backlog) End(LinkStatus.SendError, "the other end doesn't read");
    }

    void Take(FrameKind kind, FrameFlags flags, ReadOnlySpan<byte> frameBody)
    {
        if (IsClosed) return;
        if (!OnFrame(kind, flags, frameBody)) throw new InvalidDataException($"a frame that wasn't due: {kind}");
    }

    /// <returns>whether the frame was due.</returns>
    private protected abstract bool OnFrame(FrameKind kind, FrameFlags flags, ReadOnlySpan<byte> frameBody);

    private protected bool OnMessage(FrameKind kind, FrameFlags flags, ReadOnlySpan<byte> frameBody)
    {
        var message = MessageCodec.Read(kind, flags, frameBody);
        notices.Enqueue(new(message, 0, null));
        if (waiting.Add(message.Reliable))
            Notify(message.Reliable ? LinkStatus.QueueIncomingReliableWarning : LinkStatus.QueueIncomingUnreliableWarning);
        return true;
    }

    private protected virtual void KeepAlive() { }

    void Deliver()
    {
        while (notices.TryPeek(out var notice) && (notice.Message == null || delivered < Share))
        {
            notices.Dequeue();
            if (notice.Message == null)
            {
                OnStatus(notice.Status, notice.Why);
                continue;
            }
            delivered++;
            waiting.Remove(notice.Message.Reliable);
            Deliver(notice.Message);
        }
    }

    private protected abstract void Deliver(LinkMessage message);
    private protected abstract void OnStatus(LinkStatus status, string why);

    private protected void Notify(LinkStatus status, string why = null) => notices.Enqueue(new(null, status, why));

    private protected void Write(FrameKind kind, ReadOnlySpan<byte> frameBody = default) => writer.Write(kind, frameBody);

    private protected bool Greet()
    {
        IsGreeted = true;
        Notify(LinkStatus.Connect);
        return true;
    }

    private protected void Encrypt(FrameCipher outgoing, FrameCipher incoming) => (writer.Cipher, reader.Cipher) = (outgoing, incoming);

    /// <summary>Nothing passes from now on, and the owner, who wants it so, hears no more.</summary>
    private protected void Leave()
    {
        notices.Clear();
        waiting.Clear();
        IsClosed = true;
    }

    /// <summary>Ends the link. Its owner hears why, after all that came before; not if it has left.</summary>
    private protected void End(LinkStatus status, string why)
    {
        if (!IsClosed) Notify(status, why);
        IsClosed = true;
        Close();
    }

    internal void Close()
    {
        writer.Flush();
        pipe.Dispose();
        IsGone = true;
    }
}
