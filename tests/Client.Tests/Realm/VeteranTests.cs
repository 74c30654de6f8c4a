/*
 * Plays a level 100 hero through the client against a realm that the test can reach into. Requests
 * go out through game.Ask, and the assertions then compare what the client shows (Own, Config)
 * with what the realm keeps (game.Saved, game.Realm). Some tests first change the saved hero
 * directly, to reach a state that would take long to play for. xUnit creates the class anew for
 * each test, so every test has a game of its own, and Dispose closes it.
 */
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class VeteranTests : IDisposable
{
    readonly PlayedGame game = Veteran();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_veteran_stands_in_town_with_all_menus_open_and_is_the_same_after_a_restart()
    {
        game.AssertAlike();
        Assert.True(game.IsIn(Continents.Town));
        Assert.All(game.Realm.Data.Tables.menuActivations, menu => Assert.True(Own.MainQuestId > menu.requiredMainQuestId));
        // Tuples compare by value, so one assertion after the restart covers all five figures.
        var before = (Own.Level, Own.BattlePower, Own.Gold, Own.OwnDia, Own.InventoryList.Count);
        Assert.Equal(100, before.Level);
        game.Restart();
        Assert.Equal(before, (Own.Level, Own.BattlePower, Own.Gold, Own.OwnDia, Own.InventoryList.Count));
        Assert.Equal(GameServers.ForVeterans, Config.SelectedServerId);
    }

    [Fact]
    public void What_he_learns_on_the_last_level_counts_in_the_next_tradition()
    {
        // The gain ends five points past what level 101 needs. Until he acquires the tradition,
        // the hero shows level 100 at 100 percent; then the surplus counts, and he is at total
        // level 102 with 5 points over.
        game.Change(hero => hero.Gain(game.Realm.Data, Classes.ExpAfter(101) + 5));
        Assert.Equal((100, 100), (Own.TotalLevel, Math.Round(Own.ExperiencePercentage)));
        game.Ask(Requests.SendAcquireTradition);
        Assert.Equal((102, 5), (Own.TotalLevel, Own.Experience));
    }

    [Fact]
    public void Two_players_keep_their_own_limits_and_midnight_renews_them()
    {
        const int ADay = 10;
        using var other = game.Join("Bruno");
        // Each player uses up ten bars. Were the limit shared, the second one would be turned
        // away.
        Assert.EndsWith("left today: 0", Use(other, ADay));
        Assert.EndsWith("left today: 0", Use(game, ADay));
        // Own is reached without naming a game, so this makes sure that it shows the first
        // player's hero again after the other game has run.
        Assert.Equal("Mirabel", Own.Name);
        Assert.Equal(Running.Say("A22_TXT_039"), Use(game, 1));

        // The skip must cross a single midnight, because the ten bars are looked for under
        // yesterday below. One more bar then leaves 10 - 1 = 9.
        game.Skip(hours: 15);
        Assert.Equal(game.Realm.Now.Date, Config.GameConfig.GetCurrentServerTime().Date);
        Assert.Equal(1, game.Realm.Today(other.Saved)["Visits"]);
        Assert.EndsWith("left today: 9", Use(game, 1));
        Assert.Equal(ADay, game.Realm.Yesterday(game.Saved).All(ItemUse.Uses).Values.Sum());

        static string Use(PlayedGame game, int bars)
        {
            // The bars are given first, so that only the limit can stand in the way of their use.
            game.Give(Items.GoldBar, bars);
            return game.Ask(() => Requests.SendUseGoldBar(SlotOf(Items.GoldBar).SlotNo, bars, false));
        }
    }

    [Fact]
    public void Each_server_has_heroes_of_its_own()
    {
        using var visitor = new Visitor(game.Realm);
        int beginner = visitor.Play("Bruno").HeroId;
        Assert.Equal((0, 1), (HeroesOn(GameServers.ForVeterans), HeroesOn(GameServers.ForBeginners)));
        Assert.Equal(1, game.Realm.Accounts.Heroes.Single(hero => hero.Id == beginner).Self.level);

        // Asks with the token that Play left behind and doesn't keep the new one from the reply,
        // so both servers are asked with the same token.
        int HeroesOn(int virtualGameServerId) =>
            visitor.Game(new { cmd = "GameLogin", userAccessToken = visitor.AccessToken, virtualGameServerId })["accountHeros"].AsArray().Count;
    }

    [Fact]
    public void Only_what_was_paid_and_earned_is_reported()
    {
        var hero = game.Saved;
        hero.Self.ownGold = 30;
        // This deal asks for an impossible number of seeds, and its 10 gold must not show up among
        // the deeds.
        new Deal(hero).Pay(Currency.Gold, 10).Take(Items.Seed, int.MaxValue).Close();
        // Of the 100 gold, 30 come out of ownGold, which leaves 70 as tradeable. Had the deal
        // before taken its 10, it would be 80. The payment of 0 Dia isn't reported at all.
        new Deal(hero).Pay(Currency.Gold, 100).Pay(Currency.Dia, 0).Give(Currency.Hearts, 5).Close();
        Assert.Equal([new Deed.Spent(Currency.Gold, Tradeable: 70) { Count = 100 }, new Deed.Earned(Currency.Hearts) { Count = 5 }], hero.Deeds);
    }

    [Fact]
    public void Kills_count_for_the_hunt_and_leave_gold_of_both_kinds()
    {
        var (hero, world) = (game.Saved, game.Realm.World);
        // Continent and haunt follow from the monster of the current round, so the hero goes where
        // kills count for his hunt.
        int prey = DailyHunts.DayOf(game.Realm, hero).Daily.currentRound.monsterId, land = Monsters.ContinentOf(prey);
        var (x, z) = Monsters.HauntOf(prey);
        game.TravelTo(land);
        game.StepTo(Continents.At(land, x, z));
        var (before, person) = ((hero.Self.gold, hero.Self.ownGold), world.Find(hero.Player));
        game.Until(seconds: 120, reached: () =>
        {
            // ToArray takes a copy of who is near, so the loop doesn't depend on Sight staying as
            // it is while creatures fall.
            foreach (var creature in person.Sight.OfType<Creature>().Where(creature => creature.IsWithin(person, 15)).ToArray()) world.Fell(creature, person);
            return hero.Self.gold > before.gold && hero.Self.ownGold > before.ownGold;
        });
        // A few more frames let the client hear of the last kills before both sides are compared.
        game.Frame(3);
        game.AssertAlike();
        Assert.NotEqual(0, DailyHunts.DayOf(game.Realm, hero).Daily.currentRound.monsterKillCount);
    }

    [Theory]
    [InlineData(-1)]
    [InlineData(long.MinValue)]
    [InlineData(long.MaxValue)]
    public void The_warehouse_takes_and_gives_no_absurd_amount_of_gold(long amount)
    {
        // A balance of 500 shows a change in either direction. The extremes matter because
        // long.MinValue has no positive counterpart and 500 + long.MaxValue overflows.
        game.Ask(() => Requests.SendWarehouseDepositGold(500, false));
        game.Ask(() => Requests.SendWarehouseDepositGold(amount, false), () => Requests.SendWarehouseWithdrawGold(amount, false));
        Assert.Equal(500, game.Saved.Self.warehouseGold);
    }

    [Fact]
    public void A_fault_in_the_realm_fails_the_test_and_not_the_realm()
    {
        // A null in the bag makes the realm stumble over the next request that goes through it.
        game.Saved.Bag.Add(null);
        Requests.SendArrangeInventory();
        // Waits until no sent command is left open, so that the fault has happened before the null
        // is taken out again.
        game.Until(() => Config.ListSendedCommands.Count == 0);
        game.Saved.Bag.Remove(null);
        Assert.Contains(game.Errors, error => error.Contains("ArrangeInventory of Mirabel went wrong"));
        // The expected error is removed, and the same request must now go through in the same
        // realm.
        game.Errors.Clear();
        game.Ask(Requests.SendArrangeInventory);
    }
}
