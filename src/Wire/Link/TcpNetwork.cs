using System.Net;
using System.Net.Sockets;

namespace Zererizoz.Wire;

/// <summary>Links over TCP.</summary>
public sealed class TcpNetwork : LinkNetwork
{
    public override LinkPipe Connect(string address)
    {
        int colon = address.LastIndexOf(':');
        if (colon < 1 || !ushort.TryParse(address.AsSpan(colon + 1), out ushort port))
            return new RefusedPipe($"\"{address}\" isn't a host, a colon and a port");
        return new Pipe(address[..colon].Trim('[', ']'), port);
    }

    public override LinkPort Listen(string address) => new Port(IPEndPoint.Parse(address));

    sealed class Port : LinkPort
    {
        const int WaitingClients = 64;

        readonly Socket socket;

        public Port(IPEndPoint address)
        {
            socket = new(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
            socket.Bind(address);
            socket.Listen(WaitingClients);
        }

        public override string Address => socket.LocalEndPoint.ToString();

        public override LinkPipe Accept()
        {
            if (!socket.Poll(0, SelectMode.SelectRead)) return null;
            try
            {
                return new Pipe(socket.Accept());
            }
            catch (SocketException)
            {
                // The client left while it waited.
                return null;
            }
        }

        public override void Dispose() => socket.Dispose();
    }

    sealed class Pipe : LinkPipe
    {
        readonly Socket socket;
        readonly Task connecting;

        public Pipe(Socket accepted)
        {
            socket = accepted;
            connecting = Task.CompletedTask;
            Prepare();
        }

        public Pipe(string host, int port)
        {
            socket = new(SocketType.Stream, ProtocolType.Tcp);
            Prepare();
            connecting = socket.ConnectAsync(host, port);
        }

        void Prepare()
        {
            socket.Blocking = false;
            socket.NoDelay = true;
        }

        bool IsOpen
        {
            get
            {
                if (End != null || !connecting.IsCompleted) return false;
                if (connecting.IsFaulted) End = connecting.Exception.InnerException.Message;
                return End == null;
            }
        }

        public override int Read(Span<byte> into)
        {
            if (!IsOpen) return 0;
            int count = socket.Receive(into, SocketFlags.None, out var error);
            if (error == SocketError.WouldBlock) return 0;
            if (error != SocketError.Success) End = error.ToString();
            else if (count == 0) End = "closed by the other end";
            return End == null ? count : 0;
        }

        // An error isn't told here: what the other end said before it went can still be read, and then reading tells.
        public override int Write(ReadOnlySpan<byte> bytes)
        {
            if (!IsOpen) return 0;
            int count = socket.Send(bytes, SocketFlags.None, out var error);
            return error == SocketError.Success ? count : 0;
        }

        public override void Dispose()
        {
            socket.Dispose();
            End ??= "closed";
        }
    }
}
