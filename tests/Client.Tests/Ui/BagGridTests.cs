/*
 * Turns the wheel over three different parts of the bag's grid and checks which page it has
 * reached after each turn.
 */
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class BagGridTests
{
    [Fact]
    public void The_wheel_turns_its_pages_wherever_the_mouse_is_over_it()
    {
        using var game = Veteran();
        Ui.OpenCharacterPopup(1);
        game.Seconds(3);
        var bag = Hud("PanelPopupCharacter/PopupBackground/Display1/ImageInventory").Get<BagGrid>();

        // Three turns of -1 lead on to pages 1, 2 and 3, and the +1 leads back to 2.
        Assert.Equal([1, 2, 3, 2], new[] { ("View", -1), ("Header", -1), ("Pages", -1), ("View", 1) }.Select(turn =>
        {
            var over = bag.Need(turn.Item1).Rectangle;
            game.App.Input.Add(new(InputKind.Wheel, over.ToScreen(over.Area.Center), Wheel: turn.Item2));
            game.Frame(30);
            return bag.Page;
        }));
    }
}
