namespace Zererizoz.Engine;

/// <summary>A request over the network. It goes on in the background; the frame only looks how far it is.</summary>
sealed class NetworkExchange : Exchange
{
    static readonly HttpClient Client = new(new SocketsHttpHandler { UseCookies = false }) { Timeout = Timeout.InfiniteTimeSpan };

    readonly CancellationTokenSource stop = new();
    readonly Task<WebAnswer> work;
    long received, expected = long.MaxValue;

    public NetworkExchange(HttpRequestMessage message) => work = Task.Run(() => Send(message));

    public override float Progress => Math.Min(1, Interlocked.Read(ref received) / (float)Interlocked.Read(ref expected));

    public override WebAnswer Advance() => work.IsCompleted ? work.Result : null;

    public override void Abort() => stop.Cancel();

    async Task<WebAnswer> Send(HttpRequestMessage message)
    {
        try
        {
            using (message)
            using (var reply = await Client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, stop.Token))
                return WebAnswer.Of((int)reply.StatusCode, await Receive(reply.Content));
        }
        catch (OperationCanceledException)
        {
            return WebAnswer.Failure("aborted");
        }
        catch (Exception e) when (e is HttpRequestException or IOException or InvalidOperationException)
        {
            return WebAnswer.Failure(e.Message);
        }
    }

    async Task<byte[]> Receive(HttpContent content)
    {
        if (content.Headers.ContentLength is > 0 and var length) Interlocked.Exchange(ref expected, length);
        using var stream = await content.ReadAsStreamAsync(stop.Token);
        var data = new MemoryStream();
        var part = new byte[64 * 1024];
        for (int count; (count = await stream.ReadAsync(part, stop.Token)) > 0;)
        {
            data.Write(part, 0, count);
            Interlocked.Add(ref received, count);
        }
        return data.ToArray();
    }

    public static HttpRequestMessage Message(Uri url, byte[] body, IReadOnlyDictionary<string, string> headers)
    {
        var message = new HttpRequestMessage(body == null ? HttpMethod.Get : HttpMethod.Post, url);
        if (body != null) message.Content = new ByteArrayContent(body);
        foreach (var (name, value) in headers ?? new Dictionary<string, string>())
        {
            // Some headers speak of the body, and only there they are allowed.
            if (message.Headers.TryAddWithoutValidation(name, value) || message.Content == null) continue;
            message.Content.Headers.Remove(name);
            message.Content.Headers.TryAddWithoutValidation(name, value);
        }
        return message;
    }
}
