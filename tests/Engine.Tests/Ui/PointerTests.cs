using Xunit;

namespace Zererizoz.Engine.Tests;

public sealed class PointerTests : IDisposable
{
    readonly UiStage stage = new();
    public void Dispose() => stage.Dispose();

    /// <summary>Tells the events of its kind; a card that listens to clicks, a list that can be dragged.</summary>
    PointerTrigger Listen(SceneObject o, params string[] events)
    {
        var trigger = o.Add<PointerTrigger>();
        foreach (string name in events)
        {
            var signal = name switch
            {
                "press" => trigger.Pressed, "release" => trigger.Released, "click" => trigger.Clicked, "enter" => trigger.Entered, "leave" => trigger.Left,
                "start" => trigger.DragStarted, "drag" => trigger.Dragged, "end" => trigger.DragEnded, _ => trigger.Dropped,
            };
            signal.On(o, e => stage.Told.Add(name == "drop" ? $"{o.Name}<{e.Dragged.Name}" : $"{o.Name}.{name}"));
        }
        return trigger;
    }

    /// <summary>
    /// A list with a card, a button on the card and a badge over the button, beside them a place to drop things.
    /// </summary>
    (SceneObject List, SceneObject Card, Button Button, SceneObject Badge, SceneObject Bin) MakeList()
    {
        var list = stage.Box("List", 100, 100, 600, 600);
        var card = stage.Box("Card", 100, 100, 400, 400, list);
        var button = stage.Box<Button>("Button", 100, 100, 200, 200, card);
        var badge = stage.Box("Badge", 50, 50, 100, 100, button.Object);
        var bin = stage.Box("Bin", 800, 100, 200, 600);
        Listen(list, "start", "end");
        Listen(card, "click", "press");
        button.Clicked.On(button, () => stage.Told.Add($"Button! {stage.App.Ui.Selected.Name}"));
        Listen(bin, "drop");
        return (list, card, button, badge, bin);
    }

    [Fact]
    public void Events_go_from_the_topmost_graphic_to_the_nearest_that_takes_them()
    {
        var (list, card, button, badge, bin) = MakeList();
        void Expect(string told, Action act)
        {
            act();
            Assert.Equal(told, stage.TakeTold());
        }

        Expect("Button! Button", () => stage.Click(badge));
        Listen(button.Object, "press", "release", "click");
        Expect("Button.press Button.release Button! Button Button.click", () => stage.Click(badge));
        Expect("Button.press Button.release List.start List.end", () => stage.Drag(badge, 0, 80));
        Expect("Button.press Button.release List.start Bin<List List.end", () => stage.Drag(button.Object, 500, 0));
        Expect("Button.press Button.release", () =>
        {
            // Lifted beside the button without a drag: the threshold binds drags, not clicks.
            stage.App.Ui.DragThreshold = 1000;
            stage.Drag(button.Object, 0, 120);
            stage.App.Ui.DragThreshold = 10;
        });

        var cover = stage.Box("Cover", 0, 0, 1920, 1080);
        Expect("", () => stage.Click(badge));
        Assert.Equal(["Cover", "Badge", "Button", "Card", "List", ], stage.App.Ui.Hits(UiStage.MiddleOf(badge)).Select(g => g.Name));
        cover.Get<Image>().TakesTouches = false;
        Expect("Button.press Button.release Button! Button Button.click", () => stage.Click(badge));
        cover.Get<Image>().TakesTouches = true;
        cover.Add<CanvasGroup>().TakesTouches = false;
        Expect("Button.press Button.release Button! Button Button.click", () => stage.Click(badge));
        cover.MoveFirst();
        cover.Get<CanvasGroup>().Enabled = false;
        Expect("Button.press Button.release Button! Button Button.click", () => stage.Click(badge));

        // Switched off for the player: the button is silent, but nothing behind it gets its clicks.
        button.IsInteractable = false;
        Expect("Button.press Button.release Button.click", () => stage.Click(badge));
        Expect("Button! Button", button.Press);
        button.IsInteractable = true;
        card.Add<CanvasGroup>().IsInteractable = false;
        Expect("Button.press Button.release Button.click", () => stage.Click(badge));
    }

    [Fact]
    public void Switching_input_off_ends_touches_without_a_click()
    {
        var (_, _, button, _, _) = MakeList();
        Listen(button.Object, "press", "release", "leave");
        stage.Press(UiStage.MiddleOf(button.Object));
        stage.App.Ui.TakesInput = false;
        Assert.Equal("Button.press Button.release Button.leave", stage.TakeTold());
        stage.Lift();
        stage.Click(button.Object);
        stage.App.Ui.TakesInput = true;
        stage.Lift();
        Assert.Equal("", stage.TakeTold());
        stage.Click(button.Object);
        Assert.Equal("Button.press Button.release Button! Button", stage.TakeTold());
    }

    [Fact]
    public void A_double_click_is_one_press_unless_the_button_is_for_quick_ones()
    {
        var (leave, join) = (stage.Box<Button>("Leave", 0, 0, 100, 100), stage.Box<Button>("Join", 0, 0, 100, 100));
        leave.Clicked.On(leave, () => stage.Told.Add("Leave"));
        join.Clicked.On(join, () => stage.Told.Add("Join"));
        void ClickTwice() => stage.ClickTwice(leave.Object);

        ClickTwice();
        Assert.Equal("Join", stage.TakeTold());
        leave.TakesDoubleClicks = join.TakesDoubleClicks = true;
        ClickTwice();
        Assert.Equal("Join Join", stage.TakeTold());
        join.Clicked.On(join, () => join.Object.Active = false);
        ClickTwice();
        Assert.Equal("Join", stage.TakeTold());
        ClickTwice();
        Assert.Equal("Leave Leave", stage.TakeTold());
    }

    /// <summary>What he does meanwhile is read only by the next frame, which is as long as all of that.</summary>
    [Fact]
    public void A_double_click_is_one_press_also_while_the_game_hangs()
    {
        var buy = stage.Box<Button>("Buy", 0, 0, 100, 100);
        buy.Clicked.On(buy, () => stage.Told.Add("Buy"));
        stage.Click(buy.Object);
        AddClicks(1);
        stage.Frame(1.5f);
        Assert.Equal("Buy", stage.TakeTold());
        stage.Click(buy.Object);
        Assert.Equal("Buy", stage.TakeTold());
    }

    [Theory, InlineData(false, "Buy"), InlineData(true, "Buy Buy")]
    public void Whoever_presses_again_just_when_the_answer_comes_means_the_last_time(bool hasChosenAnother, string told)
    {
        var (buy, another) = (stage.Box<Button>("Buy", 0, 0, 100, 100), stage.Box<Button>("Another", 200, 0, 100, 100));
        bool isUnderWay = true;
        buy.Clicked.On(buy, () =>
        {
            stage.Told.Add("Buy");
            stage.App.Ui.LookPressedWhile(() => isUnderWay);
        });
        stage.Click(buy.Object);
        stage.Run(UserInterface.DoubleClick);
        if (hasChosenAnother) stage.Click(another.Object);
        isUnderWay = false;
        stage.Run(0.1f);
        stage.Press(new(50, 50));
        stage.Lift();
        Assert.Equal(told, stage.TakeTold());
        stage.Click(buy.Object);
        Assert.Equal("Buy", stage.TakeTold());
    }

    /// <param name="width">of what "Buy" opens. It lies over that button, as a question does, or beside it, as a tab's page does.</param>
    [Theory, InlineData(1000, false, "Buy?"), InlineData(1000, true, "Buy? Buy?"), InlineData(800, false, "Buy? Buy?")]
    public void Whoever_has_agreed_is_not_asked_again_before_the_answer(float width, bool isAnswered, string told)
    {
        var (buy, another) = (stage.Box<Button>("Buy", 0, 0, 100, 100), stage.Box<Button>("Another", 0, 200, 100, 100));
        var opened = stage.Box("Opened", 1000 - width, 0, width, 1000);
        var yes = stage.Box<Button>("Yes", width - 100, 0, 100, 100, opened);
        opened.Active = false;
        buy.Clicked.On(buy, () =>
        {
            stage.Told.Add("Buy?");
            opened.Active = true;
        });
        yes.Clicked.On(yes, () =>
        {
            opened.Destroy();
            stage.App.Ui.LookPressedWhile(() => !isAnswered);
        });
        foreach (var button in (Button[])[buy, yes]) stage.Click(button.Object);
        stage.Run(0.1f);
        stage.Press(new(50, 50));
        stage.Lift();
        Assert.Equal(told, stage.TakeTold());
        foreach (var button in (Button[])[another, buy]) stage.Click(button.Object);
        Assert.Equal("Buy?", stage.TakeTold());
    }

    [Fact]
    public void What_has_brought_up_a_page_leads_away_from_it_while_the_page_is_busy()
    {
        var (pages, make) = (stage.Box<Button>("Pages", 0, 0, 100, 100), stage.Box<Button>("Make", 200, 0, 100, 100));
        make.Object.Active = false;
        pages.Clicked.On(pages, () => make.Object.Active = !make.Object.Active);
        make.Clicked.On(make, () => stage.App.Ui.LookPressedWhile(() => true));
        foreach (var button in (Button[])[pages, make, pages]) stage.Click(button.Object);
        Assert.False(make.Object.Active);
    }

    void AddClicks(int count)
    {
        for (int i = 0; i < count; i++)
            foreach (var kind in (InputKind[])[InputKind.PointerDown, InputKind.PointerUp]) stage.App.Input.Add(new(kind, new(50, 50)));
    }

    [Fact]
    public void What_comes_up_by_itself_takes_no_press_that_was_meant_for_what_lay_there()
    {
        var button = stage.Box<Button>("Button", 0, 0, 100, 100);
        button.Clicked.On(button, () => stage.Told.Add("Button"));
        stage.App.Ui.Surprise();
        stage.Press(UiStage.MiddleOf(button.Object));
        stage.Lift();
        Assert.Equal("", stage.TakeTold());
        stage.App.Ui.Surprise();
        AddClicks(1);
        stage.Frame(1.5f); // the game was busy with showing it
        Assert.Equal("", stage.TakeTold());
        stage.Click(button.Object);
        Assert.Equal("Button", stage.TakeTold());
        stage.Run(UserInterface.DoubleClick);
        stage.Press(UiStage.MiddleOf(button.Object));
        stage.App.Ui.Surprise(); // while his finger is down
        stage.Run(UserInterface.DoubleClick);
        stage.Lift();
        Assert.Equal("", stage.TakeTold());
    }

    [Fact]
    public void What_comes_up_leaves_the_finger_what_it_holds_and_drags()
    {
        var (stick, list) = (stage.Box("Stick", 0, 0, 100, 100), stage.Box("List", 200, 0, 100, 100));
        Listen(stick, "press", "release");
        Listen(list, "start", "drag", "end");
        stage.Press(new(50, 50), touch: 1);
        stage.Press(new(250, 50), touch: 2);
        stage.Move(new(0, 20), touch: 2);
        stage.App.Ui.Surprise();
        stage.Move(new(0, 20), touch: 2);
        Assert.Equal("Stick.press List.start List.drag List.drag", stage.TakeTold());
        stage.Lift(2);
        stage.Lift(1);
        Assert.Equal("List.end Stick.release", stage.TakeTold());
    }

    [Fact]
    public void A_double_click_on_the_world_presses_nothing_that_opens_there()
    {
        var (world, window) = (stage.Box("World", 0, 0, 100, 100), stage.Box<Button>("Window", 0, 0, 100, 100));
        window.Object.Active = false;
        window.Clicked.On(window, () => stage.Told.Add("Window"));
        var touches = Listen(world, "release");
        stage.ClickTwice(world);
        Assert.Equal("World.release World.release", stage.TakeTold());
        touches.Released.On(world, _ => window.Object.Active = true);
        stage.ClickTwice(world);
        Assert.Equal("World.release", stage.TakeTold());
    }

    [Fact]
    public void A_greyed_button_takes_the_first_press_after_it_can_be_used()
    {
        var button = stage.Box<Button>("Button", 0, 0, 100, 100);
        button.Clicked.On(button, () => stage.Told.Add("Button"));
        button.IsInteractable = false;
        stage.ClickTwice(button.Object, meanwhile: () => button.IsInteractable = true);
        Assert.Equal("Button", stage.TakeTold());
    }

    [Fact]
    public void A_held_control_hears_when_the_finger_slips_off()
    {
        var stepper = stage.Box("Stepper", 0, 0, 100, 100);
        stage.Box("Icon", 20, 20, 60, 60, stepper);
        Listen(stepper, "press", "release", "enter", "leave");
        stage.Press(new(50, 50), touch: 3);
        stage.Move(new(40, 0), touch: 3);
        stage.Move(new(40, 0), touch: 3);
        stage.Lift(3);
        Assert.Equal("Stepper.enter Stepper.press Stepper.leave Stepper.release", stage.TakeTold());
    }

    [Fact]
    public void Masks_and_hidden_canvases_take_no_touches()
    {
        var window = stage.Box("Window", 0, 0, 100, 100);
        window.Add<Mask>();
        var row = stage.Box("Row", 0, 50, 100, 200, window);
        Assert.Equal(["Row", "Window"], stage.App.Ui.Hits(new(50, 80)).Select(g => g.Name));
        Assert.Empty(stage.App.Ui.Hits(new(50, 120)));

        var upper = new SceneObject("Canvas2");
        upper.Add<Canvas>().Depth = 2;
        var eye = new SceneObject("Eye").Add<CanvasCamera>();
        upper.Get<Canvas>().Camera = eye;
        stage.Box("Notice", 0, 0, 300, 300, upper);
        stage.Frame();
        Assert.Equal("Notice", stage.App.Ui.Hits(new(50, 80))[0].Name);
        Assert.Equal(2, stage.App.Picture.Passes.Count);
        eye.Object.Active = false;
        stage.Frame();
        Assert.Equal("Row", stage.App.Ui.Hits(new(50, 80))[0].Name);
        Assert.Single(stage.App.Picture.Passes);
    }

    [Fact]
    public void Whoever_looks_once_a_frame_sees_taps_keys_and_zoom()
    {
        var input = stage.App.Input;
        input.Add(new(InputKind.PointerDown, new(5, 5)));
        input.Add(new(InputKind.PointerUp, new(6, 5)));
        input.Add(new(InputKind.KeyDown, Key: Key.Digit5));
        input.Add(new(InputKind.Back));
        stage.Frame();
        Assert.Equal((TouchStep.Began, true, true, true), (input.Touches[0].Step, input.IsPressed(Key.Digit5), input.IsHeld(Key.Digit5), input.IsBackPressed));
        stage.Frame();
        Assert.Equal((TouchStep.Ended, false, true, false),
            (input.Touches[0].Step, input.IsPressed(Key.Digit5), input.IsHeld(Key.Digit5), input.IsBackPressed));
        stage.Frame();
        Assert.Empty(input.Touches);

        // The game has hung for a moment.
        AddClicks(3);
        for (int i = 0; i < 3; i++) stage.Frame();
        Assert.Empty(input.Touches);

        stage.Press(new(100, 100), 1);
        stage.Press(new(200, 100), 2);
        stage.Move(new(30, 0), 2);
        Assert.Equal(30, input.Zoom);
        input.Add(new(InputKind.Wheel, Wheel: 1));
        stage.Frame();
        Assert.True(input.Zoom > 0);
    }
}
