/*
 * Joins a real App to a LinkServer through a network in memory, with this class as the session of
 * each connection. The app, the link and the server share one clock that moves only in Frame, so
 * nothing happens and no time runs out between calls. Tests call Connect first, then send through
 * Connection and look at Received and Logged.
 */
using Zererizoz.Engine;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>A running game beside a game server that does only what a test makes it do, both in memory.</summary>
public sealed class LinkedGame : IDisposable, ILinkSession
{
    readonly FrameClock clock = new();
    readonly LinkServer server;

    public LinkedGame(Func<LinkNetwork, LinkNetwork> network = null)
    {
        App = new() { Calendar = clock };
        App.Logged += (_, line) => Logged.Add(line);
        var memory = new MemoryNetwork();
        server = new(Open, new() { Network = memory, Time = clock });
        App.Part<ConnectionSettings>().Link = new() { Network = network?.Invoke(memory) ?? memory, Time = clock };
        App.Scenes.Define("Intro", _ => { });
        PeerEngine.UseExistingOrCreateNewPeerEngine(server.Address, "ProxyServer");
    }

    public App App { get; }
    public List<string> Logged { get; } = [];

    /// <summary>What the server received.</summary>
    public List<LinkMessage> Received { get; } = [];

    /// <summary>
    /// Null until the server has accepted a link, and replaced by the new one at each reconnect.
    /// </summary>
    public LinkConnection Connection { get; private set; }
    public PeerEngine Engine => PeerEngine.Instance;

    public void Frame(int count = 1)
    {
        for (int i = 0; i < count; i++)
        {
            // The app goes first, so what it sends can reach Received within the same frame.
            App.Frame(1 / 60f);
            clock.Pass(1.0 / 60);
            server.Service();
        }
    }

    public void Connect()
    {
        Engine.Initialize();
        for (int i = 0; i < 20 && Engine.State != GameState.Connected; i++) Frame();
        Xunit.Assert.Equal(GameState.Connected, Engine.State);
    }

    ILinkSession Open(LinkConnection connection)
    {
        Connection = connection;
        return this;
    }

    public void OnOperation(LinkMessage operation) => Received.Add(operation);
    public void OnDisconnected(LinkStatus status) { }

    public void Dispose()
    {
        App.Dispose();
        server.Dispose();
    }
}
