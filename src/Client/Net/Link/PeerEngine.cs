using Zererizoz.Wire;

namespace Zererizoz.Client;

/// <summary>How far the link to the game server is. Only a connected one sends.</summary>
public enum GameState { Disconnected, WaitingForConnection, Connected }

/// <summary>
/// Owns the link to the realtime game server. Everything that arrives reaches the current scene's controller inside this
/// object's frame callback, which comes before all others.
/// </summary>
[FrameOrder(int.MinValue)]
public sealed class PeerEngine : Behaviour, ILinkListener
{
    string applicationName = "ProxyServer";

    /// <summary>The running game's engine; none before a scene that needs the server makes it.</summary>
    public static PeerEngine Instance => App.Current.Part<Roots>().Peer;

    /// <summary>None before the first connecting.</summary>
    public LinkClient Peer { get; private set; }

    public GameState State { get; private set; }

    /// <summary>Hears everything. Each scene's controller puts itself here.</summary>
    public ViewController Controller { get; set; }

    /// <summary>Host, a colon and the port.</summary>
    public string ServerAddress { get; set; }

    public static void UseExistingOrCreateNewPeerEngine(string serverAddress, string applicationName)
    {
        var engine = Instance == null ? new SceneObject(nameof(PeerEngine)).Add<PeerEngine>() : Instance;
        engine.ServerAddress = serverAddress;
        engine.applicationName = applicationName;
    }

    protected override void Wake()
    {
        App.Part<Roots>().Peer = this;
        Object.KeepAcrossScenes();
    }

    protected override void Frame()
    {
        if (State != GameState.Disconnected) Peer.Service();
    }

    protected override void Destroyed() => Disconnect();

    /// <summary>Starts connecting. An earlier link ends, and nobody takes that for a loss.</summary>
    public void Initialize()
    {
        Peer?.Disconnect();
        Peer = LinkClient.Connect(ServerAddress, applicationName, this, App.Part<ConnectionSettings>().Link);
        State = GameState.WaitingForConnection;
    }

    public void Disconnect()
    {
        Peer?.Disconnect();
        State = GameState.Disconnected;
    }

    /// <summary>Sends what <see cref="Envelope"/> makes. Without a connection it is dropped.</summary>
    public void SendOp(LinkMessage operation)
    {
        if (State == GameState.Connected) Peer.Send(operation);
    }

    /// <summary>What comes behind a message that leads to another scene is meant for that one, as after a game that hung.</summary>
    bool ILinkListener.TakesMessages => !App.Scenes.IsChanging;

    void ILinkListener.OnOperationResponse(LinkResponse response) => Controller?.OnOperationResponse(response);
    void ILinkListener.OnEvent(LinkMessage message) => Controller?.OnEvent(message);
    void ILinkListener.DebugReturn(DebugLevel level, string message) => Controller?.DebugReturn(level, message);

    void ILinkListener.OnStatusChanged(LinkStatus status)
    {
        switch (status)
        {
            case LinkStatus.Connect:
                Peer.EstablishEncryption();
                break;
            case LinkStatus.EncryptionEstablished:
                State = GameState.Connected;
                break;
            case LinkStatus.QueueIncomingReliableWarning or LinkStatus.QueueIncomingUnreliableWarning
                or LinkStatus.QueueOutgoingReliableWarning or LinkStatus.QueueOutgoingUnreliableWarning
                or LinkStatus.QueueOutgoingAcksWarning or LinkStatus.QueueSentWarning:
                // Three times, so that it stands out among the lines of the replies.
                Log.Warning($"{status}{status}{status}");
                break;
            default:
                OnEnd(status);
                break;
        }
    }

    void OnEnd(LinkStatus status)
    {
        var ended = Peer;
        try
        {
            if (!IsKnownEnd(status)) Controller?.OnUnexpectedStatusCode(status);
            Controller?.OnDisconnected(status.ToString());
            if (status is not (LinkStatus.Disconnect or LinkStatus.DisconnectByServerLogic)) Config.SendLogRirarovev($"Disconnected : {status}");
        }
        finally
        {
            ended.Disconnect();
            // Who heard of the end may have started the next link already.
            if (ended == Peer) State = GameState.Disconnected;
        }
    }

    static bool IsKnownEnd(LinkStatus status) => status is LinkStatus.ExceptionOnConnect or LinkStatus.Disconnect or LinkStatus.Exception
        or LinkStatus.TimeoutDisconnect or LinkStatus.DisconnectByServer or LinkStatus.DisconnectByServerUserLimit or LinkStatus.DisconnectByServerLogic;
}
