/*
 * Runs a server and the game's client in one process over a shared memory network. Connect brings
 * the link up once; each iteration then has Answer queue the replies, Frame take them in, and
 * Check look at the outcome. GuildInfoHandler is the far end of that path and reports back through
 * Heard.
 */
using BenchmarkDotNet.Attributes;
using Zererizoz.Client;
using Zererizoz.Engine;
using Zererizoz.Protocol;
using Zererizoz.Wire;

namespace Zererizoz.Benchmarks;

/// <summary>
/// The game's frame that finds 1,000 replies waiting: received, sent on to their handlers, decoded, logged, and taken off
/// the list of sent commands. Budget: 5 ms.
/// </summary>
[MemoryDiagnoser]
public class ReplyDispatch : ILinkSession
{
    const int Replies = 1000;

    readonly GuildInfoResponseBody body = new() { name = "Lanterns", masterName = "Aren", message = "Raid at nine, bring potions." };
    App app;
    LinkServer server;
    LinkConnection connection;

    public int Heard;

    [GlobalSetup]
    public void Connect()
    {
        app = new();
        app.Logged += (_, _) => { };
        // Client and server must get the same settings object, since they meet in its one
        // MemoryNetwork. It is set before the peer engine is made.
        var settings = app.Part<ConnectionSettings>().Link = new() { Network = new MemoryNetwork() };
        server = new(Open, settings);
        PeerEngine.UseExistingOrCreateNewPeerEngine(server.Address, "ProxyServer");
        new SceneObject("View").Add<View>().Controller.AddHandlers(this);
        PeerEngine.Instance.Initialize();
        while (PeerEngine.Instance.State != GameState.Connected)
        {
            app.Frame(1 / 60f);
            server.Service();
        }
    }

    ILinkSession Open(LinkConnection opened)
    {
        connection = opened;
        return this;
    }

    [IterationSetup]
    public void Answer()
    {
        Heard = 0;
        var sent = Running.Config.ListSendedCommands;
        for (int i = 0; i < Replies; i++)
        {
            // Each reply gets a sent command to go with it. Check wants the list empty again, so a
            // frame that hears all replies but leaves commands behind fails too.
            sent.Add(new GuildInfoCommandBody());
            connection.Send(new LinkResponse(0, 0, "", Envelope.Reply(body.Name, body)));
        }
        server.Service();
    }

    [Benchmark]
    public void Frame() => app.Frame(1 / 60f);

    [IterationCleanup]
    public void Check()
    {
        if (Heard != Replies || Running.Config.ListSendedCommands.Count > 0) throw new InvalidOperationException($"The frame found {Heard} replies.");
    }

    [GlobalCleanup]
    public void End()
    {
        app.Dispose();
        server.Dispose();
    }

    public void OnOperation(LinkMessage operation) { }
    public void OnDisconnected(LinkStatus status) { }
}

/// <summary>
/// Adds 1 for a reply, as "Aren" has four letters and 4 / 4 = 1. Reading the decoded name shows
/// that the body arrived; another masterName in the benchmark's body must keep this quotient at 1,
/// or Check throws.
/// </summary>
sealed class GuildInfoHandler(ReplyDispatch benchmark) : ReplyHandler<GuildInfoResponseBody>(body => benchmark.Heard += body.masterName.Length / 4);
