namespace Zererizoz.Wire;

/// <summary>Links inside one process, for ends that are pumped on the same thread. Each network is a world of its own.</summary>
public sealed class MemoryNetwork : LinkNetwork
{
    readonly Dictionary<string, Port> ports = [];
    int lastFree;

    public override LinkPipe Connect(string address) =>
        ports.TryGetValue(address, out var port) ? port.Connect() : new RefusedPipe($"nobody listens on {address}");

    public override LinkPort Listen(string address) => new Port(this, address);

    sealed class Port : LinkPort
    {
        readonly MemoryNetwork network;
        readonly Queue<Pipe> waiting = new();

        public Port(MemoryNetwork network, string address)
        {
            this.network = network;
            Address = address.EndsWith(":0") ? address[..^1] + ++network.lastFree : address;
            network.ports.Add(Address, this);
        }

        public override string Address { get; }

        public LinkPipe Connect()
        {
            ByteQueue up = new(), down = new();
            Pipe client = new(down, up), server = new(up, down);
            (client.Other, server.Other) = (server, client);
            waiting.Enqueue(server);
            return client;
        }

        public override LinkPipe Accept() => waiting.TryDequeue(out var pipe) ? pipe : null;

        public override void Dispose()
        {
            network.ports.Remove(Address);
            while (waiting.TryDequeue(out var pipe)) pipe.Dispose();
        }
    }

    sealed class Pipe(ByteQueue incoming, ByteQueue outgoing) : LinkPipe
    {
        /// <summary>As a socket does, it takes only so much that the other end hasn't read.</summary>
        const int Capacity = 1 << 20;

        bool closed;

        public Pipe Other { get; set; }

        public override int Read(Span<byte> into)
        {
            if (End != null) return 0;
            int count = Math.Min(into.Length, incoming.Length);
            incoming.Bytes[..count].CopyTo(into);
            incoming.Drop(count);
            if (count == 0 && Other.closed) End = "closed by the other end";
            return count;
        }

        public override int Write(ReadOnlySpan<byte> bytes)
        {
            if (closed || Other.closed) return 0;
            int count = Math.Min(bytes.Length, Capacity - outgoing.Length);
            outgoing.Add(bytes[..count]);
            return count;
        }

        public override void Dispose()
        {
            closed = true;
            End ??= "closed";
        }
    }
}
