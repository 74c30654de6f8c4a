using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.PlayedTraining;

namespace Zererizoz.Client.Tests;

public sealed class TrainingModeTests(Xunit.Abstractions.ITestOutputHelper output)
{
    const string Result = Panel + "PanelResult/", Won = Result + "DisplayTrainingWin/PopupBackground/ImageBackground/";

    static string[] Lines =>
    [
        .. from line in Hud(Panel + "PanelBackground/ImageInfoBg/ImageBg").Children
           where line.Active && line.Get<InfoLine>() != null
           select $"{line.Need<Text>("Text").Content} {line.Need<Text>("Value").Content}".Trim(),
    ];

    // --- Victories ---

    [Theory]
    [InlineData(Venture.Tomb, "Wave 6 / 6")]
    [InlineData(Venture.TradeShip, "Crew defeated 12 / 12")]
    public void An_expedition_is_won_and_sells_its_experience_once(Venture mode, string lastLine)
    {
        using var game = Veteran();
        int fp = Own.Fp;
        game.Visit(mode);
        Assert.Equal((fp - 10, 4), (Own.Fp, game.Part.Run.Members.Count()));
        game.FightOn();
        output.WriteLine($"{mode}: {game.Part.Run.PlayTime} s, {game.Part.Points} points");
        game.Until(() => IsShown(Won + "Button"));
        Assert.Equal((Outcome.Won, lastLine, $"Points {game.Part.Points}"), (game.Part.Outcome, Lines[0], Lines[^1]));

        var (dia, points) = (Own.Dia, game.Part.Points);
        string exp = TextOf(Won + "Texts/TextList2/Value");
        Press(Won + "Toggles/Toggle1");
        // The offer outlives the scene.
        game.LeaveFor(0);
        Assert.Equal($"You have gained {exp} experience.", game.Ask(() => Press(Won[Panel.Length..] + "Button")));
        game.Ask(() => (mode == Venture.Tomb ? (Expedition)Config.DararTomb : Config.TradeShip).TakeExperience(2));
        Assert.Equal(dia - 20, Own.Dia);

        game.OpenPage(2);
        game.Ask(() => Press(CardOf(mode)));
        Assert.Equal($"{points}", TextOf(Popup + "EnterPopup/PopupBackground/Display1/ImageLine1/Text/Text1"));
        Assert.Equal("Entries today: 1 / 2", TextOf(CardOf(mode) + "/PlayCount"));
    }

    [Fact]
    public void A_result_stays_until_the_player_has_made_a_choice_that_he_can_pay()
    {
        using var game = Veteran((_, hero) => hero.Self.dia = 39);
        game.Visit(Venture.Tomb);
        game.Part.Run.End(isWon: true);
        game.Until(() => IsShown(Won + "Button"));
        Press(Won + "Toggles/Toggle2");
        Assert.Equal("Three times the experience for 40 diamonds.", TextOf(Won + "ImageTextBg/Text"));
        Assert.Equal("You don't have enough diamonds.", game.Ask(() => Press(Won + "Button")));
        Press(Won + "Toggles/Toggle0");
        game.Ask(() => Press(Won + "Button"));
        Assert.Equal((false, 39), (IsShown(Won + "Button"), Own.Dia));
    }

    [Theory, InlineData(Venture.Tomb), InlineData(Venture.TradeShip), InlineData(Venture.BossAnnihilation), InlineData(Venture.Tower)]
    public void With_a_full_bag_the_prize_comes_by_mail_and_the_player_reads_so(Venture mode)
    {
        using var game = Veteran((_, hero) =>
        {
            hero.Bag.Clear(); // what he has already needs no room
            FillBag(hero);
        });
        game.Visit(mode);
        game.Part.Score(1);
        game.Part.Run.End(isWon: true);
        game.UntilToast("A07_TXT_122");
        Assert.Contains(game.Saved.Of<Mailbox>().Letters, letter => letter.TitleKey == "MAIL_NAME_BAG");
    }

    [Theory, InlineData(Venture.Tomb), InlineData(Venture.TradeShip)]
    public void A_prize_of_which_there_is_none_isnt_shown_and_hasnt_gone_by_mail(Venture mode)
    {
        using var game = Veteran();
        game.Visit(mode);
        Assert.Null(game.Ask(mode == Venture.Tomb ? WinInTomb : WinOnShip));
        game.Until(() => IsShown(Won + "Button"));
        Assert.Empty(Hud(Won + "RewardBackground/List").Children);

        void WinInTomb() => DararTombController.Inst.ReceiveDararTombClearEvent(
            new() { accountHero = game.Part.Own, changedInventorySlots = [], randomRewardItemId = Items.SmallPotion });

        void WinOnShip() => TradeShipController.Inst.ReceiveTradeShipClearEvent(
            new() { accountHero = game.Part.Own, changedInventorySlots = [], randomRewardItemId = Items.SmallPotion });
    }

    [Fact]
    public void What_only_the_last_blow_on_the_ship_wins_goes_by_mail_like_any_prize()
    {
        using var game = Veteran();
        game.Visit(Venture.TradeShip);
        Assert.Equal(Say("A07_TXT_122"), game.Ask(() => TradeShipController.Inst.ReceiveTradeShipClearEvent(
            new() { accountHero = game.Part.Own, changedInventorySlots = [], destroyerRewardItemId = Items.GoldBar, destroyerRewardItemCount = 1 })));
    }

    [Fact]
    public void The_great_boss_ranks_those_who_fell_him_and_stays_dead_for_his_opening()
    {
        using var game = Veteran();
        var (fame, gears) = (Own.FamePoint, game.Saved.Gears.Count);
        game.Visit(Venture.BossAnnihilation);
        game.FightOn();
        int rank = game.Part.Run.Ranking.IndexOf(game.Part) + 1;
        output.WriteLine($"boss: {game.Part.Run.PlayTime} s, rank {rank}, damage {game.Part.Points}");
        game.Until(() => IsShown(Result + "DisplayBossWin"));
        Assert.StartsWith($"1. {game.Part.Run.Ranking[0].Hero.Self.name}", Lines[0]);
        Assert.Equal($"Your rank: {rank}", Lines[3]);
        Assert.True(Own.FamePoint > fame);
        Assert.Equal(gears + 1, game.Saved.Gears.Count);
        game.AssertAlike();
        game.LeaveFor(0);

        game.Reenter();
        Assert.Equal((true, 1), (Config.BossAnnihilation.isFinished, Config.BossAnnihilation.PlayCount));
        game.SetOutInto(Venture.BossAnnihilation);
        game.Until(() => Toasts.Contains("The boss has fallen. Come back at the next opening."), 3);
    }

    [Fact]
    public void A_resident_who_has_hurt_the_great_boss_more_than_anybody_holds_the_record()
    {
        using var game = Veteran();
        game.Visit(Venture.BossAnnihilation);
        var run = game.Part.Run;
        game.Until(() => run.Creatures.Any());
        var resident = run.Members.First(member => member.IsResident);
        while (resident.Points < 300_000) game.Realm.World.Combat.Strike(resident.Person, run.Creatures.First(), new(10));
        game.EndTheBattle();
        var best = BossAnnihilations.BoardOf(Own.Tradition).OnServer(game.Realm, game.Saved, par: 146_250);
        Assert.Equal((resident.Hero.Self.name, resident.Points), (best.Hero.Self.name, best.Value));
    }

    [Theory, InlineData(Venture.Tomb), InlineData(Venture.TradeShip), InlineData(Venture.BossAnnihilation)]
    public void A_quest_lets_its_hero_in_for_free_only_until_he_has_won(Venture mode)
    {
        using var game = Veteran((_, hero) => hero.Of<StoryProgress>().QuestId = Quests.FirstThat(goal => goal.Feat == Feat.Win && goal.Ventures.Contains(mode)));
        FlightMission mission = mode switch { Venture.Tomb => Config.DararTomb, Venture.TradeShip => Config.TradeShip, _ => Config.BossAnnihilation };
        var (gold, fame) = (Own.OwnGold, Own.FamePoint);
        Play(isWon: false);
        Assert.Equal((gold, fame), (Own.OwnGold, Own.FamePoint));
        Play(isWon: true);
        int plays = Played();
        game.SkipToTheStartOf(mode);
        Play(isWon: true);
        Assert.Equal((plays + 1, plays + 1), (Played(), mission.PlayCount));

        game.Realm.Today(game.Saved)[mode.Plays()] = 9;
        game.SkipToTheStartOf(mode);
        mission.Enter();
        game.Until(() => Ui.IsSceneChanging);
        game.UntilIn(Continents.Town);
        Assert.Null(game.Part);

        int Played() => game.Realm.Today(game.Saved)[mode.Plays()];

        void Play(bool isWon)
        {
            game.UntilInside(mission.Enter);
            game.Until(() => game.Part.Run.Phase == LocalRealm.Phase.Playing);
            game.Part.Run.End(isWon);
            game.LeaveFor(Continents.Town);
        }
    }

    [Fact]
    public void Who_leaves_the_great_boss_early_has_used_no_play_and_is_not_called_to_him_while_inside()
    {
        const string notice = "PanelBottomNotice/Layout/PanelMissionTimeNotice/Message";
        using var game = Veteran();
        game.SkipToTheStartOf(Venture.BossAnnihilation, seconds: 30);
        Assert.True(IsShown(notice));
        game.UntilInside(() => game.SetOutInto(Venture.BossAnnihilation));
        Assert.False(IsShown(notice));
        game.LeaveFor(0);
        game.Reenter();
        Assert.Equal(0, Config.BossAnnihilation.PlayCount);
    }

    [Fact]
    public void Who_is_called_out_of_the_mine_gets_the_next_modes_panel_and_its_way_out()
    {
        using var game = Veteran();
        game.Visit(Venture.Mine);
        game.SkipToTheOpeningOf(Venture.TeamBattlefield);
        var bag = new Bag(game.Saved);
        bag.Put(Items.GoldPocket, 1);
        Requests.UpdateInventorySlots(bag.Changes, [], offersItems: true);
        Ui.OfferCards.OpenMarblePopup();
        game.UntilInside(() =>
        {
            Press("PanelBottomNotice/Layout/PanelMissionTimeNotice/Message/Button");
            Press("PanelMenuRightBottom2/ButtonAction"); // he strikes on meanwhile, and uses what he is offered
            Press("PanelGame/ImageMarble/Button");
        });
        Assert.IsType<TeamBattlefieldUIControl>(Ui.DungeonPanel.Mode);
        game.LeaveFor(0);
    }

    [Fact]
    public void Who_leaves_in_the_moment_in_which_his_time_is_over_asks_once()
    {
        using var game = Veteran();
        game.Visit(Venture.Mine);
        for (int i = 0; i < 2; i++) RedevevMineController.Inst.SendRedevevMineExit();
        game.UntilIn(Continents.Town);
        game.Settle();
        Assert.Equal(1, game.Sent.Count(command => command == ClientCommandName.kCommand_RedevevMineExit));
    }

    [Fact]
    public void Who_is_taken_elsewhere_while_he_flies_off_to_a_mission_can_play_on()
    {
        using var game = Veteran();
        game.TravelTo(1);
        Ui.EnterFlightDungeon(1);
        Assert.True(IsShown("Loading"));
        game.TravelTo(2);
        Assert.False(IsShown("Loading"));
    }

    [Fact]
    public void Who_comes_late_to_the_great_boss_fights_the_rest_of_the_time_beside_his_party()
    {
        using var game = Veteran();
        var friend = game.Realm.World.Residents[0];
        game.Realm.World.Find(game.Saved.Id).Party = friend.Party = new(7, game.Realm.World);
        game.SkipToTheStartOf(Venture.BossAnnihilation, seconds: -120);
        game.UntilInside(() => game.SetOutInto(Venture.BossAnnihilation));
        Assert.StartsWith("01:5", TextOf(PlayedDungeon.Clock));
        Assert.Contains(game.Part.Run.Members, member => member.Hero.Id == friend.Hero.Id);
        game.FightOn(() => Ui.BossRankings.PartyRanking.Count == 3);
        Assert.Contains(Ui.BossRankings.PartyRanking, party => party.PartyInstanceId == 7);

        // One who isn't in sight is named by the list that came on entering.
        var stranger = new HeroDamageRanking(777, 0, default);
        Assert.Equal("Unknown hero", stranger.HeroName);
        BossAnnihilationController.Inst.AttackerDic[777] = "Oswin";
        Assert.Equal("Oswin", stranger.HeroName);
    }

    /// <param name="left">seconds when he comes, of 240.</param>
    [Theory, InlineData(240, 200, 4), InlineData(120, 100, 2), InlineData(20, 16, 0)]
    public void The_great_boss_pays_for_as_much_of_a_fight_as_was_left(int left, int fame, int prizes)
    {
        const int entering = 5;
        using var game = Veteran();
        game.SkipToTheStartOf(Venture.BossAnnihilation, seconds: left == 240 ? 10 : left - 240);
        int had = Own.FamePoint;
        game.UntilInside(() => game.SetOutInto(Venture.BossAnnihilation));
        game.Until(() => game.Part.Run.Phase == LocalRealm.Phase.Playing, seconds: 15);
        game.Part.Score(1_000_000);
        game.Part.Run.End(isWon: true);
        game.Until(() => IsShown(Result + "DisplayBossWin"));
        Assert.InRange(Own.FamePoint - had, fame - entering, fame);
        Assert.Equal(prizes, Hud(Result + "DisplayBossWin/PopupBackground/ItemList").Children.Count(item => item.Active));
    }

    [Fact]
    public void A_floor_of_the_tower_is_rewarded_by_mail_if_need_be_and_leads_to_the_next()
    {
        using var game = Veteran((realm, hero) =>
        {
            hero.Of<TowerClimb>().Floor = 4;
            hero.Bag.RemoveAll(slot => slot.cm_itemId == realm.Data.Tables.abyssTowerFloors[4].clearItemId);
            FillBag(hero);
        });
        long gold = Own.OwnGold;
        const string strip = "PanelBottomNotice/Layout/PopupTrainingRes";
        (Own.TrainingTime, Config.GameConfig.TrainingTimeMaxAmount) = (26 * 3600, 48 * 3600);
        Own.StartTraining();
        Ui.TrainingStrip.OpenTrainingResPopup();
        Assert.Equal(Say("A10_TXT_011", "26", "00"), TextOf($"{strip}/TextTime"));
        game.Visit(Venture.Tower);
        Assert.False(IsShown(strip));
        game.FightOn();
        output.WriteLine($"floor 5: {game.Part.Run.PlayTime} s");
        game.Until(() => IsShown(Result + "DisplayTowerClear"));
        Assert.Equal((5, gold + 2_500), (Own.AbyssTowerFloor, Own.OwnGold));
        Assert.Contains(game.Saved.Of<Mailbox>().Letters, letter => letter.TitleKey == "MAIL_NAME_BAG");
        game.AssertAlike();
        game.UntilInside(() => Press(Again));
        Assert.Equal((6, "Abyss03"), (game.Part.Run.Id, game.App.Scenes.Active.Name));
    }

    [Fact]
    public void A_tapped_mineral_pays_twice_in_a_rich_hour_and_grows_back_while_residents_dig()
    {
        using var game = Veteran();
        game.Skip(hours: 3);
        game.Visit(Venture.Mine);
        var mine = RedevevMineController.Inst;
        var crater = mine.CraterObject.Values.Where(crater => crater.Kind.OwnGold > 0)
            .MinBy(crater => crater.Object.Position.Z);
        var (gold, mineral, kind) = (Own.OwnGold, crater.InstanceId, crater.Kind);
        game.StepTo(crater.Object.Position - new System.Numerics.Vector3(0, 0, 2));
        game.Seconds(0.5f);
        Press(PlayedDungeon.Auto);
        game.Seconds(0.5f);
        var point = Camera.Main.ToScreen(crater.Object.Position + System.Numerics.Vector3.UnitY);
        foreach (var step in (InputKind[])[InputKind.PointerDown, InputKind.PointerUp]) game.App.Input.Add(new(step, new(point.X, point.Y))); // in one frame
        game.Until(() => IsShown(Panel + "PopupGauge"), 5);
        game.Until(() => !crater.HasMineral, 15);
        Assert.Equal((gold + 2 * kind.OwnGold, "Digs left 29", false), (Own.OwnGold, Lines[0], IsShown(Panel + "PopupGauge")));
        game.AssertAlike();

        game.Until(() => mine.HeroManager.Values.Any(hero => hero != PlayedGame.Player && hero.IsCollecting));
        game.Until(() => crater.HasMineral, kind.RegenDuration + 1);
        Assert.NotEqual(mineral, crater.InstanceId);
        game.Restart();
        Assert.Equal(29, Config.GameConfig.RedevevMineMiningCount);
    }

    [Fact]
    public void Two_players_see_each_other_dig_and_what_one_has_dug_up_is_gone_for_both()
    {
        using var game = Veteran();
        using var other = game.Join("Osric");
        foreach (var player in new[] { game, other })
        {
            player.TakeTurn();
            player.Visit(Venture.Mine);
            Config.GameConfig.AutoBattleBaseSetting = false;
            PlayedGame.Player.Control.StopAuto(false);
        }
        var near = RedevevMineController.Inst.CraterObject.Values.OrderBy(crater => crater.Object.Position.Z).ToList();
        var (first, second) = (near[0], near[^1]);

        game.TakeTurn();
        DigAt(first.ArrangeId);
        game.Until(() => PlayedGame.Player.IsCollecting, 20);
        other.TakeTurn();
        var digger = PlayedGame.Scene.FindHero(game.Saved.Id);
        other.Seconds(1);
        Assert.True(digger.IsCollecting);

        // The other begins there, too, and thinks better of it.
        other.StepTo(first.Object.Position - 2 * System.Numerics.Vector3.UnitZ);
        DigAt(first.ArrangeId);
        other.Until(() => PlayedGame.Player.IsCollecting, 5);
        other.Seconds(6);
        DigAt(second.ArrangeId);
        other.Until(() => !first.HasMineral, 20);
        Assert.False(digger.IsCollecting || PlayedGame.Player.IsCollecting);
        other.Until(() => PlayedGame.Player.IsCollecting, 30);
        Assert.DoesNotContain(Say("A28_TXT_141"), Toasts);

        static void DigAt(int crater)
        {
            var place = RedevevMineController.Inst.CraterObject[crater];
            PlayedGame.Player.CollectSmoke(place.Object, place.ArrangeId, place.InstanceId);
        }
    }

    [Theory, InlineData(Venture.Training), InlineData(Venture.Tower)]
    public void Who_leaves_a_fight_that_has_begun_by_itself_has_done_with_it(Venture mode)
    {
        using var game = Veteran();
        game.Visit(mode);
        game.Until(() => IsOn(PlayedDungeon.Auto), 10);
        game.LeaveFor(Continents.Town);
        game.Seconds(1);
        Assert.False(IsOn(PlayedDungeon.Auto));
    }

    [Theory, InlineData(Venture.Tomb, 1), InlineData(Venture.TradeShip, 2), InlineData(Venture.BossAnnihilation, 3)]
    public void Who_flies_into_an_air_portal_is_let_in_only_while_its_mission_is_open(Venture mission, int placeId)
    {
        using var game = Veteran();
        Config.GameConfig.AutoBattleBaseSetting = false; // he isn't here to hunt
        var place = Config.LinkPlaceList.Get(placeId);
        game.TravelTo(place.ContinentId);
        game.SkipToTheStartOf(mission, seconds: 240);
        PlayedGame.Player.Control.MoveFlyDungeon(placeId);
        game.Until(() => Toasts.Contains(Say("A10_TXT_033")), 90);

        game.StepTo(PlayedGame.Player.Position - new System.Numerics.Vector3(0, 0, 20));
        game.SkipToTheStartOf(mission, seconds: 40);
        game.UntilInside(() => PlayedGame.Player.Control.MoveFlyDungeon(placeId));
        Assert.Equal((mission, false), (game.Part.Run.Venture, Own.IsFlying));
        game.LeaveFor(place.ContinentId);
        game.AssertAlike();
    }

    [Fact]
    public void Who_comes_into_a_region_on_his_way_to_a_mission_takes_off_there_and_is_carried_in()
    {
        const int tomb = 1;
        using var game = Veteran();
        game.SkipToTheStartOf(Venture.Tomb, seconds: 40);
        PlayedGame.Player.Control.MoveFlyDungeon(tomb);
        game.Until(() => Whereabouts.InScene == PlayerLocation.Region, 60);
        game.Until(() => game.Part?.Run.Venture == Venture.Tomb, 15);
    }

    [Fact]
    public void Two_players_fight_in_the_mine_beyond_the_camp_and_the_fallen_one_comes_back()
    {
        const int Everybody = 1;
        using var game = Veteran();
        game.Visit(Venture.Mine);
        game.Ask(() => Ui.PvpModePanel.ChangePvpMode(Everybody));
        using var other = game.Join("Osric");
        other.Visit(Venture.Mine);
        var victim = other.Part.Person;
        Attack(seconds: 3);
        Assert.True(victim.IsAlive);

        other.TakeTurn();
        other.StepTo(new(1, 0, 0));
        game.TakeTurn();
        game.StepTo(new(-1, 0, 0));
        Attack(seconds: 8);
        Assert.False(victim.IsAlive);
        game.AssertAlike();
        other.TakeTurn();
        other.Until(() => IsShown("PanelDeadPopup"), 3);
        Assert.Equal("Mirabel", TextOf("PanelDeadPopup/Title/TextMon"));
        Press("PanelDeadPopup/ButtonSafe");
        other.UntilIn(0);
        other.AssertAlike();

        void Attack(int seconds)
        {
            for (int i = 0; i < 2 * seconds && victim.IsAlive; i++)
            {
                game.TakeTurn();
                victim.Hp = 1; // whatever he drinks
                Press("PanelMenuRightBottom2/ButtonAction");
                game.Seconds(0.5f);
            }
        }
    }

    [Fact]
    public void The_island_counts_time_only_inside_and_sells_or_gives_further_turns()
    {
        using var game = Veteran((realm, hero) => realm.Today(hero)["TrainingSeconds"] = 3_570);
        game.Seconds(3);
        game.Visit(Venture.Training);
        Assert.StartsWith("00:2", TextOf(PlayedDungeon.Clock));
        game.StepTo(new(-13, 0, -19));
        game.FightOn(() => game.Part.MonsterKills > 0);
        game.UntilIn(0, 40);

        game.OpenPage(1);
        Press(Page(1) + "FreeAddEnterButton");
        Press(Popup + "PopupViewAdds/PopupBackground/Buttons/Button0");
        game.Until(() => Config.ActualTraining.RemainTime > 0, 60);
        Assert.Equal(("Extra entries: 1 / 3", 1_800), (TextOf(Page(1) + "TextTime"), Config.ActualTraining.RemainTime));

        game.Change(hero => game.Realm.Today(hero)["TrainingSeconds"] = 1_800);
        int dia = Own.Dia;
        game.SetOutInto(Venture.Training);
        game.UntilInside(() => game.Started.Press());
        Assert.Equal((dia - 40, 2), (Own.Dia, Config.ActualTraining.ActualTrainingTurn));

        game.Skip(days: 1);
        game.Seconds(1.5f);
        Assert.Equal(("59:5", 0, 2),
            (TextOf(PlayedDungeon.Clock)[..4], Config.ActualTraining.ActualTrainingTurn, Config.ActualTraining.ActualTrainingTurnOfLastDate));
        game.Change(hero => Assert.Equal(1, game.Realm.Yesterday(hero)[Venture.Training.Plays()]));
    }

    // --- Other ends ---

    public enum End { Lost, GaveUp, Fallen, LinkLost }

    [Theory]
    [InlineData(Venture.Tomb, End.Lost), InlineData(Venture.Tomb, End.GaveUp), InlineData(Venture.Tomb, End.Fallen), InlineData(Venture.Tomb, End.LinkLost)]
    [InlineData(Venture.TradeShip, End.Lost), InlineData(Venture.TradeShip, End.GaveUp), InlineData(Venture.TradeShip, End.Fallen)]
    [InlineData(Venture.BossAnnihilation, End.Lost), InlineData(Venture.BossAnnihilation, End.Fallen), InlineData(Venture.BossAnnihilation, End.LinkLost)]
    [InlineData(Venture.Tower, End.Lost), InlineData(Venture.Tower, End.GaveUp), InlineData(Venture.Tower, End.Fallen)]
    [InlineData(Venture.Training, End.GaveUp), InlineData(Venture.Training, End.Fallen)]
    [InlineData(Venture.Mine, End.GaveUp), InlineData(Venture.Mine, End.LinkLost)]
    public void Every_end_leads_back_to_the_town(Venture mode, End end)
    {
        using var game = Veteran();
        int floor = Own.AbyssTowerFloor;
        game.Visit(mode);
        game.Until(() => game.Part.Run.Phase == LocalRealm.Phase.Playing);
        game.Seconds(0.5f);
        switch (end)
        {
            case End.Lost: game.Part.Run.End(isWon: false); break;
            case End.GaveUp: game.LeaveFor(0); break;
            case End.Fallen: Ui.DeathPanel.GoToTown(false); break;
            case End.LinkLost:
                game.Cable.Pull();
                game.Until(() => game.Started.Question != null && game.Started.Button().IsInteractable);
                game.Cable.IsPulled = false;
                game.Started.Press();
                break;
        }
        game.UntilIn(0);
        game.Settle();
        Assert.Equal((null, null, floor), (game.Part, Ui.DungeonPanel, Own.AbyssTowerFloor));
        game.AssertAlike();
    }

    [Fact]
    public void Who_leaves_in_the_very_moment_of_the_start_leaves_no_fight_behind()
    {
        using var game = Veteran();
        game.Visit(Venture.Tower);
        var run = game.Part.Run;
        game.Realm.World.Runs.Remove(run);
        run.Dismiss(game.Part);
        game.Seconds(10); // its start is due when it is looked at again
        run.GoOn();
        Assert.Equal(LocalRealm.Phase.Over, run.Phase);
    }

    [Theory, InlineData(Venture.Tomb), InlineData(Venture.TradeShip)]
    public void Who_leaves_an_expedition_before_it_begins_has_paid_nothing(Venture mode)
    {
        using var game = Veteran();
        PlayMode record = mode == Venture.Tomb ? Config.DararTomb : Config.TradeShip;
        int fp = Own.Fp;
        game.Visit(mode);
        Assert.Equal((LocalRealm.Phase.Waiting, fp - 10, 1), (game.Part.Run.Phase, Own.Fp, record.PlayCount));
        game.LeaveFor(0);
        game.Settle();
        Assert.Equal((fp, fp, 0), (game.Saved.Self.fp, Own.Fp, record.PlayCount));
    }

    [Fact]
    public void Gear_that_somebody_finds_in_the_tomb_is_named_in_white_if_its_grade_is_unknown()
    {
        using var game = Veteran();
        game.Visit(Venture.Tomb);
        var sword = Config.GearList[0];
        game.Part.Run.Tell(new SEBDararTombDropObjectAcquiredEventBody
        {
            accountHeroName = "Bruno", dropObject = new() { type = PDDropObject.kType_Gear, eq_gearId = sword.GearId, eq_grade = 6 },
        });
        game.UntilToast("A10_TXT_164", "Bruno", $"<color=#FFFFFF>{sword.Name}</color>", 1);
    }

    [Fact]
    public void Who_gives_the_tomb_up_is_paid_for_half_of_his_way()
    {
        using var game = Veteran();
        game.Visit(Venture.Tomb);
        game.FightOn(() => Lines is ["Wave 2 / 6", ..]);
        game.LeaveFor(0);
        Assert.Equal("1,083", TextOf("PanelPopupTrainingFail/PopupBackground/ImageBackground/Texts/TextList1/Value"));
    }

    [Theory]
    [InlineData("DararTomb", -5, "", "You can't enter there now.")]
    [InlineData("DararTomb_01", 30, "fp", "You don't have enough FP to fly there.")]
    [InlineData("DararTomb", 30, "plays", "A07_TXT_017")]
    [InlineData("BossAnnihilation", 30, "quest", "You can't enter there now.")]
    [InlineData("Abyss02", 30, "quest", "You can't enter there now.")]
    [InlineData("CoralIsland", 30, "quest", "You can't enter there now.")]
    [InlineData("Velmoria", 30, "quest", "You can't enter there now.")]
    public void A_refused_hero_is_led_back_and_has_paid_nothing(string scene, int secondsToStart, string lack, string reason)
    {
        using var game = Veteran();
        game.SkipToTheStartOf(scene == "BossAnnihilation" ? Venture.BossAnnihilation : Venture.Tomb, secondsToStart);
        game.Change(hero =>
        {
            if (lack == "fp") hero.Self.fp = 5;
            if (lack == "plays") game.Realm.Today(hero)["TombPlays"] = 2;
            if (lack == "quest") hero.Of<StoryProgress>().QuestId = 20;
        });
        int plays = Config.DararTomb.PlayCount;
        int fp = game.Saved.Self.fp;
        Ui.Run(Ui.SceneChanger.LoadScene, scene);
        game.Until(() => Toasts.Contains(reason.StartsWith("A07") ? Config.Dic[reason] : reason));
        game.UntilIn(0);
        Assert.Equal((fp, plays), (game.Saved.Self.fp, Config.DararTomb.PlayCount));
    }
}
