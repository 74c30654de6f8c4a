using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedBattle;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>
/// Who is gone for a moment is still part of the world. Each situation is played by a hero who stays, and by others who are away for a while.
/// In the end all own the same.
/// </summary>
public sealed class AwayTests
{
    /// <param name="Begin">leads the hero to where he is torn away.</param>
    sealed record Situation(Action<PlayedGame> Begin)
    {
        public Func<PlayedGame> Open { get; init; } = () => Veteran();

        /// <summary>What happens in the realm while he is away. It needs one that goes on, so his game isn't closed.</summary>
        public Action<PlayedGame> Meanwhile { get; init; }

        /// <summary>What he does when he is back, and who has stayed, too.</summary>
        public Action<PlayedGame> Then { get; init; }

        /// <summary>What must be the same in the end, beside all that is counted anyway.</summary>
        public Func<PlayedGame, object> Also { get; init; } = _ => null;
    }

    /// <summary>To add one, give it a name here. It is then played with a broken link and with a closed game.</summary>
    static readonly Dictionary<string, Situation> Situations = new()
    {
        ["loot lies before him"] = new(SlayAllAround) { Open = () => Hunt.Begin(Hunt.Harmless, level: 30), Then = game => game.Seconds(5) },
        ["he has fallen"] = new(FallToAMonster)
        {
            Open = () => Hunt.Begin((realm, hero) => new Bag(hero).Put(Items.RevivalStone, 2)), Then = GetUp, Also = game => game.Saved.Self.hp > 0,
        },
        ["he is blessed"] = new(game => game.Ask(Scene.SendNpcBuffReceive))
        {
            Then = game => game.AssertEquallyStrong(), Also = game => (HeroValues.BattlePower(game.Realm.Data, game.Saved), Own.NpcBuffList.Count),
        },
        ["his mount is tired"] = new(game =>
        {
            game.Change(hero => hero.Self.fp = 0);
            game.Seconds(40);
        }) { Then = game => game.Seconds(25), Also = _ => Own.Fp },
        ["a guild invites him"] = new(game => game.Realm.Invite(game.Realm.Register.Guilds[0], game.Saved))
        {
            Then = game => game.Settle(), Also = _ => Ui.MenuMarks._isShowingNotice[(int)GameUI.ContentsNotice.Guild],
        },
        ["the tomb hasn't begun"] = Waiting(Venture.Tomb),
        ["the ship hasn't begun"] = Waiting(Venture.TradeShip),
        ["the great boss hasn't come"] = Waiting(Venture.BossAnnihilation),
        ["no thief has come"] = new(game => game.Enter(Venture.GoldDungeon)) { Then = game => EnterAgain(game, () => SetOutInto(Venture.GoldDungeon)) },
        ["no wave has come"] = new(game => game.Enter(Venture.ExpDungeon)) { Then = game => EnterAgain(game, () => SetOutInto(Venture.ExpDungeon)) },
        ["he has fallen twice in the tournament"] = new(FallTwice) { Meanwhile = _ => { }, Then = GetUpForTheSecondTime },
        ["he is blessed in the tomb"] = new(game =>
        {
            game.Play(nameof(TombRun));
            game.Ask(() => Ui.SendMoneyBuffUse(MoneyBuffNo.ForDia));
        })
        {
            Meanwhile = _ => { }, Then = GoBackIfAway, Also = game => (game.Saved.Boons.Count, Own.DiaBuffList.Count),
        },
        ["he has worn a field boss down"] = new(WearTheBossDown)
        {
            Open = () => new(BesideTheBoss),
            Meanwhile = game => Slay(game, BossOf(game), by: game.Realm.World.Find(game.Realm.HeroNamed("Rowan").Id)),
            Then = game => game.Seconds(5), Also = game => game.Saved.Self.bossMonsterKillCount,
        },
        ["a field boss hunts him"] = new(game =>
        {
            WearTheBossDown(game);
            (BossOf(game).Attacker, PersonOf(game).ArrivedAt) = (PersonOf(game), null);
            game.Seconds(1);
        })
        {
            Open = () => new(BesideTheBoss), Also = game => BossOf(game).Hp < BossOf(game).MaxHp / 2,
            Meanwhile = game =>
            {
                var other = game.Realm.World.Find(game.Realm.HeroNamed("Rowan").Id);
                game.Seconds(1);
                (BossOf(game).Attacker, other.ArrivedAt) = (other, null);
                game.Seconds(1);
                other.Place.Jump(other, default, 0); // he runs off, and it follows nobody
                game.Seconds(1);
            },
        },
        ["he has broken the ship's last thing"] = new(BreakTheLastThing)
        {
            Meanwhile = game =>
            {
                var run = game.Realm.World.Runs.OfType<ShipRun>().Single();
                foreach (var sailor in run.Creatures.ToArray()) Slay(game, sailor, by: run.Members.First(member => member.Player == null).Person);
            },
            Then = game => game.Seconds(2), Also = game => new Bag(game.Saved).CountOf(Items.GoldBar),
        },
    };

    public static TheoryData<string> All => [.. Situations.Keys];
    public static TheoryData<string> WithoutRealm => [.. Situations.Keys.Where(name => Situations[name].Meanwhile == null)];

    [Theory, MemberData(nameof(All))]
    public void A_broken_link_costs_nothing(string situation) => Compare(Situations[situation], LoseLink);

    [Theory, MemberData(nameof(WithoutRealm))]
    public void A_closed_game_costs_nothing(string situation) => Compare(Situations[situation], (game, _) => game.Restart());

    /// <summary>The old game hangs, and the realm still holds its link.</summary>
    [Fact]
    public void A_field_boss_keeps_its_wounds_if_the_game_is_started_anew() => Compare(Situations["a field boss hunts him"], (game, meanwhile) =>
    {
        game.StartAnew();
        meanwhile();
    });

    [Fact]
    public void Who_closes_the_game_in_the_tomb_has_back_what_was_left_of_his_blessing()
    {
        using var game = Veteran();
        game.Play(nameof(TombRun));
        int before = game.Saved.Self.dia, price = Config.MoneyBuffList.Find(MoneyBuffNo.ForDia).Price;
        game.Ask(() => Ui.SendMoneyBuffUse(MoneyBuffNo.ForDia));
        Assert.Equal(before - price, Own.Dia);
        game.Seconds(20);
        game.Restart();
        Assert.Equal((before - 1, before - 1), (game.Saved.Self.dia, Own.Dia));
    }

    /// <param name="isAway">his link breaks before the realm closes.</param>
    /// <param name="startsAnew">he has come back with a game that has paid him the rest of his blessing.</param>
    [Theory, InlineData(nameof(StoryRun)), InlineData(nameof(GoldRun)), InlineData(nameof(Duel)), InlineData(nameof(TombRun)), InlineData(nameof(BossRun))]
    [InlineData(nameof(ArenaMatch)), InlineData(nameof(SkyRun)), InlineData(nameof(TombRun), true), InlineData(nameof(ArenaMatch), true)]
    [InlineData(nameof(TombRun), false, true)]
    public void A_realm_that_is_told_to_end_takes_nothing_for_the_fights_that_it_breaks_off(string run, bool isAway = false, bool startsAnew = false)
    {
        using var game = Veteran();
        game.Ask(Requests.SendMailList); // the first letters come when he looks
        string Estate() => $"{EstateOf(game)}, stories {game.Realm.Today(game.Saved).All(Venture.StoryDungeon.Plays()).Values.Sum()}";
        string before = Estate();
        Parting.KeepStill(game.App);
        game.Play(run);
        game.Ask(() => Ui.SendMoneyBuffUse(MoneyBuffNo.ForDia));
        Assert.NotEqual(before, Estate());
        if (isAway) game.LoseLink();
        if (startsAnew)
        {
            game.StartAnew();
            Parting.KeepStill(game.App);
            game.GoBack();
            Assert.Empty(game.Saved.Boons);
        }
        game.Realm.CallOffFights();
        game.Restart();
        Assert.Equal(before, Estate());
        game.StepAside();
        game.Seconds(1);
        game.AssertChatHas("the server closed before the fight was over");
    }

    [Fact]
    public void Flight_points_that_are_given_back_leave_no_mount_more_than_rested()
    {
        using var game = Veteran();
        int rested = game.Saved.Self.fp;
        game.Play(nameof(TombRun));
        game.Skip(minutes: 2);
        Assert.InRange(game.Saved.Self.fp, rested - 9, rested - 1); // some have come by rest
        game.Realm.CallOffFights();
        Assert.Equal(rested, game.Saved.Self.fp);
    }

    [Theory, InlineData(MoneyBuffNo.ForDia), InlineData(MoneyBuffNo.ForGold)]
    public void Who_stays_in_town_after_a_broken_link_knows_what_he_has_back_of_his_blessing(int blessing)
    {
        using var game = Veteran();
        game.Play(nameof(TombRun));
        long Wealth() => game.Saved.Self.gold + game.Saved.Self.ownGold + game.Saved.Self.dia + game.Saved.Of<Mailbox>().Letters.Sum(letter => letter.Dia);
        long before = Wealth();
        game.Ask(() => Ui.SendMoneyBuffUse(blessing));
        long paid = Wealth();
        var run = game.Part.Run;
        game.CutLinkInTown();
        run.Close();
        game.Seconds(2);
        game.AssertAlike();
        Assert.InRange(Wealth(), paid + 1, before - 1);
    }

    [Fact]
    public void Who_has_his_blessing_again_after_a_broken_link_isnt_paid_for_it_as_well()
    {
        using var game = Veteran();
        game.SkipToTheStartOf(Venture.Tomb, seconds: 50);
        game.UntilInside(() => game.SetOutInto(Venture.Tomb));
        game.Ask(() => Ui.SendMoneyBuffUse(MoneyBuffNo.ForDia));
        int left = game.Saved.Self.dia;
        game.CutLinkInTown();
        game.GoBack();
        var run = game.Part.Run;
        Assert.Contains(game.Saved.Boons, boon => boon.Place == run.Place);
        run.End(isWon: false);
        run.Dismiss(game.Part);
        game.Until(() => !game.Realm.World.Runs.Contains(run));
        game.UntilIn(0);
        Assert.Equal((left, left), (game.Saved.Self.dia, Own.Dia));
    }

    // --- What is played ---

    static Person PersonOf(PlayedGame game) => game.Realm.World.Find(game.Saved.Id);

    static void SlayAllAround(PlayedGame game)
    {
        var hero = PersonOf(game);
        foreach (var monster in hero.Sight.OfType<Creature>().Where(monster => monster.IsWithin(hero, 15)).ToArray()) Slay(game, monster, by: hero);
        game.Frame(3);
    }

    static void Slay(PlayedGame game, Creature monster, Person by)
    {
        while (monster.IsAlive) game.Realm.World.Combat.Strike(by, monster, new(1_000));
    }

    static void FallToAMonster(PlayedGame game)
    {
        var person = PersonOf(game);
        while (person.IsAlive) game.Realm.World.Combat.Strike(person.Sight.OfType<Creature>().First(), person, new(1_000));
        game.Frame(3);
    }

    static void GetUp(PlayedGame game)
    {
        const string panel = "PanelDeadPopup";
        game.Until(() => IsShown(panel), 5);
        Press($"{panel}/ButtonHp");
        game.Until(() => !PlayedGame.Player.Dead);
    }

    static void FallTwice(PlayedGame game)
    {
        var own = game.JoinBattle(Venture.Tournament);
        game.Fell(own, by: own.Foe);
        GetUp(game);
        game.Fell(own, by: own.Foe);
    }

    /// <summary>It costs more than the first.</summary>
    static void GetUpForTheSecondTime(PlayedGame game)
    {
        GoBackIfAway(game);
        GetUp(game);
        Assert.Equal((2, 2), (Own.TournamentArenaRevivalCount, game.Part.Deaths));
        game.AssertAlike();
    }

    static void GoBackIfAway(PlayedGame game)
    {
        if (game.Part == null) game.GoBack();
    }

    static void BesideTheBoss(Realm realm, LocalRealm.Hero hero)
    {
        const int land = 1;
        var continent = realm.Data.Tables.continents[land];
        Hunt.Harmless(realm, hero);
        (hero.ContinentId, hero.Position) = (land, new((float)continent.spawnXPosition, 0, (float)continent.spawnZPosition));
    }

    static Creature BossOf(PlayedGame game) => game.Realm.World.Continents[game.Saved.ContinentId].Creatures.Single(creature => creature.IsBoss);

    /// <summary>Somebody else will strike the last blow.</summary>
    static void WearTheBossDown(PlayedGame game)
    {
        _ = new OtherPlayer(game);
        var boss = BossOf(game);
        boss.Claims[PersonOf(game)] = boss.Hp - 1;
        boss.Hp = 1;
    }

    static void BreakTheLastThing(PlayedGame game)
    {
        game.Play(nameof(ShipRun));
        var (run, hero) = (game.Part.Run, PersonOf(game));
        while (run.Creatures.Any(creature => creature.Manner == Manner.Sleeps))
        {
            foreach (var creature in run.Creatures.Where(creature => creature.Manner != Manner.Sleeps).ToArray())
            {
                creature.HasLoot = false; // some of it would lie out of his reach
                Slay(game, creature, by: hero);
            }
            game.Seconds(2.5f);
        }
        Slay(game, run.Creatures.Single(creature => creature.Manner == Manner.Stands), by: hero);
    }

    static Situation Waiting(Venture mission) => new(game =>
    {
        game.SkipToTheStartOf(mission, seconds: 50);
        game.UntilInside(() => game.SetOutInto(mission));
    }) { Then = game => EnterAgain(game, () => game.SetOutInto(mission)) };

    static void EnterAgain(PlayedGame game, Action setOut)
    {
        if (game.Part != null) return;
        game.Seconds(2);
        if (game.Started.Question != null) game.GoBack();
        else game.UntilInside(setOut);
    }

    // --- Victories ---

    [Theory, MemberData(nameof(PlayedRun.Shared), MemberType = typeof(PlayedRun))]
    public void A_victory_is_paid_in_full_to_who_is_away(string run) => Compare(Victory(run), LoseLink);

    [Theory, MemberData(nameof(PlayedRun.Shared), MemberType = typeof(PlayedRun))]
    public void A_victory_is_paid_in_full_to_who_is_on_his_way_back(string run) => Compare(Victory(run), (game, win) =>
    {
        game.CutLinkInTown();
        win();
        game.Settle();
        game.AssertAlike();
    });

    [Fact]
    public void What_comes_while_his_game_is_loading_him_is_in_his_bag()
    {
        using var game = Veteran();
        game.LoseLink();
        game.Cable.IsPulled = false;
        Ui.Reconnection.Reconnect();
        game.Until(() => game.Saved.Player is { HasEntered: false });
        game.Realm.PayLate(game.Saved, () =>
        {
            game.Saved.Earn(Currency.Gold, 1_000, isBound: true);
            new Bag(game.Saved).Put(Items.Moonstone, 3);
        });
        game.Until(() => game.Saved.Player.HasEntered);
        game.Seconds(2);
        game.AssertAlike();
    }

    [Fact]
    public void A_field_boss_who_fell_while_the_link_was_broken_is_gone()
    {
        const int land = 7;
        using var game = new PlayedGame();
        Assert.True(Config.ContinentList.Get(land).IsSpawned);
        game.LoseLink();
        game.Realm.Of<FieldBossesSlain>().At[land] = game.Realm.Now.DateTime;
        var boss = game.Realm.World.Continents[land].Creatures.Single(creature => creature.IsBoss);
        boss.Place.Leave(boss);
        game.Reconnect();
        Assert.False(Config.ContinentList.Get(land).IsSpawned);
    }

    [Fact]
    public void Late_pay_reaches_a_bare_hero_and_what_others_see_of_him_takes_nothing()
    {
        using var game = Veteran((_, hero) => hero.Gears.ForEach(gear => gear.equippedGearSlotId = 0));
        game.Realm.PayLate(game.Saved, () => game.Saved.Earn(Currency.Gold, 1_000, isBound: true));
        game.Seconds(1);
        game.AssertAlike();
        var look = game.Realm.World.Find(game.Saved.Id).Look;
        look.position.x++;
        PlayedGame.Scene.ReceiveEnterUser(look);
        game.AssertAlike();
        Assert.Equal(look.position.x, PlayedGame.Player.Position.X, 0.1f);
    }

    static Situation Victory(string run) => new(game =>
    {
        game.Play(run);
        if (game.Part.Run is Battle) game.Fell(game.Part.Foe, by: game.Part, times: 2);
    })
    {
        Open = PlayedRun.Guildsman, Meanwhile = game => game.Realm.World.Runs.Single(other => other.GetType().Name == run).End(isWon: true),
        Then = game =>
        {
            game.CutLinkInTown();
            game.Seconds(2); // his free card comes by itself
        },
    };

    [Theory, InlineData(nameof(ArenaMatch)), InlineData(nameof(TournamentFinal))]
    public void A_battle_is_won_by_the_best_of_those_who_still_exist(string battle)
    {
        using var game = Veteran();
        game.Play(battle);
        game.Fell(game.Part.Foe, by: game.Part, times: 9);
        var (run, id) = (game.Part.Run, game.Saved.Id);
        game.LoseHero();
        run.OnTimeOver();
        Assert.Equal(Phase.Over, run.Phase);
        Assert.NotEqual(id, game.Realm.Of<Laurels>().Winners.GetValueOrDefault(run.Venture));
    }

    [Fact]
    public void A_field_boss_keeps_its_wounds_for_who_signs_in_anew_while_his_link_still_stands()
    {
        using var game = new PlayedGame(BesideTheBoss);
        Situations["a field boss hunts him"].Begin(game);
        game.Reenter();
        Assert.InRange(BossOf(game).Hp, 1, BossOf(game).MaxHp / 2);
        Assert.Contains(PersonOf(game), BossOf(game).Claims.Keys);
    }

    [Fact]
    public void Who_begins_something_else_instead_of_going_back_has_given_up()
    {
        using var game = Veteran();
        game.Play(nameof(ShipRun));
        var part = game.Part;
        game.CutLinkInTown();
        Assert.Null(part.Outcome);
        game.Enter(Venture.ExpDungeon);
        Assert.Equal(Outcome.GaveUp, part.Outcome);
        game.AssertAlike();
    }

    [Fact]
    public void Who_comes_back_with_another_hero_has_given_up()
    {
        using var game = Veteran();
        game.Play(nameof(ShipRun));
        var (part, account) = (game.Part, game.Realm.Players.Single().Account);
        game.LoseLink();
        using var visitor = new Visitor(game.Realm) { AccessToken = Accounts.SignIn(account) };
        visitor.Choose((int)visitor.CreateHero("Rowan")["accountHero"]["accountHeroId"]);
        Assert.Null(part.Outcome);
        visitor.Send<HeroLoginResponseBody>(new HeroLoginCommandBody());
        Assert.Equal(Outcome.GaveUp, part.Outcome);
    }

    // --- How it is played ---

    static void Compare(Situation situation, Action<PlayedGame, Action> goAway) =>
        Assert.Equal(Play(situation, (_, meanwhile) => meanwhile()), Play(situation, goAway));

    static void LoseLink(PlayedGame game, Action meanwhile)
    {
        game.LoseLink();
        meanwhile();
        game.Reconnect();
    }

    static string Play(Situation situation, Action<PlayedGame, Action> live)
    {
        using var game = situation.Open();
        situation.Begin(game);
        live(game, () => situation.Meanwhile?.Invoke(game));
        situation.Then?.Invoke(game);
        return EstateOf(game) + situation.Also(game);
    }

    static string EstateOf(PlayedGame game) => $"{Estate.Of(game)}\n";
}
