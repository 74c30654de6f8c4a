using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>Money for experience and materials, and magic powder for gear and items, each a few times a day.</summary>
sealed class Exchange : Feature
{
    const int Unknown = 1, HadEnough = 101, TooPoor = 102, NoRoom = 103;
    const int Menu = 5, GearProduct = 1;
    const string Daily = "DailyExchanges", Powder = "PowderExchanges";

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<DailyExchangeProductBuyCountListCommandBody, DailyExchangeProductBuyCountListResponseBody>(CountMoney);
        commands.Play<MagicPowderExchangeProductBuyCountListCommandBody, MagicPowderExchangeProductBuyCountListResponseBody>(CountPowder);
        commands.Play<DailyExchangeProductBuyCommandBody, DailyExchangeProductBuyResponseBody>(ExchangeMoney);
        commands.Play<MagicPowderExchangeProductBuyCommandBody, MagicPowderExchangeProductBuyResponseBody>(ExchangePowder);
    }

    Reply<DailyExchangeProductBuyCountListResponseBody> CountMoney(Player player, DailyExchangeProductBuyCountListCommandBody command)
    {
        var counts = Realm.Today(player.Hero).All(Daily).Select(made => new PDDailyExchangeProductBuyCount { productId = made.Key, count = made.Value });
        return new DailyExchangeProductBuyCountListResponseBody { date = Realm.Now.Date, dailyExchangeProductBuyCounts = [.. counts] };
    }

    Reply<MagicPowderExchangeProductBuyCountListResponseBody> CountPowder(Player player, MagicPowderExchangeProductBuyCountListCommandBody command)
    {
        var counts = Realm.Today(player.Hero).All(Powder).Select(made => new PDMagicPowderExchangeProductBuyCount { productId = made.Key, count = made.Value });
        return new MagicPowderExchangeProductBuyCountListResponseBody { date = Realm.Now.Date, magicPowderExchangeProductBuyCounts = [.. counts] };
    }

    bool IsOpenTo(Hero hero) =>
        hero.Of<StoryProgress>().QuestId > Realm.Data.Tables.menuActivations.First(menu => menu.activationNo == Menu).requiredMainQuestId;

    Reply<DailyExchangeProductBuyResponseBody> ExchangeMoney(Player player, DailyExchangeProductBuyCommandBody command)
    {
        var (hero, today, vip) = (player.Hero, Realm.Today(player.Hero), Realm.VipOf(player.Hero));
        if (!IsOpenTo(hero) || Exchanges.Daily.FirstOrDefault(row => row.productId == command.productId) is not { } product) return Unknown;
        var (money, extra) = product.sourceMoneyType switch
        {
            Exchanges.Dia => (Shops.Dia, vip.additionalExchangeDiaCount),
            Exchanges.OwnDia => (Shops.OwnDia, vip.additionalExchangeOwnDiaCount),
            _ => (Shops.OwnGold, vip.additionalExchangeOwnGoldCount),
        };
        if (today[Daily, product.productId] >= product.limitCount + extra) return HadEnough;
        var yield = Exchanges.Yield(product, hero.Self.tradition);
        var deal = new Deal(hero).Charge(money, product.sourceMoneyAmount)
            .Give(Currency.Gold, yield.ownGold).Give(Currency.StarEssence, yield.starEssense).Give(Currency.Hearts, yield.heart);
        if (Realm.IsTrading(player)) return NoRoom;
        if (deal.Close() is { } lack) return lack == Lack.Room ? NoRoom : TooPoor;
        today[Daily, product.productId]++;
        hero.Gain(Realm.Data, yield.exp);
        return new DailyExchangeProductBuyResponseBody { dia = hero.Self.dia, date = Realm.Now.Date, accountHero = HeroForms.Own(Realm.Data, hero) };
    }

    Reply<MagicPowderExchangeProductBuyResponseBody> ExchangePowder(Player player, MagicPowderExchangeProductBuyCommandBody command)
    {
        var (hero, today) = (player.Hero, Realm.Today(player.Hero));
        if (!IsOpenTo(hero) || Exchanges.ForPowder(hero.Self.heroId).FirstOrDefault(row => row.productId == command.productId) is not { } product)
            return Unknown;
        if (today[Powder, product.productId] >= product.limitCount) return HadEnough;
        if (Realm.IsTrading(player)) return NoRoom;
        var gear = product.type == GearProduct ? Unidentified(product.gearId) : null;
        var deal = new Deal(hero).Pay(Currency.MagicPowder, product.price);
        if ((gear == null ? deal.Give(product.itemId, product.itemCount) : deal.Give(gear)).Close() is { } lack) return lack == Lack.Room ? NoRoom : TooPoor;
        today[Powder, product.productId]++;
        return new MagicPowderExchangeProductBuyResponseBody
        {
            magicPowder = hero.Self.magicPowder, date = Realm.Now.Date, changedInventorySlots = deal.Changes, accountHeroGear = gear,
        };
    }

    PDAccountHeroGearEx Unidentified(int gearId)
    {
        var luck = Realm.World.Luck;
        var gear = NewGear.Make(Realm.Data, gearId, grade: luck.Next(100) switch { < 50 => 2, < 85 => 3, < 97 => 4, _ => 5 }, luck, owned: true);
        gear.identified = false;
        return gear;
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        var today = Realm.Today(hero);
        snapshot.dailyExchangeProducts = [.. Exchanges.Daily];
        snapshot.dailyExchangeProductTargets = [.. from product in snapshot.dailyExchangeProducts
                                                   from tradition in Realm.Data.Tables.traditions
                                                   select Exchanges.Yield(product, tradition.tradition)];
        snapshot.magicPowderExchangeProducts = [.. Exchanges.ForPowder(hero.Self.heroId)];
        foreach (var product in snapshot.dailyExchangeProducts) product.exchangedCount = today[Daily, product.productId];
        foreach (var product in snapshot.magicPowderExchangeProducts) product.exchangedCount = today[Powder, product.productId];
    }
}
