using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public class CrowdTests
{
    [Fact]
    public void The_names_in_front_can_be_read_and_others_give_way()
    {
        using var game = Veteran();
        (HUDControl Plate, float Ahead)[] crowd = [(Add(-1, x: 300), 12), (Add(-2, x: 340), 16), (Add(-3, x: 900), 16), (Add(-4, x: 1500), 60)];
        for (int i = 0; i < 60; i++)
        {
            game.Frame();
            foreach (var (plate, ahead) in crowd) plate.Recede(ahead);
        }
        Assert.Equal([1, 0.1f, 1, 0.4f], crowd.Select(entry => entry.Plate.Get<CanvasGroup>().Alpha));
        Assert.Equal([1, 1, 1, 0.6f], crowd.Select(entry => entry.Plate.Object.LocalScale.X));

        static HUDControl Add(int id, float x)
        {
            var plate = Ui.Overheads.CreateHUD(id);
            plate.Rectangle.AnchoredPosition = new(x, 5000, 0); // far from the town's
            plate.Get<HUDControl>().SetHUD("Somebody", 1, "Helper", 0, "", 0, "", false, false, false, 0);
            return plate.Get<HUDControl>();
        }
    }
}
