namespace Zererizoz.Client;

/// <summary>The studio's logo, while the servers are asked the first questions.</summary>
public sealed partial class LogoPanel : StartPanel
{
    [Child("Dedovod")] Image logo;
    [Child("ProgressBar")] ProgressBar progress;
    [Child("FadeIn")] TweenPlayer cover;

    public void Logo_Open()
    {
        App.Tweens.Stop(Object); // it may still be closing
        IsOpen = true;
        Get<CanvasGroup>().Alpha = 1;
        var publisher = Config.ServiceMode == EnServiceMode.Rirarovev ? "logo_rirarovev" : Config.ServiceCode == EnServiceCode.RU ? "logo_ru" : null;
        if (publisher != null)
        {
            logo.Sprite = App.Resources.Load<Sprite>($"intro/{publisher}");
            logo.UseNativeSize();
        }
        logo.Object.Active = true;
        cover.Object.Active = false;
    }

    /// <summary>What comes next shows through at once.</summary>
    public void Logo_Close()
    {
        StopRoutines();
        if (IsOpen) Tween.Fade(Get<CanvasGroup>(), 0, 0.4f).Then(() => IsOpen = false);
    }

    /// <summary>There are no texts yet to say it in another language.</summary>
    public void ShowTextDownload() => progress.Follow("Loading Data...({0}%)", hidesAtEnd: false);

    // --- Called by name only ---

    /// <summary>The logo appears anew, and is covered again after a while.</summary>
    public IEnumerator<Wait> Logo_Sync()
    {
        logo.Get<TweenPlayer>().Restart();
        yield return Wait.Seconds(1.6f);
        cover.Object.Active = true;
        cover.Restart();
    }
}
