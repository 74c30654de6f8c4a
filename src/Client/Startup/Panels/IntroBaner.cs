using System.Numerics;

namespace Zererizoz.Client;

/// <summary>Views of the world that take turns, each with its text. While one comes, the last one is still there.</summary>
public sealed partial class IntroBaner : Behaviour
{
    /// <summary>Where nothing else of the scene is.</summary>
    static readonly Vector3 Aside = new(2000, 0, 0);

    [Setting] public float NextBanerTime { get; set; } = 5;

    /// <summary>The templates of the views. One is made when its turn comes.</summary>
    [Setting] public string[] Views { get; set; } = [];

    SceneObject[] banners;
    SceneObject view;
    int current;
    float time;

    protected override void Wake()
    {
        const int firstText = 7;
        banners = [.. Object.Children];
        foreach (var (i, banner) in banners.Index()) banner.Need<Text>("Text").Content = Config.Dic[$"A40_TXT_{firstText + i:000}"];
    }

    /// <summary>Begins with any of them.</summary>
    public void BasicLoadingUserStart() => Show(Chance.Next(banners.Length));

    protected override void Frame()
    {
        time += Clock.FrameLength;
        if (time > NextBanerTime) NextBaner();
    }

    public void NextBaner() => Turn(1);

    void Turn(int step)
    {
        Run(FadeOut, current);
        Show((current + step + banners.Length) % banners.Length);
    }

    void Show(int banner)
    {
        (current, time) = (banner, 0);
        banners[banner].Active = true;
        banners[banner].MoveLast();
        DestroyView();
        view = App.Resources.Load<SceneObject>(Views[banner]).Copy();
        view.Position = Aside;
    }

    IEnumerator<Wait> FadeOut(int banner)
    {
        Tween.Fade(banners[banner].Find<Text>("Text"), 0, 0.3f);
        yield return Wait.Seconds(1);
        if (banner != current) banners[banner].Active = false;
    }

    protected override void Hidden() => DestroyView();

    void DestroyView()
    {
        if (view != null) view.Destroy();
    }

    // --- Called by name only ---

    /// <summary>Begins with the current one.</summary>
    public void DownloadLoadingStart() => Show(current);

    public void PrevBaner() => Turn(-1);
}
