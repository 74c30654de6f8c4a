using Zererizoz.Wire;

namespace Zererizoz.Client.Tests;

/// <summary>The network, with a cable that can be pulled.</summary>
sealed class Cable(LinkNetwork network) : LinkNetwork
{
    readonly List<LinkPipe> pipes = [];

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
