using System.Text;

namespace Zererizoz.Engine;

/// <summary>A web request on its way. Its state changes only between frames, never inside the call that made it.</summary>
public sealed class WebRequest : Pending
{
    readonly Exchange exchange;
    readonly double deadline;
    bool isDone;

    internal WebRequest(string url, Exchange exchange, double deadline) => (Url, this.exchange, this.deadline) = (url, exchange, deadline);

    public string Url { get; }

    /// <summary>The time before which the way there and back takes no answer.</summary>
    internal double Earliest { get; init; }

    /// <summary>How much of the answer is here, from 0 to 1.</summary>
    public float Progress { get; private set; }

    public override bool IsDone => isDone;

    /// <summary>Why there is no good answer; none after a success.</summary>
    public string Error { get; private set; }

    /// <summary>The answer's status number; 0 without an answer.</summary>
    public int Status { get; private set; }

    public byte[] Data { get; private set; } = [];

    public string Text => Encoding.UTF8.GetString(Data);

    /// <summary>Gives the request up. It is done then, with an error.</summary>
    public void Abort() => End("aborted");

    internal void Service(double now)
    {
        if (isDone) return;
        if (now >= Earliest && exchange.Advance() is { } answer)
        {
            (Status, Data) = (answer.Status, answer.Data);
            Finish(answer.Error);
        }
        else if (now >= deadline) End("timed out");
        else Progress = exchange.Progress;
    }

    void End(string error)
    {
        if (isDone) return;
        exchange.Abort();
        Finish(error);
    }

    void Finish(string error)
    {
        Error = error;
        if (error == null) Progress = 1;
        isDone = true;
    }
}

/// <summary>What came back.</summary>
/// <param name="Error">why it can't be used; none if it can.</param>
sealed record WebAnswer(int Status, byte[] Data, string Error)
{
    public static WebAnswer Failure(string error) => new(0, [], error);

    public static WebAnswer Of(int status, byte[] data)
    {
        using var named = new HttpResponseMessage((System.Net.HttpStatusCode)status);
        return new(status, data, named.IsSuccessStatusCode ? null : $"{status} {named.ReasonPhrase}".TrimEnd());
    }
}

/// <summary>The way to a server and back: the network, or the memory of this process.</summary>
abstract class Exchange
{
    public abstract float Progress { get; }

    /// <summary>Called once a frame.</summary>
    /// <returns>the answer, or none while it isn't here.</returns>
    public abstract WebAnswer Advance();
    public abstract void Abort();
}
