/*
 * Searches the game's tables for a profitable circle by treating each way of getting or spending
 * something as a Deal that turns some lots into others. The methods joined in All make such deals
 * of shops, draws, exchanges, recipes and residents, with chances counted as average amounts.
 * FindCircle starts from one money and lets prices and worths spread over the deals until nothing
 * changes or one deal brings more than it costs. Deals meet only where two lots have the same text
 * as their Thing, so a thing has to be named alike everywhere.
 */
using Xunit;
using Zererizoz.LocalRealm;

namespace Zererizoz.Client.Tests;

/// <summary>
/// Nothing comes from nothing: whoever trades in a circle, through shops, market, draws, exchanges and workshops, ends with no more than he began.
/// What a hero gets for his time or for having missed something isn't searched. Luck brings its average.
/// </summary>
public sealed class CircleTests
{
    const string Gold = "gold", BoundGold = "bound gold", Dia = "diamonds", BoundDia = "bound diamonds", Powder = "magic powder",
        Essence = "star essence", Hearts = "hearts", BeadPowder = "bead powder", PickPoints = "pick points", GuildPoints = "guild points";

    /// <summary>
    /// A relative margin. Only a gain of more than a millionth counts, so that rounding neither
    /// passes for a profit nor keeps the sweeps in FindCircle going.
    /// </summary>
    const double Precision = 1e-6;

    static readonly GameData data = new(FrameClock.Start, []);
    static WPDGameDatas Tables => data.Tables;

    /// <summary>So much of a thing. What is bound isn't the same as what can be traded.</summary>
    sealed record Lot(string Thing, double Count);

    /// <summary>What a hero can do as often as he likes, or at least each day.</summary>
    sealed record Deal(string Name, Lot[] Gives, Lot[] Gets);

    // --- The search ---

    /// <summary>Finds out for how little of a money everything can be had, and for how much it can be turned into that money again.</summary>
    /// <returns>null if no way leads to more money than it took; otherwise the way.</returns>
    static string FindCircle(Deal[] deals, string money)
    {
        // price holds the least money for which one of a thing is known to be had, worth the most
        // that one of it is known to bring. Both start with the money itself at 1. A thing that is
        // missing can't be had yet, so its price is infinite, and it brings nothing, so its worth
        // is 0.
        var (price, worth) = (new Dictionary<string, double> { [money] = 1 }, new Dictionary<string, double> { [money] = 1 });
        var (source, outlet) = (new Dictionary<string, Deal>(), new Dictionary<string, Deal>());
        // Sweeps over the deals until a whole pass betters nothing, since a new price or worth can
        // change the reckoning of a deal that was already looked at.
        for (bool goesOn = true; goesOn;)
        {
            goesOn = false;
            foreach (var deal in deals)
            {
                double paid = deal.Gives.Sum(PriceOf), brought = deal.Gets.Sum(WorthOf);
                // The circle closes here: buy the lots given at their price, make this deal, and
                // turn the lots got into money at their worth.
                if (brought > paid * (1 + Precision)) return $"{paid:0.##} {money} become {brought:0.##}: {string.Join("; ", Way(deal))}";
                foreach (var got in deal.Gets)
                {
                    // What the other lots bring is taken off the cost, and the rest is shared out.
                    // If a deal costs 100 and gives 2 of a thing worth 10 each and another lot
                    // worth 30, brought is 50, and one of the thing costs (100 - 50 + 20) / 2 =
                    // 35.
                    double least = (paid - brought + WorthOf(got)) / got.Count;
                    // The comparison is negated so that NaN is passed over too; it arises when an
                    // infinite price meets an amount of 0. An infinite cost isn't below an unknown
                    // price either.
                    if (!(least < price.GetValueOrDefault(got.Thing, double.PositiveInfinity) * (1 - Precision))) continue;
                    (price[got.Thing], source[got.Thing], goesOn) = (least, deal, true);
                }
                foreach (var given in deal.Gives)
                {
                    // The same from the other side: what the deal brings, less the cost of the
                    // other ingredients, is what this one is worth. If it brings 90, the others
                    // cost 40 and 2 of this are needed, each is worth 25. An ingredient that can't
                    // be had makes this minus infinity, and nothing is noted.
                    double most = (brought - deal.Gives.Where(other => other != given).Sum(PriceOf)) / given.Count;
                    if (!(most > worth.GetValueOrDefault(given.Thing) * (1 + Precision))) continue;
                    (worth[given.Thing], outlet[given.Thing], goesOn) = (most, deal, true);
                }
            }
        }
        return null;

        double PriceOf(Lot lot) => price.GetValueOrDefault(lot.Thing, double.PositiveInfinity) * lot.Count;
        double WorthOf(Lot lot) => worth.GetValueOrDefault(lot.Thing) * lot.Count;

        IEnumerable<string> Way(Deal last)
        {
            // Follow walks away from the last deal, so the way to it has to be turned round, while
            // the way from it already runs forward.
            var (before, after) = (new List<string>(), new List<string>());
            Follow(last.Gives, source, deal => deal.Gives, before);
            Follow(last.Gets, outlet, deal => deal.Gets, after);
            return [.. before.AsEnumerable().Reverse(), last.Name, .. after];
        }

        static void Follow(Lot[] lots, Dictionary<string, Deal> by, Func<Deal, Lot[]> next, List<string> way)
        {
            foreach (var lot in lots)
            {
                // Ends at a thing for which no deal is noted, such as the starting money, and at a
                // name already listed, without which a ring of deals would recurse endlessly.
                // Deals that share a name appear once.
                if (!by.TryGetValue(lot.Thing, out var deal) || way.Contains(deal.Name)) continue;
                way.Add(deal.Name);
                Follow(next(deal), by, next, way);
            }
        }
    }

    /// <summary>
    /// The search measures in one money at a time, so it is run for each of them. When a circle is
    /// found, its way shows in the failure message.
    /// </summary>
    [Theory]
    [InlineData(Gold), InlineData(BoundGold), InlineData(Dia), InlineData(BoundDia), InlineData(Powder), InlineData(Essence), InlineData(Hearts)]
    [InlineData(BeadPowder), InlineData(PickPoints), InlineData(GuildPoints)]
    public void No_way_through_all_deals_leads_to_more_money_than_it_took(string money) => Assert.Equal("", FindCircle([.. All()], money) ?? "");

    [Fact]
    public void A_circle_over_several_deals_is_found()
    {
        // None of these is a circle by itself. The search has to carry the price of 1 diamond for
        // a token on to the gem, which then costs 2 * 1 / 1 = 2 and sells for more. Without the
        // first deal a token can't be had, so the second does no harm alone.
        Deal[] careless =
            [new("tokens for diamonds", [new(Dia, 1)], [new("token", 1)]), new("gems for tokens", [new("token", 2)], [Item(Items.UltimateGem + 1, 1)])];
        Assert.Contains("tokens for diamonds; gems for tokens; sell", FindCircle([.. All(), .. careless], Dia));
        Assert.Null(FindCircle([.. All(), careless[1]], Dia));
    }

    // --- The deals ---

    static Lot Item(int itemId, double count, bool isBound = false) => new((isBound ? "bound " : "") + data.Texts.All[data.Item(itemId).nameKey].English, count);
    static Lot Item(Stack stack) => Item(stack.ItemId, stack.Count, stack.IsBound);
    static Lot Gear(int tier, int grade, double count = 1, bool isBound = false) => new($"{(isBound ? "bound " : "")}gear of tier {tier} and grade {grade}", count);
    static Lot Pet(int petId, double count = 1, bool isBound = false) => new($"{(isBound ? "bound " : "")}pet {petId}", count);

    /// <summary>Of each day's spending, the cashback gives the first a part back, unless it has gone to another hero.</summary>
    static Lot Spent(double dia) => new(Dia, dia * (1 - Tables.superCashbackEventRankings.Max(rank => rank.cashbackRate)));

    /// <summary>
    /// Only free diamonds paid to the game bring cashback, so only they go through Spent. Any money
    /// not named here counts as bound gold.
    /// </summary>
    static Lot Money(int money, double amount) => money switch
    {
        StorePayment.Dia => Spent(amount), StorePayment.OwnDia => new(BoundDia, amount), StorePayment.Gold => new(Gold, amount), _ => new(BoundGold, amount),
    };

    /// <summary>
    /// A new way to get, make or part with something is searched only once its deals are joined in
    /// here.
    /// </summary>
    static IEnumerable<Deal> All() =>
        [.. Buying(), .. Drawing(), .. Exchanging(), .. Making(), .. TakingApart(), .. Using(), .. TradingWithResidents(), .. Cards()];

    /// <summary>
    /// Whether a purchase is bound differs by shop: products say so themselves, goods on sale go by
    /// the money paid, and what the guild sells is bound. Packages that are free or sold in the
    /// store are left out. Water of Life can be donated bound or free and so makes two deals, while
    /// gold makes one.
    /// </summary>
    static IEnumerable<Deal> Buying() =>
    [
        .. from row in Shops.Products
           select new Deal($"buy {row.Product.itemId}", [Money(row.Money, row.Product.price)], [Item(row.Product.itemId, 1, row.Product.isItemOwned)]),
        .. from sale in Sales.Weekly
           from row in sale.Goods
           select new Deal($"buy {row.ItemId} on sale", [Money(sale.Money, row.Price)], [Item(row.ItemId, row.Count, Shops.IsBound(sale.Money))]),
        .. from package in Sales.Packages
           where !package.IsSoldInStore && package.Price > 0
           select new Deal($"buy the package {package.Name.English}", [Money(package.Money, package.Price)], Array.ConvertAll(package.Content, Item)),
        .. from row in Tables.costumeProducts
           select new Deal($"buy the costume {row.itemId}", [Spent(row.unOwnDiaPrice)], [Item(row.itemId, row.count, row.owned)]),
        .. from row in Tables.guildProducts select new Deal($"buy {row.itemId} of the guild", [new(GuildPoints, row.guildPoint)], [Item(row.itemId, row.count, true)]),
        .. from row in Tables.guildDonationEntries
           from given in row.entryId == GuildDonation.Gold ? [new Lot(Gold, row.amount)]
               : new[] { Item(Items.WaterOfLife, row.amount), Item(Items.WaterOfLife, row.amount, true) }
           select new Deal("donate to the guild", [given], [new(GuildPoints, row.guildPoint)]),
    ];

    // --- Luck ---

    static Lot[] Prizes(int category, double count, bool isBound) =>
    [
        .. from prize in Draws.Categories[category].Prizes
           let average = count * prize.Chance / 1_000.0
           select prize.Kind switch
           {
               PrizeKind.Item => Item(prize.Id, average * prize.Count, isBound),
               PrizeKind.Pet => Pet(prize.Id, average, isBound),
               _ => Gear(Gears.Tiers, prize.Id, average, isBound),
           },
    ];

    /// <summary>
    /// Prizes reckons with averages: chances are in thousandths, so ten draws at a chance of 50
    /// bring 10 * 50 / 1,000 = 0.5 of a prize. Draws paid with diamonds give free prizes and pick
    /// points; tickets give bound prizes, even when the ticket is free.
    /// </summary>
    static IEnumerable<Deal> Drawing()
    {
        var rules = Tables.gameConfig;
        (int Category, int Price)[] draws =
        [
            (DrawId.Items, rules.pick10xUnOwnDia), (DrawId.Pets, rules.pickPet10xUnOwnDia), (DrawId.Costumes, rules.pickCostume10xUnOwnDia),
            (DrawId.Weapons, rules.pickGear10xUnOwnDia), (DrawId.Armor, rules.pickGear10xUnOwnDia),
        ];
        foreach (var (category, price) in draws)
            yield return new($"draw from {category}", [Spent(price)], [.. Prizes(category, 10, isBound: false), new(PickPoints, 10 * Draws.PointsPerDraw)]);
        foreach (bool isBound in new[] { false, true })
        {
            yield return new("use a gear ticket", [Item(Items.GearTicket, 1, isBound)], Prizes(DrawId.FreeItem, 1, isBound: true));
            yield return new("use a pet ticket", [Item(Items.PetTicket, 1, isBound)], Prizes(DrawId.FreePet, 1, isBound: true));
        }
        // A box is emptied as a whole, which leaves nothing to luck. With entries of 3 and 7
        // picks, 10 picks are paid, each entry comes as often as it lies in the box, and the
        // rewards of the event come on top.
        foreach (var box in Tables.limitedPickEvents)
        {
            var entries = Array.FindAll(Tables.limitedPickEventEntries, row => row.eventId == box.eventId);
            int money = box.moneyType switch { BoxPayment.Dia => StorePayment.Dia, BoxPayment.OwnDia => StorePayment.OwnDia, BoxPayment.Gold => StorePayment.Gold, _ => StorePayment.OwnGold };
            yield return new($"empty the box {box.eventId}", [Money(money, (double)box.pick1Price * entries.Sum(row => row.pickCount))],
            [
                .. entries.Select(row => Item(row.itemId, row.itemCount * row.pickCount, row.itemOwned)),
                .. Tables.limitedPickEventRewards.Where(row => row.eventId == box.eventId).Select(row => Item(row.itemId, row.itemCount, row.itemOwned)),
            ]);
        }
    }

    /// <summary>The first card is free. For the price of all, the other three can be traded.</summary>
    static IEnumerable<Deal> Cards()
    {
        const int bought = 3;
        (string Mode, int Price, IEnumerable<int> Prizes)[] victories =
        [
            .. from dungeon in Tables.storyDungeons
               from rewards in Tables.storyDungeonAvailableRewards.Where(row => row.storyDungeonId == dungeon.storyDungeonId).GroupBy(row => row.difficulty)
               select ("a story dungeon", dungeon.rewardPickAllUnOwnDia, rewards.Select(row => row.itemId)),
            .. from rewards in Tables.expDungeonAvailableRewards.GroupBy(row => row.tradition)
               select ("the trial of growth", Tables.expDungeons[0].rewardPickAllUnOwnDia, rewards.Select(row => row.itemId)),
            .. from dungeon in Tables.skyDungeons
               select ("a sky dungeon", dungeon.rewardPickAllUnOwnDia,
                   Tables.skyDungeonAvailableRewards.Where(row => row.dungeonId == dungeon.dungeonId).Select(row => row.itemId)),
            ("the cursed dock", Tables.cursedDock.rewardPickAllUnOwnDia, Tables.cursedDockAvailableRewards.Select(row => row.itemId)),
            ("the fallen city", Tables.fallenCity.rewardPickAllUnOwnDia, Tables.fallenCityAvailableRewards.Select(row => row.itemId)),
        ];
        // The three cards are spread evenly over the possible prizes: with 12 of them, each counts
        // as 3 / 12 = 0.25. A gear box is taken as gear of the highest tier in the box's grade.
        return victories.Select(victory => new Deal($"turn all cards of {victory.Mode}", [Spent(victory.Price)],
            [.. victory.Prizes.Select(data.Item).Select(item => item.itemType == ItemKind.GearBox
                ? Gear(Gears.Tiers, item.grade, (double)bought / victory.Prizes.Count()) : Item(item.itemId, (double)bought / victory.Prizes.Count()))]));
    }

    // --- Exchanges and workshops ---

    static IEnumerable<Deal> Exchanging()
    {
        const int mercenary = 1;
        foreach (var product in Exchanges.Daily)
        {
            int money = product.sourceMoneyType switch { ExchangePayment.Dia => StorePayment.Dia, ExchangePayment.OwnDia => StorePayment.OwnDia, _ => StorePayment.OwnGold };
            // Reckoned for the last tradition, as they count from 0. This yield is an ordinary
            // variable; only yield return is the keyword.
            var yield = Exchanges.Yield(product, Classes.Traditions - 1);
            yield return new($"change money {product.sourceMoneyType}", [Money(money, product.sourceMoneyAmount)],
                [new(BoundGold, yield.ownGold), new(Essence, yield.starEssense), new(Hearts, yield.heart)]);
        }
        foreach (var goods in Exchanges.ForPowder(mercenary))
        {
            // A gearId of 0 marks goods that are an item. Gear is taken at the highest grade, the
            // best case for the trader.
            var got = goods.gearId == 0 ? Item(goods.itemId, goods.itemCount, true) : Gear(data.Gear(goods.gearId).tier, Gears.Grades, 1, isBound: true);
            yield return new("change powder", [new(Powder, goods.price)], [got]);
            yield return new("change pick points", [new(PickPoints, goods.price / 10)], [got]);
        }
        foreach (var round in Tables.essenceExchangeRounds)
        {
            var entries = Array.FindAll(Tables.essenceExchangeRoundEntries, row => (row.continentId, row.round) == (round.continentId, round.round));
            var gifts = Tables.essenceExchangeRoundRewardEntries.Where(row => (row.continentId, row.round) == (round.continentId, round.round));
            yield return new("hand in essences", [.. entries.Select(row => Item(row.essenceItemId, row.essenceCount))],
                [.. entries.Select(row => Item(row.itemId, row.count, row.owned)), .. gifts.Select(row => Item(row.itemId, row.count, row.owned))]);
        }
    }

    /// <summary>What is made of bound things is bound.</summary>
    static IEnumerable<Deal> Making()
    {
        // Each recipe is counted once with all parts free and once with all bound, as Part and Pay
        // follow isBound. A mixture of both is not searched.
        foreach (bool isBound in new[] { false, true })
        {
            Lot Part(int itemId, double count) => Item(itemId, count, isBound);
            Lot Pay(double gold) => new(isBound ? BoundGold : Gold, gold);
            foreach (var row in Tables.jewelRecipes) yield return new("make a jewel", [Pay(row.requiredGold), Part(row.jewelPieceId, row.count)], [Part(row.itemId, 1)]);
            foreach (var row in Tables.shineOrichalcumRecipes)
                yield return new("refine orichalcum", [Pay(row.requiredGold), Part(row.orichalcumId, row.orichalcumCount), Part(row.moonstoneId, row.moonstoneCount)],
                    [Part(row.itemId, 1)]);
            // Rates are in ten-thousandths, and a failure costs the parts too: at 2,500, one try
            // brings 0.25 of a gem for the full price.
            foreach (var row in Tables.ultimateGemCreateRecipes)
                yield return new("make a gem", [Pay(row.requiredGold), Part(row.ultimateGemPieceId, row.requiredCount)], [Part(row.itemId, row.successRate / 10_000.0)]);
            foreach (var row in Tables.ultimateGemExtractRecipes)
                yield return new("break up a gem", [Part(row.itemId, 1)], [Part(row.ultimateGemPieceId, row.acquiredCount)]);
            var marble = Tables.marbleRecipe;
            yield return new("make a marble",
                [Pay(marble.requiredGold), Part(marble.marblePieceId, marble.marblePieceCount), Part(marble.questionPieceId, marble.questionPieceCount)],
                [Part(Items.StatMarble + 1, marble.successRate / 10_000.0)]);
            // Three pieces of the tier below and some powder make one of the same grade. Powder
            // has no bound kind, so it is the same in both passes.
            foreach (var row in Tables.gearComposeRecipes)
                for (int grade = 1; grade <= Gears.Grades; grade++)
                    yield return new("compose gear", [new(Powder, row.magicPowder), Gear(row.tier - 1, grade, 3, isBound)], [Gear(row.tier, grade, 1, isBound)]);
        }
    }

    static IEnumerable<Deal> TakingApart()
    {
        foreach (bool isBound in new[] { false, true })
        {
            // A gear lot knows only tier and grade, not the kind of gear, so one row stands for
            // all that share them.
            foreach (var row in Tables.gearGradeDisassembleResults.DistinctBy(row => (data.Gear(row.gearId).tier, row.grade)))
            {
                int tier = data.Gear(row.gearId).tier;
                var materials = Array.FindAll(Tables.gearDisassembleResults, part => (part.grade, part.tier) == (row.grade, tier));
                // The average is the rate times the middle of the range: 5,000 ten-thousandths and
                // 1 to 3 pieces give 0.5 * 4 / 2 = 1.
                yield return new("take gear apart", [Gear(tier, row.grade, 1, isBound)],
                [
                    new(Powder, row.magicPowder),
                    .. materials.Select(part => Item(part.acquireItemId, part.acquireRate / 10_000.0 * (part.minAmount + part.maxAmount) / 2, isBound)),
                ]);
            }
            // A pet lot says nothing of its level, so pets are reckoned at level 1.
            foreach (var level in Tables.petLevels.Where(row => row.level == 1))
            {
                yield return new("part with a pet", [Pet(level.petId, 1, isBound)], [new(Hearts, level.disassembleHeart)]);
                yield return new("part with a pet and a gift", [Pet(level.petId, 1, isBound), Spent(level.qualityDisassembleUnOwnDia)],
                    [new(Hearts, level.qualityDisassembleHeart)]);
            }
            foreach (var ticket in Tables.items.Where(item => item.itemType == ItemKind.CostumeTicket))
                yield return new("unpick a costume", [Item(ticket.itemId, 1, isBound)], [Item(ticket.value2, ticket.value3, isBound)]);
        }
    }

    /// <summary>
    /// Opened and Sold return null for an item that can't be used that way, and those are dropped
    /// here.
    /// </summary>
    static IEnumerable<Deal> Using() =>
        from item in Tables.items
        from isBound in new[] { false, true }
        from deal in new[] { Opened(item, isBound), Sold(item, isBound) }
        where deal != null
        select deal;

    static Deal Sold(WPDItem item, bool isBound) =>
        item.saleable ? new("sell to the shop", [Item(item.itemId, 1, isBound)], [new(BoundGold, item.sellingPrice)]) : null;

    static Deal Opened(WPDItem item, bool isBound)
    {
        // What a pocket holds is bound or free by the item's type, not by the pocket: a free gold
        // bar still gives bound gold, and a bound BonusDiaPocket gives free diamonds. Only gear
        // from a chest takes over isBound.
        var content = item.itemType switch
        {
            ItemKind.GoldBar or ItemKind.GoldPocket => new(BoundGold, item.value1),
            ItemKind.OwnDiaPocket => new(BoundDia, item.value1), ItemKind.BonusDiaPocket => new(Dia, item.value1),
            ItemKind.MagicPowderBundle => new(Powder, item.value1), ItemKind.Heart => new(Hearts, item.value1),
            ItemKind.StarEssensePocket or ItemKind.NormalStarEssensePocket => new(Essence, item.value1),
            ItemKind.BeadPocket or ItemKind.BeadPowder => new(BeadPowder, item.value1), ItemKind.GuildPoint => new(GuildPoints, item.value1),
            ItemKind.ExchangeTicket when ItemData.IsChest(item.itemId) => Gear(Gears.Tiers, item.grade, 1, isBound),
            _ => (Lot)null,
        };
        return content == null ? null : new("open", [Item(item.itemId, 1, isBound)], [content]);
    }

    // --- Residents ---

    /// <summary>They buy what costs no more than its worth, and ask more for what they sell. In a trade by hand they give a little less.</summary>
    static IEnumerable<Deal> TradingWithResidents()
    {
        // The fee is in ten-thousandths: a rate of 500 leaves the seller 0.95 of the price.
        double afterFee = 1 - Tables.gameConfig.marketFeeRate / 10_000.0;
        (Lot Lot, Listing Listing, bool IsOffered)[] goods =
        [
            (new(Gold, Yields.GoldPerDia), new() { Kind = ProductType.Gold, Count = Yields.GoldPerDia }, true),
            .. Tables.items.Select(item => (Item(item.itemId, 99), new Listing { Kind = ProductType.Item, ItemId = item.itemId, Count = 99 },
                PlayerMarket.Wares.Contains(item.itemId))),
            .. Tables.pets.Select(pet => (Pet(pet.petId), new Listing { Kind = ProductType.Pet, Pet = new() { petId = pet.petId } }, true)),
            .. from gear in Tables.gears.DistinctBy(row => row.tier)
               from grade in Enumerable.Range(1, Gears.Grades)
               select (Gear(gear.tier, grade), new Listing { Kind = ProductType.Gear, Gear = new() { gearId = gear.gearId, grade = grade } }, grade < Gears.Grades),
        ];
        foreach (var (lot, listing, isOffered) in goods)
        {
            // worth is in gold and for the whole lot; dividing by GoldPerDia turns it into
            // diamonds. LeastMarkup is a percentage of the worth, so 120 would make 1,000 gold
            // into 1,200.
            double worth = PlayerMarket.WorthOf(data, listing), dearer = worth * PlayerMarket.LeastMarkup / 100;
            if (worth == 0) continue;
            yield return new($"sell {lot.Thing} for diamonds", [lot], [new(Dia, worth / Yields.GoldPerDia * afterFee)]);
            // Diamonds paid on the market bring no cashback, so they count in full and not through
            // Spent. What isn't offered can only be sold to the residents.
            if (isOffered) yield return new($"buy {lot.Thing} for diamonds", [new(Dia, dearer / Yields.GoldPerDia)], [lot]);
            if (listing.Kind == ProductType.Gold) continue;
            yield return new($"sell {lot.Thing} for gold", [lot], [new(Gold, worth * afterFee)]);
            if (isOffered) yield return new($"buy {lot.Thing} for gold", [new(Gold, dearer)], [lot]);
        }
        // Twice the shop's price is divided by Trades.Fairness, so the lower that is, the more
        // gold he has to give.
        foreach (int itemId in Trades.Wares)
            yield return new($"get {itemId} in a trade", [new(Gold, 2 * data.Item(itemId).sellingPrice / Trades.Fairness)], [Item(itemId, 1)]);
    }
}
