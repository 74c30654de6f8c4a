/*
 * Follows the link between PeerEngine and the server through its whole life: when it may send, how
 * its end is reported and how it starts anew. RestartingView counts the reports of a loss, and the
 * tests compare that count with the engine's state and the log. BreakingNetwork wraps the network
 * in memory for the last test, where the link is cut while a reply is still on its way.
 */
using Xunit;
using Zererizoz.Engine;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

public sealed class PeerEngineTests : IDisposable
{
    readonly LinkedGame game = new();
    readonly RestartingView view;

    public PeerEngineTests()
    {
        game.App.Scenes.Load("Intro");
        game.Frame();
        view = new SceneObject("Intro").Add<RestartingView>();
    }

    public void Dispose() => game.Dispose();

    /// <summary>Reports a lost link as the start scene's view does.</summary>
    sealed class RestartingView : View
    {
        public int Offers;
        public Action Then;

        protected override void ReStatrt()
        {
            Offers++;
            Then?.Invoke();
        }
    }

    [Fact]
    public void Only_an_encrypted_link_sends()
    {
        var operation = Envelope.Command(ClientCommandName.kCommand_Login, new LoginCommandBody { accessToken = "key" });
        game.Engine.Initialize();
        // The link isn't up yet. The operation is dropped and not kept for later, as Received is
        // still empty after Connect.
        game.Engine.SendOp(operation);
        game.Frame();
        Assert.False(view.Controller.IsConnected);
        game.Connect();
        Assert.Empty(game.Received);

        view.Controller.SendOperation(operation with { Channel = 1 });
        game.Frame();
        var received = Assert.Single(game.Received);
        Assert.Equal((0, 1), (received.Code, received.Channel));
        Assert.Equal((short)3, Envelope.NameOf(received));
        Assert.Equal("key", Envelope.CommandBody<LoginCommandBody>(received).accessToken);
    }

    [Fact]
    public void The_interface_sends_on_a_channel_of_its_own()
    {
        // Connect initializes once more, so this earlier call is simply followed by a new start.
        game.Engine.Initialize();
        game.Connect();
        var requests = new GameUIController(null);
        requests.SendGenericCommand(new GetTimeCommandBody());
        requests.SendGenericEvent(new CEBHeroBeginAttackEventBody());
        game.Frame();
        Assert.Equal([1, 1], game.Received.Select(message => (int)message.Channel));
    }

    /// <summary>
    /// The values after the status fill logged. An expected end logs its name alone, and the others
    /// first log an "Unexpected static" line. 1046 has no name in the enum and so appears as a
    /// number.
    /// </summary>
    [Theory]
    [InlineData(LinkStatus.ExceptionOnConnect, "ExceptionOnConnect")]
    [InlineData(LinkStatus.Disconnect, "Disconnect")]
    [InlineData(LinkStatus.TimeoutDisconnect, "TimeoutDisconnect")]
    [InlineData(LinkStatus.DisconnectByServerLogic, "DisconnectByServerLogic")]
    [InlineData(LinkStatus.SendError, "Unexpected static SendError", "SendError")]
    [InlineData(LinkStatus.EncryptionFailedToEstablish, "Unexpected static EncryptionFailedToEstablish", "EncryptionFailedToEstablish")]
    [InlineData((LinkStatus)1046, "Unexpected static 1046", "1046")]
    public void An_end_is_reported_and_closes_the_link(LinkStatus status, params string[] logged)
    {
        game.Connect();
        game.Logged.Clear();
        ((ILinkListener)game.Engine).OnStatusChanged(status);
        Assert.Equal(logged, game.Logged);
        Assert.Equal(1, view.Offers);
        Assert.Equal(GameState.Disconnected, game.Engine.State);
        Assert.False(game.Engine.Peer.IsConnected);
    }

    [Theory]
    [InlineData(LinkStatus.QueueOutgoingReliableWarning)]
    [InlineData(LinkStatus.QueueIncomingUnreliableWarning)]
    [InlineData(LinkStatus.QueueSentWarning)]
    public void A_queue_warning_is_only_logged(LinkStatus status)
    {
        game.Connect();
        game.Logged.Clear();
        ((ILinkListener)game.Engine).OnStatusChanged(status);
        // The name stands three times in a row without a space, in a single line.
        Assert.Equal([$"{status}{status}{status}"], game.Logged);
        Assert.Equal((0, GameState.Connected), (view.Offers, game.Engine.State));
    }

    [Fact]
    public void Connecting_anew_is_no_loss_and_may_start_inside_the_report_of_one()
    {
        game.Connect();
        game.Connect();
        Assert.Equal(0, view.Offers);

        // Runs inside ReStatrt, while the engine is still reporting the loss. The new link must
        // survive the rest of that report, and Offers must stay at 1.
        view.Then = () => game.Engine.Initialize();
        game.Connection.Disconnect(DisconnectReason.UserLimit);
        game.Frame(10);
        Assert.Equal((1, GameState.Connected), (view.Offers, game.Engine.State));
    }

    [Fact]
    public void Only_an_end_that_the_game_asked_for_is_passed_over_in_silence()
    {
        game.Connect();
        game.Engine.Disconnect();
        game.Frame(3);
        Assert.Equal(0, view.Offers);

        game.Connect();
        // The same call as above but from the server's end, which the game didn't ask for, so it
        // counts as a loss.
        game.Connection.Disconnect();
        game.Frame(3);
        Assert.Equal(1, view.Offers);
    }

    [Fact]
    public void The_engine_outlives_its_scene_and_without_one_a_controller_leads_to_the_start()
    {
        var engine = game.Engine;
        game.App.Scenes.Define("Town", _ => { });
        game.App.Scenes.Load("Town");
        game.Frame(2);
        // An engine exists already, so it is kept and merely takes the new address.
        PeerEngine.UseExistingOrCreateNewPeerEngine("elsewhere:1", "Viewer");
        Assert.Same(engine, game.Engine);
        Assert.Equal("elsewhere:1", engine.ServerAddress);

        // With the engine gone, the new View finds none and the game goes back to "Intro".
        engine.Object.Destroy();
        new SceneObject("View").Add<View>();
        game.Frame();
        Assert.Equal("Intro", game.App.Scenes.Active.Name);
    }
}

/// <summary>Links that break when so many more bytes have come from the server.</summary>
sealed class BreakingNetwork(LinkNetwork inner) : LinkNetwork
{
    /// <summary>
    /// One allowance for all pipes of this network. At int.MaxValue it is in practice no limit, so
    /// a link can be made before a test lowers it.
    /// </summary>
    public int Left { get; set; } = int.MaxValue;

    public override LinkPipe Connect(string address) => new Pipe(this, inner.Connect(address));
    public override LinkPort Listen(string address) => inner.Listen(address);

    sealed class Pipe(BreakingNetwork network, LinkPipe inner) : LinkPipe
    {
        public override int Read(Span<byte> into)
        {
            // Reads no more than is left. With 1000 left and 5000 bytes waiting, 1000 are handed
            // over in all, and the read that takes the last of them also sets End to "broken".
            int count = inner.Read(into[..Math.Min(into.Length, network.Left)]);
            network.Left -= count;
            End = network.Left == 0 ? "broken" : inner.End;
            return count;
        }

        public override int Write(ReadOnlySpan<byte> bytes) => inner.Write(bytes);
        public override void Dispose() => inner.Dispose();
    }
}

public sealed class BrokenLinkTests
{
    [Fact]
    public void A_link_cut_in_the_middle_of_a_reply_is_a_lost_link()
    {
        // Assigned within the lambda, which the constructor of LinkedGame calls for the client's
        // side; the server listens on the inner network.
        BreakingNetwork network = null;
        using var game = new LinkedGame(memory => network = new(memory));
        new SceneObject("View").Add<View>();
        game.Connect();
        game.Logged.Clear();

        game.Connection.Send(new LinkResponse(0, 0, "", new() { [0] = (short)2, [2] = new byte[5000] }));
        // Set after connecting, which uses up bytes too, and before the next frame, in which the
        // client would read the reply. The body alone has 5000 bytes, so it can't arrive whole.
        network.Left = 1000;
        game.Frame(2);
        Assert.Equal(["WARNING - Disconnect: broken", "Disconnect"], game.Logged);
        Assert.Equal(GameState.Disconnected, game.Engine.State);
    }
}
