/*
 * Shows combat texts over points of a small test ground and checks their look, place and reuse.
 * The tests call DisplayHUDText, which hands back the scene object that it shows, then let frames
 * pass and read the words, position or opacity from that object. Words finds the text inside such
 * an object. The ground is made anew for each test and disposed of after it, so no text of one
 * test is seen by another.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

public sealed class CombatTextTests : IDisposable
{
    readonly PlayGround ground = new();

    public void Dispose() => ground.Dispose();

    static GameUI Ui => GameUI.Inst;
    SceneObject Panel => ground.Hud.Find("PanelHUD");

    static string[] Lines(SceneObject panel) => [.. panel.GetInChildren<Text>().Select(line => line.Content)];
    static Text Words(SceneObject shown) => shown.Find<Text>("TweenObject/DamageText");

    /// <summary>
    /// Without a kind the text looks like a plain hit. Where a word is given, its entry in the
    /// dictionary is shown in place of the number 12.
    /// </summary>
    [Theory]
    [InlineData(null, "AttackText", null, 255, 255, 255)]
    [InlineData("ATTACKED", "AttackText", null, 255, 0, 0)]
    [InlineData("CRITICAL", "CriticalText", null, 15, 213, 255)]
    [InlineData("EVASION", "EvasionText", "A02_TXT_017", 255, 174, 0)]
    [InlineData("BLOCK", "AttackText", "A02_TXT_018", 15, 213, 255)]
    public void Each_kind_of_hit_has_its_look(string kind, string pool, string word, byte red, byte green, byte blue)
    {
        var shown = Ui.Overheads.DisplayHUDText(default, kind, "12");
        Assert.Equal(($"gui_game:{pool}", word == null ? "12" : Config.Dic[word]), (shown.Name, Words(shown).Content));
        Assert.Equal(new(red, green, blue), Words(shown).Get<Gradient>().EndColor);
    }

    [Fact]
    public void A_text_starts_over_the_head_and_is_used_again_after_a_second()
    {
        // With the camera's own behaviour off the view holds still, so places on the screen can be
        // compared between frames.
        ground.Camera.Enabled = false;
        var shown = Ui.Overheads.DisplayHUDText(default, "ATTACK", "12");
        var start = Words(shown).Position;
        Assert.Equal(ground.Eye.ToScreen(new(0, 2.3f, 0)).Y, Words(shown).Rectangle.ToScreen(default).Y, 0.1f);
        // 62 frames run just past the life of a text.
        ground.Frame(62);
        Assert.False(shown.Active);

        // The very same object comes back, so its place and opacity must have been set back to the
        // start.
        Assert.Same(shown, Ui.Overheads.DisplayHUDText(default, "ATTACK", "13"));
        Assert.Equal((start, 1), (Words(shown).Position, shown.Get<CanvasGroup>().Alpha));
        // The text before is still showing, so this one has to begin higher.
        Assert.True(Words(Ui.Overheads.DisplayHUDText(default, "BLOCK", "")).Position.Y > start.Y);
    }

    [Fact]
    public void Numbers_of_one_moment_part_and_later_ones_follow_below()
    {
        ground.Camera.Enabled = false;
        SceneObject[] together = [.. Enumerable.Range(0, 5).Select(_ => Ui.Overheads.DisplayHUDText(default, "ATTACK", "1234"))];
        ground.Frame(18);
        // In order from left to right, so that only neighbours need comparing. With a width of 50,
        // each must be more than 45 from the next.
        float[] places = [.. together.Select(shown => Words(shown).Rectangle.ToScreen(default).X).Order()];
        float width = Words(together[0]).PreferredWidth;
        Assert.All(places.Zip(places[1..]), pair => Assert.True(pair.Second - pair.First > width * 0.9f, "Two numbers cover each other"));

        ground.Frame(12);
        var later = Ui.Overheads.DisplayHUDText(default, "ATTACK", "1234");
        // After 30 frames in all the first text has risen by more than a line, which leaves room
        // for the later one below it.
        Assert.True(Words(together[0]).Position.Y - Words(later).Position.Y > Words(later).FontSize);
    }

    [Fact]
    public void Numbers_of_one_sweep_stay_over_those_who_were_hit()
    {
        ground.Camera.Enabled = false;
        // Five targets from 8 to the left to 8 to the right, 4 apart along the camera's own right,
        // so that they stand side by side on the screen.
        SceneObject[] texts = [.. Enumerable.Range(-2, 5).Select(i => Ui.Overheads.DisplayHUDText(4 * i * ground.Eye.Object.Right, "ATTACK", "1234"))];
        float[] places = [.. texts.Select(shown => Words(shown).Position.X)];
        ground.Frame(18);
        // Texts that don't cover each other must not be pushed aside at all.
        Assert.Equal(places, texts.Select(shown => Words(shown).Position.X));
    }

    [Fact]
    public void Nothing_shows_for_what_is_behind_the_camera_or_without_one()
    {
        Assert.Null(Ui.Overheads.DisplayHUDText(ground.Eye.Position - 10 * ground.Eye.Object.Forward, "ATTACK", "12"));
        ground.Eye.Object.Destroy();
        Assert.Null(Ui.Overheads.DisplayHUDText(default, "ATTACK", "12"));
    }

    [Fact]
    public void Texts_that_went_with_their_scene_never_come_back()
    {
        Ui.Overheads.CreateHUD(12);
        for (int i = 0; i < 5; i++) Ui.Overheads.DisplayHUDText(default, "CRITICAL", "12");
        // The five are cleared while still running. The frames below outlast their time, after
        // which none of them may be handed out again.
        Ui.Overheads.ClearHUDs();
        Assert.Equal(0, Panel.ChildCount);
        ground.Frame(62);
        Assert.Equal("13", Words(Ui.Overheads.DisplayHUDText(default, "CRITICAL", "13")).Content);
    }
}
