/*
 * Checks a client and a server link against each other: order and content of messages, queue
 * warnings, pings, timeouts, disconnects and callbacks that leave or throw. The shared tests sit
 * in an abstract class, and two derived classes run them over memory and over TCP. xUnit builds a
 * new instance for each test case, so each has its own rig, which Dispose takes down. A typical
 * test joins a player, sends from one end, pumps until a log is long enough and compares its
 * lines.
 */
using Xunit;

namespace Zererizoz.Wire.Tests;

public sealed class LinkOverMemoryTests() : LinkTests(new MemoryNetwork());

public sealed class LinkOverTcpTests() : LinkTests(new TcpNetwork())
{
    [Fact]
    public void A_server_that_starts_again_gets_its_port_back()
    {
        Rig.Join(encrypt: true);
        string address = Rig.Server.Address;
        // Serve overwrites Rig.Server, so the rig's own Dispose would no longer reach this first
        // server. Its address is read beforehand, to ask for the same port again.
        Rig.Server.Dispose();
        Rig.Serve(address);
        Rig.Join();
    }
}

/// <summary>Two ends that get on with each other.</summary>
public abstract class LinkTests(LinkNetwork network) : IDisposable
{
    private protected readonly LinkRig Rig = new(network);

    public void Dispose() => Rig.Dispose();

    [Theory]
    [InlineData(false, true, 0, 0)]
    [InlineData(false, false, 1, 8192)]
    [InlineData(true, true, 255, 100)]
    [InlineData(true, false, 0, 3_000_000)]
    public void Messages_keep_their_order_and_all_that_is_on_them(bool encrypted, bool reliable, byte channel, int size)
    {
        var player = Rig.Join(encrypted);
        var body = new byte[size];
        new Random(size).NextBytes(body);
        LinkParameters parameters = new()
        {
            [0] = short.MinValue, [1] = -1L, [2] = body, [3] = true, [4] = (byte)200, [5] = -5, [6] = -0.5f, [7] = 1e300, [8] = "검 ⚔",
            [9] = "", [255] = (byte[])null,
        };
        // The row (false, false, 1, 8192) gives five lines, from "#0 channel 1 unreliable open" to
        // "#4 channel 1 unreliable open", each with its values. The same text is expected of the
        // operation, the response and the event.
        List<LinkMessage> sent =
        [
            .. Enumerable.Range(0, 5).Select(code =>
                new LinkMessage((byte)code, parameters) { Encrypted = encrypted, Reliable = reliable, Channel = channel }),
        ];

        foreach (var message in sent) Assert.True(player.Link.Send(message));
        Rig.Until(() => Rig.Sessions[0].Log.Count == 5);
        Assert.Equal(sent.Select(Player.Describe), Rig.Sessions[0].Log);
        Rig.Until(() => player.Log.Count == 5);
        Assert.Equal(sent.Select(message => $"-7 \"as asked\" {Player.Describe(message)}"), player.Log);

        player.Log.Clear();
        foreach (var message in sent) Rig.Sessions[0].Connection.Send(message);
        Rig.Until(() => player.Log.Count == 5);
        Assert.Equal(sent.Select(message => $"event {Player.Describe(message)}"), player.Log);
    }

    [Fact]
    public void Nothing_leaves_before_the_link_can_carry_it()
    {
        Rig.Serve();
        var player = Rig.Call(Rig.Server.Address);
        Assert.False(player.Link.Send(new(0, [])));
        Rig.Until(() => player.Link.IsConnected);
        // The link is up but not encrypted, so a sealed message is refused. Both refused messages
        // have code 0 and the log below holds an answer to #1 only, so neither was kept for later.
        Assert.False(player.Link.Send(new(0, []) { Encrypted = true }));
        Assert.True(player.Link.Send(new(1, [])));
        Rig.Until(() => player.Log.Count == 2);
        Assert.Equal(["Connect", "-7 \"as asked\" #1 channel 0 reliable open "], player.Log);
    }

    [Fact]
    public void Full_queues_warn_once_and_are_counted()
    {
        var player = Rig.Join();
        for (int i = 0; i < 1000; i++) player.Link.Send(new(0, []) { Reliable = i % 2 == 0 });
        Assert.Equal(1000, player.Link.QueuedOutgoing);

        int most = 0;
        player.Heard = _ => most = Math.Max(most, player.Link.QueuedIncoming);
        player.Link.Service();
        Assert.Equal(["QueueOutgoingReliableWarning", "QueueOutgoingUnreliableWarning"], player.Log);
        Assert.Equal(0, player.Link.QueuedOutgoing);

        player.Log.Clear();
        // Only the server is serviced until it has logged all 1000 operations, so the answers pile
        // up for the client. The client then logs 1000 responses and two warnings, which makes
        // 1002.
        var session = Rig.Sessions[0];
        while (session.Log.Count < 1000) Rig.Server.Service();
        Rig.Until(() => player.Log.Count == 1002);
        Assert.Single(player.Log, "QueueIncomingReliableWarning");
        Assert.Single(player.Log, "QueueIncomingUnreliableWarning");
        Assert.InRange(most, 799, 999);
        Assert.Equal(0, player.Link.QueuedIncoming);
    }

    [Fact]
    public void Pings_measure_the_way_and_keep_a_quiet_link()
    {
        var player = Rig.Join();
        for (int second = 0; second < 100; second++)
        {
            Rig.Clock.Pass(Rig.Settings.PingInterval);
            player.Link.Service();
            // The delay alternates between 40 and 41, so the wait below cannot be met by the value
            // of the previous round.
            int way = 40 + second % 2;
            Rig.Clock.Pass(way);
            Rig.Until(() => player.Link.RoundTripTime == way);
        }
        Assert.True(player.Link.IsConnected);
        Assert.Empty(player.Log);
    }

    [Fact]
    public void A_long_pause_of_the_game_is_not_the_servers_silence()
    {
        var player = Rig.Join();
        // Server and client read the same clock, so both find ten timeouts gone at their next
        // service. A disconnect noticed by the server would show in the session's log.
        Rig.Clock.Pass(10 * Rig.Settings.DisconnectTimeout);
        for (int i = 0; i < 5; i++) Rig.Pump();
        Assert.True(player.Link.IsConnected);
        Assert.Empty(Rig.Sessions[0].Log);
    }

    [Theory]
    [InlineData(DisconnectReason.ByServer, "DisconnectByServer")]
    [InlineData(DisconnectReason.UserLimit, "DisconnectByServerUserLimit")]
    [InlineData(DisconnectReason.Logic, "DisconnectByServerLogic")]
    public void The_servers_last_words_arrive_and_then_its_reason(DisconnectReason reason, string status)
    {
        var player = Rig.Join();
        var other = Rig.Join();
        var connection = Rig.Sessions[0].Connection;
        connection.Send(new(9, []));
        connection.Disconnect(reason);
        // The client has not been serviced since the server disconnected it, so it has not heard
        // of that yet. Session 0 must log none of these messages, nor a status for the disconnect
        // it began itself.
        for (int i = 0; i < 100; i++) player.Link.Send(new(0, new() { [2] = new byte[1000] }));

        Rig.Until(() => !player.Link.IsConnected && player.Log.Count > 1);
        for (int i = 0; i < 5; i++) Rig.Pump();
        Assert.Equal(["event #9 channel 0 reliable open ", status], player.Log);
        Assert.Empty(Rig.Sessions[0].Log);
        Assert.True(other.Link.IsConnected);
    }

    [Fact]
    public void Who_leaves_inside_a_callback_hears_no_more()
    {
        var player = Rig.Join();
        player.Heard = _ => player.Link.Disconnect();
        for (int i = 0; i < 3; i++) Rig.Sessions[0].Connection.Send(new(0, []));
        Rig.Until(() => Rig.Sessions[0].Log.Contains("Disconnect"));
        Assert.Single(player.Log);
    }

    [Fact]
    public void An_error_in_a_callback_costs_no_other_message()
    {
        var player = Rig.Join();
        player.Heard = line => { if (line.Contains("#1")) throw new InvalidOperationException(); };
        for (byte i = 0; i < 4; i++) Rig.Sessions[0].Connection.Send(new(i, []));
        // The exception passes out through Service, Pump and Until and ends the first wait. The
        // second one pumps on until the rest has come.
        Assert.Throws<InvalidOperationException>(() => Rig.Until(() => player.Log.Count == 4));
        Rig.Until(() => player.Log.Count == 4);
        // In "event #2 channel 0" the code is the character at index 7, and '2' - '0' gives 2.
        Assert.Equal([0, 1, 2, 3], player.Log.Select(line => line[7] - '0'));
    }
}
