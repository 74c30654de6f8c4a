using System.Net.NetworkInformation;

namespace Zererizoz.Engine;

/// <summary>
/// Web requests, looked after once a frame. An answer never arrives inside the call that asked for it. Addresses for which
/// a server in this process has signed up never reach the network.
/// </summary>
public sealed class Web
{
    readonly Clocks time;
    readonly List<(string Prefix, Action<WebCall> Server)> servers = [];
    readonly List<WebRequest> running = [];

    internal Web(Clocks time) => this.time = time;

    /// <summary>By so many real seconds the answers of servers in this process are late, as if they were far away.</summary>
    public double Delay { get; set; }

    /// <param name="timeLimit">in real seconds; 0 for none.</param>
    public WebRequest Get(string url, IReadOnlyDictionary<string, string> headers = null, float timeLimit = 0) =>
        Send(url, null, headers, timeLimit);

    public WebRequest Post(string url, byte[] body, IReadOnlyDictionary<string, string> headers = null, float timeLimit = 0) =>
        Send(url, body ?? [], headers, timeLimit);

    /// <summary>Answers all requests whose address begins like this; of several the longest beginning counts.</summary>
    /// <param name="server">none ends it.</param>
    public void Serve(string prefix, Action<WebCall> server)
    {
        servers.RemoveAll(s => s.Prefix == prefix);
        if (server == null) return;
        int at = servers.FindIndex(s => s.Prefix.Length < prefix.Length);
        servers.Insert(at < 0 ? servers.Count : at, (prefix, server));
    }

    /// <summary>Whether a request has a chance: servers in this process and on this machine need no network.</summary>
    public bool IsReachable(string url) =>
        servers.Exists(s => url.StartsWith(s.Prefix, StringComparison.Ordinal))
        || (Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.IsLoopback || NetworkInterface.GetIsNetworkAvailable()));

    WebRequest Send(string url, byte[] body, IReadOnlyDictionary<string, string> headers, float timeLimit)
    {
        var exchange = Open(url ?? "", body, headers);
        var request = new WebRequest(url, exchange, timeLimit > 0 ? time.Real + timeLimit : double.PositiveInfinity)
        {
            Earliest = exchange is MemoryExchange ? time.Real + Delay : 0,
        };
        running.Add(request);
        return request;
    }

    Exchange Open(string url, byte[] body, IReadOnlyDictionary<string, string> headers)
    {
        var call = new WebCall(url, body, headers);
        var (_, server) = servers.Find(s => url.StartsWith(s.Prefix, StringComparison.Ordinal));
        if (server != null) return new MemoryExchange(call, server);
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && address.Scheme is "http" or "https")
            return new NetworkExchange(NetworkExchange.Message(address, body, headers));
        return new MemoryExchange(call, c => c.Fail($"'{url}' is no web address"));
    }

    internal void Service()
    {
        // Servers in this process may ask others meanwhile: that waits for the next frame.
        int count = running.Count;
        for (int i = 0; i < count; i++) running[i].Service(time.Real);
        if (count > 0) running.RemoveAll(static r => r.IsDone);
    }

    internal void AbortAll()
    {
        foreach (var request in running.ToArray()) request.Abort();
    }
}
