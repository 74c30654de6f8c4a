/*
 * Plays both ends of a link in one object: it listens for the client and is the server's session.
 * Connect brings the link up once, then each iteration has Answer send the replies, Frame receive
 * them and Check count them. Only the client's work in Frame is timed.
 */
using BenchmarkDotNet.Attributes;
using Zererizoz.Wire;

namespace Zererizoz.Benchmarks;

/// <summary>A frame that finds 1,000 replies waiting. Budget: 5 ms.</summary>
[MemoryDiagnoser]
public class LinkService : ILinkListener, ILinkSession
{
    const int Replies = 1000;
    const int BodyLength = 100;

    LinkServer server;
    LinkConnection connection;
    LinkClient client;
    LinkStatus status;
    int heard;

    [Params("memory", "tcp")]
    public string Network;

    [Params(false, true)]
    public bool Encrypted;

    [GlobalSetup]
    public void Connect()
    {
        var settings = new LinkSettings { Network = Network == "tcp" ? new TcpNetwork() : new MemoryNetwork() };
        server = new(Open, settings);
        client = LinkClient.Connect(server.Address, "ProxyServer", this, settings);
        while (status != LinkStatus.Connect) Pump();
        client.EstablishEncryption();
        while (status != LinkStatus.EncryptionEstablished) Pump();
    }

    ILinkSession Open(LinkConnection opened)
    {
        connection = opened;
        return this;
    }

    /// <summary>
    /// Both ends must be served in turn, as neither gets on with the handshake without the other.
    /// The callbacks run meanwhile and set the status that Connect waits for.
    /// </summary>
    void Pump()
    {
        client.Service();
        server.Service();
    }

    /// <summary>
    /// One Frame uses the replies up, so they are sent anew for each iteration. BenchmarkDotNet by
    /// default calls the benchmark just once in an iteration that has a setup.
    /// </summary>
    [IterationSetup]
    public void Answer()
    {
        heard = 0;
        var body = new byte[BodyLength];
        for (short name = 0; name < Replies; name++)
            connection.Send(new LinkResponse(0, 0, "", new() { [0] = name, [2] = body }) { Encrypted = Encrypted });
        server.Service();
    }

    [Benchmark]
    public void Frame() => client.Service();

    [IterationCleanup]
    public void Check()
    {
        if (heard != Replies) throw new InvalidOperationException($"The frame found {heard} replies.");
    }

    [GlobalCleanup]
    public void End()
    {
        client.Disconnect();
        server.Dispose();
    }

    /// <summary>
    /// A whole body counts as 100 / 100 = 1 and a shorter one as 0, so Check also notices bodies
    /// that were cut.
    /// </summary>
    public void OnOperationResponse(LinkResponse response) => heard += response.Parameters[2].AsBytes.Length / BodyLength;
    public void OnStatusChanged(LinkStatus changed) => status = changed;
    public void OnEvent(LinkMessage message) { }
    public void DebugReturn(DebugLevel level, string message) => Console.WriteLine(message);
    public void OnOperation(LinkMessage operation) { }
    public void OnDisconnected(LinkStatus ended) { }
}
