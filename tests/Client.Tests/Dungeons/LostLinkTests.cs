using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedBattle;
using static Zererizoz.Client.Tests.PlayedDungeon;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>Whatever heroes play together, a broken link costs nobody his part in it.</summary>
public sealed class LostLinkTests
{
    [Theory, MemberData(nameof(PlayedRun.Shared), MemberType = typeof(PlayedRun))]
    public void Whoever_loses_his_link_is_asked_back_and_goes_on_with_what_he_had(string name)
    {
        using var game = PlayedRun.Guildsman();
        game.Play(name);
        var (run, mode) = (game.Part.Run, Config.ModeAt(Scene.Location));
        if (run is Battle) game.Fell(game.Part.Foe, by: game.Part, times: 2);
        var lair = run as GuildRun;
        if (lair != null) game.Realm.World.Combat.Strike(game.Part.Person, run.Creatures.First(), new(5));
        var (points, plays, fp) = (game.Part.Points, mode.PlayCount, game.Saved.Self.fp);
        game.CutLinkInTown();
        Assert.Equal((Phase.Playing, plays), (run.Phase, mode.PlayCount));

        game.GoBack();
        Assert.Equal((run, plays, fp), (game.Part.Run, mode.PlayCount, game.Saved.Self.fp));
        Assert.InRange(game.Part.Points, points, int.MaxValue); // he may have fought on already
        Assert.False(Ui.DungeonPanel.IsWaiting);
        Assert.Equal(game.Part.Person.Place.People.Count(), Scene.HeroManager.Count);
        Assert.All(game.Part.Person.Place.Creatures, creature => Assert.NotNull(Scene.FindMonster(creature.Record.instanceId)));
        if (lair != null) Assert.Equal(lair.Siege.Damage[game.Saved.Id], Own.GuildDungeonDamage);
        else
            Assert.Equal(run.TimeLeft, TimeSpan.ParseExact(TextOf(Clock), @"mm\:ss", null).TotalSeconds, tolerance: 2);

        if (run is FreeForAll) Assert.Contains($"{points}", Lines.Split(" | ")[^1]); // his own, below the best

        run.End(isWon: true);
        game.Settle();
        Assert.Equal(Outcome.Won, game.Part.Outcome);
        game.AssertAlike();
    }

    [Fact]
    public void A_fight_that_is_won_while_the_game_loads_its_hero_counts_for_his_quest()
    {
        int quest = Quests.FirstThat(goal => goal.Feat == Feat.Win && goal.Ventures.Contains(Venture.BossAnnihilation));
        using var game = Veteran((_, hero) => hero.Of<StoryProgress>().QuestId = quest);
        game.Play(nameof(BossRun));
        var run = game.Part.Run;
        game.LoseLink();
        game.Cable.IsPulled = false;
        Ui.Reconnection.Reconnect();
        game.Until(() => game.Saved.Player is { HasEntered: false });
        run.End(isWon: true);
        game.Until(() => game.Saved.Player.HasEntered);
        game.Settle();
        Assert.True(Own.MainQuest.ObjectiveCompleted);
    }

    [Fact]
    public void Who_comes_back_to_his_exercise_with_the_great_boss_sees_how_it_stands()
    {
        int quest = Quests.FirstThat(goal => goal.Feat == Feat.Win && goal.Ventures.Contains(Venture.BossAnnihilation));
        using var game = Veteran((_, hero) => hero.Of<StoryProgress>().QuestId = quest);
        game.Play(nameof(BossRun));
        game.CutLinkInTown();
        game.GoBack();
        Assert.Equal((false, true), (Ui.DungeonPanel.IsWaiting, Ui.DungeonPanel.Info.Active));
        Assert.Equal(game.Part.Run.TimeLeft, TimeSpan.ParseExact(TextOf(Clock), @"mm\:ss", null).TotalSeconds, tolerance: 2);
    }

    [Fact]
    public void News_of_a_lost_fight_waits_until_the_next_one_is_over()
    {
        using var game = Veteran();
        game.Play(nameof(StoryRun));
        game.CutLinkInTown();
        game.Enter(Venture.GoldDungeon);
        game.Seconds(2);
        Assert.Single(game.Realm.World.Tidings);
        game.LeaveFor(0);
        game.StepAside();
        game.Seconds(1.5f);
        game.AssertChatHas("your fight ended while you were away.");
    }

    [Fact]
    public void Who_comes_back_to_the_ship_reads_how_many_of_its_crew_have_fallen()
    {
        using var game = Veteran();
        game.Play(nameof(ShipRun));
        var run = game.Part.Run;
        foreach (var sailor in run.Creatures.Where(creature => creature.Manner == Manner.Guards).Take(3).ToArray())
            while (sailor.IsAlive) game.Realm.World.Combat.Strike(game.Part.Person, sailor, new(1_000));
        game.CutLinkInTown();
        game.GoBack();
        var crew = run.Creatures.Where(creature => creature.Manner == Manner.Guards).ToArray();
        int step = ((PDTradeShipMonsterInstance)crew[0].Record).stepId;
        int all = Config.TradeShip.TradeShipStepList.Find(row => row.StepId == step).RequiredMonsterCount;
        Assert.InRange(all - crew.Length, 3, all - 1);
        Assert.StartsWith($"Crew defeated {all - crew.Length} / {all}", Lines);
    }

    [Theory, InlineData(nameof(GuildBattle), true), InlineData(nameof(GuildRun), false)]
    public void Who_is_no_longer_in_his_guild_goes_back_to_its_battle_but_isnt_called_to_its_boss(string run, bool isAwaited)
    {
        using var game = PlayedRun.Guildsman();
        game.Play(run);
        var before = game.Part;
        game.LoseLink();
        game.Realm.Release(game.Realm.GuildOf(game.Saved), game.Saved);
        game.Reconnect();
        game.Seconds(2);
        Assert.Equal(isAwaited, game.Started.Question != null);
        if (!isAwaited) return;
        game.GoBack();
        Assert.Equal((before.Run, before.Side), (game.Part.Run, game.Part.Side));
    }

    [Theory, InlineData(40, Outcome.Won), InlineData(62, Outcome.GaveUp)]
    public void Who_stays_in_the_field_for_a_minute_instead_of_going_back_is_paid_his_part_only(float seconds, Outcome outcome)
    {
        using var game = Veteran();
        game.Play(nameof(TombRun));
        var part = game.Part;
        game.CutLinkInTown();
        game.Until(() => game.Started.Question != null, 5);
        game.Seconds(seconds);
        Assert.Null(part.Outcome); // he may still change his mind
        part.Run.End(isWon: true);
        Assert.Equal(outcome, part.Outcome);
    }

    [Theory, InlineData(Venture.Tomb), InlineData(Venture.TradeShip), InlineData(Venture.BossAnnihilation)]
    public void Before_the_fight_a_lost_link_costs_neither_a_play_nor_flight_points(Venture mission)
    {
        using var game = Veteran();
        game.SkipToTheStartOf(mission, seconds: 25);
        int fp = Own.Fp;
        game.UntilInside(() => game.SetOutInto(mission));
        var (run, mode) = (game.Part.Run, Config.ModeAt(Scene.Location));
        Assert.Equal(fp - 10, Own.Fp);
        game.CutLinkInTown();
        Assert.Equal((fp, 0, 0), (Own.Fp, mode.PlayCount, game.Realm.Today(game.Saved)[mission.Plays()]));

        game.GoBack();
        Assert.Equal((run, fp - 10), (game.Part.Run, game.Saved.Self.fp));
        Assert.Equal(mode.PlayCount, game.Realm.Today(game.Saved)[mission.Plays()]);
    }

    [Fact]
    public void Who_loses_his_link_between_the_masters_start_and_the_fight_has_his_flight_points_back()
    {
        using var game = Veteran();
        int fp = Own.Fp;
        game.Found(Venture.SkyDungeon);
        Press(PlayedParty.Main);
        game.Until(() => !game.Room.IsRoom);
        var run = game.Room;
        Assert.True(game.Saved.Self.fp < fp);
        game.CutLinkInTown();
        Assert.Equal(fp, Own.Fp);
        game.GoBack();
        Assert.Equal((run, fp - run.Terms.Fp), (game.Part.Run, Own.Fp));
    }

    [Theory, InlineData(Venture.Mine), InlineData(Venture.Training)]
    public void Who_is_torn_from_where_heroes_come_and_go_is_asked_once_whether_he_goes_back(Venture place)
    {
        using var game = Veteran();
        game.Visit(place);
        game.CutLinkInTown();
        game.Until(() => game.Started.Question != null, 5);
        Assert.EndsWith("you were there when your link broke. Go back?", game.Started.Question);
        game.UntilInside(SayYes);
        Assert.Equal(place, game.Part.Run.Venture);
        game.LeaveFor(0);
        game.Seconds(2);
        Assert.Null(game.Started.Question);
    }

    [Theory, MemberData(nameof(PlayedRun.Solo), MemberType = typeof(PlayedRun))]
    public void Who_plays_alone_hears_that_his_run_has_ended(string run)
    {
        using var game = PlayedRun.Guildsman();
        game.Play(run);
        game.CutLinkInTown();
        game.Seconds(1);
        Assert.Null(game.Started.Question);
        game.StepAside();
        game.Seconds(1);
        game.AssertChatHas("your fight ended while you were away.");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void An_entry_to_the_vault_is_not_counted_if_the_link_breaks_before_the_first_thief_comes(bool isMidnightBetween)
    {
        using var game = Veteran();
        game.Enter(Venture.GoldDungeon);
        Assert.Equal((Phase.Waiting, 1), (game.Part.Run.Phase, Config.GoldDungeonList[0].PlayCount));
        if (isMidnightBetween) game.Skip(days: 1);
        game.CutLinkInTown();
        Assert.Equal((0, 0), (Config.GoldDungeonList[0].PlayCount, game.Realm.Today(game.Saved)[Venture.GoldDungeon.Plays()]));
    }

    [Fact]
    public void A_finalist_whose_link_breaks_is_called_into_the_final()
    {
        using var game = Veteran();
        game.JoinBattle(Venture.Tournament);
        game.Fell(game.Part.Foe, by: game.Part, times: 2);
        game.EndTheBattle();
        game.CutLinkInTown();
        game.GoBack();
        Assert.IsType<TournamentFinal>(game.Part.Run);
    }

    [Fact]
    public void Who_is_away_when_his_party_wins_hears_of_it()
    {
        using var game = Veteran();
        game.Play(nameof(DockRun));
        var run = game.Room;
        game.Cable.Pull();
        game.Until(() => game.Part == null);
        run.End(isWon: true);
        game.CutLinkInTown();
        game.StepAside();
        game.Seconds(2);
        game.AssertChatHas("Cursed Dock: the fight went on without you, and was won.");
    }

    [Fact]
    public void Who_comes_back_to_the_dock_finds_the_escort_where_he_is_and_leads_him_on()
    {
        using var game = Veteran();
        game.Play(nameof(DockRun));
        var run = (DockRun)game.Room;
        game.Until(() => run.Npc.position.z > PartyDungeons.EscortStart.z + 15, 120);
        run.Npc.hp /= 2;
        game.CutLinkInTown();
        game.GoBack();
        Assert.InRange(System.Numerics.Vector3.Distance(CursedDockController.Inst.cursedDockNpc.Object.Position, run.Npc.position), 0, 4);
        Assert.Contains(Say("A28_TXT_103", run.Npc.hp * 100 / game.Realm.Data.Tables.cursedDockNpc.maxHp), Lines);
        float here = run.Npc.position.z;
        foreach (var creature in run.Creatures.ToArray()) game.Slay(creature);
        game.Until(() => run.Npc.position.z > here + 5);
    }

    [Fact]
    public void Who_comes_back_to_the_sky_reads_of_its_boss()
    {
        using var game = Veteran();
        game.Play(nameof(SkyRun));
        foreach (var creature in game.Room.Creatures.ToArray()) game.Slay(creature);
        game.CutLinkInTown();
        game.GoBack();
        Assert.Contains(Say("A28_TXT_019"), PlayedParty.PanelLines);
    }

    [Fact]
    public void Who_comes_back_to_the_city_reads_of_its_hidden_bosses()
    {
        using var game = Veteran();
        game.Play(nameof(CityRun));
        var hidden = game.Realm.Data.Tables.fallenCityHiddenBossMonsters;
        SlayAll(hidden[0].requiredMonsterId);
        SlayAll(hidden[0].monsterId);
        SlayAll(hidden[1].requiredMonsterId);
        game.Seconds(4); // they lie there for a while
        string[] before = PlayedParty.PanelLines;
        game.CutLinkInTown();
        game.GoBack();
        game.Seconds(2);
        Assert.Equal(before, PlayedParty.PanelLines);

        void SlayAll(int kind)
        {
            foreach (var creature in game.Room.Creatures.Where(creature => creature.Kind.monsterId == kind).ToArray()) game.Slay(creature);
        }
    }

    /// <summary>His seat in the room was kept, but the others have set out.</summary>
    [Fact]
    public void Who_is_back_from_a_lost_link_when_his_party_starts_is_called_and_sees_its_clock()
    {
        using var mirabel = Veteran();
        mirabel.Found(Venture.CursedDock);
        using var bruno = mirabel.Join("Bruno");
        bruno.JoinQuickly(Venture.CursedDock);
        var run = bruno.Room;
        bruno.CutLinkInTown();
        Assert.Null(bruno.Started.Question);
        mirabel.TakeTurn();
        while (run.Members.FirstOrDefault(member => member.Player == null) is { } resident) run.Banish(resident);
        mirabel.Settle();
        Press(PlayedParty.Main);
        mirabel.Until(() => run.Phase == Phase.Playing);
        mirabel.Seconds(20);
        bruno.TakeTurn();
        bruno.GoBack();
        Assert.Equal(run.TimeLeft, TimeSpan.ParseExact(TextOf(Clock), @"mm\:ss", null).TotalSeconds, tolerance: 2);
    }
}
