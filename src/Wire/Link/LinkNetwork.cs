namespace Zererizoz.Wire;

/// <summary>What carries the bytes of links. Nothing here waits: every call answers with what there is now.</summary>
public abstract class LinkNetwork
{
    /// <summary>Starts connecting. A failure shows in the pipe.</summary>
    /// <param name="address">host, a colon and the port.</param>
    public abstract LinkPipe Connect(string address);

    /// <param name="address">an IP address, a colon and the port; 0 takes a free one.</param>
    public abstract LinkPort Listen(string address);
}

/// <summary>Where a server waits for clients.</summary>
public abstract class LinkPort : IDisposable
{
    /// <summary>Where clients find it.</summary>
    public abstract string Address { get; }

    /// <summary>The next client's pipe; none when nobody waits.</summary>
    public abstract LinkPipe Accept();

    public abstract void Dispose();
}

/// <summary>One end of a stream of bytes.</summary>
public abstract class LinkPipe : IDisposable
{
    /// <summary>Why the pipe is over; none while it may still bring something.</summary>
    public string End { get; protected set; }

    /// <summary>Takes what has arrived; 0 when there is nothing now.</summary>
    public abstract int Read(Span<byte> into);

    /// <summary>Sends as much as goes now, perhaps nothing.</summary>
    public abstract int Write(ReadOnlySpan<byte> bytes);

    public abstract void Dispose();
}

/// <summary>What a connection is that never came about.</summary>
sealed class RefusedPipe : LinkPipe
{
    public RefusedPipe(string why) => End = why;

    public override int Read(Span<byte> into) => 0;
    public override int Write(ReadOnlySpan<byte> bytes) => 0;
    public override void Dispose() { }
}
