using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Zererizoz.LocalRealm;

/// <summary>
/// Lets other processes of this machine in. Requests are received and answers sent in the background; what lies between
/// happens in the realm's own call, so that the realm stays on one thread.
/// </summary>
sealed class HttpDoor : IDisposable
{
    const int LongestRequest = 1 << 20;
    const int MostWaiting = 100;
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(10);

    readonly HttpListener listener = new();
    readonly ConcurrentQueue<(HttpListenerContext Call, byte[] Body)> waiting = new();
    int inside;

    public HttpDoor(int port)
    {
        // The name in front of the port keeps out everybody who isn't on this machine, and web pages that pretend to be.
        Address = $"http://127.0.0.1:{(port == 0 ? FreePort() : port)}/";
        listener.Prefixes.Add(Address);
        listener.Start();
        _ = Listen();
    }

    public string Address { get; }

    static int FreePort()
    {
        using var probe = new TcpListener(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    async Task Listen()
    {
        while (listener.IsListening)
        {
            try
            {
                _ = Receive(await listener.GetContextAsync());
            }
            catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
            {
                // Somebody hung up at the door, or it is being closed.
            }
        }
    }

    async Task Receive(HttpListenerContext call)
    {
        bool isWelcome = Interlocked.Increment(ref inside) <= MostWaiting && call.Request.ContentLength64 <= LongestRequest;
        try
        {
            byte[] body = isWelcome && call.Request.HasEntityBody ? await ReadBody(call.Request.InputStream) : null;
            if (isWelcome) waiting.Enqueue((call, body));
            else Send(call, WebAnswer.Text("", 413));
        }
        catch (Exception e) when (e is IOException or HttpListenerException or OperationCanceledException or ObjectDisposedException)
        {
            call.Response.Abort();
            Interlocked.Decrement(ref inside);
        }
    }

    static async Task<byte[]> ReadBody(Stream stream)
    {
        using var stop = new CancellationTokenSource(Patience);
        byte[] part = new byte[16 * 1024];
        var body = new MemoryStream();
        for (int count; (count = await stream.ReadAsync(part).AsTask().WaitAsync(stop.Token)) > 0;)
        {
            if (body.Length + count > LongestRequest) throw new IOException("The request is too long.");
            body.Write(part, 0, count);
        }
        return body.ToArray();
    }

    public void Service(Func<string, byte[], WebAnswer> answer)
    {
        while (waiting.TryDequeue(out var next))
            Send(next.Call, answer(Address + next.Call.Request.Url.AbsolutePath.TrimStart('/'), next.Body));
    }

    async void Send(HttpListenerContext call, WebAnswer answer)
    {
        try
        {
            call.Response.StatusCode = answer.Status;
            call.Response.ContentLength64 = answer.Data.Length;
            await call.Response.OutputStream.WriteAsync(answer.Data);
            call.Response.Close();
        }
        catch (Exception e) when (e is IOException or HttpListenerException or ObjectDisposedException or InvalidOperationException)
        {
            call.Response.Abort();
        }
        finally
        {
            Interlocked.Decrement(ref inside);
        }
    }

    public void Dispose() => listener.Close();
}
