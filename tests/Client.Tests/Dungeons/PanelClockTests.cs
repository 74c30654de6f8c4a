using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public class PanelClockTests
{
    static string Clock => TextOf(Panel + "PanelBackground/ImageTimeBg/ImageClock/Text");

    static DateTime In(double seconds) => Config.GameConfig.GetCurrentServerTime().AddSeconds(seconds);

    [Fact]
    public void The_clock_stands_until_the_first_wave_and_ignores_the_second()
    {
        using var game = Veteran();
        game.Enter(Venture.GoldDungeon);
        game.Seconds(3);
        Assert.Equal(("03:00", true), (Clock, IsShown(Panel + "PanelBackground/fx_count")));
        game.Until(() => Clock != "03:00", 3);
        game.Seconds(30.5f);
        Assert.Equal(("02:29", "2 / 5"), (Clock, TextOf(Panel + "PanelBackground/ImageInfoBg/ImageBg/TextInfo0/Value")));
    }

    [Fact]
    public void Who_is_on_a_hunt_waits_for_the_trade_ship_like_everybody()
    {
        using var game = Veteran();
        game.SkipToTheStartOf(Venture.TradeShip, seconds: 30);
        game.UntilInside(() =>
        {
            game.SetOutInto(Venture.TradeShip);
            Own.MainQuest = new(new() { mainQuestId = Config.TradeShip.RequiredMainQuestId + 1, type = (int)QuestKind.Kill, monsterCount = 1 });
        });
        Assert.InRange(Clock, "00:10", "00:30");
    }

    [Fact]
    public void Marks_are_told_once_and_those_that_have_passed_not_at_all()
    {
        using var game = Veteran();
        Ui.OpenDungeonPanel(PlayerLocation.PartyDungeon);
        var (panel, told) = (Ui.DungeonPanel, new List<string>());
        panel.ToastingEvent.On(panel, (text, _, _) => told.Add(text));
        panel.Run(panel.ITimeLimit(In(62), 0, announcesEnd: true));
        panel.Run(panel.DisplayWaitingMessage(In(15.5)));
        game.Seconds(20);
        Assert.Equal([Say("A38_TXT_006", 60), Say("A38_TXT_001", 10), Say("A38_TXT_001", 5)], told);

        panel.StopRoutines();
        panel.Run(panel.ITimeLimit(In(125 * 60 + 3.5), -3, announcesEnd: false));
        Assert.Equal("125:00", Clock);
    }

    [Fact]
    public void A_boss_leaves_his_things_on_show_until_the_count_ends()
    {
        using var game = Veteran();
        Ui.OpenDungeonPanel(PlayerLocation.PartyDungeon);
        var panel = Ui.DungeonPanel;
        panel.InitResultDisplay();
        var list = panel.CreateResult("DisplayBossWin").Find("PopupBackground/ItemList");
        panel.CreateItemReward(Items.Orichalcum, 1_200);
        panel.CreateItemReward($"{Own.GetEquippedHeroGear((int)EnGearSlot.Weapon).GearId}");
        panel.Run(panel.ITimeBossExitCount(In(3)));
        game.Seconds(2);
        Assert.Equal(["1,200"], list.GetInChildren<Engine.Text>().Select(text => text.Content));
        game.Seconds(1.1f);
        Assert.Null(Hud(Panel + "PanelResult"));
    }
}
