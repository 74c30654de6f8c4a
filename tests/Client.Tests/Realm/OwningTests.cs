using System.Text.Json;
using Xunit;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>Purses, deals and counts, on which all features of the realm stand.</summary>
public sealed class OwningTests
{
    const int Ore = Items.Orichalcum;

    readonly Hero hero = new() { Self = new() { ownGold = 10, gold = 20, dia = int.MaxValue - 1, inventorySlotCount = 3 } };

    public OwningTests()
    {
        new Bag(hero).Put(Ore, 20, owned: false);
        new Bag(hero).Put(Ore, 10);
    }

    string State => JsonSerializer.Serialize(hero, SaveFormat.Strict);

    [Theory]
    [InlineData(Purse.BoundFirst, 15, 0, 15)]
    [InlineData(Purse.BoundFirst, 31, 10, 20)]
    [InlineData(Purse.BoundFirst, -1, 10, 20)]
    [InlineData(Purse.TradeableFirst, 25, 5, 0)]
    [InlineData(Purse.Bound, 10, 0, 20)]
    [InlineData(Purse.Bound, 11, 10, 20)]
    [InlineData(Purse.Tradeable, 15, 10, 5)]
    [InlineData(Purse.Tradeable, 21, 10, 20)]
    public void Money_and_stock_are_taken_from_the_named_purse(Purse purse, int price, int bound, int tradeable)
    {
        var bag = new Bag(hero);
        bool isPaid = bound + tradeable < 30;
        Assert.Equal((isPaid, bound, tradeable), (hero.PayGold(price, purse), (int)hero.Self.ownGold, (int)hero.Self.gold));
        Assert.Equal((isPaid, bound, tradeable), (bag.Take(Ore, price, purse), bag.CountOf(Ore, Purse.Bound), bag.CountOf(Ore, Purse.Tradeable)));
        Assert.Equal(bound < 10, bag.TookBound);
    }

    [Fact]
    public void A_deal_that_fails_leaves_the_hero_as_he_was()
    {
        var failures = new (Func<Deal, Deal> LastStep, Lack Lack)[]
        {
            (deal => deal.Pay(Currency.Gold, 16), Lack.Money),
            (deal => deal.Pay(Currency.Gold, long.MinValue), Lack.Money),
            (deal => deal.Take(Ore, 19), Lack.Stock),
            (deal => deal.Take(new PDAccountHeroGearEx { id = Guid.NewGuid() }), Lack.Stock),
            (deal => deal.Give([new Stack(Items.Heart, 1), new Stack(Items.Seed, 1)]), Lack.Room),
            (deal => deal.Give(Ore, int.MaxValue, isBound: false), Lack.Room),
            (deal => deal.Give(Ore, -1), Lack.Room),
            (deal => deal.Give(Currency.Dia, 2), Lack.Room),
            (deal => deal.Give(Currency.Gold, -1), Lack.Room),
        };
        string before = State;
        foreach (var (lastStep, lack) in failures)
        {
            var deal = lastStep(new Deal(hero).Pay(Currency.Gold, 15).Take(Ore, 12).Give(new PDAccountHeroGearEx { id = Guid.NewGuid() }));
            Assert.Equal((lack, before, 0), (deal.Close(), State, deal.Changes.Length));
        }
    }

    [Fact]
    public void What_a_deal_takes_makes_room_for_what_it_gives()
    {
        var deal = new Deal(hero).Take(Ore, 10, Purse.Bound).Give(Items.Heart, 1).Give(Items.Seed, 2).Give(Currency.Gold, 5, isBound: false);
        Assert.Null(deal.Close());
        Assert.Equal([(1, Items.Heart, 1), (2, Items.Seed, 2)], deal.Changes.Select(slot => (slot.slotNo, slot.cm_itemId, slot.cm_count)));
        Assert.Equal(25, hero.Self.gold);
    }

    /// <summary>Counted on Saturday, the 28th of March.</summary>
    [Theory]
    [InlineData(-1, 1, 0, 1, 1)]
    [InlineData(1, 0, 1, 1, 1)]
    [InlineData(2, 0, 0, 0, 1)]
    [InlineData(4, 0, 0, 0, 0)]
    public void Counts_end_with_their_day_week_and_month(int daysLater, int day, int dayBefore, int week, int month)
    {
        var saturday = new DateTime(2026, 3, 28);
        var counts = new Counts().On(saturday);
        foreach (var tally in (Tally[])[counts.Day, counts.Week, counts.Month]) tally["Sweeps", 7]++;
        counts = JsonSerializer.Deserialize<Counts>(JsonSerializer.Serialize(counts, SaveFormat.Strict), SaveFormat.Strict).On(saturday.AddDays(daysLater));
        Assert.Equal((day, dayBefore, week, month),
            (counts.Day["Sweeps", 7], counts.DayBefore["Sweeps", 7], counts.Week["Sweeps", 7], counts.Month["Sweeps", 7]));
    }
}
