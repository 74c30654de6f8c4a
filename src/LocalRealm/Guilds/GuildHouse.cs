/*
 * Serves the commands with which guild members donate, take and raise buffs, and buy goods. Each
 * comes through Play, which finds the hero's guild and checks his grade before the handler runs.
 * Donations fill the guild's stock and earn the hero points: the points pay for buffs and goods,
 * the stock for higher buff levels. Stock and levels are in the GuildRecord, the day's counts in
 * the hero's Tally, the buffs he has taken in his GuildLife. GuildFolk calls Donate and Raise for
 * residents too, so a rule placed in the handlers alone wouldn't bind them.
 */
namespace Zererizoz.LocalRealm;

/// <summary>What members give their guild, and the buffs and goods that they get for the points.</summary>
sealed class GuildHouse : GuildFeature
{
    /// <summary>
    /// What a number means depends on the command: 102 is both NotNow and BagIsFull, and CannotBuy
    /// equals InNoGuild, which Play returns to a hero without a guild.
    /// </summary>
    const int NotNow = 102, CannotBuy = 101, BagIsFull = 102;
    /// <summary>
    /// These key the day's Tally in the save. Renaming one would start today's count at 0 again and
    /// grant a second allowance.
    /// </summary>
    const string Donations = "GuildDonations", Purchases = "GuildPurchases";

    public override void Add(RealtimeCommands commands)
    {
        Play<GuildDonationInfoCommandBody, GuildDonationInfoResponseBody>(commands, ListDonations);
        Play<GuildDonationWaterOfLifeCommandBody, GuildDonationWaterOfLifeResponseBody>(commands, DonateWater);
        Play<GuildDonationUnOwnGoldCommandBody, GuildDonationUnOwnGoldResponseBody>(commands, DonateGold);
        // The list follows the table and not guild.BuffLevels, which may lack buffs still at level
        // 1; LevelOf fills those in.
        Play<GuildOwnBuffInfoCommandBody, GuildOwnBuffInfoResponseBody>(commands, (guild, _, _) => new GuildOwnBuffInfoResponseBody
        {
            guildUnOwnGold = guild.Gold, guildWaterOfLife = guild.Water,
            guildOwnBuffs = Array.ConvertAll(Tables.guildBuffs, buff => new PDGuildOwnBuff { buffId = buff.buffId, level = guild.LevelOf(buff.buffId) }),
        });
        Play<GuildOwnBuffReceiveCommandBody, GuildOwnBuffReceiveResponseBody>(commands, GiveBuff);
        // Only this command passes a grade: Play turns lower members away with NotAllowed before
        // RaiseBuff runs.
        Play<GuildOwnBuffLevelUpCommandBody, GuildOwnBuffLevelUpResponseBody>(commands, RaiseBuff, GuildGrade.Master);
        Play<GuildProductListCommandBody, GuildProductListResponseBody>(commands, ListProducts);
        Play<GuildProductBuyCommandBody, GuildProductBuyResponseBody>(commands, Sell);
    }

    static int PointsOf(Hero hero) => hero.Of<TokenPoints>().Guild;

    // --- Donations ---

    Reply<GuildDonationInfoResponseBody> ListDonations(GuildRecord guild, Hero hero, GuildDonationInfoCommandBody command) => new GuildDonationInfoResponseBody
    {
        date = Today, guildUnOwnGold = guild.Gold, guildWaterOfLife = guild.Water, level = guild.Level, memberCount = guild.Grades.Count,
        masterName = Realm.FindHero(guild.MasterId)?.Self.name,
        guildDonationCounts = Array.ConvertAll(Tables.guildDonationEntries,
            entry => new PDAccountHeroGuildDonationCount { entryId = entry.entryId, count = Realm.Today(hero)[Donations, entry.entryId] }),
    };

    Reply<GuildDonationWaterOfLifeResponseBody> DonateWater(GuildRecord guild, Hero hero, GuildDonationWaterOfLifeCommandBody command)
    {
        // The deal is made outside the callback so that its changes can go into the reply. It
        // takes nothing until Donate calls back; Close gives null on success.
        var deal = new Deal(hero);
        if (!Donate(Realm, guild, hero, GuildDonation.Water, command.count, amount => deal.Take(Items.WaterOfLife, amount).Close() == null)) return NotNow;
        return new GuildDonationWaterOfLifeResponseBody
        {
            date = Today, guildWaterOfLife = guild.Water, guildPoint = PointsOf(hero), changedInventorySlots = deal.Changes,
            dailyGuildDonationCount = Realm.Today(hero)[Donations, GuildDonation.Water],
        };
    }

    Reply<GuildDonationUnOwnGoldResponseBody> DonateGold(GuildRecord guild, Hero hero, GuildDonationUnOwnGoldCommandBody command)
    {
        if (!Donate(Realm, guild, hero, GuildDonation.Gold, command.count, amount => hero.Pay(Currency.Gold, amount, Purse.Tradeable))) return NotNow;
        return new GuildDonationUnOwnGoldResponseBody
        {
            date = Today, guildUnOwnGold = guild.Gold, guildPoint = PointsOf(hero), UnOwnGold = hero.Self.gold,
            dailyGuildDonationCount = Realm.Today(hero)[Donations, GuildDonation.Gold],
        };
    }

    /// <param name="pay">takes the whole amount from the hero, if he has it.</param>
    /// <returns>whether the day's limit and his means allowed it.</returns>
    public static bool Donate(Realm realm, GuildRecord guild, Hero hero, int entryId, int count, Func<int, bool> pay)
    {
        var (entry, today) = (realm.Data.Tables.guildDonationEntries.First(row => row.entryId == entryId), realm.Today(hero));
        // Paying comes last because it takes the amount: a refused count must cost nothing. With a
        // limit of 5 and 3 given today, 2 pass and 3 don't. Subtracting from the limit, instead of
        // adding to the count, keeps a huge count from overflowing.
        if (count < 1 || count > entry.dailyLimit - today[Donations, entryId] || !pay(entry.amount * count)) return false;
        today[Donations, entryId] += count;
        // The factor is that of the hall buff he has taken himself, not of the guild's present
        // level. MathF.Round takes halves to the even number: at a factor of 1.5, 3 points make
        // 4.5 and give 4, while 5 make 7.5 and give 8.
        hero.Of<TokenPoints>().Guild += (int)MathF.Round(entry.guildPoint * count * Factor(realm.Data, hero, Guilds.Hall));
        var line = realm.Note(guild, GuildNews.Donated, hero);
        line.donationCount = count;
        // One assignment puts the same sum into the stock and the line, which Note has already
        // entered in the journal. An id other than Water counts as gold.
        if (entryId == GuildDonation.Water) guild.Water += line.waterOfLife = entry.amount * count;
        else guild.Gold += line.unOwnGold = entry.amount * count;
        hero.Did(new Deed.Donated { Count = count });
        return true;
    }

    // --- Buffs ---

    /// <returns>null if the buff has no such level.</returns>
    static WPDGuildBuffLevel RowOf(GameData data, int buffId, int level) =>
        Array.Find(data.Tables.guildBuffLevels, row => (row.buffId, row.level) == (buffId, level));

    /// <returns>1 unless the buff works on him.</returns>
    public static float Factor(GameData data, Hero hero, int buffId) =>
        hero.Of<GuildLife>().Buffs.TryGetValue(buffId, out var buff) ? (float)RowOf(data, buffId, buff.Level).factor : 1;

    /// <summary>He gets the guild's level of the buff, whichever he has asked for. One that works on him already lasts longer.</summary>
    Reply<GuildOwnBuffReceiveResponseBody> GiveBuff(GuildRecord guild, Hero hero, GuildOwnBuffReceiveCommandBody command)
    {
        if (Array.Find(Tables.guildBuffs, row => row.buffId == command.buffId) is not { } buff || PointsOf(hero) < buff.consumeGuildPoint) return NotNow;
        var row = RowOf(Realm.Data, buff.buffId, guild.LevelOf(buff.buffId));
        hero.Of<TokenPoints>().Guild -= buff.consumeGuildPoint;
        var buffs = hero.Of<GuildLife>().Buffs;
        // The rest of the old buff must be read before its entry is replaced. With 600 seconds
        // left and a duration of 1800 he gets 2400, all at the guild's present level, even if he
        // took the old one at a lower level.
        float left = buffs.TryGetValue(buff.buffId, out var present) ? Realm.SecondsUntil(present.EndsAt) : 0;
        buffs[buff.buffId] = new(row.level, Realm.In(left + row.duration));
        return new GuildOwnBuffReceiveResponseBody { level = row.level, remainingTime = left + row.duration };
    }

    Reply<GuildOwnBuffLevelUpResponseBody> RaiseBuff(GuildRecord guild, Hero master, GuildOwnBuffLevelUpCommandBody command) =>
        Raise(Realm.Data, guild, command.buffId)
            ? new GuildOwnBuffLevelUpResponseBody { guildUnOwnGold = guild.Gold, guildWaterOfLife = guild.Water, level = guild.LevelOf(command.buffId) }
            : NotNow;

    /// <summary>No buff passes the hall, and the hall rises only when all have reached it.</summary>
    /// <returns>whether that order and the guild's stock allowed it.</returns>
    public static bool Raise(GameData data, GuildRecord guild, int buffId)
    {
        int level = guild.LevelOf(buffId);
        // With the hall at 3 and two others at 3 and 2, the hall must wait; the one at 2 may rise
        // to 3, and then the hall to 4.
        bool isDue = buffId == Guilds.Hall ? data.Tables.guildBuffs.All(buff => guild.LevelOf(buff.buffId) == level) : level < guild.Level;
        // Without a row for the next level the buff is at its highest, or the id is unknown.
        if (!isDue || RowOf(data, buffId, level + 1) is not { } next) return false;
        if (guild.Gold < next.requiredUnOwnGold || guild.Water < next.requiredWaterOfLife) return false;
        (guild.Gold, guild.Water, guild.BuffLevels[buffId]) = (guild.Gold - next.requiredUnOwnGold, guild.Water - next.requiredWaterOfLife, next.level);
        return true;
    }

    /// <summary>
    /// Leaves out buffs that have run out but that Service hasn't removed yet.
    /// </summary>
    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.guildBuffs =
    [
        .. from buff in player.Hero.Of<GuildLife>().Buffs
           let left = Realm.SecondsUntil(buff.Value.EndsAt)
           where left > 0
           select new PDAccountHeroGuildBuff { buffId = buff.Key, level = buff.Value.Level, remainingTime = left },
    ];

    /// <summary>
    /// Factor doesn't look at EndsAt, so a buff's effect ends only when it is removed here.
    /// </summary>
    public override void Service()
    {
        foreach (var player in Realm.Players)
        {
            if (player.Hero?.Of<GuildLife>().Buffs is not { } buffs) continue;
            // Removing entries while going through a Dictionary is allowed in modern .NET; adding
            // one here would throw.
            foreach (var (id, buff) in buffs)
                if (buff.EndsAt <= Realm.Now) buffs.Remove(id);
        }
    }

    // --- The shop ---

    Reply<GuildProductListResponseBody> ListProducts(GuildRecord guild, Hero hero, GuildProductListCommandBody command) => new GuildProductListResponseBody
    {
        date = Today, guildUnOwnGold = guild.Gold, guildWaterOfLife = guild.Water, level = guild.Level,
        guildProductCounts = Array.ConvertAll(Tables.guildProducts,
            product => new PDAccountHeroGuildProductCount { productId = product.productId, count = Realm.Today(hero)[Purchases, product.productId] }),
    };

    Reply<GuildProductBuyResponseBody> Sell(GuildRecord guild, Hero hero, GuildProductBuyCommandBody command)
    {
        var (product, today) = (Array.Find(Tables.guildProducts, row => row.productId == command.productId), Realm.Today(hero));
        if (product == null || guild.Level < product.requiredGuildLevel || PointsOf(hero) < product.guildPoint) return CannotBuy;
        if (today[Purchases, product.productId] >= product.dailyChangeLimit) return CannotBuy;
        // The goods go into the bag first. Points and count change only once the deal has closed,
        // so a full bag costs him nothing.
        var deal = new Deal(hero).Give(product.itemId, product.count);
        if (deal.Close() != null) return BagIsFull;
        // The reply also does the booking, and each assignment yields the new value: with 2 bought
        // today, 3 is both stored and sent.
        return new GuildProductBuyResponseBody
        {
            date = Today, guildPoint = hero.Of<TokenPoints>().Guild -= product.guildPoint, changedInventorySlots = deal.Changes,
            dailyBuyProductCount = ++today[Purchases, product.productId],
        };
    }
}
