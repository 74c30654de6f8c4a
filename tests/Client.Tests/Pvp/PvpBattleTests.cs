using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedBattle;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class PvpBattleTests
{
    const string ArenaButton = Result + "PopupArenaResult/PopupBackground/ButtonApply", RoundButton = Result + "PopupTournamentArenaResult/Button";

    const string Won = Result + "DisplayTeamBattleFieldWin/RewardList/Content/";

    static PlayedGame Guildsman() => Veteran((realm, hero) => realm.Admit(realm.Register.Guilds[0], hero, GuildGrade.Plain));

    [Fact]
    public void Rivals_do_not_all_go_for_one_who_fights_hand_to_hand()
    {
        using var game = Veteran(classId: HeroClass.Mercenary);
        var run = game.JoinBattle(Venture.TeamBattlefield).Run;
        Press(Auto);
        int most = 0;
        for (int look = 0; look < 30; look++)
        {
            game.Seconds(0.4f);
            most = Math.Max(most, run.Members.Max(member => run.CountOfThoseAt(member.Person)));
        }
        Assert.InRange(most, 1, 3);
    }

    [Fact]
    public void The_victor_of_the_arena_keeps_title_buff_and_statue()
    {
        using var game = Veteran();
        int power = Own.BattlePower;
        var own = game.JoinBattle(Venture.Arena);
        Assert.All(Scene.HeroManager.Values.Where(hero => hero != PlayedGame.Player), hero => Assert.Equal("Mob", hero.Object.Tag));
        game.Fell(own.Foe, by: own, times: 3);
        Assert.Matches("1. Mirabel.* 30", Lines);
        game.EndTheBattle();
        Assert.Equal("80", TextOf(Result + "PopupArenaResult/PopupBackground/Display/TextScore/Value"));
        Press(ArenaButton);
        game.UntilIn(0);
        game.AssertAlike();

        game.Restart();
        Assert.Equal((game.Saved.Id, "Mirabel", 1), (Own.ArenaWinnerId, Config.ArenaStatue.Name, Config.Arena.PlayCount));
        Assert.Equal((0, 0), (game.Saved.Self.pkPoint, game.Saved.Of<Feuds>().EnemyIds.Count));
        Assert.True(Own.BattlePower > power);
        game.AssertEquallyStrong();
        game.Restart(meanwhile: () => game.Clock.Skip(TimeSpan.FromHours(25)));
        Assert.False(Config.Arena.ArenaWinnerBuffList[0].IsLive);
        game.AssertEquallyStrong();
    }

    [Fact]
    public void A_resident_who_wins_with_the_most_points_ever_holds_the_record()
    {
        using var game = Veteran();
        game.JoinBattle(Venture.Arena);
        Member[] residents = [.. game.Part.Run.Members.Where(member => member.IsResident)];
        var champion = residents[0];
        game.Fell(residents[1], by: champion, times: 10);
        game.EndTheBattle();
        game.Restart();
        var best = Battle.Records(Venture.Arena).OnServer(game.Realm, game.Saved, par: 120);
        Assert.Equal((champion.Hero.Self.name, champion.Points), (best.Hero.Self.name, best.Value));
    }

    /// <summary>The camera looks north until the player turns it.</summary>
    [Theory]
    [InlineData(Venture.Arena), InlineData(Venture.Tournament), InlineData(Venture.TeamBattlefield), InlineData(Venture.GuildBattlefield)]
    public void A_player_has_the_fight_before_him_on_every_side(Venture battle)
    {
        using var game = Guildsman();
        var own = game.JoinBattle(battle);
        Member[] players = own.Run is FieldBattle ? [.. own.Run.Members] : [own];
        Assert.All(players.Select(own.Run.RisesAt).Prepend(own.Person.Position), spot => Assert.InRange(Math.Abs(spot.x) / -spot.z, 0, 1));
        if (own.Run is not FieldBattle) return;
        game.Seconds(8);
        Assert.All(own.Run.Members.Where(member => member != own), member => Assert.True(member.Person.DistanceTo(default(PDVector3)) < 15, "He fights in a camp."));
    }

    [Fact]
    public void Beyond_the_days_plays_the_arena_pays_nothing_and_its_revivals_stay_free_when_the_days_are_used_up()
    {
        using var game = Veteran((realm, hero) => (realm.Today(hero)[Venture.Arena.Plays()], hero.Self.vipLevel) = (2, 1));
        Assert.Equal(1, Own.MyVIPLevel.ResurrectionCount);
        var own = game.JoinBattle(Venture.Arena);
        int points = game.Saved.Self.achievePoint;
        for (int fall = 0; fall < 2; fall++)
        {
            game.Fell(own, by: own.Foe);
            game.Until(() => own.Person.IsAlive && !PlayedGame.Player.Dead, 8);
            Assert.Equal((1, 1), (Own.GetRevivalCount(), game.Realm.Today(game.Saved)["FreeRevivals"]));
        }
        game.Fell(own, by: own.Foe);
        game.EndTheBattle();
        game.Seconds(6);
        Assert.Equal((Outcome.Lost, points, false), (own.Outcome, game.Saved.Self.achievePoint, PlayedGame.Player.Dead));
        Press(ArenaButton);
        game.UntilIn(0);
        Assert.Equal(own.Run.Ranking[0].Hero.Id, Own.ArenaWinnerId);
    }

    [Fact]
    public void The_side_with_more_points_leads_though_another_scores()
    {
        using var game = Veteran();
        game.JoinBattle(Venture.TeamBattlefield);
        var field = (TeamBattlefieldController)Scene;
        var (red, blue) = (Standing(1, team: 1, point: 30), Standing(2, team: 2, point: 10));
        field.ReceiveTeamBattlefieldStart(new() { members = [red, blue] });
        Assert.DoesNotContain(Say("A28_TXT_156"), Lines);
        field.ReceiveMemberPointChanged(blue.id, 2, 20, default);
        Assert.Contains($"{Say("A28_TXT_156")}</color> {Say("A28_TXT_148", 30)}", Lines);
        field.ReceiveMemberPointChanged(blue.id, 4, 40, default);
        Assert.Contains($"{Say("A28_TXT_157")}</color> {Say("A28_TXT_148", 40)}", Lines);

        static PDTeamBattlefieldMember Standing(int id, int team, int point) => new() { id = id, name = $"Nobody{id}", teamNo = team, point = point };
    }

    [Fact]
    public void Companions_fight_side_by_side_in_equal_teams()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        mirabel.TakeAlong(bruno);
        var party = mirabel.Realm.World.Find(mirabel.Saved.Id).Party;
        foreach (var resident in mirabel.Realm.World.Residents.Where(resident => resident.Party == null).Take(2))
        {
            resident.Party = party;
            party.Members.Add(resident);
        }
        mirabel.SkipToTheOpeningOf(Venture.TeamBattlefield, seconds: 30);
        foreach (var game in (PlayedGame[])[mirabel, bruno])
        {
            game.TakeTurn();
            game.UntilInside(() => AskToEnter(Venture.TeamBattlefield));
        }
        var team = mirabel.Part.Run.Members.Where(member => member.Side == mirabel.Part.Side).ToArray();
        Assert.Subset(team.Select(member => member.Hero.Id).ToHashSet(), party.Members.Select(member => member.Hero.Id).ToHashSet());
        Assert.InRange(2 * team.Length - mirabel.Part.Run.Members.Count(), -1, 1);
    }

    [Fact]
    public void Nobody_loses_his_companions_to_equal_teams()
    {
        using var mirabel = Veteran();
        using var bruno = mirabel.Join("Bruno");
        using var cora = mirabel.Join("Cora");
        var world = mirabel.Realm.World;
        var friends = new LocalRealm.Party(7, world);
        foreach (var person in world.Residents.Append(world.Find(mirabel.Saved.Id))) person.Party = friends;
        world.Find(bruno.Saved.Id).Party = world.Find(cora.Saved.Id).Party = new(8, world);
        mirabel.SkipToTheOpeningOf(Venture.TeamBattlefield, seconds: 30);
        foreach (var game in (PlayedGame[])[mirabel, bruno, cora])
        {
            game.TakeTurn();
            game.UntilInside(() => AskToEnter(Venture.TeamBattlefield));
            game.Part.Side = mirabel.Part.Side;
        }
        Assert.All(mirabel.Part.Run.Members, member => Assert.Equal(mirabel.Part.Side, member.Side));
    }

    [Fact]
    public void Who_joins_the_players_guild_before_the_battle_fights_for_it()
    {
        using var game = Veteran((realm, hero) =>
        {
            var owls = new GuildRecord { Id = Guid.NewGuid(), Name = "Owls" };
            realm.Register.Guilds.Add(owls);
            realm.Admit(owls, hero, GuildGrade.Master);
        });
        game.SkipToTheOpeningOf(Venture.GuildBattlefield, seconds: 20);
        game.UntilInside(() => AskToEnter(Venture.GuildBattlefield));
        var battle = (GuildBattle)game.Part.Run;
        var hireling = battle.Members.First(member => member.Side != game.Part.Side && game.Realm.FindHero(member.Hero.Id).Guild == null).Hero;
        game.Realm.Admit(game.Realm.GuildOf(game.Saved), game.Realm.FindHero(hireling.Id));
        game.UntilTheFight();
        Assert.Equal(game.Part.Side, battle.Members.Single(member => member.Hero.Id == hireling.Id).Side);
    }

    [Fact]
    public void A_guild_that_leads_from_the_start_is_named_at_once()
    {
        using var game = Guildsman();
        game.JoinBattle(Venture.GuildBattlefield);
        var camp = new PDGuildBattlefieldCamp { id = Guid.NewGuid(), name = "Early Birds" };
        ((GuildBattlefieldController)Scene).ReceiveGuildBattlefieldStart(new()
        {
            camps = [camp], members = [new() { id = 1, name = "Nobody", campId = camp.id, point = 30 }],
        });
        Assert.Contains(Say("A28_TXT_165", 30), Lines);
    }

    [Fact]
    public void The_panel_of_the_classes_battle_shows_a_running_one()
    {
        using var game = Veteran();
        var own = game.JoinBattle(Venture.TeamBattlefield);
        foreach (var line in Ui.DungeonPanel.Lines.GetInChildren<InfoLine>()) line.Object.Active = false;
        var panel = Ui.DungeonPanel.Object.Add<JobBattlefieldUIControl>();
        panel.AdaptDisplay();
        panel.DungeonStart();
        game.Fell(own.Foe, by: own, times: 2);
        panel.UpdateMembers(((BattlefieldController)Scene).Members);
        Assert.Matches("1. Mirabel.* 20", Lines);
        panel.DisplayDungeonClear(new SEBTeamBattlefieldCompletedEventBody { winnerTeamNo = 2, point = 20 });
        Assert.Equal((Say("A28_TXT_157"), "20"), (TextOf(Won + "Item0/Value"), TextOf(Won + "Item2/Value")));
        Press(Result + "DisplayTeamBattleFieldWin/Button");
        game.UntilIn(0);
    }

    [Fact]
    public void Two_players_fight_each_other_in_the_arena()
    {
        using var game = Veteran();
        using var other = game.Join("Bruno");
        game.TakeTurn();
        game.SkipToTheOpeningOf(Venture.Arena, seconds: 10);
        game.UntilInside(() => AskToEnter(Venture.Arena));
        foreach (var resident in game.Part.Run.Members.Where(member => member.Player == null).ToArray()) resident.Run.Leave(resident);
        other.TakeTurn();
        other.UntilInside(() => AskToEnter(Venture.Arena));
        var bruno = other.UntilTheFight();
        game.TakeTurn();
        game.StepTo(bruno.Person.Position);
        bruno.Person.Hp = 1;
        if (!IsOn(Auto)) Press(Auto);
        game.Until(() => bruno.Deaths == 1);
        other.TakeTurn();
        other.Settle();
        Assert.Contains("1. Mirabel", Lines);
        Assert.True(PlayedGame.Player.Dead);
    }

    [Theory]
    [InlineData(Venture.Arena, "PanelResult/PopupArenaResult")]
    [InlineData(Venture.Tournament, "DisplayTournamentArenaAbandonReward")]
    [InlineData(Venture.TeamBattlefield, "DisplayTeamBattleFieldLose")]
    [InlineData(Venture.GuildBattlefield, "DisplayBattleFieldLose")]
    public void Who_gives_up_is_paid_for_his_points_and_reads_it_in_town(Venture battle, string result)
    {
        using var game = Guildsman();
        var own = game.JoinBattle(battle);
        int merit = Own.AchievePoint + Own.FamePoint;
        game.Fell(own.Foe, by: own, times: 2);
        game.LeaveFor(0);
        Assert.True(IsShown(result));
        if (battle == Venture.Tournament) Assert.Equal(Say("A09_TXT_091"), TextOf($"{result}/RewardList/Content0/Item1/Value"));
        Assert.Equal((Outcome.GaveUp, 1), (own.Outcome, game.Realm.Today(game.Saved)[battle.Plays()]));
        Assert.True(Own.AchievePoint + Own.FamePoint > merit);
        game.AssertAlike();
    }

    static void FallAndGetUp(PlayedGame game, Member own)
    {
        game.Fell(own, by: own.Foe);
        game.Seconds(2.2f);
        Ui.DeathPanel.GoToReviveInTournamentArena();
        game.Until(() => !PlayedGame.Player.Dead, 1);
    }

    [Fact]
    public void The_best_of_the_trial_go_on_to_the_final_and_pay_for_getting_up_but_once_a_round()
    {
        using var game = Veteran();
        var own = game.JoinBattle(Venture.Tournament);
        game.Fell(own.Foe, by: own, times: 2);
        foreach (int stones in (int[])[20, 19])
        {
            FallAndGetUp(game, own);
            Assert.Equal(stones, Own.GetInventoryItemCount(Items.RevivalStone));
        }
        game.EndTheBattle();
        game.UntilInside(() => Press(RoundButton));

        own = game.UntilTheFight();
        Assert.Equal(10, own.Run.Members.Count());
        new Bag(game.Saved).Take(Items.RevivalStone, 19);
        Own.InventoryList.Remove(SlotOf(Items.RevivalStone));
        int dia = Own.Dia;
        game.Fell(own.Foe, by: own, times: 3);
        FallAndGetUp(game, own);
        FallAndGetUp(game, own);
        game.EndTheBattle();
        game.UntilIn(0, 20);
        Assert.Equal((game.Saved.Id, dia - 20, 1), (Own.TournamentArenaWinnerId, Own.Dia, game.Realm.Today(game.Saved)[Venture.Tournament.Plays()]));
        game.AssertAlike();
        game.AssertEquallyStrong();
    }

    [Fact]
    public void Who_stays_down_is_paid_for_as_long_as_he_was_in_the_tournament()
    {
        using var game = Veteran();
        var own = game.JoinBattle(Venture.Tournament);
        double fullPay = game.Realm.Data.Tables.tournamentArenaTrialRewards[0].exp;
        long before = Learned();
        game.Fell(own, by: own.Foe);
        game.UntilIn(0, 30);
        Assert.Equal(Outcome.GaveUp, own.Outcome);
        Assert.InRange((Learned() - before) / fullPay, 0.07, 0.2);

        long Learned() => game.Saved.Self.exp + game.Saved.Of<LearnedAhead>().Exp;
    }

    [Fact]
    public void Residents_use_skills_whose_blows_land_with_their_movement()
    {
        using var game = Veteran();
        game.JoinBattle(Venture.Arena);
        CPlayerObject caster = null;
        game.Until(() => (caster = Scene.HeroManager.Values.FirstOrDefault(hero => hero.SkillReceivedPlayerBodyList.Count > 0)) != null, 30);
        Assert.NotEqual(PlayedGame.Player, caster);
        game.Until(() => caster.SkillReceivedPlayerBodyList.Count == 0, 2);
    }

    [Fact]
    public void Residents_practise_and_say_what_is_coming_until_all_stand_in_their_places()
    {
        using var game = Veteran();
        string plate = $"PanelHUD/{Scene.PlayerId}/AutoBattle/Text";
        game.SkipToTheOpeningOf(Venture.Arena, seconds: 30);
        game.UntilInside(() => AskToEnter(Venture.Arena));
        var run = game.Part.Run;
        Member[] residents = [.. run.Members.Where(member => member.Player == null)];
        game.Until(() => !residents.All(IsInPlace), 12);
        game.Until(() => string.Concat(Hud("PanelChat/Image").GetInChildren<Engine.Text>().Select(text => text.Content)).Contains("floor"), 12);
        Assert.Equal(Say("A02_TXT_902"), TextOf(plate));
        game.Until(() => residents.All(IsInPlace), 30);
        Assert.Equal(Phase.Waiting, run.Phase);
        game.UntilTheFight();
        Assert.Equal(Say("A02_TXT_015"), TextOf(plate));

        static bool IsInPlace(Member resident) => Math.Abs(resident.Person.DistanceTo(default(PDVector3)) - Battles.RingRadius) < 0.5;
    }

    [Fact]
    public void Who_has_not_qualified_is_led_out_and_refused_by_the_final()
    {
        using var game = Veteran();
        game.JoinBattle(Venture.Tournament);
        game.EndTheBattle();
        Press(RoundButton);
        game.UntilIn(0);
        Requests.SendTournamentArenaFinalEnter();
        game.Until(() => Scene is TournamentArenaFinalController);
        game.UntilIn(0);
        Assert.Null(game.Part);
    }

    [Fact]
    public void A_result_of_the_tournament_that_is_kept_closes_in_town()
    {
        const string kept = "PanelResult/PopupTournamentArenaResult";
        using var game = Veteran();
        game.JoinBattle(Venture.Tournament);
        game.EndTheBattle();
        ModeResults.CheckTrainingReward();
        game.UntilIn(0);
        Press($"{kept}/Button");
        Assert.False(IsShown(kept));
    }

    [Theory]
    [InlineData(Venture.TeamBattlefield, true, "DisplayTeamBattleFieldWin")]
    [InlineData(Venture.TeamBattlefield, false, "DisplayTeamBattleFieldLose")]
    [InlineData(Venture.GuildBattlefield, true, "DisplayBattleFieldWin")]
    [InlineData(Venture.GuildBattlefield, false, "DisplayBattleFieldLose")]
    public void A_battlefield_is_won_by_the_side_with_the_most_points(Venture battle, bool wins, string result)
    {
        using var game = Guildsman();
        Config.GameConfig.AutoBattleBaseSetting = false; // a buff of his own would count in the end
        var own = game.JoinBattle(battle);
        var friend = own.Run.Members.First(other => other != own && other.Side == own.Side);
        game.Fell(friend, by: own.Foe);
        game.Fell(own.Foe, by: friend, times: wins ? 2 : 1);
        Assert.Equal(("Player", "Mob"), (Scene.FindHero(friend.Hero.Id).Object.Tag, Scene.FindHero(own.Foe.Hero.Id).Object.Tag));
        Assert.NotEqual(Scene.NameOnPlate(friend.Hero.Id)[..16], Scene.NameOnPlate(own.Foe.Hero.Id)[..16]);
        game.EndTheBattle();
        Assert.True(IsShown(Result + result));
        game.UntilIn(0, 15);
        Assert.Equal(battle == Venture.GuildBattlefield && wins, Config.GuildBattlefield.GuildBattlefieldWinnerBuffList[0].IsLive);
        game.AssertAlike();
        game.AssertEquallyStrong();

        FlightMission record = battle == Venture.TeamBattlefield ? Config.TeamBattlefield : Config.GuildBattlefield;
        Assert.Equal(1, record.PlayCount);
        game.Skip(days: 1);
        Assert.Equal((0, 1), (record.PlayCount, record.PlayCountOfLastDate));
    }

    [Theory]
    [InlineData("Arena", null, 100)] // outside its hours
    [InlineData("Arena", Venture.Arena, 59)] // the hour's last opening is an event
    [InlineData("GuildBattlefield", Venture.GuildBattlefield, 100)] // without a guild
    [InlineData("TeamBattlefield", Venture.TeamBattlefield, 100)] // played today
    public void The_realm_keeps_out_whom_the_game_would(string scene, Venture? opening, int level)
    {
        using var game = Veteran((realm, hero) => realm.Today(hero)[Venture.TeamBattlefield.Plays()] = 1);
        game.Saved.Self.level = level;
        if (opening == Venture.Arena) game.Skip(minutes: 45 - game.Realm.Now.Minute);
        if (opening is { } battle) game.SkipToTheOpeningOf(battle, seconds: 60);
        Ui.Run(Ui.SceneChanger.LoadScene, scene);
        game.Until(() => Scene is BattleController);
        game.UntilIn(0);
        Assert.Empty(game.Realm.World.Runs);
    }

    [Fact]
    public void Each_statue_is_praised_once_a_day()
    {
        const string window = "PanelPopupStatue/PopupBackground/", praise = window + "ImageStatue/ImagePraise/ButtonPraise";
        using var game = Veteran();
        var (gold, dia, fame) = (Own.TotalGold, Own.Dia, Own.FamePoint);
        Ui.OpenStatuePopup(GameUI.StatueType.ARENA);
        game.Ask(() => Press(praise));
        Ui.CloseStatuePopup();
        game.Frame();
        Ui.OpenStatuePopup(GameUI.StatueType.GUILD);
        Press(window + "ImageStatue/ImagePraise/Toggle1");
        game.Ask(() => Press(praise));
        Assert.Equal((gold - 5_000, dia - 10, fame + 6), (Own.TotalGold, Own.Dia, Own.FamePoint));
        Assert.Equal("1 / 1", TextOf(window + "BottomInfo/ImagePraiseCount/TextCount"));

        game.Restart();
        game.Ask(Requests.SendArenaGoldPraise);
        Assert.Equal((gold - 5_000, false, false), (game.Saved.Balance(Currency.Gold), Own.PossiblePraise, Own.PossibleGuildBattlefieldStatuePraise));
        game.Skip(days: 1);
        game.Ask(() => Ui.OnPraiseStatueHandler(GameUI.StatueType.ARENA, 0));
        Assert.Equal(fame + 7, Own.FamePoint);
    }

    [Fact]
    public void A_tag_in_a_name_is_shown_letter_for_letter()
    {
        const string name = "</color><color=#00FF00>Sly";
        using var game = new PlayedGame();
        var text = new Engine.SceneObject("Name", Ui.MainCanvas).Add<Engine.Text>();
        (text.HasTags, text.Content) = (false, name);
        float width = text.PreferredWidth;
        (text.HasTags, text.Content) = (true, ColorUtility.CoverColorToString(8, ColorUtility.Literal(name)));
        Assert.Equal(width, text.PreferredWidth);
    }

    [Theory, InlineData(nameof(ArenaMatch)), InlineData(nameof(TournamentFinal))]
    public void If_the_best_hero_is_deleted_the_next_one_wins(string battle)
    {
        using var game = Veteran();
        game.Play(battle);
        var (own, account, heroId) = (game.Part, game.Saved.Player.Account, game.Saved.Id);
        game.Fell(own, by: own.Foe);
        game.Fell(own.Foe, by: own, times: 9);
        Assert.Equal(own, own.Run.Ranking[0]);
        game.LoseLink();
        using var visitor = new Visitor(game.Realm) { AccessToken = Accounts.SignIn(account) };
        visitor.Game(new { cmd = "DeleteAccountHero", accessToken = visitor.AccessToken, accountHeroId = heroId });
        own.Run.OnTimeOver();
        Assert.Equal((Phase.Over, Outcome.GaveUp), (own.Run.Phase, own.Outcome));
        Assert.Equal(own.Run.Ranking[0], Assert.Single(own.Run.Members, member => member.Outcome == Outcome.Won));
    }
}
