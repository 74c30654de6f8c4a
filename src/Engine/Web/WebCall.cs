using System.Text;

namespace Zererizoz.Engine;

/// <summary>A request as a server in this process sees it. It may answer at once or in a later frame.</summary>
public sealed class WebCall
{
    static readonly IReadOnlyDictionary<string, string> NoHeaders = new Dictionary<string, string>();

    internal WebCall(string url, byte[] body, IReadOnlyDictionary<string, string> headers) =>
        (Url, IsPost, Body, Headers) = (url, body != null, body ?? [], headers ?? NoHeaders);

    public string Url { get; }
    public bool IsPost { get; }
    public byte[] Body { get; }
    public IReadOnlyDictionary<string, string> Headers { get; }

    /// <summary>The other side has given up.</summary>
    public bool IsAborted { get; internal set; }

    internal WebAnswer Given { get; private set; }

    /// <summary>The first answer counts.</summary>
    public void Answer(byte[] data, int status = 200) => Given ??= WebAnswer.Of(status, data ?? []);

    public void Answer(string text, int status = 200) => Answer(Encoding.UTF8.GetBytes(text), status);

    /// <summary>As if the connection had broken.</summary>
    public void Fail(string error) => Given ??= WebAnswer.Failure(error);
}

/// <summary>A request that stays in this process: the server is called in the frame after the one that asked.</summary>
sealed class MemoryExchange(WebCall call, Action<WebCall> server) : Exchange
{
    bool isCalled;

    public override float Progress => 0;

    public override WebAnswer Advance()
    {
        if (!isCalled) Call();
        return call.Given;
    }

    void Call()
    {
        isCalled = true;
        try
        {
            server(call);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"the server of {call.Url}");
            call.Answer("", 500);
        }
    }

    public override void Abort() => call.IsAborted = true;
}
