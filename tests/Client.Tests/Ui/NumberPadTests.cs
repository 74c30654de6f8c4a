using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class NumberPadTests
{
    [Fact]
    public void The_number_pad_takes_the_keyboard_s_digits_between_its_own()
    {
        using var game = Veteran();
        long entered = 0;
        NumberDialog.Open(Ui, new("", 0, 5_000) { Entered = number => entered = number });
        Type(new(InputKind.Text, Text: "1"), new(InputKind.Text, Text: "x"), new(InputKind.Text, Text: "2"), new(InputKind.Text, Text: "3"));
        Press("PopupCalculator/PopupBackground/NumberList/Button7");
        Type(new InputEvent(InputKind.KeyDown, Key: Key.Backspace), new(InputKind.Text, Text: "4"), new(InputKind.KeyDown, Key: Key.Enter));
        Assert.Equal((1234, false), (entered, IsShown("PopupCalculator")));

        void Type(params InputEvent[] keys)
        {
            game.Frame(2);
            foreach (var key in keys) game.App.Input.Add(key);
            game.Frame(2);
        }
    }
}
