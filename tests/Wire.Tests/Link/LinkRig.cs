/*
 * Runs a link server and its clients inside a test, with recorders that turn what arrives into
 * lines of text. Join starts the server if there is none, connects a player through Call and waits
 * in Until, which keeps calling Pump to service the clients and then the server. Session answers
 * operations, and it logs messages through the same Describe as Player, so both ends can be
 * compared as strings. Server and clients share Settings and with it the manual clock, while Until
 * measures its patience in real time.
 */
using System.Diagnostics;
using System.Security.Cryptography;
using Xunit;

namespace Zererizoz.Wire.Tests;

/// <summary>A server and its players, pumped in turn, on a clock that stands still until a test moves it.</summary>
sealed class LinkRig : IDisposable
{
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(20);

    /// <summary>
    /// Property initializers run before this body, so Clock already exists here. Serve and Call
    /// read Settings when they run, so a test that replaces it must do so before them.
    /// </summary>
    public LinkRig(LinkNetwork network) => Settings = new() { Network = network, Time = Clock };

    public ManualClock Clock { get; } = new();
    public LinkSettings Settings { get; set; }
    public LinkServer Server { get; private set; }
    public List<Player> Players { get; } = [];
    public List<Session> Sessions { get; } = [];

    public LinkServer Serve(string address = LinkServer.AnyLoopbackPort) => Server = new(Open, Settings, address);

    Session Open(LinkConnection connection)
    {
        Sessions.Add(new(connection));
        return Sessions[^1];
    }

    /// <summary>Connects a player, and encrypts if the test needs it.</summary>
    public Player Join(bool encrypt = false)
    {
        if (Server == null) Serve();
        var player = Call(Server.Address);
        Until(() => player.Link.IsConnected && player.Log.Contains("Connect"));
        if (encrypt)
        {
            player.Link.EstablishEncryption();
            Until(() => player.Log.Contains("EncryptionEstablished"));
        }
        // Drops "Connect" and "EncryptionEstablished", so that a test counts and compares only
        // what comes after joining.
        player.Log.Clear();
        return player;
    }

    public Player Call(string address)
    {
        var player = new Player();
        player.Link = LinkClient.Connect(address, "ProxyServer", player, Settings);
        Players.Add(player);
        return player;
    }

    public void Pump()
    {
        foreach (var player in Players) player.Link.Service();
        Server?.Service();
    }

    /// <summary>
    /// The condition is tested before each pump, so one that already holds services nothing.
    /// </summary>
    public void Until(Func<bool> reached)
    {
        var watch = Stopwatch.StartNew();
        while (!reached())
        {
            if (watch.Elapsed > Patience) Assert.Fail("It never came: " + string.Join(", ", Players.SelectMany(player => player.Log)));
            Pump();
            Thread.Yield();
        }
    }

    public void Dispose()
    {
        foreach (var player in Players) player.Link.Disconnect();
        Server?.Dispose();
    }
}

/// <summary>A client's owner that writes down what it hears.</summary>
sealed class Player : ILinkListener
{
    public LinkClient Link;
    public readonly List<string> Log = [];
    public readonly List<string> DebugLines = [];

    /// <summary>What a test does inside the callbacks.</summary>
    public Action<string> Heard = _ => { };

    public void OnStatusChanged(LinkStatus status) => Write(status.ToString());
    public void OnOperationResponse(LinkResponse response) =>
        Write($"{response.ReturnCode} \"{response.DebugMessage}\" {Describe(response)}");
    public void OnEvent(LinkMessage message) => Write($"event {Describe(message)}");
    public void DebugReturn(DebugLevel level, string message) => DebugLines.Add($"{level} {message}");

    void Write(string line)
    {
        // The line is logged before Heard runs, so it stays in Log even when the callback throws.
        Log.Add(line);
        Heard(line);
    }

    public static string Describe(LinkMessage message)
    {
        string way = $"{(message.Reliable ? "reliable" : "unreliable")} {(message.Encrypted ? "sealed" : "open")}";
        var values = message.Parameters.Select(p => $"{p.Key}:{p.Value.Kind}={Content(p.Value)}");
        return $"#{message.Code} channel {message.Channel} {way} {string.Join(" ", values)}";
    }

    /// <summary>
    /// Length and hash stand for the content, so a body of 3,000,000 bytes still compares as a
    /// short line.
    /// </summary>
    static string Content(LinkValue value) =>
        value.AsBytes is { } bytes ? $"{bytes.Length} bytes {Convert.ToHexString(SHA256.HashData(bytes))}" : value.ToString();
}

/// <summary>A server's session that answers each operation with what came.</summary>
sealed class Session(LinkConnection connection) : ILinkSession
{
    public readonly LinkConnection Connection = connection;
    public readonly List<string> Log = [];

    public void OnOperation(LinkMessage operation)
    {
        Log.Add(Player.Describe(operation));
        Connection.Respond(operation, operation.Parameters, -7, "as asked");
    }

    public void OnDisconnected(LinkStatus status) => Log.Add(status.ToString());
}

sealed class ManualClock : TimeProvider
{
    long milliseconds;

    /// <summary>
    /// At 1000 ticks a second one tick is a millisecond, so Pass(40) lets 40 ms go by.
    /// </summary>
    public override long TimestampFrequency => 1000;
    public override long GetTimestamp() => milliseconds;
    public void Pass(int time) => milliseconds += time;
}
