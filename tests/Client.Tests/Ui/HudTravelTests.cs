using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What the HUD keeps, and what it leaves behind, as the hero goes from place to place.</summary>
public class HudTravelTests
{
    const string Menu = "PanelMenuBottom/Toggle", TownMenu = "PanelMenuRightBottom1", BattleMenu = "PanelMenuRightBottom2",
        Gauge = "PanelBottomNotice/Layout/StartFlying";

    const int Meadow = 1, FlightQuest = 17;

    static PlayedGame In(int continentId) => new((_, hero) =>
    {
        (hero.Of<StoryProgress>().QuestId, hero.MountTier, hero.Self.level) = (FlightQuest, 1, 40);
        (hero.ContinentId, hero.Position) = (continentId, Continents.At(continentId, 0, -10));
    });

    static string AtHand => string.Join(' ', new[] { TownMenu, BattleMenu }.Where(IsShown));

    static void TakeOff(PlayedGame game)
    {
        Press("PanelMenuBottom/Default/ButtonMenuFly");
        game.Until(() => Running.Hero.IsFlying, 5);
    }

    [Theory]
    [InlineData(Continents.Town, false, TownMenu)]
    [InlineData(Continents.Refuge, false, TownMenu)]
    [InlineData(Meadow, false, BattleMenu)]
    [InlineData(Meadow, true, "")]
    public void The_hero_s_menus_give_back_what_they_have_covered(int continentId, bool isFlying, string expected)
    {
        using var game = In(continentId);
        if (isFlying) TakeOff(game);
        Assert.Equal(expected, AtHand);
        Press(Menu);
        game.Seconds(1);
        Assert.Equal("", AtHand);
        game.PressBack();
        game.Until(() => IsShown(Menu), 3);
        Assert.Equal(expected, AtHand);
    }

    [Fact]
    public void Who_comes_back_in_the_air_has_no_weapon_at_hand_until_he_has_landed()
    {
        using var game = In(Meadow);
        game.Saved.Gait = Gait.Flying;
        PlayedGame.Scene.ReceiveEnterPrevPlace(new() { position = game.Saved.Position, isFlying = true, hp = 100 });
        game.Until(() => Running.Hero.IsLanding, 5);
        Assert.Equal("", AtHand);
        game.Until(() => !Running.Hero.IsFlying, 5);
        Assert.Equal(BattleMenu, AtHand);
    }

    [Theory]
    [InlineData("PanelPotion"), InlineData("PanelSkill"), InlineData(Gauge), InlineData($"{TownMenu}/ButtonAction/Talk2")]
    public void What_was_begun_in_one_place_ends_there(string what)
    {
        using var game = In(Meadow);
        switch (what)
        {
            case "PanelPotion":
                Ui.PotionSlots.OnPotionPointerDown();
                Ui.PotionSlots.OpenPotionPopup(1);
                break;
            case "PanelSkill": Ui.SkillBar.OpenSkillPopupAtOnce(0); break;
            case Gauge:
                Press("PanelMenuBottom/Default/ButtonMenuFly");
                game.Until(() => IsShown(Gauge), 1);
                break;
            default:
                Ui.HudMenus.ShowRightBottomTownMenu(true);
                var lio = SceneObject.Named("npc_0011");
                lio.Get<NPCControl>().QuestComplete = true;
                game.StepTo(lio.Position);
                break;
        }
        Assert.True(IsShown(what));
        game.TravelTo(Continents.Town);
        Assert.False(IsShown(what));
        game.Seconds(3);
        Assert.DoesNotContain(Protocol.ClientCommandName.kCommand_StartTakeOff, game.Sent);
    }

    [Theory]
    [InlineData(2, Venture.GoldDungeon, null), InlineData(1, Venture.ExpDungeon, 0.25)]
    public void The_way_to_the_shop_leads_out_of_a_mode_and_on_to_the_town(int continentId, Venture mode, double? delay)
    {
        using var game = Veteran(delay: delay);
        game.TravelTo(continentId);
        game.Enter(mode);
        Ui.openVIPPopupAlert();
        Press("PopupAlert/PopupBackground/ButtonApply");
        if (IsShown(PlayedDungeon.Yes)) Press(PlayedDungeon.Yes);
        game.UntilIn(Continents.Town, 40);
        game.Until(() => Ui.VarietyShopPopup != null, 5);
    }
}
