/*
 * Plays a user at toggles, buttons, sliders, scroll bars and input fields, and checks which events
 * come, in which order and with which values. Handlers write into stage.Told; TakeTold returns the
 * entries joined by spaces and empties the list, so each expectation covers only what happened
 * since the one before. Presses, moves and keys go through the stage, while raw input added to
 * App.Input takes effect with the next frame. MakeToggles and MakeField build the controls that
 * several tests share.
 */
using System.Numerics;
using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class ControlTests : IDisposable
{
    readonly UiStage stage = new();
    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Its private methods are reached by name through TemplateCall. They write into a list that
    /// belongs to the app, which the test reads at the end.
    /// </summary>
    sealed class Shop : Behaviour
    {
        void Open(int tab) => App.Part<List<string>>().Add($"tab {tab}");
        void Switch(bool isOn) => App.Part<List<string>>().Add($"switch {isOn}");
    }

    /// <summary>
    /// Resolves the object part of a call: "." is the template's root, and another name is a path
    /// below it. An unknown name gives null, which TemplateCall.Read answers with a
    /// FormatException.
    /// </summary>
    sealed class References(SceneObject root) : IReferences
    {
        public object Find(Type type, string name) => name == "." ? root : root.Find(name);
    }

    Toggle[] MakeToggles(int count)
    {
        var group = stage.Canvas.Add<ToggleGroup>();
        var toggles = new Toggle[count];
        for (int i = 0; i < count; i++)
        {
            var toggle = toggles[i] = stage.Box<Toggle>($"T{i}", i * 100, 0, 90, 90);
            toggle.Group = group;
            // An entry holds the toggle, + or -, and then the toggles that are on while the
            // handler runs: "T0-T1" means T0 went off when T1 was already on. The handler reads
            // the whole array, so no event may come before the loop has filled it.
            toggle.Changed.On(toggle,
                isOn => stage.Told.Add($"{toggle.Name}{(isOn ? "+" : "-")}{string.Concat(toggles.Where(t => t.IsOn).Select(t => t.Name))}"));
        }
        return toggles;
    }

    [Fact]
    public void Toggles_tell_each_real_change_in_the_order_of_their_group()
    {
        var t = MakeToggles(3);
        void Expect(string told, Action act)
        {
            act();
            Assert.Equal(told, stage.TakeTold());
        }

        Expect("T0+T0", () => t[0].IsOn = true);
        Expect("", () => t[0].IsOn = true);
        // Both states are switched before anyone is told, and the one that goes off is told first.
        Expect("T0-T1 T1+T1", () => t[1].IsOn = true);
        Expect("", () => t[2].SetSilently(true));
        // A silent change still switches the others of the group off; only the events are left
        // out.
        Assert.Equal((t[2], false), (t[0].Group.On, t[1].IsOn));

        // The player can't leave the group without any; code can.
        Expect("", () => stage.Click(t[2].Object));
        // Code may leave the group empty even while AllowsNone is false.
        Expect("T2-", () => t[2].IsOn = false);
        Expect("T0+T0", () => stage.Click(t[0].Object));
        t[0].Group.AllowsNone = true;
        Expect("T0-", () => stage.Click(t[0].Object));

        // Code may use what the player can't, and what is hidden stands outside.
        t[1].IsInteractable = false;
        Expect("", () => stage.Click(t[1].Object));
        Expect("T1+T1", () => t[1].IsOn = true);
        t[2].Object.Active = false;
        // A hidden toggle neither switches the others off nor is switched off by them: T2 stays on
        // beside T1, and later beside T0.
        Expect("T2+T1T2", () => t[2].IsOn = true);
        Expect("T1-T0T2 T0+T0T2", () => t[0].IsOn = true);
        t[0].Object.Destroy();
        // T2 is still on, but it is hidden and so is not the group's choice.
        Assert.True(t[1].Group.On == null);
    }

    [Fact]
    public void Handlers_may_switch_toggles_of_the_same_group()
    {
        var t = MakeToggles(3);
        t[0].IsOn = true;
        stage.TakeTold();
        // Runs after the handler that writes the entry, as it was added later. When T1 goes on, T0
        // is told off; this switches T2 on, which tells T1 off and T2 on. The outer change then
        // finds T1 off again and no longer tells that it went on.
        t[0].Changed.On(stage.Canvas, isOn =>
        {
            if (!isOn) t[2].IsOn = true;
        });
        t[1].IsOn = true;
        Assert.Equal("T0-T1 T1-T2 T2+T2", stage.TakeTold());
    }

    [Fact]
    public void A_templates_calls_survive_clearing_and_lead_into_the_copy()
    {
        var template = SceneObject.NewTemplate("Shop");
        template.Add<Shop>();
        var inner = new SceneObject("Tab", template).Add<Button>();
        // The text is the object ".", a dot, the method and its argument. "..Switch" below names
        // no argument and is handed the new value of the toggle.
        inner.ClickCalls = [TemplateCall.Read("..Open(4)", new References(template))];
        var toggle = new SceneObject("Switch", template).Add<Toggle>();
        toggle.ChangeCalls = [TemplateCall.Read("..Switch", new References(template))];
        // Makes no call on the template: the list read at the end has no "switch True". The copy
        // takes the state over.
        toggle.IsOn = true;
        Assert.Throws<FormatException>(() => TemplateCall.Read("Nobody.Open", new References(template)));

        var copy = template.Copy(stage.Canvas);
        var button = copy.Find<Button>("Tab");
        button.Clicked.On(button, () => stage.Told.Add("code"));
        // Removes the handler added by code, so "code" is not told, while the calls from the
        // template stay.
        button.Clicked.Clear();
        button.Press();
        Assert.True(copy.Need<Toggle>("Switch").IsOn);
        copy.Need<Toggle>("Switch").IsOn = false;
        Assert.Equal(["tab 4", "switch False"], stage.App.Part<List<string>>());
        Assert.Equal("", stage.TakeTold());
    }

    [Fact]
    public void Sliders_and_scroll_bars_follow_the_finger_and_keep_their_range()
    {
        var slider = stage.Box<Slider>("Slider", 100, 100, 400, 40);
        var handle = stage.Box("Handle", 0, 0, 20, 40, slider.Object).Rectangle;
        // With the pivot in the middle of its width, the handle's position is its centre, which
        // reaches 500 at the greatest value.
        handle.Pivot = new(0.5f, 0);
        (slider.Handle, slider.Max, slider.IsWhole) = (handle, 10, true);
        slider.Changed.On(slider, v => stage.Told.Add($"{v}"));
        // Whole values are rounded, 4.4 to 4, and 25 is held to the maximum of 10.
        slider.Value = 4.4f;
        slider.Value = 25;
        slider.SetSilently(0);
        Assert.Equal("4 10", stage.TakeTold());
        // The press lands so near the left end that the value stays 0 and nothing is told. The
        // first move brings about 110 of 400, or 2.75, which rounds to 3.
        stage.Press(new(102, 110));
        stage.Move(new(110, 0));
        stage.Move(new(900, 0));
        stage.Lift();
        Assert.Equal("3 10", stage.TakeTold());
        Assert.Equal(500, handle.Object.Position.X);
        slider.IsInteractable = false;
        stage.Click(slider.Object);
        Assert.Equal(10, slider.Value);

        var bar = stage.Box<ScrollBar>("Bar", 600, 100, 20, 400);
        (bar.Direction, bar.Length) = (Axis.Vertical, 0.5f);
        bar.Value = 1.5f;
        Assert.Equal(1, bar.Value);
        stage.Press(new(610, 350));
        // The middle of the bar's part goes to the finger. The part is 200 of 400 long and so has
        // 200 to travel: (350 - 100 - 100) / 200 = 0.75.
        Assert.Equal(0.75f, bar.Value);
    }

    InputField MakeField()
    {
        var field = stage.Box<InputField>("Field", 100, 100, 300, 40);
        field.Text = new SceneObject("Text", field.Object).Add<Text>();
        field.Text.Alignment = Alignment.Left;
        field.Text.Rectangle.Fill();
        field.Placeholder = new SceneObject("Placeholder", field.Object);
        field.Changed.On(field, text => stage.Told.Add($"'{text}'"));
        field.Ended.On(field, text => stage.Told.Add($"end '{text}'"));
        return field;
    }

    /// <summary>
    /// A limit of 0 means none. Line breaks are dropped, while "&lt;b&gt;" stays as plain text. The
    /// emoji takes two UTF-16 units, so beside "a" it doesn't fit into 2 and is left out whole. A
    /// minus is taken only in front and a decimal point only once; characters that are refused
    /// don't use up the limit, as "-12-345" shows.
    /// </summary>
    [Theory]
    [InlineData(InputContent.Any, 0, "a한\n<b>", "a한<b>")]
    [InlineData(InputContent.Any, 3, "abcdef", "abc")]
    [InlineData(InputContent.Any, 2, "a😀", "a")]
    [InlineData(InputContent.Integer, 0, "1-2.5x7", "1257")]
    [InlineData(InputContent.Integer, 4, "-12-345", "-123")]
    [InlineData(InputContent.Decimal, 0, "-1.2.5", "-1.25")]
    public void A_field_takes_only_what_fits(InputContent kind, int limit, string typed, string kept)
    {
        var field = MakeField();
        (field.Kind, field.Limit) = (kind, limit);
        // Typing reaches only the field that has the focus.
        field.Focus();
        stage.Type(typed);
        Assert.Equal(kept, field.Content);
    }

    [Fact]
    public void Writing_selecting_and_ending()
    {
        var field = MakeField();
        void Expect(string told, Action act)
        {
            act();
            Assert.Equal(told, stage.TakeTold());
        }

        Expect("", () => stage.Type("lost"));
        Expect("'ab'", () =>
        {
            stage.Click(field.Object);
            stage.Type("ab");
        });
        Assert.Equal((true, false), (field.IsFocused, field.Placeholder.Active));
        Expect("'axb'", () =>
        {
            stage.Keys(Key.Left);
            stage.Type("x");
        });
        Expect("'xb'", () => stage.Keys(Key.Home, Key.Delete));
        // Control counts as held for the keys after it in the same call: this selects all and cuts
        // "xb", which the next step pastes twice.
        Expect("''", () => stage.Keys(Key.Control, Key.A, Key.X));
        Expect("'xb' 'xbxb'", () => stage.Keys(Key.Control, Key.V, Key.V));
        Expect("'x!b'", () =>
        {
            // Replaces the two characters from 1 up to 3, so "xbxb" becomes "x!b".
            field.Selection = (1, 3);
            stage.Type("!");
        });
        Expect("end 'x!b'", () => stage.Keys(Key.Enter));
        Expect("", () => stage.Type("?"));

        // Setting the text in its own event tells again, and the end comes once, wherever the player goes.
        field.Changed.On(stage.Canvas, text => field.Content = text.ToUpperInvariant());
        // Null becomes empty text before handlers see it, or ToUpperInvariant would throw. Setting
        // "Q" inside the event for "q" tells a second time; setting "Q" again is no change, which
        // ends the recursion.
        Expect("'' 'q' 'Q'", () =>
        {
            field.Content = null;
            field.Focus();
            stage.Type("q");
        });
        Expect("end 'Q'", () => stage.Press(new Vector2(900, 900)));
        field.Focus();
        stage.App.Input.Add(new(InputKind.Back));
        Expect("end 'Q'", () => stage.Frame());
        // The field uses up the back press, so nothing else reacts to it.
        Assert.False(stage.App.Input.IsBackPressed);
        // A locked field can have the focus and tells its end, but takes no text.
        field.IsLocked = true;
        Expect("end 'Q'", () =>
        {
            field.Focus();
            stage.Type("locked");
            field.Object.Active = false;
        });
    }

    [Fact]
    public void What_is_being_composed_shows_at_the_caret_and_is_written_once()
    {
        var field = MakeField();
        (field.Content, field.Limit) = ("ab", 4);
        field.Focus();
        field.Selection = (1, 1);
        stage.TakeTold();

        Compose("ㅇ", "요");
        // Only the displayed text holds the composed part. Content stays "ab" and nothing is told.
        Assert.Equal(("ab", "a요b", ""), (field.Content, field.Text.Content, stage.TakeTold()));
        Compose("");
        stage.Type("요");
        Compose("이");
        // Leaving the field writes what is still being composed, before the end is told.
        stage.Press(new Vector2(900, 900));
        Assert.Equal(("a요이b", "'a요b' 'a요이b' end 'a요이b'"), (field.Text.Content, stage.TakeTold()));

        // There is no more room, unless it takes the place of something.
        field.Focus();
        field.Selection = (4, 4);
        Compose("ㅇ");
        Assert.Equal("a요이b", field.Text.Content);
        field.Selection = (0, 4);
        Compose("ㅇ");
        // Composing over a selection removes the selected text from Content at once, which makes
        // room under the limit of 4.
        Assert.Equal(("", "ㅇ"), (field.Content, field.Text.Content));

        void Compose(params string[] steps)
        {
            foreach (string step in steps) stage.App.Input.Add(new(InputKind.Composing, Text: step));
            stage.Frame();
        }
    }

    [Fact]
    public void A_long_line_moves_along_with_the_caret_and_rests_at_its_beginning()
    {
        var field = MakeField();
        field.Text.Wraps = false;
        field.Focus();
        stage.Type(new('W', 100));
        float letter = field.Text.PlaceOf(1).X - field.Text.PlaceOf(0).X;

        Assert.InRange(PlaceOf(100), 400 - letter, 400);
        // The line slides back as it gets shorter, so the caret stays at the right edge, 400,
        // instead of wandering left.
        stage.Keys([.. Enumerable.Repeat(Key.Backspace, 50)]);
        Assert.InRange(PlaceOf(50), 400 - letter, 400);
        stage.Keys(Key.Home);
        Assert.InRange(PlaceOf(0), 100, 100 + letter);
        // Once the field has ended it shows the beginning again, although the caret was last at
        // the end.
        stage.Keys(Key.End, Key.Enter);
        Assert.Equal(100, PlaceOf(0), 0.1f);

        float PlaceOf(int place) => field.Text.Rectangle.ToScreen(field.Text.PlaceOf(place)).X;
    }

    [Fact]
    public void Two_clicks_take_a_word_and_three_take_all()
    {
        var field = MakeField();
        field.Content = "mm 한국어, ok";
        var word = new Vector2(100 + field.Text.PlaceOf(4).X - field.Text.PlaceOf(0).X, 120);

        // Each number is the pause after a click. Clicks 0.1 seconds apart add up: caret at 4,
        // then the word from 3 to 6 without its comma, then all 10 characters. After a full second
        // the count starts again.
        Assert.Equal([(4, 4), (3, 6), (0, 10), (4, 4)], new[] { 0.1f, 0.1f, 1, 0 }.Select(pause =>
        {
            stage.Press(word);
            stage.Lift();
            stage.Run(pause);
            return field.Selection;
        }));
    }

    [Fact]
    public void The_caret_goes_where_the_finger_points()
    {
        var field = MakeField();
        field.Content = "WWWW한국";
        float letter = field.Text.PlaceOf(1).X - field.Text.PlaceOf(0).X;
        // 2.2 letters in, the nearest gap between letters is 2. The move then goes beyond the
        // field, and the selection stops at the end of the text, 6.
        stage.Press(new(100 + letter * 2.2f, 120));
        Assert.Equal((2, 2), field.Selection);
        stage.Move(new(300, 0));
        Assert.Equal((2, 6), field.Selection);
    }
}
