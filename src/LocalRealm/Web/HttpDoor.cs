using System.Collections.Concurrent;
using System.Diagnostics;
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
    const int MostWaiting = 100, MostTalking = 100;
    const int MostAttempts = 20;

    /// <summary>How long one call goes on answering. Whoever asks without pause holds up nobody who plays.</summary>
    static readonly TimeSpan Share = TimeSpan.FromMilliseconds(4);

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(30);

    readonly HttpListener listener;
    readonly ConcurrentQueue<(HttpListenerContext Call, byte[] Body)> waiting = new();

    /// <summary>Ends the talk of those who are still sending a request or reading an answer; who began first comes first.</summary>
    readonly List<CancellationTokenSource> talking = [];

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

    /// <summary>Nobody who is slow keeps others out: when too many are talking, whoever began first has to go.</summary>
    async Task Talk(HttpListenerContext call, Func<CancellationTokenSource, Task> talk)
    {
        var stop = new CancellationTokenSource();
        lock (talking)
        {
            talking.Add(stop);
            if (talking.Count > MostTalking)
            {
                _ = talking[0].CancelAsync();
                talking.RemoveAt(0);
            }
        }
        try
        {
            await talk(stop);
        }
        catch (Exception e)
            when (e is IOException or HttpListenerException or OperationCanceledException or ObjectDisposedException or InvalidOperationException)
        {
            call.Response.Abort();
        }
        lock (talking) talking.Remove(stop);
    }

    Task Receive(HttpListenerContext call) => Talk(call, async stop =>
    {
        stop.CancelAfter(Patience);
        call.Response.StatusCode = 408; // unless he is answered
        byte[] body = call.Request.HasEntityBody ? await ReadBody(call.Request.InputStream, stop.Token) : null;
        if (call.Request.HasEntityBody && body == null) _ = Send(call, WebAnswer.Text("", 413));
        else if (waiting.Count >= MostWaiting) _ = Send(call, WebAnswer.Text("", 503));
        else waiting.Enqueue((call, body));
    });

    /// <summary>What is too long is read to its end all the same: whoever is still talking would get a broken line, not the refusal.</summary>
    /// <returns>null if it is longer than the limit.</returns>
    static async Task<byte[]> ReadBody(Stream stream, CancellationToken stop)
    {
        byte[] part = new byte[16 * 1024];
        var body = new MemoryStream();
        long length = 0;
        for (int count; (count = await stream.ReadAsync(part, stop).AsTask().WaitAsync(stop)) > 0;)
        {
            stop.ThrowIfCancellationRequested();
            if ((length += count) <= LongestRequest) body.Write(part, 0, count);
        }
        return length <= LongestRequest ? body.ToArray() : null;
    }

    public void Service(Func<string, byte[], WebAnswer> answer)
    {
        long began = Stopwatch.GetTimestamp();
        do
        {
            if (!waiting.TryDequeue(out var next)) return;
            _ = Send(next.Call, answer(Address + next.Call.Request.Url.AbsolutePath.TrimStart('/'), next.Body));
        } while (Stopwatch.GetElapsedTime(began) < Share);
    }

    Task Send(HttpListenerContext call, WebAnswer answer) => Talk(call, async stop =>
    {
        call.Response.StatusCode = answer.Status;
        call.Response.ContentLength64 = answer.Data.Length;
        await call.Response.OutputStream.WriteAsync(answer.Data).AsTask().WaitAsync(stop.Token);
        call.Response.Close();
    });

    public void Dispose()
    {
        // The listener would wait half a second for each of them.
        CancellationTokenSource[] left;
        lock (talking) left = [.. talking];
        foreach (var stop in left) stop.Cancel();
        listener.Close();
    }
}
