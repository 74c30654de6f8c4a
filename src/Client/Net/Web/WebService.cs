using System.Text;

namespace Zererizoz.Client;

/// <summary>Carries the web commands, frame by frame, and shows how far the one that moved last is.</summary>
sealed class WebService : Behaviour
{
    /// <param name="timeLimit">in seconds; 0 or less for none.</param>
    /// <param name="failed">gets the error, and whether it is that time ran out.</param>
    public void Send(string url, string content, float timeLimit, Action<string> replied, Action<string, bool> failed) =>
        Run(Process(App.Web.Post(url, Encoding.UTF8.GetBytes(content)), timeLimit, replied, failed));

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
}
