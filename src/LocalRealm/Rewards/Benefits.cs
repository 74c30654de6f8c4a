namespace Zererizoz.LocalRealm;

/// <summary>A daily benefit is bought for diamonds, and sends a letter for each of its days: for those that the hero was away, when he is back.</summary>
sealed class Benefits : Feature
{
    const int StillRuns = 101, TooPoor = 102, NotOnSale = 105;

    public override void Add(RealtimeCommands commands) => commands.Play<DailyBenefitProductPurchaseCommandBody, DailyBenefitProductPurchaseResponseBody>(Buy);

    Reply<DailyBenefitProductPurchaseResponseBody> Buy(Player player, DailyBenefitProductPurchaseCommandBody command)
    {
        var (hero, self, held) = (player.Hero, player.Hero.Self, player.Hero.Of<Subscriptions>().Benefits);
        if (Product(command.productId) is not { saleable: true } product) return NotOnSale;
        if (held.Values.Any(benefit => benefit.RunsOn(Today))) return StillRuns;
        if (!hero.PayDia(product.price, Purse.BoundFirst)) return TooPoor;
        var bought = held[product.productId] = Subscription.From(Today, product.rewardDurationDay);
        Pay(hero, product.productId, bought);
        return new DailyBenefitProductPurchaseResponseBody
        {
            dia = self.dia, ownDia = self.ownDia, gold = self.gold, ownGold = self.ownGold, magicPowder = self.magicPowder, starEssence = self.starEssense,
            beadPowder = self.beadPowder, heart = self.heart, product = Record(product.productId, bought),
        };
    }

    WPDDailyBenefitProduct Product(int productId) => Array.Find(Tables.dailyBenefitProducts, row => row.productId == productId);

    public override void OnDeed(Hero hero, Deed deed)
    {
        if (deed is not Deed.Came) return;
        foreach (var (productId, benefit) in hero.Of<Subscriptions>().Benefits.Where(held => held.Value.PaidDay < held.Value.DayOn(Today)))
        {
            Pay(hero, productId, benefit);
            hero.Player?.Send(new SEBDailyBenefitProductRewardedEventBody { product = Record(productId, benefit) });
        }
    }

    void Pay(Hero hero, int productId, Subscription benefit)
    {
        foreach (var gift in Tables.dailyBenefitProductRewards.Where(row => row.productId == productId && benefit.Owes(row.day, Today)))
            Mail.Post(Realm, hero, new("MAIL_NAME_BENEFIT", "MAIL_DESC_BENEFIT")
            {
                Values = [Product(productId).nameKey, $"{gift.day}"], Items = [new(gift.itemId, gift.itemCount, gift.itemOwned)],
            });
        benefit.Settle(Today);
    }

    static PDAccountHeroDailyBenefitProduct Record(int productId, Subscription benefit) => new()
    {
        productId = productId, startDate = benefit.Start, endDate = benefit.End, rewardedDate = benefit.PaidOn ?? benefit.Start, rewardedDay = benefit.PaidDay,
    };

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.dailyBenefitProducts =
        [.. from held in player.Hero.Of<Subscriptions>().Benefits where held.Value.RunsOn(Today) select Record(held.Key, held.Value)];
}
