namespace Zererizoz.Client;

/// <summary>
/// Covers every change of scenes in play: a tip with its picture, and a bar. Whoever changes the scene moves the bar and says
/// when it is over.
/// </summary>
public sealed partial class LoadingControl : Behaviour
{
    const float FadeTime = 0.3f;
    static readonly Color GroundColor = new(27, 18, 14);

    [Child("Loading")] Image ground;
    [Child("Loading/Icon")] Image picture;
    [Child("Loading/TextFrame/Text")] Text tip;
    [Child("Loading/Progress Bar")] Slider bar;

    [Child("Loading/Image")] SceneObject magic;
    [Child("Loading/Wing")] SceneObject wing;
    [Child("Loading/Effect")] SceneObject effect;

    float groundAlpha;
    bool isOver;
    Routine barMove;

    /// <summary>Raised when the cover begins to fade.</summary>
    public readonly Signal OnEndLoadingScene = new();

    public bool IsLoadingActiveSelf => ground.Object.Active;

    /// <summary>How far the bar is; null once the loading has ended.</summary>
    public float? Progress => isOver ? null : bar.Value;

    protected override void Wake() => groundAlpha = ground.Alpha;

    protected override void Start() => StartLoading();

    public void StartLoading()
    {
        ground.Object.Active = true;
        StopRoutines();
        App.Tweens.Stop(ground);
        App.Tweens.Stop(picture);
        Run(Cover);
        SetProgressValue(0.5f, 0.1f);
    }

    public void EndLoading() => isOver = true;

    IEnumerator<Wait> Cover()
    {
        isOver = false;
        ground.Color = GroundColor.WithAlpha(groundAlpha);
        bar.Value = 0;
        ShowTip();
        ShowDetails(true);
        yield return Wait.Until(() => isOver);

        SetProgressValue(1, 2);
        Tween.Fade(ground, 0, FadeTime).IgnoringScale();
        Tween.Fade(picture, 0, FadeTime).IgnoringScale();
        ShowDetails(false);
        OnEndLoadingScene.Raise();
        yield return Wait.RealSeconds(FadeTime);
        ground.Object.Active = false;
    }

    /// <summary>Without its picture a tip stands on black.</summary>
    void ShowTip()
    {
        var tips = Config.GameTipList;
        var chosen = tips is { Count: > 0 } ? tips[Chance.Next(tips.Count)] : null;
        tip.Content = chosen?.Description ?? "";
        picture.Sprite = Config.LoadBundleAsset<Sprite>("loadingimages", chosen?.ImageName);
        picture.Color = picture.Sprite == null ? Color.Black : Color.White;
    }

    void ShowDetails(bool isShown) =>
        magic.Active = tip.Object.Parent.Active = bar.Object.Active = wing.Active = effect.Active = isShown;

    /// <summary>Moves the bar on; it never goes back.</summary>
    /// <param name="speed">the part of the bar in a second.</param>
    public void SetProgressValue(float value, float speed)
    {
        barMove?.Stop();
        barMove = Run(MoveBar(value, speed));
    }

    IEnumerator<Wait> MoveBar(float value, float speed)
    {
        while (value - bar.Value > 0.01f)
        {
            bar.Value += speed * Clock.FrameLength;
            yield return Wait.PhysicsStep;
        }
    }
}
