/*
 * Checks that a hero finds his own way to quests, through portals, on foot or in flight, and that
 * he waits while a beginner reads a window. After starts a game with a hero who has finished a
 * given chapter, and Give hands the client a main quest made up for the test. Control then sets
 * him going, and the tests play on until he arrives, fights, stops or a toast tells why he can't.
 * Each test ends its own game.
 */
using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The ways that a hero goes by himself: through portals, and after his quests.</summary>
public sealed class AutoQuestTests
{
    const int Halvar = 31, Mayor = 1, Jelly = 101;

    static PlayerControl Control => Player.Control;

    static PlayedGame After(int chapter, int mountTier = 0) => new((realm, hero) =>
    {
        (hero.Self.lastCompletedMainChapterId, hero.Self.level, hero.MountTier) = (chapter, 60, mountTier);
        // Set after the level, because the greatest life is worked out from the hero as he now is.
        hero.Self.hp = LocalRealm.HeroValues.MaxHp(realm.Data, hero);
    });

    /// <summary>A quest that only the client knows of.</summary>
    static void Give(int type, Action<WPDMainQuest> change)
    {
        // The row starts as main quest 1 and is changed before the client's quest is made from it.
        // The realm isn't told, so its own quest stays as it was.
        var row = LocalRealm.Quests.Begin(1);
        row.type = type;
        change(row);
        Hero.MainQuest = new(row);
    }

    [Fact]
    public void A_quest_leads_through_three_regions_to_whoever_waits_at_its_end()
    {
        using var game = After(chapter: 2);
        game.TravelTo(1);
        Give(1, quest => quest.completeNpcId = Halvar);

        Control.StartAutoQuest();
        // He starts in 1, and the portals lead him through 0 and 2 to 3. The quest must stay on at
        // each stop.
        foreach (int continentId in new[] { 0, 2, 3 })
        {
            game.UntilIn(continentId, seconds: 60);
            Assert.True(Hero.AutoQuest);
        }
        game.Until(() => !Hero.AutoQuest, seconds: 60);

        // The continent to walk to is back at -1, so no further journey is pending.
        Assert.Equal((3, -1), (game.Saved.ContinentId, Hero.AutomoveContinentId));
        Assert.InRange(DistanceTo(SceneObject.Named("npc_0031").Position), 1, 4);
    }

    /// <summary>
    /// Only the next stop is asked for, not the whole route. From 0 to 3 it is 2, and the journey
    /// in the test above goes on from there. From 10 back to 0 it is 9.
    /// </summary>
    [Theory]
    [InlineData(0, 3, PlayerLocation.Town, 2)]
    [InlineData(0, 5, PlayerLocation.Town, 4)]
    [InlineData(1, 3, PlayerLocation.Region, 3)]
    [InlineData(0, 9, PlayerLocation.Town, 8)]
    [InlineData(8, 9, PlayerLocation.Town, 6)]
    [InlineData(8, 3, PlayerLocation.Town, 0)]
    [InlineData(6, 2, PlayerLocation.Region, 8)]
    [InlineData(7, 8, PlayerLocation.Region, 6)]
    [InlineData(7, 10, PlayerLocation.Region, 9)]
    [InlineData(10, 0, PlayerLocation.Region, 9)]
    [InlineData(9, 11, PlayerLocation.Region, 11)]
    public void Far_continents_are_reached_through_near_ones(int from, int to, PlayerLocation location, int next) =>
        Assert.Equal(next, PlayerControl.NextContinent(from, to, location));

    [Fact]
    public void At_a_closed_portal_the_way_ends_and_the_player_hears_why()
    {
        using var game = After(chapter: 0);
        // With no chapter finished, the portal to 2 is closed to him. He must stay in 0 and also
        // stop walking.
        Control.AutoMoveTarget(2, new(244, 0, 244), 0, false);
        game.UntilToast("A02_TXT_050", 1);
        Assert.True(game.IsIn(0));
        Assert.False(Control.IsAutoMove);
    }

    [Fact]
    public void A_hero_who_flies_to_a_portal_lands_and_goes_through_it()
    {
        using var game = After(chapter: 2, mountTier: 1);
        // Lifts the quest that flying requires, so that a hero with only two chapters may take
        // off.
        Config.GameConfig.FlyRequiredMainQuestId = 0;
        PlayedGame.Scene.Teleport(2, new(244 + 80, 0, 244 + 10), 0);
        game.UntilIn(2);
        game.Until(() => Control.IsAutoAttack);
        game.Seconds(1);
        Ui.FlightControls.OnClickFlyingButton();
        // Waits until the take-off is over, so that the quest begins in steady flight and not in
        // the middle of the lift.
        game.Until(() => Hero.IsFlying && !Player.IsInFlyingLiftSequence && !Control.IsFlyingSequence);
        Give(1, quest => quest.completeNpcId = Halvar);

        Control.StartAutoQuest();
        game.UntilIn(3);
        // Having landed, he must still go on by himself to the person in 3, with the quest on.
        game.Until(() => Control.IsAutoMove);
        Assert.Equal((false, true), (Hero.IsFlying, Hero.AutoQuest));
    }

    [Fact]
    public void Asked_again_the_hero_stops_and_sets_out_anew()
    {
        using var game = After(chapter: 0);
        Give(1, quest => quest.completeNpcId = Mayor);
        Control.StartAutoQuest();
        game.Seconds(1);
        Control.StartAutoQuest();
        // The second call stops him first. After 0.4 seconds he still stands, and after 0.7 he is
        // on his way again, so the new start falls between the two.
        game.Seconds(0.4f);
        Assert.False(Hero.AutoQuest || Control.IsAutoMove);
        game.Seconds(0.3f);
        Assert.True(Hero.AutoQuest && Control.IsAutoMove);
    }

    [Fact]
    public void A_quest_that_teleports_puts_the_hero_beside_its_person()
    {
        using var game = After(chapter: 0);
        // The move type 2 makes the quest teleport him, which is why one request is enough and no
        // walk is waited for.
        Give(1, quest => (quest.completeNpcId, quest.moveType) = (Mayor, 2));
        game.Ask(Control.StartAutoQuest);
        Assert.Equal(2, DistanceTo(SceneObject.Named("npc_0001").Position), 0.3);
    }

    [Fact]
    public void The_hunt_of_the_day_leads_to_its_monsters_and_the_fight_begins()
    {
        using var game = After(chapter: 1);
        Hero.DailyQuest = new(new() { chapterId = 1, currentRound = new() { no = 1, monsterId = Jelly, monsterCount = 5 } });
        Control.StartAutoDailyQuest(isTeleport: false);
        game.UntilIn(1);
        game.Until(() => Control.IsAutoAttack, seconds: 60);
        Assert.True(Hero.AutoDailyQuest);
    }

    /// <summary>A beginner opens a window while his hero is on the way to a hunt.</summary>
    static PlayedGame ReadingOnTheWay()
    {
        var game = After(chapter: 0);
        Give(2, quest => (quest.monsterId, quest.monsterCount, quest.targetContinentId) = (Jelly, 30, 1));
        Control.StartAutoQuest();
        game.UntilIn(1, seconds: 60);
        // After the portal he must be walking again before the window opens, or the tests would
        // not catch him on his way.
        game.Until(() => Control.IsAutoMove);
        Ui.OpenCharacterPopup(1);
        game.Frame(3);
        return game;
    }

    [Fact]
    public void A_beginners_hero_waits_for_the_player_who_reads_and_then_goes_on()
    {
        using var game = ReadingOnTheWay();
        var place = Player.Position;
        game.Seconds(20);
        // Twenty seconds without a step or a fight show that he waits and isn't merely slow. He
        // goes on only once the window is closed.
        Assert.Equal((place, false), (Player.Position, Control.IsAutoAttack));
        Ui.ClearPopup();
        game.Until(() => Control.IsAutoAttack, 30);
    }

    [Fact]
    public void A_beginners_hero_doesnt_choose_the_next_monster_while_the_player_reads()
    {
        using var game = ReadingOnTheWay();
        Ui.ClearPopup();
        game.Until(() => Hero.MonsterKillCount > 0, 60);
        Ui.OpenCharacterPopup(1);
        game.Seconds(10); // he finishes the one that he is at
        // Counted only after the ten seconds, in which he may still kill the monster at hand. From
        // then on the number must stand still, though the automatic attack stays on.
        long before = Hero.MonsterKillCount;
        game.Seconds(10);
        Assert.Equal((before, true), (Hero.MonsterKillCount, Control.IsAutoAttack));
        Ui.ClearPopup();
        game.Until(() => Hero.MonsterKillCount > before, 30);
    }

    [Fact]
    public void A_beginners_hero_whom_a_monster_attacks_on_his_way_strikes_back_while_the_player_reads()
    {
        const int boar = 103;
        using var game = Hunt.Begin(Hunt.Harmless, level: 20);
        Give(2, quest => (quest.monsterId, quest.monsterCount, quest.targetContinentId) = (boar, 30, 1));
        Control.StartAutoQuest();
        game.Until(() => Control.IsAutoMove);
        Ui.OpenCharacterPopup(1);
        game.Frame(3);
        var person = game.Realm.World.Find(game.Saved.Id);
        var attacker = person.Sight.OfType<LocalRealm.Creature>().MinBy(person.DistanceTo);
        // The hero's weak blow provokes the nearest creature without killing it, so that it
        // attacks him while the window is open.
        game.Realm.World.Combat.Strike(person, attacker, new(0.01));
        game.Until(() => !attacker.IsAlive, seconds: 30);
        Ui.ClearPopup();
        // With the attacker dead and the window closed, he must take up the way to his hunt again.
        game.Until(() => Control.IsAutoMove);
    }

    [Fact]
    public void A_beginners_hero_who_is_stopped_while_he_waits_doesnt_set_out_again()
    {
        using var game = ReadingOnTheWay();
        Control.StopAutoQuest(); // as a tutorial does that begins
        Ui.ClearPopup();
        var place = Player.Position;
        // Closing the window must not revive a quest that was stopped in the meantime, so he is
        // watched for five seconds.
        game.Seconds(5);
        Assert.Equal((place, false), (Player.Position, Control.IsAutoMove));
    }

    [Fact]
    public void A_quest_for_a_mode_without_plays_left_goes_nowhere()
    {
        const int goldDungeon = -5;
        using var game = After(chapter: 0);
        Give(6, quest => quest.targetContinentId = goldDungeon);
        // All entries count as used, so the quest ends in a toast and he stays where he is.
        Config.GoldDungeonList[0].PlayCount = Config.GoldDungeonList[0].EnterCount;
        Control.StartAutoQuest();
        game.UntilToast("A07_TXT_017");
        Assert.True(game.IsIn(0));
    }

    [Fact]
    public void An_air_portal_lets_in_only_those_who_fly_and_says_what_they_lack()
    {
        using var game = After(chapter: 1);
        game.TravelTo(2);
        var gate = SceneObject.Tagged("AirPortal")[0].Get<Collider>();
        // On foot, the portal does nothing and says nothing. The same call in flight, below, tells
        // him which main quest he lacks.
        Control.Run(Control.EnterAirPortal, gate);
        game.Frame(5);
        Assert.Empty(Toasts);

        Hero.IsFlying = true;
        Control.Run(Control.EnterAirPortal, gate);
        game.UntilToast("A10_TXT_152", Config.Arena.RequiredMainQuestId);
        // A refusal must end the portal's routine too, so that it doesn't count as still under
        // way.
        Assert.False(Control.Doing.Has(Underway.Portal));
    }
}
