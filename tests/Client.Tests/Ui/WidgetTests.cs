using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;

namespace Zererizoz.Client.Tests;

/// <summary>Widgets of the kit with the templates that they come with.</summary>
public sealed class WidgetTests : IDisposable
{
    readonly PlayGround ground = new();
    readonly List<string> asked = [];

    public void Dispose() => ground.Dispose();

    StepperControl Stepper(int value, int freePoints)
    {
        var stepper = ground.App.Resources.Load<SceneObject>("common/Stepper").Copy(new SceneObject("Strength", ground.Hud)).Get<StepperControl>();
        (stepper.Value, stepper.GetRemainStatEvent, Config.SelectedPlayCharacter.StatPoint) = (value, () => freePoints, freePoints);
        stepper.AddValue.On(stepper, row => asked.Add($"{row} +"));
        stepper.SubtractValue.On(stepper, row => asked.Add($"{row} -"));
        stepper.SetValue.On(stepper, (row, typed) => asked.Add($"{row} = {typed}"));
        return stepper;
    }

    [Theory]
    [InlineData(4, "Plus", "Strength +")]
    [InlineData(5, "Plus", null)]
    [InlineData(1, "Minus", "Strength -")]
    [InlineData(0, "Minus", null)]
    public void A_stepper_asks_its_owner_within_its_bounds(int value, string button, string request)
    {
        var stepper = Stepper(value, freePoints: 5);
        stepper.Need<RepeatButton>($"Button{button}").Click(null);
        Assert.Equal((request, value), (asked.SingleOrDefault(), stepper.Value));
    }

    [Theory]
    [InlineData(0, "1 2 Ok", 12)]
    [InlineData(0, "1 2 3 Ok", 50)]
    [InlineData(0, "1 2 3 Del Ok", 5)]
    [InlineData(10, "1 Ok", 60)]
    [InlineData(10, "Ok", 10)]
    public void A_typed_number_goes_on_from_the_value_as_far_as_the_points_reach(int value, string keys, int typed)
    {
        ground.App.AddBuiltBundle("gui_popupcharacter");
        Stepper(value, freePoints: 50).Get<Button>().Press();
        var pad = SceneObject.Named("Canvas2/PopupCalculator");
        foreach (string key in keys.Split(' ')) pad.Need<Button>($"PopupBackground/NumberList/Button{key}").Press();
        Assert.Equal([$"Strength = {typed}"], asked);
        Assert.True(pad == null);
    }

    [Fact]
    public void A_message_box_closes_once_and_for_good()
    {
        var layer = SceneObject.Named("RootCanvas/PopupLayer");
        var box = UIMessageBox.Show("The gate is shut.", layer, _ => asked.Add("closed"));
        Assert.Equal((layer, "The gate is shut."), (box.Object.Parent, box.messageLabel.Content));
        box.Need<Button>("Frame/Body/OKButton").Press();
        box.Close();
        Assert.Equal(["closed"], asked);
        Assert.Equal(0, layer.ChildCount);
    }
}
