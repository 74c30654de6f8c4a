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
    const int MostAttempts = 20;
    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    readonly HttpListener listener;
    readonly ConcurrentQueue<(HttpListenerContext Call, byte[] Body)> waiting = new();
    int inside;

    /// <param name="port">0 takes a free one.</param>
    public HttpDoor(int port)
    {
        listener = port == 0 ? OpenAnywhere() : Open(port);
        Address = listener.Prefixes.Single();
        _ = Listen();
    }

    public string Address { get; }

    static HttpListener Open(int port)
    {
        // The name in front of the port keeps out everybody who isn't on this machine, and web pages that pretend to be.
        var opened = new HttpListener { Prefixes = { $"http://127.0.0.1:{port}/" } };
        opened.Start();
        return opened;
    }

    /// <summary>A listener can't ask the system for a port itself, and one that was free a moment ago may be taken by now.</summary>
    static HttpListener OpenAnywhere()
    {
        for (int attempt = 1; ; attempt++)
        {
            try
            {
                return Open(FreePort());
            }
            catch (HttpListenerException) when (attempt < MostAttempts)
            {
                // Another process has taken the port meanwhile.
            }
        }
    }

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
        bool isCrowded = Interlocked.Increment(ref inside) > MostWaiting;
        try
        {
            byte[] body = call.Request.HasEntityBody ? await ReadBody(call.Request.InputStream, isCrowded ? 0 : LongestRequest) : null;
            if (isCrowded) Send(call, WebAnswer.Text("", 503));
            else if (call.Request.HasEntityBody && body == null) Send(call, WebAnswer.Text("", 413));
            else waiting.Enqueue((call, body));
        }
        catch (Exception e) when (e is IOException or HttpListenerException or OperationCanceledException or ObjectDisposedException)
        {
            call.Response.Abort();
            Interlocked.Decrement(ref inside);
        }
    }

    /// <summary>What is too long is read to its end all the same: whoever is still talking would get a broken line, not the refusal.</summary>
    /// <returns>null if it is longer than the limit.</returns>
    static async Task<byte[]> ReadBody(Stream stream, int limit)
    {
        using var stop = new CancellationTokenSource(Patience);
        byte[] part = new byte[16 * 1024];
        var body = new MemoryStream();
        long length = 0;
        for (int count; (count = await stream.ReadAsync(part).AsTask().WaitAsync(stop.Token)) > 0;)
        {
            stop.Token.ThrowIfCancellationRequested();
            if ((length += count) <= limit) body.Write(part, 0, count);
        }
        return length <= limit ? body.ToArray() : null;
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
