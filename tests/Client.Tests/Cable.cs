using System.Globalization;
using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>The way from a game to its server, with a cable that can be pulled.</summary>
sealed class Cable : LinkNetwork
{
    /// <summary>
    /// So many seconds a played game's server is away, and as many back, by the game's own clock. <c>LINK_DELAY=0.25 ./test</c> plays all with
    /// a server on another continent.
    /// </summary>
    public static readonly double Delay =
        Environment.GetEnvironmentVariable("LINK_DELAY") is { } delay ? double.Parse(delay, CultureInfo.InvariantCulture) : UsualDelay;

    public const double UsualDelay = 0.05;

    readonly LinkNetwork network;
    readonly List<LinkPipe> pipes = [];

    /// <param name="delay">in seconds, each way. Sockets have their own.</param>
    public Cable(LinkNetwork network, TimeProvider time, double delay) =>
        this.network = network is MemoryNetwork near ? near.From(TimeSpan.FromSeconds(delay), time) : network;

    public bool IsPulled { get; set; }

    /// <summary>Nothing goes through, and neither end hears why.</summary>
    public bool IsSilent { get; set; }

    public override LinkPipe Connect(string address)
    {
        pipes.Add(new Line(this, network.Connect(IsPulled ? "nowhere:1" : address)));
        return pipes[^1];
    }

    public override LinkPort Listen(string address) => network.Listen(address);

    public void Pull()
    {
        IsPulled = true;
        foreach (var pipe in pipes) pipe.Dispose();
    }

    sealed class Line : LinkPipe
    {
        readonly Cable cable;
        readonly LinkPipe pipe;

        public Line(Cable cable, LinkPipe pipe) => (this.cable, this.pipe, End) = (cable, pipe, pipe.End);

        public override int Read(Span<byte> into) => Pass(cable.IsSilent ? 0 : pipe.Read(into));
        public override int Write(ReadOnlySpan<byte> bytes) => Pass(cable.IsSilent ? 0 : pipe.Write(bytes));

        int Pass(int count)
        {
            End = pipe.End;
            return count;
        }

        public override void Dispose()
        {
            pipe.Dispose();
            End = pipe.End;
        }
    }
}
