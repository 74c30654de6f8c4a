using System.Numerics;
using Xunit;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

public sealed class KitTests : IDisposable
{
    readonly App app = new();
    public void Dispose() => app.Dispose();

    void Run(float seconds, float step = 0.005f)
    {
        for (float t = 0; t < seconds; t += step) app.Frame(step);
    }

    [Fact]
    public void A_held_button_fires_ever_faster_and_once_more_on_release()
    {
        var button = new SceneObject("plus").Add<RepeatButton>();
        var times = new List<float>();
        button.OnRepeatClick.On(button, () => times.Add(app.Time.Now));
        app.Frame(0.005f);
        float start = app.Time.Now;
        button.Press(null);
        Run(0.7f);
        float due = 0;
        foreach (var (wait, i) in new[] { 0.2f, 0.165f, 0.13f, 0.095f, 0.06f, 0.025f }.Select((w, i) => (w, i)))
            Assert.Equal(due += wait, times[i] - start, 0.006f * (i + 1));

        button.Release(null);
        int before = times.Count;
        Run(0.3f);
        Assert.Equal(before, times.Count);
        button.Click(null);
        Assert.Equal(before + 1, times.Count);
    }

    [Theory]
    [InlineData(nameof(TweenFunctions.EaseQuadIn), 0.25f)]
    [InlineData(nameof(TweenFunctions.EaseQuadOut), 0.75f)]
    [InlineData(nameof(TweenFunctions.EaseQuadInOut), 0.5f)]
    [InlineData(nameof(TweenFunctions.EaseExpoIn), 0.03125f)]
    [InlineData(nameof(TweenFunctions.EaseExpoOut), 0.96875f)]
    [InlineData(nameof(TweenFunctions.EaseExpoInOut), 0.5f)]
    public void Easings_at_half_time(string name, float value) =>
        Assert.Equal(10 + 2 * value, (float)typeof(TweenFunctions).GetMethod(name)!.Invoke(null, [10f, 2f, 1f, 2f])!, 1e-4f);

    [Fact]
    public void Five_pages_go_round_for_ever()
    {
        var scroll = new SceneObject("canvas").Add<Canvas>().Object;
        var content = new SceneObject("content", scroll).Add<Image>().Object;
        for (int i = 0; i < 5; i++) new SceneObject($"page{i}", content).Add<Image>().Object.Rectangle.AnchoredPosition = new(100 * i, 0, 0);
        var pages = scroll.Add<SlowSwipeCircularScroll>();
        pages.content = content.Rectangle;
        var shown = new List<string>();
        pages.OnChangedPage.On(pages, p => shown.Add(p.Name));
        Run(0.1f);

        pages.ToNextPage(slide: false);
        pages.ToNextPage(slide: false);
        pages.ToPreviousPage(slide: false);
        Assert.Equal(["page2", "page3", "page2"], shown);
        pages.SetPage(9, slide: false);
        Assert.Equal(-content.Child(4).Rectangle.AnchoredPosition.X, content.Rectangle.AnchoredPosition.X);
    }

    [Fact]
    public void Pools_make_batches_take_back_once_and_by_themselves()
    {
        var template = SceneObject.NewTemplate("spark");
        var pools = new SceneObject("owner").Add<ObjectPoolManager>();
        pools.AddObjectPoolByAssetBundle("effects", template, 2);
        const string key = "effects:spark";

        var taken = Enumerable.Range(0, 3).Select(_ => pools.PopObject(key)).ToList();
        Assert.Equal(4, pools.container.ChildCount);
        Assert.All(taken, o => Assert.Equal((key, true, Vector3.Zero), (o.Name, o.Active, o.Position)));
        Assert.True(pools.PopObject("no such key") == null);

        pools.PushObject(key, taken[0]);
        pools.PushObject(key, taken[0]);
        Assert.True(ReferenceEquals(taken[0], pools.PopObject(key, lifetime: 1.5f)));
        Assert.False(ReferenceEquals(taken[0], pools.PopObject(key)));
        Run(1.4f, 0.1f);
        Assert.True(taken[0].Active);
        Run(0.3f, 0.1f);
        Assert.False(taken[0].Active);

        taken[0].Destroy();
        Assert.True(pools.PopObject(key) == null);
        Assert.True(pools.PopObject(key) != null);
    }

    [Fact]
    public void A_dialog_closes_before_it_acts_and_one_that_came_too_early_is_shown_later()
    {
        var canvas = new SceneObject("Canvas2").Add<Canvas>().Object;
        var modal = new SceneObject("Modal Panel", canvas);
        var dialogue = new SceneObject("Model Dialogue Panel", modal);
        SceneObject Part<T>(string name, SceneObject parent) where T : Component, new() => new SceneObject(name, parent).Add<T>().Object;
        var question = new SceneObject("Question Panel", dialogue);
        Part<Text>("Text", question);
        Part<Image>("Image", question);
        var buttons = new SceneObject("Button Panel", dialogue);
        foreach (string name in new[] { "Button1", "Button2", "Button3" }) Part<Text>("Text", Part<Button>(name, buttons));
        modal.Active = false;
        new SceneObject("dialogs").Add<ModalPanel>();

        var done = new List<string>();
        ModalPanelDetails Ask(string q, Action action) => new() { question = q, button1Details = new() { buttonTitle = "OK", action = action } };
        ModalPanel.Instance().NewChoice(Ask("first", () => ModalPanel.Instance().NewChoice(Ask("second", () => done.Add("second")))));
        ModalPanel.Instance().SetButton1(false);
        Assert.False(modal.Active);
        app.Frame(0.02f);
        Assert.True(modal.Active);
        Assert.False(dialogue.Need<Button>("Button Panel/Button1").IsInteractable);
        ModalPanel.Instance().SetButton1(true);
        Assert.False(dialogue.Need("Button Panel/Button2").Active);

        dialogue.Need<Button>("Button Panel/Button1").Press();
        Assert.True(modal.Active);
        Assert.Equal("second", dialogue.Need<Text>("Question Panel/Text").Content);
        dialogue.Need<Button>("Button Panel/Button1").Press();
        Assert.False(modal.Active);
        Assert.Equal(["second"], done);

        ModalPanel.Instance().Choice("third", () => done.Add("yes"), noEvent: null);
        Assert.True(dialogue.Need("Button Panel/Button2").Active);
        dialogue.Need<Button>("Button Panel/Button2").Press();
        Assert.False(modal.Active);
    }

    [Fact]
    public void A_tween_follows_the_curve_that_its_template_gives_and_a_clone_has_its_own()
    {
        var tween = GUITweenAttribute.Parse("Scale Custom 0 0 0 0 to 10 10 10 0 along 0 0, 0.5 1.2, 1 1", null);
        var clone = tween.Clone();
        Assert.Equal(12, clone.GetTweenVector3(1, duration: 2).X, 0.001f);
        Assert.NotSame(tween.easeCurve, clone.easeCurve);
    }

    [Fact]
    public void A_tween_that_plays_once_puts_its_element_back_and_leaves_the_colour()
    {
        var image = new SceneObject("card", new SceneObject("canvas").Add<Canvas>().Object).Add<Image>();
        image.Rectangle.AnchoredPosition = new(10, 0, 0);
        image.Object.Active = false;
        var tween = image.Object.Add<GUITween>();
        tween.attributes = [GUITweenAttribute.Parse("AnchoredPosition Linear 0 -20 0 0 to 0 40 0 0", null),
            GUITweenAttribute.Parse("ColorAlpha Linear 0 0 0 1 to 0 0 0 0", null)];
        image.Object.Active = true;
        Run(0.5f);
        Assert.Equal(10, image.Rectangle.AnchoredPosition.Y, 1f);
        Run(0.6f);
        Assert.Equal((new Vector3(10, 0, 0), false), (image.Rectangle.AnchoredPosition, tween.Enabled));
        Assert.InRange(image.Color.A, 0, 3);
    }

    [Theory]
    [InlineData(6, "<color=#74E521FF>x</color>")]
    [InlineData(7, "x")]
    public void A_colour_without_a_tag_leaves_the_text_as_it_is(int colorType, string text) =>
        Assert.Equal(text, ColorUtility.CoverColorToString(colorType, "x"));

    [Theory]
    [InlineData(2, 0.3f)]
    [InlineData(20, 0)]
    [InlineData(0.001f, 0.99f)]
    public void World_sounds_grow_fainter_with_the_way(float distance, float volume) =>
        Assert.Equal(volume, SoundController.Falloff(distance, 1), 0.01f);

    [Fact]
    public void Music_pauses_and_goes_on_and_a_burst_of_hits_is_heard_three_times()
    {
        var device = new Recorder();
        app.SoundDevice = device;
        app.AssetKinds.Add("sound", f => new SoundClip(f.Name, 100, 1, new short[int.Parse(f.Text) * 100]));
        app.AddBundle("sound_bgm", "sound", ("town", "10"), ("field", "5"));
        app.AddBundle("sound_sfx", "sound", ("sound_p_1_hit", "1"));
        var sound = SoundController.Instance;
        sound.PlayBgm("town", loop: true);
        Assert.Equal("", sound.PlayingBGMKey);
        sound.Initialize();

        sound.PlayBgm("town", loop: true);
        Run(3, 0.1f);
        sound.PauseBgm("town");
        sound.PlayBgm("field", loop: false);
        Run(5.5f, 0.1f);
        Assert.Equal("", sound.PlayingBGMKey);
        Assert.True(sound.ContainsPausedBgm("town"));
        device.Started.Clear();
        sound.ResumeBgm("town");
        Assert.Equal("town", sound.PlayingBGMKey);
        Assert.Equal(3, device.Started[^1].From, 0.2f);

        device.Started.Clear();
        for (int i = 0; i < 9; i++) sound.PlayPlayerSound("Sound_P_1_Hit");
        Assert.Equal(3, device.Started.Count);
    }

    [Fact]
    public void The_music_before_fades_out_while_the_next_one_fades_in()
    {
        app.AssetKinds.Add("sound", f => new SoundClip(f.Name, 100, 1, new short[int.Parse(f.Text) * 100]));
        app.AddBundle("sound_bgm", "sound", ("town", "10"), ("field", "5"));
        var sound = SoundController.Instance;
        sound.Initialize();
        sound.PlayBgm("town", loop: true);
        Run(1, 0.1f);
        sound.PlayBgm("field", loop: true);
        Run(0.1f, 0.05f);
        Assert.Equal(["field", "town"], Playing().Select(source => source.Clip.Name).Order());
        Assert.All(Playing(), source => Assert.InRange(source.Volume, 0.01f, 0.29f));
        Run(0.5f, 0.05f);
        Assert.Equal(("field", 0.3f), (Playing().Single().Clip.Name, Playing().Single().Volume));

        List<SoundSource> Playing() => sound.Object.GetInChildren<SoundSource>().FindAll(source => source.IsPlaying);
    }

    internal sealed class Recorder : ISoundDevice
    {
        public readonly List<(string Clip, float From)> Started = [];
        public int Play(SoundClip clip, float volume, bool loops, float fromSecond)
        {
            Started.Add((clip.Name, fromSecond));
            return Started.Count;
        }
        public void SetVolume(int voice, float volume) { }
        public void Stop(int voice) { }
    }
}
