namespace Zererizoz.Client;

/// <summary>Carries the web commands, frame by frame, and shows how far the one that moved last is.</summary>
sealed class WebService : Behaviour
{
    /// <param name="timeLimit">in seconds; 0 or less for none.</param>
    /// <param name="failed">gets the error, and whether it is that time ran out.</param>
    public void Send(string url, byte[] content, float timeLimit, Action<string> replied, Action<string, bool> failed) =>
        Send(url, content, headers: null, timeLimit, replied, failed);

    /// <inheritdoc cref="Send(string, byte[], float, Action{string}, Action{string, bool})"/>
    public void Send(string url, byte[] content, IReadOnlyDictionary<string, string> headers, float timeLimit, Action<string> replied,
        Action<string, bool> failed) => Run(Process(App.Web.Post(url, content, headers), timeLimit, replied, failed));

    static IEnumerator<Wait> Process(WebRequest request, float timeLimit, Action<string> replied, Action<string, bool> failed)
    {
        float start = Clock.RealNow;
        Config.IsDoneDataDownload = false;
        yield return Wait.Frame;

        while (!request.IsDone && (timeLimit <= 0 || Clock.RealNow - start < timeLimit))
        {
            Config.DataDownloadProgress = request.Progress;
            yield return Wait.Frame;
        }
        Config.IsDoneDataDownload = request.IsDone;
        if (!request.IsDone)
        {
            request.Abort();
            failed("Timeout.", true);
        }
        else if (request.Error == null) replied(request.Text);
        else failed(request.Error, false);
    }

    // --- Called by name only ---

    /// <summary>Asks without sending anything along.</summary>
    /// <inheritdoc cref="Send(string, byte[], float, Action{string}, Action{string, bool})"/>
    public void Send(string url, float timeLimit, Action<string> replied, Action<string, bool> failed) =>
        Run(Process(App.Web.Get(url), timeLimit, replied, failed));

    /// <summary>Sends the fields of a form.</summary>
    /// <inheritdoc cref="Send(string, byte[], float, Action{string}, Action{string, bool})"/>
    public void Send(string url, IReadOnlyDictionary<string, string> form, float timeLimit, Action<string> replied, Action<string, bool> failed)
    {
        using var content = new FormUrlEncodedContent(form);
        var headers = new Dictionary<string, string> { ["Content-Type"] = $"{content.Headers.ContentType}" };
        Send(url, content.ReadAsByteArrayAsync().Result, headers, timeLimit, replied, failed);
    }
}
