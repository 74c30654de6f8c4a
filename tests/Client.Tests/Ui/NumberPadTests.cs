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
        Type(Key.Digit1, Key.X, Key.Keypad2, Key.Digit3);
        Press("PopupCalculator/PopupBackground/NumberList/Button7");
        Type(Key.Backspace, Key.Digit4, Key.Enter);
        Assert.Equal((1234, false), (entered, IsShown("PopupCalculator")));

        void Type(params Key[] keys)
        {
            game.Frame(2);
            foreach (var key in keys) game.App.Input.Add(new(InputKind.KeyDown, Key: key));
            game.Frame(2);
        }
    }
}
