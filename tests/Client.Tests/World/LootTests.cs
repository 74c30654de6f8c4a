using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Tests.Hunt;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>What becomes of loot and prizes for which there is no room, or nobody to pick them up.</summary>
public sealed class LootTests
{
    static string Ticker => string.Join('\n', Hud("SystemMessagePanel").GetInChildren<Text>().Select(text => text.Content));

    static Person PersonOf(PlayedGame game) => game.Realm.World.Find(game.Saved.Id);

    /// <summary>Strikes the nearest monster down, which leaves a prize and nothing else.</summary>
    static void WinPrize(PlayedGame game)
    {
        var hero = PersonOf(game);
        var monster = hero.Sight.OfType<Creature>().MinBy(hero.DistanceTo);
        (monster.HasLoot, monster.Booty) = (false, [Items.Moonstone]);
        Slay(game, monster);
    }

    static void Slay(PlayedGame game, Creature monster)
    {
        while (monster.IsAlive) game.Realm.World.Combat.Strike(PersonOf(game), monster, new(1_000));
    }

    static int Prizes(PlayedGame game) => new Bag(game.Saved).CountOf(Items.Moonstone);

    [Fact]
    public void A_prize_without_room_comes_as_soon_as_there_is_some()
    {
        using var game = Begin((realm, hero) =>
        {
            Harmless(realm, hero);
            FillBag(hero);
            hero.Self.isLootEtc = false;
        });
        WinPrize(game);
        game.Seconds(4);
        Assert.Equal((0, false), (Prizes(game), PlayedGame.Scene.IsExistDropItem()));
        Assert.Contains("The prize is kept until there is room.", Ticker);
        game.Change(hero => hero.Bag.RemoveRange(0, MainQuests.RoomForSupplies(hero)));
        game.Seconds(2);
        Assert.Equal(0, Prizes(game)); // or the story's hero could gather nothing
        game.Change(hero => hero.Bag.RemoveAt(0));
        game.Until(() => Prizes(game) == 1, 4);
        game.Frame(2);
        game.AssertAlike();
    }

    [Fact]
    public void A_prize_that_nobody_picked_up_before_the_player_quit_is_there_when_he_is_back()
    {
        using var game = Begin(Harmless);
        WinPrize(game);
        game.Frame(2);
        game.Restart();
        game.Until(() => Prizes(game) == 1, 4);
    }

    [Fact]
    public void A_prize_that_would_vanish_in_the_moment_when_its_winner_leaves_is_his_once()
    {
        using var game = Begin(Harmless);
        WinPrize(game);
        game.Clock.Pass(61);
        PersonOf(game).Player.Leave();
        game.Realm.Service();
        Assert.Equal(1, Prizes(game) + game.Saved.Of<WaitingPrizes>().Prizes.Count);
    }

    [Fact]
    public void Who_signs_in_anew_while_his_link_still_stands_knows_what_he_took_along()
    {
        using var game = Begin(Harmless);
        WinPrize(game);
        game.Frame(2);
        game.Reenter(); // game and realm must agree
        Assert.Equal(1, Prizes(game));
    }

    [Fact]
    public void Loot_leaves_the_room_that_the_story_needs_next_and_the_player_reads_why()
    {
        using var game = Begin((realm, hero) =>
        {
            Harmless(realm, hero);
            FillBag(hero);
            hero.Bag.RemoveRange(0, MainQuests.RoomNeeded(hero) + 1);
        });
        int needed = MainQuests.RoomNeeded(game.Saved);
        while (!Ticker.Contains("kept for your story")) SlayAll();
        SlayAll();
        Assert.Equal((needed, true), (new Bag(game.Saved).FreeSlots, PlayedGame.Scene.IsExistDropItem()));

        void SlayAll()
        {
            var hero = PersonOf(game);
            foreach (var monster in hero.Sight.OfType<Creature>().ToArray()) Slay(game, monster);
            game.Seconds(4);
        }
    }

    [Fact]
    public void What_comes_by_itself_leaves_the_last_room_to_what_the_story_has_the_hero_gather()
    {
        using var game = Begin((realm, hero) =>
        {
            Harmless(realm, hero);
            FillBag(hero);
            hero.Bag.RemoveRange(0, MainQuests.RoomForSupplies(hero));
        });
        int free = new Bag(game.Saved).FreeSlots;
        WinPrize(game);
        game.Saved.Of<WaitingPrizes>().Prizes.Add(new(Items.Seed));
        Mail.Deliver(game.Realm, game.Saved, [new(Items.Crystal, 1)]);
        game.Seconds(5);
        Assert.Equal((MainQuests.RoomForSupplies(game.Saved), free), (free, new Bag(game.Saved).FreeSlots));
    }

    [Fact]
    public void A_pattern_draws_loot_that_is_too_far_away_without_it()
    {
        using var game = Begin(Harmless);
        WinPrize(game);
        game.StepTo(PlayedGame.Player.Position + new Vector3(24, 0, 0));
        game.Seconds(4);
        Assert.Equal(0, Prizes(game));
        (game.Saved.Of<ItemGifts>().PatternId, game.Saved.Of<ItemGifts>().PatternEnd) = (1, game.Realm.In(TimeSpan.FromDays(1)));
        game.Until(() => Prizes(game) == 1, 1);
    }

    [Fact]
    public void A_field_boss_pays_each_hero_by_what_he_has_done()
    {
        const int land = 1;
        using var first = new PlayedGame(GoToTheBoss);
        using var second = first.Join("Bruno", GoToTheBoss);
        var (strong, weak) = (PersonOf(first), PersonOf(second));
        var boss = strong.Sight.OfType<Creature>().Single(creature => creature.IsBoss);
        Assert.True(boss.DistanceTo(strong) > 4, "He stands upon who is brought to him");
        boss.Booty = [.. Enumerable.Repeat(Items.Moonstone, 5)];
        boss.Claims[strong] = (int)(boss.Hp * 0.58);
        boss.Hp -= boss.Claims[strong];
        Slay(second, boss);

        first.Until(() => Prizes(first) + Prizes(second) == 5, 5);
        Assert.Equal((3, 2), (Prizes(first), Prizes(second)));
        Assert.Equal((1, 1), (first.Saved.Self.bossMonsterKillCount, second.Saved.Self.bossMonsterKillCount));

        static void GoToTheBoss(Realm realm, Hero hero)
        {
            var continent = realm.Data.Tables.continents[land];
            Harmless(realm, hero);
            (hero.ContinentId, hero.Position) = (land, new((float)continent.spawnXPosition, 0, (float)continent.spawnZPosition));
        }
    }
}
