using System.Net;
using System.Net.Sockets;
using System.Text;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class WebTests : IDisposable
{
    readonly Stage stage = new();
    Web Web => stage.App.Web;
    public void Dispose() => stage.Dispose();

    static string Seen(WebRequest r) => !r.IsDone ? "open" : $"{r.Status} {r.Text} {r.Error}".Trim();

    [Fact]
    public void A_server_in_this_process_answers_in_a_later_frame()
    {
        WebCall late = null;
        Web.Serve("http://realm/", call =>
            call.Answer($"{(call.IsPost ? "POST" : "GET")} {Encoding.UTF8.GetString(call.Body)}{call.Headers.GetValueOrDefault("x")}"));
        Web.Serve("http://realm/late", call => late = call);
        Web.Serve("http://realm/bad", _ => throw new InvalidOperationException("oops"));
        Web.Serve("http://realm/none", call => call.Answer("nothing here", 404));
        WebRequest[] requests =
        [
            Web.Get("http://realm/a"), Web.Post("http://realm/b", "body "u8.ToArray(), new Dictionary<string, string> { ["x"] = "head" }),
            Web.Get("http://realm/late"), Web.Get("http://realm/late2", timeLimit: 2 / 64f),
            Web.Get("http://realm/bad"), Web.Get("http://realm/none"), Web.Get("nowhere"),
        ];
        Assert.All(requests, r => Assert.False(r.IsDone));
        stage.Frame();
        Assert.Equal(["200 GET", "200 POST body head", "open", "open", "500  500 Internal Server Error",
            "404 nothing here 404 Not Found", "0  'nowhere' is no web address"],
            requests.Select(Seen));
        requests[2].Abort();
        stage.Frame();
        late.Answer("too late");
        stage.Frame();
        Assert.Equal(["0  aborted", "0  timed out"], requests[2..4].Select(Seen));
        Assert.True(late.IsAborted);
    }

    [Fact]
    public void The_network_is_asked_in_the_background()
    {
        using var listener = Listen(out string address);
        listener.BeginGetContext(Answer, listener);
        var posted = Web.Post(address, "é"u8.ToArray(), new Dictionary<string, string> { ["Content-Type"] = "text/x" });
        Wait(posted);
        var silent = Web.Get(address + "silent", timeLimit: 0.1f);
        Wait(silent);
        using var deaf = Reserve();
        var refused = Web.Get($"http://{deaf.LocalEndPoint}/");
        Wait(refused);
        Assert.Equal(("201 é as text/x", 1f, "0  timed out"), (Seen(posted), posted.Progress, Seen(silent)));
        Assert.True(refused.Error != null && refused.Status == 0);
    }

    /// <summary>Answers one request; the next ones stay without an answer.</summary>
    static void Answer(IAsyncResult result)
    {
        var context = ((HttpListener)result.AsyncState).EndGetContext(result);
        using var reader = new StreamReader(context.Request.InputStream);
        context.Response.StatusCode = 201;
        context.Response.Close(Encoding.UTF8.GetBytes($"{reader.ReadToEnd()} as {context.Request.ContentType}"), true);
    }

    void Wait(WebRequest request)
    {
        for (int i = 0; i < 6000 && !request.IsDone; i++)
        {
            Thread.Sleep(10);
            stage.Frame(seconds: 0.01f);
        }
    }

    /// <summary>A port that nobody else gets, and at which nobody listens.</summary>
    static Socket Reserve()
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Bind(new IPEndPoint(IPAddress.Loopback, 0));
        return socket;
    }

    static HttpListener Listen(out string address)
    {
        for (int attempt = 0; attempt < 20; attempt++)
        {
            using (var free = Reserve()) address = $"http://{free.LocalEndPoint}/";
            try
            {
                var listener = new HttpListener { Prefixes = { address } };
                listener.Start();
                return listener;
            }
            catch (HttpListenerException)
            {
                // Somebody took the port meanwhile.
            }
        }
        throw new IOException("No port stays free.");
    }
}
