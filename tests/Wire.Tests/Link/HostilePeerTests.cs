/*
 * Plays a peer that breaks the protocol, falls silent or floods, and checks how the other end
 * closes. Tests against a client listen on a bare port and answer with raw frames; tests against a
 * server connect a bare pipe beside a regular player, who must stay connected. Say and Accept keep
 * the rig running while they wait, and the rig's clock is moved by hand, so a minute of silence
 * takes no real minute. Results are read from the logs of players and sessions.
 */
using Xunit;

namespace Zererizoz.Wire.Tests;

/// <summary>
/// The tests are inherited, so each runs once per network; the abstract base isn't run by itself.
/// </summary>
public sealed class HostilePeersOverMemoryTests() : HostilePeerTests(new MemoryNetwork());
public sealed class HostilePeersOverTcpTests() : HostilePeerTests(new TcpNetwork());

/// <summary>Ends that meet something else than they expect. Each link ends in its own status, once.</summary>
public abstract class HostilePeerTests(LinkNetwork network) : IDisposable
{
    /// <summary>
    /// A frame is a little-endian length of two bytes, an operation, flags and the content, which
    /// alone is counted: 0500 announces the five bytes at the end. Operation 01 greets the server
    /// and 02 answers the client. The last byte is the version, as the case with 02 shows.
    /// </summary>
    const string Hello = "0500 01 00 5A525A4C01", Welcome = "0500 02 00 5A525A4C01";
    /// <summary>
    /// Four of these fill the 64 bytes that 4000 announces for a key.
    /// </summary>
    const string Sixteen = "000102030405060708090A0B0C0D0E0F";

    readonly LinkRig rig = new(network);

    public void Dispose() => rig.Dispose();

    static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));

    /// <summary>
    /// "Connect" is expected just where the Welcome comes first. Flag 01 marks a piece with more to
    /// follow and 02 a sealed frame. "gone in mid-message" announces 256 bytes (0001) and delivers
    /// two; a peer that leaves there counts as an ordinary disconnect, not as an error.
    /// </summary>
    [Theory]
    [InlineData("garbage for a greeting", "48545450 2F312E31", false, "ExceptionOnConnect")]
    [InlineData("another version", "0500 02 00 5A525A4C02", false, "ExceptionOnConnect")]
    [InlineData("gone before the greeting", "", true, "ExceptionOnConnect")]
    [InlineData("too many users", "0100 07 00 01", false, "DisconnectByServerUserLimit")]
    [InlineData("an unknown reason", Welcome + "0100 07 00 03", false, "Connect", "ExceptionOnReceive")]
    [InlineData("gone", Welcome, true, "Connect", "Disconnect")]
    [InlineData("gone in mid-message", Welcome + "0001 0A 00 0000", true, "Connect", "Disconnect")]
    [InlineData("gone between pieces", Welcome + "0200 0A 01 0000", true, "Connect", "Disconnect")]
    [InlineData("an unknown frame", Welcome + "0000 0B 00", false, "Connect", "ExceptionOnReceive")]
    [InlineData("an operation for a client", Welcome + "0200 08 00 0000", false, "Connect", "ExceptionOnReceive")]
    [InlineData("a length of 2 GB", Welcome + "0800 0A 00 0000 02 09 FFFFFF7F", false, "Connect", "ExceptionOnReceive")]
    [InlineData("a negative length", Welcome + "0800 0A 00 0000 02 08 FFFFFFFF", false, "Connect", "ExceptionOnReceive")]
    [InlineData("an unknown type", Welcome + "0400 0A 00 0000 02 0A", false, "Connect", "ExceptionOnReceive")]
    [InlineData("a value cut off", Welcome + "0500 0A 00 0000 02 03 01", false, "Connect", "ExceptionOnReceive")]
    [InlineData("a key twice", Welcome + "0800 0A 00 0000 020201 020201", false, "Connect", "ExceptionOnReceive")]
    [InlineData("mixed pieces", Welcome + "0200 0A 01 0000 0000 06 00", false, "Connect", "ExceptionOnReceive")]
    [InlineData("sealed without keys", Welcome + "0200 0A 02 0000", false, "Connect", "ExceptionOnReceive")]
    [InlineData("keys that nobody asked for", Welcome + "0000 04 00", false, "Connect", "ExceptionOnReceive")]
    public void A_client_ends(string what, string hex, bool closes, params string[] expected)
    {
        using var server = rig.Settings.Network.Listen(LinkServer.AnyLoopbackPort);
        var player = rig.Call(server.Address);
        using var pipe = Accept(server);
        Say(pipe, Bytes(hex));
        if (closes) pipe.Dispose();
        rig.Until(() => player.Log.Count == expected.Length);
        // The log already has its expected length; these rounds give a surplus status the chance
        // to appear and fail the comparison.
        for (int i = 0; i < 5; i++) rig.Pump();
        Assert.True(expected.SequenceEqual(player.Log), $"{what}: {string.Join(", ", player.Log)}");
        Assert.Single(player.DebugLines);
    }

    [Fact]
    public void A_client_ends_when_nobody_listens_or_answers()
    {
        // Opening and closing a port gives an address that is well-formed but where nobody listens
        // any more.
        var free = rig.Settings.Network.Listen(LinkServer.AnyLoopbackPort);
        string nobody = free.Address;
        free.Dispose();
        foreach (string address in (string[])[nobody, "nonsense"])
        {
            var refused = rig.Call(address);
            rig.Until(() => refused.Log.Count > 0);
            Assert.Equal(["ExceptionOnConnect"], refused.Log);
        }

        using var silent = rig.Settings.Network.Listen(LinkServer.AnyLoopbackPort);
        var player = rig.Call(silent.Address);
        // The check comes before each step of the clock, so the timeout may not show during the
        // first 59 seconds, and must be there after the sixtieth.
        for (int second = 1; second <= 60; second++)
        {
            Assert.Empty(player.Log);
            rig.Clock.Pass(1000);
            rig.Pump();
        }
        rig.Pump();
        Assert.Equal(["TimeoutDisconnect"], player.Log);
    }

    /// <summary>
    /// An expected null means that the link ends before the greeting is accepted, so there is no
    /// session whose log could be checked, only the closed pipe.
    /// </summary>
    [Theory]
    [InlineData("another protocol", "474554202F20", null)]
    [InlineData("an operation before the greeting", "0200 08 00 0000", null)]
    [InlineData("a second greeting", Hello + Hello, "ExceptionOnReceive")]
    [InlineData("a response for a server", Hello + "0200 09 00 0000", "ExceptionOnReceive")]
    [InlineData("half a key", Hello + "0200 03 00 0000", "ExceptionOnReceive")]
    [InlineData("a key off the curve", Hello + "4000 03 00" + Sixteen + Sixteen + Sixteen + Sixteen, "ExceptionOnReceive")]
    [InlineData("silence", Hello, "TimeoutDisconnect")]
    public void A_server_ends_one_link_and_keeps_the_others(string what, string hex, string expected)
    {
        var player = rig.Join();
        using var pipe = rig.Settings.Network.Connect(rig.Server.Address);
        Say(pipe, Bytes(hex));
        rig.Until(() => expected == null || rig.Sessions.Count == 2);
        // Runs for the silent case alone. The regular player sends once a second and each message
        // is awaited, as the same clock would otherwise time that player out too.
        for (int second = 0; what == "silence" && second < 60; second++)
        {
            rig.Clock.Pass(1000);
            int count = rig.Sessions[0].Log.Count;
            player.Link.Send(new(0, []));
            rig.Until(() => rig.Sessions[0].Log.Count > count);
        }
        rig.Until(() => IsOver(pipe));
        if (expected != null) Assert.Equal([expected], rig.Sessions[1].Log);
        Assert.True(player.Link.IsConnected);
    }

    [Fact]
    public void Endless_pieces_end_at_the_limit()
    {
        rig.Join();
        using var pipe = rig.Settings.Network.Connect(rig.Server.Address);
        Say(pipe, Bytes(Hello));
        // The largest piece that the length field allows, 65,535 bytes, flagged as having more to
        // follow. 256 of them make 16,776,960 bytes, just 256 short of 16 MiB, and must leave the
        // log empty; the two after that go beyond it.
        byte[] piece = [0xFF, 0xFF, 8, 1, .. new byte[ushort.MaxValue]];
        for (int i = 0; i < 256; i++) Say(pipe, piece);
        rig.Until(() => rig.Sessions.Count == 2);
        Assert.Empty(rig.Sessions[1].Log);
        Say(pipe, piece);
        Say(pipe, piece);
        rig.Until(() => rig.Sessions[1].Log.Count > 0);
        Assert.Equal(["ExceptionOnReceive"], rig.Sessions[1].Log);
    }

    [Fact]
    public void A_strangers_message_is_short()
    {
        var player = rig.Join();
        // Set on the server's connection, so it limits what this client may send: 60,000 bytes get
        // an answer, 70,000 cost it the link. The client sees only a plain disconnect.
        rig.Sessions[0].Connection.IsStranger = true;
        player.Link.Send(new(0, new() { [2] = new byte[60_000] }));
        rig.Until(() => player.Log.Count == 1);
        player.Link.Send(new(0, new() { [2] = new byte[70_000] }));
        rig.Until(() => player.Log.Count == 2);
        Assert.Equal("Disconnect", player.Log[1]);
    }

    [Fact]
    public void A_flood_is_played_in_shares_and_its_sender_cut_off_when_too_much_waits()
    {
        Player flooding = rig.Join(), other = rig.Join();
        var (flood, words) = (rig.Sessions[0].Log, rig.Sessions[1].Log);
        for (int i = 0; i < 1000; i++) flooding.Link.Send(new(0, []));
        other.Link.Send(new(0, []));
        rig.Until(() => words.Count == 1);
        // All 1000 messages were sent before the other player's one. That this one is played while
        // at most 100 of the flood are shows that a connection gets a share per round, not the
        // whole round.
        Assert.InRange(flood.Count, 1, 100);
        rig.Until(() => flood.Count == 1000);

        for (int i = 0; i < 5000; i++) flooding.Link.Send(new(0, []));
        rig.Until(() => flood.Contains("ExceptionOnReceive"));
        // The log already holds the first 1000. Ending at 4000 or less shows that the link was cut
        // off with many of the 5000 new messages still unplayed.
        Assert.InRange(flood.Count, 1000, 4000);
        Assert.True(other.Link.IsConnected);
    }

    [Fact]
    public void What_waits_for_a_peer_that_never_reads_ends_at_the_limit()
    {
        using var server = rig.Settings.Network.Listen(LinkServer.AnyLoopbackPort);
        var player = rig.Call(server.Address);
        using var pipe = Accept(server);
        Say(pipe, Bytes(Welcome));
        rig.Until(() => player.Log.Count == 1);
        var message = new LinkMessage(0, new() { [2] = new byte[15_000_000] });
        // Four messages, 60,000,000 bytes of content, may wait for a peer that doesn't read; two
        // more bring it to 90,000,000 and end the link with SendError. The limit lies between.
        for (int i = 0; i < 4; i++) player.Link.Send(message);
        rig.Pump();
        Assert.True(player.Link.IsConnected);
        for (int i = 0; i < 2; i++) player.Link.Send(message);
        rig.Until(() => player.Log.Count == 2);
        Assert.Equal(["Connect", "SendError"], player.Log);
    }

    /// <summary>
    /// The port gives null as long as nobody has arrived, so this asks again until the connection
    /// is there.
    /// </summary>
    LinkPipe Accept(LinkPort server)
    {
        LinkPipe pipe = null;
        rig.Until(() => (pipe = server.Accept()) != null);
        return pipe;
    }

    /// <summary>
    /// A pipe may take only part of the bytes, so the rest is offered again from where it stopped.
    /// With no bytes to say, the first attempt already satisfies the condition.
    /// </summary>
    void Say(LinkPipe pipe, byte[] bytes)
    {
        int said = 0;
        rig.Until(() => (said += pipe.Write(bytes.AsSpan(said))) == bytes.Length);
    }

    /// <summary>
    /// Reads away what is still waiting, such as a greeting. A read of 0 alone says only that
    /// nothing is there now; End tells whether the other side has closed.
    /// </summary>
    static bool IsOver(LinkPipe pipe)
    {
        while (pipe.Read(new byte[1000]) > 0) { }
        return pipe.End != null;
    }
}
