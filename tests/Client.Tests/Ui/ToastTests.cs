using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.GameUI.ToastPosition;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class ToastTests : IDisposable
{
    const float TwoFrames = 2.1f / 60;

    readonly PlayedGame game = new();

    public ToastTests() => game.Seconds(4);

    public void Dispose() => game.Dispose();

    sealed record Shown(string Text, float From, float Y, float Height)
    {
        public float Until { get; set; }
    }

    /// <returns>the toasts in the order in which they came.</returns>
    List<Shown> Watch(float seconds)
    {
        List<Shown> shown = [];
        for (float start = Clock.Now; Clock.Now < start + seconds;)
        {
            game.Frame();
            foreach (var toast in Hud("Toast Panel").Children.Concat(Ui.MainCanvas.Children)
                .Where(o => o.Active && o.Name.StartsWith("gui_toast:", StringComparison.Ordinal)))
            {
                string text = toast.GetInChildren<Text>()[0].Content;
                if (!shown.Exists(known => known.Text == text))
                    shown.Add(new(text, Clock.Now - start, toast.Rectangle.AnchoredPosition.Y, toast.Rectangle.Height));
                shown.Find(known => known.Text == text).Until = Clock.Now - start;
            }
        }
        return shown;
    }

    /// <summary>What a veteran has had all along comes in several steps: his costume, his mount, his trophies.</summary>
    [Fact]
    public void Coming_into_play_or_back_after_a_lost_link_is_no_gain_of_battle_power()
    {
        using var veteran = Veteran();
        int told = 0;
        foreach (var enter in (Action[])[() => veteran.Restart(), veteran.CutLinkInTown, veteran.Reenter])
        {
            enter();
            veteran.Frame(20);
            told += Hud("Toast Panel").Children.Count(toast => toast is { Active: true, Name: "gui_toast:Toast05" });
        }
        Assert.Equal(0, told);
    }

    [Fact]
    public void While_a_film_is_on_only_the_story_speaks()
    {
        Ui.SwitchUICamera1(false);
        Ui.DisplayToastMessage("120", ToastType.BattlePower, Bottom);
        Ui.DisplayToastMessage("A hollow in the ash", ToastType.Story, Bottom);
        Assert.Equal(["A hollow in the ash"], Watch(1).Select(toast => toast.Text));
    }

    [Fact]
    public void A_new_battle_power_waits_until_a_new_feature_has_been_shown()
    {
        Hud("PanelMenuActivation").Get<MenuActivationControl>().OpenMenuActivationAlert("Friends", "You have some", null, null, skillOpen: true);
        Ui.DisplayToastMessage("120", ToastType.BattlePower, BattlePower);
        var told = Watch(8)[0]; // its number grows
        Assert.False(IsShown("PanelMenuActivation/MenuActivationAlert"));
        Assert.InRange(told.From, 5, 7);
    }

    [Fact]
    public void A_burst_of_ten_stacks_up_and_the_rest_waits_a_second()
    {
        for (int i = 0; i < 12; i++) Ui.OnDisplayMessage($"{i}");
        Assert.Empty(Toasts);
        var shown = Watch(5);
        Assert.Equal(Enumerable.Range(0, 12).Select(i => $"{i}"), shown.Select(toast => toast.Text));
        for (int i = 0; i < 12; i++)
        {
            float pause = i == 10 ? 1 : 0.15f;
            Assert.Equal(-(i % 10) * shown[i].Height, shown[i].Y);
            Assert.Equal(1.2f, shown[i].Until - shown[i].From, TwoFrames);
            if (i > 0) Assert.InRange(shown[i].From - shown[i - 1].From, pause - 0.001f, pause + TwoFrames);
        }
    }

    [Theory]
    [InlineData("There isn't enough room in your bag for this reward.")]
    [InlineData("가방에 보상을 담을 빈칸이 부족합니다.")]
    public void A_servers_words_last_as_long_in_Korean_as_in_English(string words)
    {
        Ui.TellAtLength(words);
        Assert.InRange(Watch(5).Single().Until, 2.5f, 3.5f);
    }

    [Fact]
    public void Each_place_has_its_own_queue_and_direction_and_none_covers_another()
    {
        foreach (var place in new[] { Top, Center, Bottom, Center2 })
            for (int i = 1; i <= 2; i++) Ui.DisplayToastMessage($"{place} {i}", 1, place);
        var shown = Watch(1);
        float height = shown[1].Height;
        Assert.Equal([270, 0, -270, -height, 270 - shown[0].Height, -2 * height, height - 270, -3 * height], shown.Select(toast => MathF.Round(toast.Y)));
        Assert.Single(shown.Take(4).DistinctBy(toast => toast.From));
    }

    [Fact]
    public void Notices_of_all_kinds_cover_neither_each_other_nor_a_button()
    {
        ModeResults.OpenTrainingFailPopup(1, 2, 3, "");
        var ok = Hud("PanelPopupTrainingFail").GetInChildren<Button>().Single();
        game.Frame(2);
        for (int i = 0; i < 2; i++) GainBanners.ShowGainMessage(null, "Achievement", $"{i}", seconds: 2);
        for (int i = 0; i < 6; i++) Ui.OnDisplayMessage($"News {i}");
        Ui.DisplayToastMessage("2,0", ToastType.SetOption, BattlePower);
        Ui.DisplayToastMessage("-1200", ToastType.BattlePower, BattlePower);
        int most = 0;
        for (int frame = 0; frame < 70; frame++)
        {
            game.Frame();
            var toasts = Hud("Toast Panel").Children.Where(o => o.Active && o.Name.StartsWith("gui_toast:", StringComparison.Ordinal)).Select(o => o.Child(0));
            var banners = Ui.MainCanvas.Children.Where(o => o.Name.StartsWith("GainMsg", StringComparison.Ordinal));
            Area[] seen = [.. toasts.Concat(banners).Append(ok.Object).Select(o => OnScreen(o.Rectangle))];
            for (int i = 0; i < seen.Length; i++)
                for (int other = 0; other < i; other++)
                    Assert.True(seen[i].Overlap(seen[other]) is { Width: < 1 } or { Height: < 1 }, $"Frame {frame}: {seen[i]} covers {seen[other]}");
            most = Math.Max(most, seen.Length);
        }
        Assert.Equal(11, most);
    }

    [Fact]
    public void Notices_that_stand_already_clear_the_button_of_a_window_that_opens()
    {
        Ui.DisplayToastMessage("-1200", ToastType.BattlePower, BattlePower);
        for (int i = 0; i < 6; i++) Ui.OnDisplayMessage($"News {i}");
        game.Seconds(0.8f);
        ModeResults.OpenTrainingFailPopup(1, 2, 3, "");
        game.Frame(3);
        var ok = OnScreen(Hud("PanelPopupTrainingFail").GetInChildren<Button>().Single().Rectangle);
        var standing = Hud("Toast Panel").Children.Where(o => o.Active && o.Name.StartsWith("gui_toast:", StringComparison.Ordinal)).ToArray();
        Assert.NotEmpty(standing);
        Assert.DoesNotContain(standing, notice => OnScreen(notice.Child(0).Rectangle).Overlap(ok) is { Width: > 1, Height: > 1 });
    }

    [Fact]
    public void A_full_column_covers_nothing_that_a_fighting_hero_reaches_for()
    {
        using var veteran = Veteran();
        veteran.Seconds(4);
        for (int i = 0; i < 12; i++) Ui.OnDisplayMessage($"The {i}th notice is as long as most of them are");
        for (int i = 0; i < 6; i++) Ui.DisplayToastMessage($"EXP +{i}00", ToastType.Exp, Center2);
        for (int i = 0; i < 9; i++) Ui.DisplayToastMessage($"Silver Ore x{i}", 1, Top);
        Ui.DisplayToastMessage("1,2", ToastType.SetOption, BattlePower);
        HashSet<string> told = [];
        for (int frame = 0; frame < 300; frame++)
        {
            veteran.Frame();
            SceneObject[] notices = [.. Hud("Toast Panel").Children.Concat(Ui.MainCanvas.Children)
                .Where(o => o.Active && o.Name.StartsWith("gui_toast:", StringComparison.Ordinal)).Select(o => o.Child(0))];
            (SceneObject Object, Area Area)[] seen = [.. notices.Concat(ButtonsOfHud()).Select(o => (o, Filled(o.Rectangle)))];
            for (int i = 0; i < notices.Length; i++)
                for (int other = i + 1; other < seen.Length; other++)
                    Assert.True(seen[i].Area.Overlap(seen[other].Area) is { Width: < 1 } or { Height: < 1 }, $"Frame {frame}: {seen[i]} covers {seen[other]}");
            told.UnionWith(notices.Select(notice => notice.GetInChildren<Text>()[0].Content));
        }
        Assert.Equal(28, told.Count);
    }

    /// <summary>What a great foe is about to do asks for a skill, or for a way around him.</summary>
    [Fact]
    public void What_the_story_says_in_a_fight_covers_neither_buttons_nor_those_who_fight()
    {
        const int snatch = 9;
        using var hunter = StoryGame.At(snatch);
        Press(StoryPlayer.Line);
        hunter.Until(() => IsShown("PanelGame/Target"), seconds: 60);
        foreach (string words in (string[])["STORY_TXT_005_HAND", "STORY_TXT_009", "STORY_TXT_018"])
        {
            Ui.DisplayToastMessage(Say(words), ToastType.Story, Bottom);
            hunter.Seconds(0.5f);
            var plate = OnScreen(Hud("Toast Panel").Children.Single(o => o.Active && o.Name == "gui_toast:Toast07").Child(0).Rectangle);
            Assert.All(ButtonsOfHud(), button => Assert.False(plate.Overlap(OnScreen(button.Rectangle)) is { Width: > 1, Height: > 1 }, $"{words} covers {button}"));
            var feet = Camera.Main.ToScreen(PlayedGame.Player.Position);
            Assert.True(plate.Top <= feet.Y, $"{words}: {plate}, and the hero stands at {feet}");
            hunter.Seconds(6);
        }
    }

    static IEnumerable<SceneObject> ButtonsOfHud() => Ui.MainCanvas.GetInChildren<Control>()
        .Where(control => control is Button or Toggle && control.IsRunning && !control.IsBackdrop && control.Object.GetInParents<Mask>() == null)
        .Select(control => control.Object);

    /// <summary>A text may have more room than it fills.</summary>
    static Area Filled(Rectangle body) =>
        OnScreen(body) is var area && body.Object.Get<Text>() is var text && text != null ? area with { Width = text.PreferredWidth * body.Canvas.Scale } : area;

    static Area OnScreen(Rectangle rectangle)
    {
        var (from, to) = (rectangle.ToScreen(new(rectangle.Area.X, rectangle.Area.Y)), rectangle.ToScreen(new(rectangle.Area.Right, rectangle.Area.Top)));
        return new(from.X, from.Y, to.X - from.X, to.Y - from.Y);
    }

    [Fact]
    public void A_long_text_breaks_into_lines_and_the_next_toast_keeps_clear_of_it()
    {
        string tale = string.Join(' ', Enumerable.Repeat("The way to the harbor is long and the night is cold.", 4));
        foreach (string text in (string[])["before", tale, "after"]) Ui.OnDisplayMessage(text);
        var shown = Watch(1);
        Assert.InRange(shown[1].Height, 1.5f * shown[0].Height, 3 * shown[0].Height);
        foreach (var (upper, lower) in shown.Zip(shown.Skip(1))) Assert.Equal(upper.Y - upper.Height / 2, lower.Y + lower.Height / 2, 0.01f);
        var words = Hud("Toast Panel").GetInChildren<Text>().Single(text => text.Content == tale);
        Assert.InRange(words.Rectangle.Width, 900, 1100);
        Assert.True(words.PreferredHeight <= words.Object.Parent.Rectangle.Height, "the lines stand outside their plate");

        game.Seconds(2);
        for (int i = 0; i < 3; i++) Ui.OnDisplayMessage($"{i}");
        Assert.All(Watch(1), toast => Assert.Equal(shown[0].Height, toast.Height));
    }

    [Fact]
    public void Experience_stays_behind_the_hud_for_a_second_and_counts_in_its_burst()
    {
        Ui.DisplayToastMessage("exp", ToastType.Exp, Center);
        Ui.OnDisplayMessage("news");
        var shown = Watch(0.5f);
        Assert.StartsWith("gui_toast:", Ui.MainCanvas.Child(0).Name);
        Assert.Equal([-shown[0].Height, -shown[1].Height], shown.Select(toast => toast.Y));
        Assert.Equal(0.5f, Watch(1).Find(toast => toast.Text == "exp").Until, TwoFrames);
    }

    [Fact]
    public void A_cleared_queue_leaves_what_is_on_the_screen()
    {
        // The type has no look of its own.
        for (int i = 0; i < 5; i++) Ui.DisplayToastMessage($"{i}", 3, Center);
        game.Seconds(0.25f);
        Ui.ClearToastQueue(Center);
        Assert.Equal(["0", "1"], Watch(3).Select(toast => toast.Text));
    }
}
