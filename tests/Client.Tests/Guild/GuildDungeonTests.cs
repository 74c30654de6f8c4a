using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.Hub;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class GuildDungeonTests
{
    const string Bosses = "Section3/Scroll View/ScrollView/Viewport/Content/Page0/GuildBossCard", Panel = "PanelInDungeon";

    static string Share => Hud(Panel).GetInChildren<InfoLine>()[1].Need<Text>("Value").Content;

    internal static void SetOut(PlayedGame game, int card = 0)
    {
        game.Visit(PopupGuildControl.Dungeon);
        game.Click($"{Bosses}{card}/ButtonChallenge");
        Push("ButtonEntrance");
    }

    static GuildRun Enter(PlayedGame game, int card = 0)
    {
        game.UntilInside(() => SetOut(game, card));
        return game.Realm.RunOf(game.Record.Siege);
    }

    [Fact]
    public void A_hero_at_the_end_of_the_third_chapter_beats_the_first_boss_and_opens_the_next_until_Monday()
    {
        using var game = new PlayedGame((realm, hero) =>
        {
            (hero.Of<StoryProgress>().QuestId, hero.Self.level, hero.Self.statPoint) = (26, 25, 24 * 3);
            hero.SpendPoints(realm.Data);
            hero.Gears.Clear();
            hero.Bag.RemoveAll(slot => slot.cm_count == 0);
            NewGear.Wear(realm.Data, hero, tier: 2, grade: 2, 0);
            new Bag(hero).Put(Items.MediumPotion, 20);
        });
        game.ApplyTo(Open);
        var run = Enter(game);
        game.FightToTheEnd();
        game.Until(() => IsShown($"{Panel}/PanelResult/DisplayGuildDungeonWin"), seconds: 5);
        game.AssertAlike();
        Assert.InRange(Own.Guild.GuildPoint, 51, 100);
        Assert.Equal($"{100L * run.Siege.Damage[game.Saved.Id] / GuildDungeonController.Inst.BossMaxHp}%", Share);
        Assert.Contains(run.Members, member => member.MonsterKills > 1);
        game.UntilIn(0, seconds: 15);

        game.Visit(PopupGuildControl.Dungeon);
        Assert.Equal([Say("A27_TXT_196"), Say("A27_TXT_197")], [game.Click($"{Bosses}0/ButtonChallenge"), game.Click($"{Bosses}2/ButtonChallenge")]);
        game.Click($"{Bosses}1/ButtonChallenge");
        Assert.Equal("Famine", Read("Section1/TextName"));
        game.Skip(days: 7);
        game.Click("ButtonEntrance");
        Assert.Equal((Say("A27_TXT_191"), Say("A27_TXT_168"), 3), (Notice, Read($"{Bosses}0/TextState"), Shown.Need($"{Bosses}0").Parent.ChildCount));
    }

    [Fact]
    public void The_members_stand_by_their_ranks()
    {
        using var game = Veteran();
        game.ApplyTo(Open);
        foreach (var (place, hero) in game.Realm.MembersOf(game.Record).Index()) game.Realm.SiegeOf(game.Record).Damage[hero.Id] = 100 * place;
        game.Visit(PopupGuildControl.Dungeon);
        game.Click($"{Bosses}0/ButtonChallenge");
        string[] ranks = Column("TextRank", "Section2");
        Assert.Equal(Enumerable.Range(1, ranks.Length).Select(rank => $"{rank}"), ranks);
        Assert.True(ranks.Length > 3);
    }

    [Fact]
    public void Whoever_goes_back_before_he_is_let_in_stays_where_he_is()
    {
        using var game = Veteran();
        game.ApplyTo(Open);
        SetOut(game);
        game.Click("ButtonBack");
        Assert.Equal((true, false), (Shows($"{Bosses}0"), Ui.IsSceneChanging));
        SetOut(game);
        game.Click("ButtonBack", $"{Bosses}0/ButtonChallenge");
        Assert.Equal((true, false), (Shows("ButtonEntrance"), Ui.IsSceneChanging));
    }

    [Fact]
    public void The_panel_counts_also_those_who_come_at_once()
    {
        using var game = Veteran();
        game.ApplyTo(Open);
        Enter(game);
        int before = PlayedGame.Scene.HeroManager.Count;
        foreach (var newcomer in Townsfolk.Doubles(game.Realm).TakeLast(3))
            PlayedGame.Scene.ReceiveEnterUser(HeroForms.ForOthers(game.Realm.Data, newcomer));
        Assert.Equal($"{before + 3}", Hud(Panel).GetInChildren<InfoLine>()[0].Need<Text>("Value").Content);
    }

    [Theory, InlineData(2), InlineData(3)]
    public void A_veteran_finishes_a_later_boss_whom_his_guild_has_worn_down_and_gets_his_spoils(int bossId)
    {
        using var game = Veteran();
        game.ApplyTo(Open);
        var siege = game.Realm.BeginSiege(game.Record, bossId);
        siege.Add(game.Record.Grades.Keys.First(Townsfolk.Includes), game.Realm.BossOf(siege).maxHp - 100_000);
        var boss = Enter(game, card: bossId - 1).Creatures.Single();
        Assert.Equal(game.Realm.BossOf(siege).level, boss.Record.level); // as his card has told
        game.FightToTheEnd();
        game.Until(() => IsShown($"{Panel}/PanelResult/DisplayGuildDungeonWin"), seconds: 5);
        game.AssertAlike();
        Assert.Contains(game.Saved.Of<Mailbox>().Letters, letter => letter.TitleKey == "MAIL_NAME_GUILDBOSS");
        game.UntilIn(0, seconds: 25);

        game.Visit(PopupGuildControl.Dungeon);
        Assert.Equal(Say("A27_TXT_196"), game.Click($"{Bosses}{bossId - 1}/ButtonChallenge"));
    }

    [Fact]
    public void A_beginner_who_comes_first_does_not_give_the_boss_away_to_the_strong()
    {
        using var game = Veteran();
        game.ApplyTo(Open);
        float[] MightFor(Hero first)
        {
            var run = new GuildRun(game.Realm, game.Record, first);
            run.Match(game.Saved);
            return run.Creatures.Single().Might;
        }
        Assert.Equal(MightFor(game.Saved), MightFor(Townsfolk.Doubles(game.Realm, 25).First()));
    }

    [Fact]
    public void The_boss_strikes_each_as_he_can_bear_it_and_grows_weaker_when_the_strong_has_gone()
    {
        using var game = Veteran();
        game.ApplyTo(Open);
        var run = Enter(game);
        var boss = run.Creatures.First();
        var person = game.Realm.World.Find(game.Saved.Id);
        double alone = OffenseAgainst(person);
        using var weak = game.Join("Bruno", (_, hero) => hero.Gears.RemoveAll(gear => gear.equippedGearSlotId > 0));
        var friend = run.Enter(weak.Saved.Player, run.Gate);
        run.Match(weak.Saved);
        Assert.Equal(alone, OffenseAgainst(person));
        Assert.InRange(OffenseAgainst(friend.Person), 1, alone * 0.9);

        double hide = boss.Values[AttributeId.PhysicalDefense];
        run.Leave(game.Part);
        Assert.InRange(boss.Values[AttributeId.PhysicalDefense], 0, hide * 0.9);

        double OffenseAgainst(Person hero) => HeroValues.Offense(boss.ValuesAgainst(hero));
    }

    [Fact]
    public void The_boss_goes_for_the_player_and_not_for_those_who_help_him()
    {
        using var game = Veteran();
        game.ApplyTo(Open);
        Enter(game);
        var person = game.Realm.World.Find(game.Saved.Id);
        game.Until(() => person.Hp < person.MaxHp * 0.98, seconds: 20);
    }

    [Fact]
    public void Who_falls_has_lost_and_the_boss_keeps_his_wounds_over_a_restart()
    {
        using var game = Veteran();
        game.Found("Owls");
        var run = Enter(game);
        var (person, boss) = (game.Realm.World.Find(game.Saved.Id), run.Creatures.Single());
        game.Realm.World.Combat.Strike(person, boss, new(5));
        game.Realm.World.Combat.Strike(boss, person, new(100_000));
        game.Until(() => IsShown($"{Panel}/PanelResult/DisplayGuildDungeonLose"), seconds: 2);
        Assert.Equal((false, true), (PlayedGame.Player.Dead, Own.Hp > 0));
        string share = Share;
        Press($"{Panel}/PanelResult/DisplayGuildDungeonLose/Button");
        game.UntilIn(0);
        Assert.Equal((5, boss.MaxHp - boss.Hp), (game.Record.Journal[0].type, game.Record.Journal[0].damage));

        game.Restart();
        Assert.Equal((boss.Hp, share), (Enter(game).Creatures.Single().Hp, Share));
        Assert.NotEqual("0%", share);
        Ui.DeathPanel.GoToTown(false);
        game.UntilIn(0);

        // Who loses his guild is sent out.
        Enter(game);
        game.Record.DisbandsAt = game.Realm.In(seconds: 0);
        game.UntilIn(0);
        Assert.Null(Own.Guild);
    }

    [Theory]
    [InlineData(DayOfWeek.Sunday, 12, "12:00:00")]
    [InlineData(DayOfWeek.Monday, 0, "168:00:00")]
    [InlineData(DayOfWeek.Saturday, 23, "25:00:00")]
    public void The_week_ends_on_the_coming_Monday(DayOfWeek day, int hour, string left)
    {
        using var game = new PlayedGame();
        var rules = Config.GameConfig;
        rules.ServerTime += new DateTime(2026, 3, 1 + (int)day, hour, 0, 0) - rules.GetCurrentServerTime();
        Assert.Equal(left, AtHand.SayClock("A27_TXT_180", TimeSpan.FromSeconds(GuildWeek.SecondsLeft())));
    }
}
