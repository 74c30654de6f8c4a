using Xunit;

namespace Zererizoz.Client.Tests;

public sealed class PlateCostTests
{
    [Fact]
    public void A_hundred_plates_follow_the_camera_without_garbage()
    {
        using var ground = new PlayGround();
        ground.Camera.Enabled = false;
        for (int i = 0; i < 100; i++)
            ground.Controller.CreateUser(new(new PDAccountHero
            {
                accountHeroId = 100 + i, heroId = 1, level = 30, hp = 1, name = $"Wanderer{i}", guildName = "Lantern Watch", equippedGears = [],
                fameId = 2, fameTitleKey = "FAMETITLE_NAME_0002", achieveId = 7, achieveTitleKey = "ACHTITLE_NAME_0007", position = new(i % 10 - 5, 0, i / 10),
            }));
        Assert.Equal(100, ground.Hud.Need("PanelHUD").Children.Count(plate => plate.Active));
        Pan();
        long before = GC.GetAllocatedBytesForCurrentThread();
        Pan();
        long garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        Assert.Equal(0, garbage);

        void Pan()
        {
            for (int i = 0; i < 90; i++) // more than a second, for what is done once in each
            {
                ground.Eye.Object.Turn(new(0, 0.1f, 0));
                ground.App.Frame(1 / 60f);
            }
        }
    }
}
