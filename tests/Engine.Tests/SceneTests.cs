using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class SceneTests : IDisposable
{
    readonly Stage stage = new();
    Scenes Scenes => stage.App.Scenes;

    public SceneTests()
    {
        Scenes.Define("Start", _ => stage.Teller("start"));
        Scenes.Define("Town", _ =>
        {
            stage.Teller("town");
            stage.Teller("gate");
        });
        Scenes.Define("Broken", _ => { stage.Teller("half"); throw new InvalidOperationException("oops"); });
    }

    public void Dispose() => stage.Dispose();

    sealed class Traveller : Behaviour
    {
        public IEnumerator<Wait> Travel(string scene, Action<string> tell)
        {
            var load = App.Scenes.Load(scene);
            tell("asked");
            yield return load;
            tell(load.Error ?? $"in {App.Scenes.Active.Name}");
        }
    }

    [Fact]
    public void A_scene_stands_as_a_whole_before_it_wakes_and_the_old_one_is_gone_by_then()
    {
        Scenes.Load(0);
        stage.Frame();
        Assert.Equal(("start wakes, start shown", "Start", 0), (stage.Told(), Scenes.Active.Name, Scenes.Active.Index));

        var hero = stage.Teller("hero", SceneObject.Named("start"));
        hero.KeepAcrossScenes();
        var traveller = hero.Add<Traveller>();
        stage.When("town wakes", () => stage.Tell(SceneObject.Named("gate") != null && SceneObject.Named("start") == null ? "alone" : "not alone"));
        stage.Told();
        traveller.Run(traveller.Travel("Town", stage.Tell));
        stage.Frame(2);
        Assert.Equal("asked, start starts, hero starts, start frame, hero frame, start hidden, start ends, town wakes, alone, town shown, gate wakes, " +
            "gate shown, town starts, gate starts, hero frame, town frame, gate frame, in Town", stage.Told());

        traveller.Run(traveller.Travel("Town", stage.Tell));
        stage.Frame();
        Assert.Equal(
            "asked, hero frame, town frame, gate frame, town hidden, town ends, gate hidden, gate ends, town wakes, town shown, gate wakes, gate shown",
            stage.Told());
        Assert.Equal(0, Scenes.SecondsSinceLoad);
        Assert.Single(Scenes.Loaded);
    }

    [Theory]
    [InlineData("Nowhere", "there is no scene 'Nowhere'")]
    [InlineData("Broken", "the scene 'Broken' can't be built: oops")]
    public void A_scene_that_cannot_be_loaded_tells_the_one_who_waits_and_changes_nothing(string scene, string error)
    {
        Scenes.Load("Start");
        stage.Frame();
        var traveller = SceneObject.Named("start").Add<Traveller>();
        stage.Told();
        traveller.Run(traveller.Travel(scene, stage.Tell));
        stage.Frame(2);
        Assert.Equal($"asked, start starts, start frame, start frame, {error}", stage.Told());
        Assert.Equal("Start", Scenes.Active.Name);
        Assert.Single(stage.Logged);
    }

    [Fact]
    public void A_routine_unloads_its_own_scene_and_goes_on_to_its_next_wait()
    {
        Scenes.Load("Start");
        Scenes.Load("Town", added: true);
        stage.Frame();
        Assert.Equal(["Start", "Town"], Scenes.Loaded.Select(s => s.Name));
        Assert.Equal("Start", Scenes.Active.Name);
        stage.Told();

        IEnumerator<Wait> Leave()
        {
            var unload = Scenes.Unload(Scenes.Active);
            stage.Tell(SceneObject.Named("start") != null ? "still here" : "gone");
            yield return unload;
            stage.Tell("never");
        }
        SceneObject.Named("start").Add<Traveller>().Run(Leave());
        stage.When("start ends", () => stage.Teller("left behind"));
        stage.Frame(2);
        Assert.StartsWith("still here, start starts, town starts, gate starts, start frame, town frame, gate frame, start hidden, start ends, " +
            "left behind wakes, left behind shown, left behind hidden, left behind ends, town frame", stage.Told());
        Assert.True(Scenes.Active.Name == "Town" && SceneObject.Named("left behind") == null);

        Scenes.Unload("Town");
        Scenes.Unload("Town");
        stage.Frame();
        Assert.True(new SceneObject("somewhere").Scene == Scenes.Active && Scenes.Loaded.Count == 1);
    }
}
