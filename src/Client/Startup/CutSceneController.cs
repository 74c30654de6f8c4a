namespace Zererizoz.Client;

/// <summary>
/// Tells the story that new players see: scene after scene, in each of them line after line. It runs twice as fast while the
/// player holds the screen, and can be skipped.
/// </summary>
public sealed partial class CutSceneController : Behaviour, IPressHandler
{
    const float SecondsPerLine = 4;

    List<SceneObject> scenes;
    int current;

    /// <summary>What is seen behind the scene of the same number.</summary>
    [Setting] public SceneObject Views { get; set; }

    [Child("Skip")] Button skip;

    /// <summary>Below the last child, which covers the screen, lie the scenes.</summary>
    protected override void Wake()
    {
        var children = Named("MovieCanvas").Children;
        scenes = [.. children.Take(children.Count - 1)];
        skip.Get<Text>().Content = Config.Dic["A01_BTN_034"];
    }

    protected override void Start()
    {
        skip.Clicked.On(this, StopMovie);
        Run(StartCutScene);
    }

    void IPressHandler.Press(PointerEvent e) => Clock.Scale = 2;
    void IPressHandler.Release(PointerEvent e) => Clock.Scale = 1;

    IEnumerator<Wait> StartCutScene()
    {
        for (current = 0; current < scenes.Count; current++)
        {
            ShowView(current);
            NextScene();
            yield return Wait.Seconds(SecondsPerLine * scenes[current].Children.Count);
        }
        StopMovie();
    }

    void ShowView(int number)
    {
        for (int i = 0; i < scenes.Count; i++) Views.Child(i).Active = scenes[i].Active = i == number;
    }

    /// <summary>Tells the lines of the current scene.</summary>
    public void NextScene() => Run(TellLines(scenes[current], Config.Dic[$"INTRO_DESC_{current + 1:0000}"]));

    static IEnumerator<Wait> TellLines(SceneObject scene, string text)
    {
        foreach (var line in scene.Children) line.Active = false;
        foreach (var line in scene.Children)
        {
            line.Get<Text>().Content = text;
            line.Active = true;
            var appearing = line.Get<TweenPlayer>();
            appearing.Restart();
            yield return Wait.Seconds(appearing.Length);
        }
    }

    /// <summary>Leaves nothing of the story, and lets the start go on.</summary>
    void StopMovie()
    {
        StopRoutines();
        Clock.Scale = 1;
        Get<Image>().Enabled = false;
        foreach (var scene in scenes) scene.Destroy();
        scenes.Clear();
        skip.Object.Destroy();
        App.Current.CollectGarbage(GCCollectionMode.Forced);
        SceneObject.Any<Intro>().IntroMovie_Close();
    }

    // --- Called by name only ---

    /// <summary>Tells the story again, from its beginning.</summary>
    public void StartMovie()
    {
        StopRoutines();
        Run(StartCutScene);
    }
}
