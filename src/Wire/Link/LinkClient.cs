using System.Security.Cryptography;

namespace Zererizoz.Wire;

/// <summary>Hears of everything that happens on a client's link, inside <see cref="LinkClient.Service"/>.</summary>
public interface ILinkListener
{
    /// <summary>Otherwise all messages wait for the next call, also those behind the one that is being heard.</summary>
    bool TakesMessages => true;

    void OnStatusChanged(LinkStatus status);
    void OnOperationResponse(LinkResponse response);
    void OnEvent(LinkMessage message);
    void DebugReturn(DebugLevel level, string message);
}

/// <summary>The game's end of one link, from its connecting to its end. A new link takes a new client.</summary>
public sealed class LinkClient : LinkEnd
{
    readonly ILinkListener listener;
    readonly string application;
    KeyExchange exchange;
    long pingedAt;
    bool awaitsPong;

    LinkClient(LinkPipe pipe, string application, ILinkListener listener, LinkSettings settings)
        : base(pipe, settings, FrameKind.Operation)
    {
        (this.application, this.listener) = (application, listener);
        Write(FrameKind.Hello, Greeting.Hello(application));
    }

    /// <summary>Starts connecting. Whether it works is told by a status.</summary>
    /// <param name="address">host, a colon and the port.</param>
    /// <param name="application">the server's application that is wanted.</param>
    public static LinkClient Connect(string address, string application, ILinkListener listener, LinkSettings settings = null)
    {
        settings ??= new();
        return new(settings.Network.Connect(address), application, listener, settings);
    }

    /// <summary>Milliseconds from the last ping to its answer.</summary>
    public int RoundTripTime { get; private set; }

    double SincePing => Settings.Time.GetElapsedTime(pingedAt).TotalMilliseconds;

    /// <summary>Sends, receives and delivers. The game calls it once a frame.</summary>
    public void Service() => Pump();

    /// <summary>Agrees on keys with the server. A status tells when messages can be encrypted.</summary>
    public void EstablishEncryption()
    {
        if (!IsConnected || IsEncrypted || exchange != null) return;
        exchange = new();
        Write(FrameKind.KeyOffer, exchange.PublicKey);
    }

    /// <summary>Ends the link at once. Nothing more is delivered.</summary>
    public void Disconnect()
    {
        Leave();
        if (!IsGone) Close();
    }

    private protected override int Share => listener.TakesMessages ? int.MaxValue : 0;

    private protected override bool OnFrame(FrameKind kind, FrameFlags flags, ReadOnlySpan<byte> frameBody) => kind switch
    {
        FrameKind.Response or FrameKind.Event => IsGreeted && OnMessage(kind, flags, frameBody),
        FrameKind.Welcome => !IsGreeted && frameBody.SequenceEqual(Greeting.Bytes) && Greet(),
        FrameKind.KeyAnswer => exchange != null && OnKeyAnswer(frameBody),
        FrameKind.Pong => awaitsPong && OnPong(),
        FrameKind.Goodbye => frameBody is [<= (byte)DisconnectReason.Logic] && OnGoodbye((DisconnectReason)frameBody[0]),
        _ => false,
    };

    bool OnKeyAnswer(ReadOnlySpan<byte> answer)
    {
        try
        {
            var serverKey = answer[..Math.Min(answer.Length, KeyExchange.PublicKeyLength)];
            byte[] transcript = KeyExchange.Transcript(application, exchange.PublicKey, serverKey);
            if (!IsExpectedServer(transcript, answer[serverKey.Length..])) throw new CryptographicException("another server than expected");
            var (toServer, toClient) = exchange.Agree(serverKey, transcript);
            Encrypt(toServer, toClient);
            Notify(LinkStatus.EncryptionEstablished);
        }
        catch (CryptographicException e)
        {
            End(LinkStatus.EncryptionFailedToEstablish, e.Message);
        }
        exchange.Dispose();
        exchange = null;
        return true;
    }

    bool IsExpectedServer(byte[] transcript, ReadOnlySpan<byte> signature)
    {
        if (Settings.ExpectedServerKey == null) return true;
        using var identity = ECDsa.Create();
        identity.ImportSubjectPublicKeyInfo(Settings.ExpectedServerKey, out _);
        return identity.VerifyHash(transcript, signature);
    }

    bool OnGoodbye(DisconnectReason reason)
    {
        End(LinkStatus.DisconnectByServer + (int)reason, "the server ended the link");
        return true;
    }

    bool OnPong()
    {
        RoundTripTime = (int)SincePing;
        awaitsPong = false;
        return true;
    }

    private protected override void KeepAlive()
    {
        if (!IsGreeted || awaitsPong || SincePing < Settings.PingInterval) return;
        Write(FrameKind.Ping);
        pingedAt = Settings.Time.GetTimestamp();
        awaitsPong = true;
    }

    private protected override void Deliver(LinkMessage message)
    {
        if (message is LinkResponse response) listener.OnOperationResponse(response);
        else listener.OnEvent(message);
    }

    private protected override void OnStatus(LinkStatus status, string why)
    {
        if (why != null) listener.DebugReturn(DebugLevel.WARNING, $"{status}: {why}");
        listener.OnStatusChanged(status);
    }
}
