namespace Zererizoz.Wire;

/// <summary>Links inside one process, for ends that are pumped on the same thread. Each network is a world of its own.</summary>
public sealed class MemoryNetwork : LinkNetwork
{
    readonly Dictionary<string, Port> ports = [];
    int lastFree;

    public override LinkPipe Connect(string address) => Connect(address, default, TimeProvider.System);

    LinkPipe Connect(string address, TimeSpan delay, TimeProvider time) =>
        ports.TryGetValue(address, out var port) ? port.Connect(delay, time) : new RefusedPipe($"nobody listens on {address}");

    public override LinkPort Listen(string address) => new Port(this, address);

    /// <summary>The same network for somebody far away: what he and the server tell each other arrives so much later.</summary>
    public LinkNetwork From(TimeSpan delay, TimeProvider time) => new FarEnd(this, delay, time);

    sealed class FarEnd(MemoryNetwork network, TimeSpan delay, TimeProvider time) : LinkNetwork
    {
        public override LinkPipe Connect(string address) => network.Connect(address, delay, time);
        public override LinkPort Listen(string address) => network.Listen(address);
    }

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

        public LinkPipe Connect(TimeSpan delay, TimeProvider time)
        {
            Way up = new(delay, time), down = new(delay, time);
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

    /// <summary>One direction of a link.</summary>
    sealed class Way(TimeSpan delay, TimeProvider time)
    {
        readonly ByteQueue bytes = new();
        readonly Queue<(long SentAt, int Count)> travelling = new();
        int arrived;

        /// <summary>What hasn't been read yet, wherever it is.</summary>
        public int Length => bytes.Length;

        public void Send(ReadOnlySpan<byte> sent)
        {
            bytes.Add(sent);
            travelling.Enqueue((time.GetTimestamp(), sent.Length));
        }

        public int Read(Span<byte> into)
        {
            while (travelling.TryPeek(out var next) && time.GetElapsedTime(next.SentAt) >= delay) arrived += travelling.Dequeue().Count;
            int count = Math.Min(into.Length, arrived);
            bytes.Bytes[..count].CopyTo(into);
            bytes.Drop(count);
            arrived -= count;
            return count;
        }
    }

    sealed class Pipe(Way incoming, Way outgoing) : LinkPipe
    {
        /// <summary>As a socket does, it takes only so much that the other end hasn't read.</summary>
        const int Capacity = 1 << 20;

        bool closed;

        public Pipe Other { get; set; }

        public override int Read(Span<byte> into)
        {
            if (End != null) return 0;
            int count = incoming.Read(into);
            if (count == 0 && incoming.Length == 0 && Other.closed) End = "closed by the other end";
            return count;
        }

        public override int Write(ReadOnlySpan<byte> bytes)
        {
            if (closed || Other.closed) return 0;
            int count = Math.Min(bytes.Length, Capacity - outgoing.Length);
            outgoing.Send(bytes[..count]);
            return count;
        }

        public override void Dispose()
        {
            closed = true;
            End ??= "closed";
        }
    }
}
