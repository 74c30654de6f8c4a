using System.Numerics;
using Xunit;
using Zererizoz.Engine;

namespace Zererizoz.Client.Tests;

/// <summary>The stick, and the panel behind the interface.</summary>
public sealed class ControlsTests : IDisposable
{
    readonly App app = new();
    readonly SceneObject canvas;

    public ControlsTests() => canvas = new SceneObject("Canvas").Add<Canvas>().Object;

    public void Dispose() => app.Dispose();

    void Do(params InputEvent[] events)
    {
        foreach (var e in events) app.Input.Add(e);
        app.Frame(0.02f);
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(11.2f, 0)]
    [InlineData(11.25f, 1)]
    [InlineData(33.75f, 1)]
    [InlineData(33.8f, 2)]
    [InlineData(100, 4)]
    [InlineData(348.75f, 15)]
    [InlineData(350, 0)]
    public void An_angle_counts_as_the_nearest_of_sixteen_directions(float angle, int direction)
    {
        var (sin, cos) = MathF.SinCos(direction * MathF.PI / 8);
        Assert.True(Vector3.Distance(new(cos, 0, sin), CJoyStick.moveVector3(angle)) < 1e-5f);
    }

    [Theory]
    [InlineData(30, 0, 0, 30)]
    [InlineData(500, 0, 0, 60)]
    [InlineData(0, 30, 90, 30)]
    [InlineData(-200, 0, 180, 60)]
    [InlineData(0, -45, 270, 45)]
    [InlineData(0, 0, 0, 0)]
    public void The_knob_follows_the_finger_within_its_range(float x, float y, float angle, float way)
    {
        var stick = NewStick();
        var knob = stick.Find<Rectangle>("Joystick");
        Do(new InputEvent(InputKind.PointerDown, new(300, 300)));
        Do(new InputEvent(InputKind.PointerMove, new(300 + x, 300 + y)));
        Assert.True(stick.Move);
        Assert.Equal(angle, stick.GetAngle(), 0.01f);
        Assert.Equal(way, knob.AnchoredPosition.Length(), 0.01f);

        Do(new InputEvent(InputKind.PointerUp, new(300 + x, 300 + y)));
        Assert.Equal((false, 0f, Vector3.Zero), (stick.Move, stick.GetAngle(), knob.AnchoredPosition));
    }

    CJoyStick NewStick()
    {
        var holder = new SceneObject("JoystickImg", canvas) { Active = false };
        var rectangle = holder.Add<Image>().Rectangle;
        (rectangle.AnchorMin, rectangle.AnchorMax, rectangle.AnchoredPosition, rectangle.Size) = (default, default, new(300, 300, 0), new(240));
        new SceneObject("Joystick", holder).Add<Rectangle>();
        var stick = holder.Add<CJoyStick>();
        holder.Active = true;
        return stick;
    }

    [Fact]
    public void A_second_finger_near_the_stick_takes_it_over()
    {
        var stick = NewStick();
        Do(new(InputKind.PointerDown, new(330, 300)), new(InputKind.PointerDown, new(300, 360), Touch: 1), new(InputKind.PointerDown, new(900, 300), Touch: 2));
        Assert.Equal(90, stick.GetAngle());
    }

    /// <summary>"a" and "b" put down a finger, "A" and "B" lift it.</summary>
    [Theory]
    [InlineData("aA", "down 0, up 1, click")]
    [InlineData("abAB", "down 0, down 1, up 2, click, up 1")]
    [InlineData("abBA", "down 0, down 1, up 2, up 1, click")]
    [InlineData("a-A", "down 0, up 0, click")]
    [InlineData("aAbB", "down 0, up 1, click, down 0, up 1, click")]
    public void The_panel_tells_of_fingers_and_of_one_click_for_all(string fingers, string told)
    {
        var panel = new SceneObject("Panel", canvas).Add<Image>().Object.Add<PanelTouch>();
        panel.Object.Rectangle.Fill();
        var heard = new List<string>();
        panel.OnPanelTouchDown.On(panel, _ => heard.Add($"down {panel.TouchCount}"));
        panel.OnPanelTouchUp.On(panel, _ => heard.Add($"up {panel.TouchCount}"));
        panel.OnPanelTouchClicked.On(panel, () => heard.Add("click"));
        foreach (char finger in fingers)
            if (finger == '-') panel.RemoveFingerIdList();
            else Do(new InputEvent(char.IsLower(finger) ? InputKind.PointerDown : InputKind.PointerUp, new(500, 500), char.ToLower(finger) - 'a'));
        Assert.Equal(told, string.Join(", ", heard));
        Assert.Equal(0, panel.TouchCount);
    }

    [Theory]
    [InlineData(320, 62)]
    [InlineData(0, 0)]
    public void A_drag_begins_after_the_same_way_on_every_screen(float dotsPerInch, int pixels)
    {
        app.Display.DotsPerInch = dotsPerInch;
        new SceneObject("Threshold").Add<DragThreshold>();
        Assert.Equal(pixels, app.Ui.DragThreshold);
    }
}
