namespace Zererizoz.Wire;

/// <summary>What a server does with one client, inside <see cref="LinkServer.Service"/>.</summary>
public interface ILinkSession
{
    void OnOperation(LinkMessage operation);

    /// <summary>The client is gone. Not told when the server itself ended the link.</summary>
    void OnDisconnected(LinkStatus status);
}

/// <summary>The server's end of one link.</summary>
public sealed class LinkConnection : LinkEnd
{
    readonly Func<LinkConnection, ILinkSession> open;
    ILinkSession session;

    internal LinkConnection(LinkPipe pipe, LinkSettings settings, Func<LinkConnection, ILinkSession> open)
        : base(pipe, settings, FrameKind.Event) => this.open = open;

    /// <summary>The application that the client asked for.</summary>
    public string Application { get; private set; }

    /// <summary>Until the client has signed in, it can't send long messages.</summary>
    public bool IsStranger { set => LongestMessage = value ? LinkLimits.StrangersMessage : LinkLimits.Message; }

    private protected override int Share => LinkLimits.PlayedPerCall;

    /// <summary>Answers an operation, the way it came: on its channel, encrypted if it was.</summary>
    public void Respond(LinkMessage operation, LinkParameters parameters, short returnCode = 0, string debugMessage = "") =>
        Send(new LinkResponse(operation.Code, returnCode, debugMessage, parameters)
        {
            Reliable = operation.Reliable,
            Channel = operation.Channel,
            Encrypted = operation.Encrypted,
        });

    /// <summary>Ends the link with a reason that the client hears, after all that was sent before.</summary>
    public void Disconnect(DisconnectReason reason = DisconnectReason.ByServer)
    {
        // The pipe stays open until the client closes it: closing with something unread could take back the last words.
        if (!IsClosed) Write(FrameKind.Goodbye, [(byte)reason]);
        Leave();
    }

    private protected override bool OnFrame(FrameKind kind, FrameFlags flags, ReadOnlySpan<byte> frameBody) => kind switch
    {
        FrameKind.Hello => !IsGreeted && OnHello(frameBody),
        FrameKind.Operation => IsGreeted && QueuedIncoming < LinkLimits.Waiting && OnMessage(kind, flags, frameBody),
        FrameKind.KeyOffer => IsGreeted && !IsEncrypted && OnKeyOffer(frameBody),
        FrameKind.Ping => IsGreeted && OnPing(),
        _ => false,
    };

    bool OnHello(ReadOnlySpan<byte> hello)
    {
        Application = Greeting.ReadHello(hello);
        if (Application == null) return false;
        Write(FrameKind.Welcome, Greeting.Bytes);
        return Greet();
    }

    bool OnPing()
    {
        Write(FrameKind.Pong);
        return true;
    }

    bool OnKeyOffer(ReadOnlySpan<byte> clientKey)
    {
        if (!Settings.OffersEncryption)
        {
            Write(FrameKind.KeyAnswer);
            return true;
        }
        using var exchange = new KeyExchange();
        byte[] transcript = KeyExchange.Transcript(Application, clientKey, exchange.PublicKey);
        var (toServer, toClient) = exchange.Agree(clientKey, transcript);
        Write(FrameKind.KeyAnswer, [.. exchange.PublicKey, .. Settings.ServerIdentity?.SignHash(transcript) ?? []]);
        Encrypt(toClient, toServer);
        return true;
    }

    private protected override void Deliver(LinkMessage message) => session?.OnOperation(message);

    private protected override void OnStatus(LinkStatus status, string why)
    {
        if (status == LinkStatus.Connect) session = open(this);
        else session?.OnDisconnected(status);
    }
}
