using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class TweenTests : IDisposable
{
    readonly UiStage stage = new();
    public void Dispose() => stage.Dispose();

    [Fact]
    public void Values_go_from_what_they_are_to_the_goal_and_end_with_their_target()
    {
        var box = stage.Box("Box", 0, 0, 10, 10);
        int done = 0;
        Tween.MoveLocal(box, new(100, 0, 0), 1).With(Ease.Linear).Then(() => done++);
        Tween.Punch(box, new(0.5f), 0.5f, vibrations: 1);
        Tween.Fade(box.Get<Image>(), 0, 1).After(0.5f).With(Ease.Linear);
        box.LocalPosition = new(50, 0, 0);
        for (int i = 0; i < 5; i++) stage.Frame(0.1f);
        Assert.Equal((75, 1, 0), (MathF.Round(box.LocalPosition.X), box.LocalScale.X, done));
        for (int i = 0; i < 6; i++) stage.Frame(0.1f);
        Assert.Equal((100, 1), (box.LocalPosition.X, done));
        Assert.Equal(0.4f, box.Get<Image>().Alpha, 0.02f);

        Tween.MoveLocal(box, default, 1).Then(() => done++);
        box.Destroy();
        for (int i = 0; i < 20; i++) stage.Frame(0.1f);
        Assert.Equal(1, done);
        Assert.Equal("", stage.TakeTold());
    }

    [Fact]
    public void A_templates_tween_starts_when_shown_and_plays_again_and_back()
    {
        var template = SceneObject.NewTemplate("Panel");
        template.Add<Image>();
        var player = template.Add<TweenPlayer>();
        (player.Kind, player.To, player.IsFrom, player.Seconds, player.Ease, player.Id, player.IgnoresScale) =
            (TweenKind.Move, new(0, -100, 0), true, 1, Ease.Linear, "enter", true);
        stage.App.Time.Scale = 0;
        var panel = template.Copy(stage.Canvas);
        float Y() => MathF.Round(panel.Rectangle.AnchoredPosition.Y);

        Assert.Equal(-100, Y());
        for (int i = 0; i < 5; i++) stage.Frame(0.1f);
        Assert.Equal(-50, Y());
        stage.App.Tweens.Pause(panel);
        stage.Frame(0.1f);
        Assert.Equal(-50, Y());
        panel.Get<TweenPlayer>().Resume();
        for (int i = 0; i < 6; i++) stage.Frame(0.1f);
        Assert.Equal(0, Y());
        panel.Get<TweenPlayer>().PlayBackwards();
        for (int i = 0; i < 4; i++) stage.Frame(0.1f);
        Assert.Equal(-40, Y());
        stage.App.Tweens.Restart("enter");
        Assert.Equal(-100, Y());
        panel.Active = false;
        stage.Frame(0.1f);
        panel.Active = true;
        stage.Frame(0.1f);
        Assert.Equal(-90, Y());
    }
}
