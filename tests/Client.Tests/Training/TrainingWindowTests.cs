using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.PlayedTraining;

namespace Zererizoz.Client.Tests;

public sealed class TrainingWindowTests
{
    static readonly string Claims = Page(0) + "ImageBottom/Buttons/", Trained = Page(0) + "ImageTop/Image/Text";

    [Fact]
    public void Training_goes_on_while_the_game_is_closed_up_to_its_limit_and_pays_once()
    {
        using var game = Veteran((_, hero) => hero.Of<Drill>().Seconds = 0, delay: 0.05);
        game.OpenPage(0);
        Assert.Equal("There is nothing to collect yet.", game.Ask(() => Press(Claims + "Button1")));
        Assert.Equal("Training has begun.", game.Ask(() => Press(Claims + "Button3")));
        game.Restart(meanwhile: () => game.Clock.Skip(TimeSpan.FromHours(14)));

        game.OpenPage(0);
        Assert.Equal("12:00:00", TextOf(Trained));
        Assert.True(IsShown(Window + "PopupBackground/Toggles/Toggle0/ContentsNoticeMark"));
        long essence = Own.StarEssense;
        Assert.Equal("You have gained 352,800 experience.", game.Ask(() => Press(Claims + "Button1")));
        Assert.Equal((essence + 72, "00:00:00"), (Own.StarEssense, TextOf(Trained)));

        game.Seconds(3);
        game.Ask(() => Press(Claims + "Button3"));
        game.Restart(meanwhile: () => game.Clock.Skip(TimeSpan.FromHours(1)));
        Assert.Equal((false, 3), (Own.IsTraining, Own.CurrentTrainingTime));
    }

    [Fact]
    public void An_hour_of_training_counts_once_however_often_the_server_says_that_it_has_begun_or_ended()
    {
        using var game = Veteran((realm, hero) => (hero.Of<Drill>().Seconds, hero.Of<Drill>().Since) = (0, realm.Now.AddHours(-1)));
        game.OpenPage(0);
        SEBServerEventBody begun = new SEBTrainingStartEventBody(), ended = new SEBTrainingEndEventBody();
        foreach (var news in (SEBServerEventBody[])[begun, ended, ended, begun])
        {
            game.Saved.Player.Send(news);
            game.Seconds(1.2f);
            Assert.Equal(("01:00", news == ended), (TextOf(Trained)[..5], IsShown(Claims + "Button3/ButtonGreen")));
        }
    }

    [Theory]
    [InlineData("Button0", 2, "176,400", 5_400, 0)]
    [InlineData("Button2", 5, "352,800", 0, 30)]
    public void More_experience_takes_a_vip_level_and_its_price(string button, int vipLevel, string exp, int gold, int dia)
    {
        using var game = Veteran((_, hero) => hero.Self.vipLevel = vipLevel - 1);
        game.OpenPage(0);
        Press(Claims + button);
        Assert.Contains($"VIP level {vipLevel}", TextOf(Popup + "PopupAlert/PopupBackground/ImageBg/Text"));

        game.Change(hero => hero.Self.vipLevel = vipLevel);
        game.OpenPage(0);
        var before = (Own.OwnGold, Own.Dia);
        Assert.Equal($"You have gained {exp} experience.", game.Ask(() => Press(Claims + button)));
        Assert.Equal((before.OwnGold - gold, before.Dia - dia), (Own.OwnGold, Own.Dia));
    }

    [Fact]
    public void After_a_refused_claim_the_time_runs_on()
    {
        using var game = Veteran((realm, hero) => (hero.Self.vipLevel, hero.Of<Drill>().Since) = (2, realm.Now));
        game.OpenPage(0);
        game.Saved.Self.ownGold = 0;
        Press(Claims + "Button0");
        game.Settle();
        string refusedAt = TextOf(Trained);
        game.Seconds(2);
        Assert.NotEqual(refusedAt, TextOf(Trained));
        Assert.StartsWith("03:00", TextOf(Trained));
    }

    [Fact]
    public void A_card_counts_down_and_its_popup_says_what_keeps_the_hero_out()
    {
        using var game = Veteran();
        game.SkipToTheStartOf(Venture.Tomb, seconds: -61);
        game.OpenPage(2);
        var clock = Hud(CardOf(Venture.Tomb) + "/ImageBox/TextTime").Get<Engine.Text>();
        Assert.Equal(("00:07:5", MissionClock.k_NotEnterableColor), (clock.Content[..7], clock.Color));
        game.Ask(() => Press(CardOf(Venture.Tomb)));
        Assert.Equal(Say("A10_TXT_033"), game.Ask(() => Press(Enter)));

        game.SkipToTheStartOf(Venture.Tomb, seconds: 50);
        Assert.Equal(MissionClock.k_EnterableColor, clock.Color);
        game.Realm.Today(game.Saved)["TombPlays"] = 2;
        game.Ask(() => Press(CardOf(Venture.Tomb)));
        Assert.Equal("You have no entries left today.", game.Ask(() => Press(Enter)));
    }

    [Fact]
    public void The_window_obeys_those_who_call_it_by_name()
    {
        using var game = Veteran();
        game.Ask(Ui.OpenTradeShipTrainingPopup);
        Assert.Equal(Say(Config.TradeShip.Card.TitleKey), TextOf(Popup + "EnterPopup/PopupBackground/ImageTitle/Text"));
        var window = Ui.TrainingPopup;
        game.Ask(() => window.DisplayDungeonPage(0));
        Assert.Equal(Say(Config.DararTomb.Card.TitleKey), TextOf(Popup + "EnterPopup/PopupBackground/ImageTitle/Text"));
        window.DestroyBattleFieldTraining();
        game.Ask(() => window.DisplayBattleFieldPage(0));
        Assert.Equal(Say(Config.TeamBattlefield.Card.TitleKey), TextOf(Popup + "EnterPopup/PopupBackground/ImageTitle/Text"));
        window.DestroySpecificTraining();
        Assert.DoesNotContain(Hud(Page(2) + "Scroll View").GetInChildren<EntryCard>(), card => card.Object.Active);
        window.SetMark(true, PopupTrainingControl.BossPage);
        window.SetMarkInactive();
        Assert.False(IsShown(Window + "PopupBackground/Toggles/Toggle6/ContentsNoticeMark"));

        // The reply to an entry brings the scene's people with it.
        Requests.ResponseTradeShipEnter(new() { myAccountHero = Own.MyAccountHero.ToPDAccountHero() });
        game.Until(() => Scene is TradeShipController && PlayedGame.Player != null && !Ui.IsSceneChanging);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void What_is_told_of_a_mission_leaves_alone_who_has_turned_the_page()
    {
        using var game = Veteran();
        game.OpenPage(PopupTrainingControl.TimedPage);
        game.Ask(() => Press(CardOf(Venture.TradeShip)), () => game.Tap(Hud(Window + "PopupBackground/Toggles/Toggle3")));
        Assert.Equal((PopupTrainingControl.MinePage, false), (Ui.TrainingPopup.CurrentPage, IsShown(Enter)));
    }

    [Fact]
    public void The_missions_open_often_and_never_across_midnight()
    {
        using var realm = new Realm();
        var data = realm.Data.Tables;
        (int[] Times, int Window)[] schedules =
        [
            ([.. data.dararTombOpenSchedules.Select(row => row.openTime)], data.dararTomb.startDelayTime),
            ([.. data.tradeShipOpenSchedules.Select(row => row.openTime)], data.tradeShip.startDelayTime),
            ([.. data.bossAnnihilationOpenSchedules.Select(row => row.openTime)], data.bossAnnihilation.startDelayTime + data.bossAnnihilation.limitTime),
        ];
        foreach (var (times, window) in schedules)
        {
            Assert.All(times.Zip(times.Skip(1).Append(times[0] + 86_400), (one, next) => next - one), gap => Assert.InRange(gap, window + 1, 15 * 60));
            Assert.True(times[^1] + window < 86_400);
        }
    }

    [Theory]
    [InlineData(60, 0, "Floor1", 1, 20, "Floor 1")]
    [InlineData(60, 19, "Floor19", 20, 20, "Floor 19")]
    [InlineData(60, 20, null, 1, 20, "Floor 20")]
    [InlineData(60, 60, "Floor60", 20, 20, "Floor 60")]
    [InlineData(50, 50, "Floor50", 20, 20, "Floor 50")]
    [InlineData(50, 42, "Floor42", 3, 10, "Floor 42")]
    [InlineData(15, 15, "Floor15", 15, 15, "Floor 15")]
    public void The_tower_lists_up_to_twenty_floors_about_the_next_one(int tower, int cleared, string marked, int open, int listed, string chosen)
    {
        using var game = Veteran((_, hero) => hero.Of<TowerClimb>().Floor = cleared);
        Config.AbyssTower.AbyssTowerFloorList.RemoveAll(floor => floor.Floor > tower);
        game.OpenPage(5);
        var floors = Hud(Page(5) + "Section0/ScrollView/Viewport/Content").Children.Where(floor => floor.Active).ToArray();
        Assert.Equal((listed, open), (floors.Length, floors.Count(floor => floor.Get<Engine.Button>().IsInteractable)));
        Assert.Equal(marked, floors.Where(floor => floor.Need("Mark").Active).Select(floor => floor.Name).SingleOrDefault());
        Assert.Equal(chosen, TextOf(Page(5) + "Section1/ImageFloorNumberBg/TextFloorNumber/Text"));
    }

    [Fact]
    public void The_tower_is_swept_once_a_day()
    {
        using var game = Veteran((_, hero) => hero.Of<TowerClimb>().Floor = 4);
        var (gold, crystals) = (Own.OwnGold, Own.GetItemCount(Items.Crystal));
        game.OpenPage(5);
        Press(Page(5) + "ButtonClear");
        game.Ask(() => Press(Agree));
        Assert.Equal((gold + 1_000, crystals + 4), (Own.OwnGold, Own.GetItemCount(Items.Crystal)));
        Assert.Equal("1,000", TextOf(Popup + "PopupSweepResult/PopupBackground/Display/TextGold/TextValue"));

        game.Ask(Ui.SendAbyssTowerSweep);
        game.Restart();
        Assert.Equal((gold + 1_000, 1), (Own.OwnGold, Own.AbyssTowerSweepCount));
        game.Skip(days: 1);
        game.Ask(Ui.SendAbyssTowerSweep);
        Assert.Equal(gold + 2_000, Own.OwnGold);
    }

    [Fact]
    public void A_field_boss_is_reached_from_his_page_leaves_his_rewards_and_comes_back_at_his_hour()
    {
        string status = Page(6) + "RightTop/Status/Value", move = Page(6) + "RightTop/MoveButton";
        using var game = Veteran((_, hero) => hero.Self.vipLevel = 10);
        int moonstones = Own.GetItemCount(Items.Moonstone);
        game.OpenPage(6);
        Assert.Contains("Roaming now", TextOf(status));
        Press(move);
        game.UntilIn(1);
        Press(PlayedDungeon.Auto);
        game.Until(() => !Config.ContinentList.Get(1).IsSpawned, 60);
        game.Until(() => Own.GetItemCount(Items.Moonstone) > moonstones);

        game.Restart();
        game.OpenPage(6);
        Assert.Equal(("Slain", "This boss isn't there now."), (TextOf(status), game.Ask(() => Press(move))));
        game.Skip(minutes: 10);
        game.Until(() => TextOf(status).Contains("Roaming now"), 3);

        game.Ask(() => Press(Page(6) + "Bottom/RightButton"));
        Assert.Equal("Prism", TextOf(Page(6) + "RightTop/NameTag/Text"));
    }

    [Fact]
    public void Without_the_right_to_teleport_the_hero_walks_to_a_field_boss()
    {
        using var game = Veteran();
        game.OpenPage(6);
        Press(Page(6) + "RightTop/MoveButton");
        Assert.Null(Ui.TrainingPopup);
        game.UntilIn(1, 60);
        Assert.DoesNotContain(new TeleportOtherCommandBody().Name, game.Sent);
    }
}
