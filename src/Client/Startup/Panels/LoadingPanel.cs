namespace Zererizoz.Client;

/// <summary>Downloads and preparations before the lobby, with pictures to pass the time.</summary>
public sealed partial class LoadingPanel : StartPanel
{
    [Child("Progress Bar/Fill")] Image fill;
    [Child("Progress Bar/PerText/Title")] Text title;
    [Child("Progress Bar/PerText/Value")] Text value;
    [Child("FadeIn")] SceneObject fade;
    [Child("BanerList")] IntroBaner banners;

    public void Open()
    {
        IsOpen = true;
        banners.BasicLoadingUserStart();
    }

    /// <param name="filled">from 0 to 1.</param>
    public void Show(string text, float filled)
    {
        title.Content = text;
        value.Content = $"{filled * 100:F1}%";
        fill.FillAmount = filled;
    }

    public void FadeOut() => fade.Active = true;
}
