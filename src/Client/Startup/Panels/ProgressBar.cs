namespace Zererizoz.Client;

/// <summary>How far a download has come. It hides itself and its text as long as there is nothing to tell.</summary>
public sealed partial class ProgressBar : Behaviour
{
    [Setting] public Text Text { get; set; }

    [Child("Fill")] Image fill;

    /// <param name="filled">from 0 to 1.</param>
    public void Show(string text, float filled)
    {
        Object.Active = Text.Object.Active = true;
        Text.Content = text;
        fill.FillAmount = filled;
    }

    public void Hide() => Object.Active = Text.Object.Active = false;

    /// <summary>Follows the web request under way to its end.</summary>
    /// <param name="format">has a place for the whole percents.</param>
    public void Follow(string format, bool hidesAtEnd)
    {
        Show(string.Format(format, 0), 0);
        Run(FollowRequest(format, hidesAtEnd));
    }

    IEnumerator<Wait> FollowRequest(string format, bool hidesAtEnd)
    {
        while (!Config.IsDoneDataDownload)
        {
            Show(string.Format(format, (int)(Config.DataDownloadProgress * 100)), Config.DataDownloadProgress);
            yield return Wait.Frame;
        }
        Show(string.Format(format, 100), 1);
        yield return Wait.Frame;
        if (hidesAtEnd) Hide();
    }
}
