namespace Zererizoz.LocalRealm;

/// <summary>
/// What was noted while the clock was ahead lies far off once it is right again, as all does when it is set back. No pause then lasts longer
/// than it does by itself, and nothing has begun later than now. Days, weeks and months look after themselves: see <see cref="Counts"/>.
/// </summary>
sealed class ClockChanges : Feature
{
    DateTimeOffset latest;

    public override void Open() => CutAll();

    public override void Service()
    {
        if (Realm.Now < latest) CutAll();
        latest = Realm.Now;
    }

    /// <param name="longest">in seconds.</param>
    DateTimeOffset Cut(DateTimeOffset time, double longest = 0) => time > Realm.Now.AddSeconds(longest) ? Realm.Now.AddSeconds(longest) : time;

    DateTime Cut(DateTime time) => time > Realm.Now.DateTime ? Realm.Now.DateTime : time;

    string Cut(string time) => time != null && Season.Read(time) > Realm.Now ? Season.Write(Realm.Now) : time;

    void CutAll()
    {
        foreach (var hero in Realm.Accounts.Heroes)
        {
            CutPauses(hero);
            CutBeginnings(hero);
            CutGifts(hero);
        }
        var (bosses, hall) = (Realm.Of<FieldBossesSlain>().At, Realm.Of<MarketHall>());
        foreach (int continentId in bosses.Keys.ToArray()) bosses[continentId] = Cut(bosses[continentId]);
        hall.NextRestock = Cut(hall.NextRestock, PlayerMarket.RestocksEvery.TotalSeconds);
        foreach (var listing in hall.Listings) listing.ListedAt = Cut(listing.ListedAt);
        foreach (var guild in Realm.Of<GuildRegister>().Guilds)
            if (guild.DisbandsAt is { } end) guild.DisbandsAt = Cut(end, Rules.guildBreakUpDelayTime);
    }

    void CutPauses(Hero hero)
    {
        var (belt, duelist, guilds, videos) = (hero.Of<PotionBelt>(), hero.Of<Duelist>(), hero.Of<GuildLife>(), hero.Of<VideosWatched>().NextAt);
        belt.NextByHand = Cut(belt.NextByHand, Rules.manualHpPotionCoolTime);
        belt.NextInNeed = Cut(belt.NextInNeed, Rules.automaticHpPotionCoolTime);
        duelist.NextRewardAt = Cut(duelist.NextRewardAt, Tables.fieldOfHonor.rankingRewardInterval);
        guilds.MayJoinAt = Cut(guilds.MayJoinAt, Rules.guildJoinInterval);
        foreach (var offer in Tables.advertisements)
            if (videos.TryGetValue(offer.contentId, out var next)) videos[offer.contentId] = Cut(next, offer.coolTime);
        foreach (var turn in hero.Of<EssenceTurns>().ByContinent.Values) turn.End = Cut(turn.End, Rules.essenceExchangeDuration);
    }

    void CutBeginnings(Hero hero)
    {
        var (advertisement, drill, charges, logins, menus) =
            (hero.Of<PartyAdvertisement>(), hero.Of<Drill>(), hero.Of<ChargeHistory>(), hero.Of<LoginDays>(), hero.Of<MenuOpenings>().Days);
        advertisement.Last = Cut(advertisement.Last);
        if (drill.Since is { } since) drill.Since = Cut(since);
        if (charges.Last is { } last) charges.Last = Cut(last);
        logins.Last = Cut(logins.Last).Date;
        foreach (int menu in menus.Keys.ToArray()) menus[menu] = Cut(menus[menu]).Date;
        (hero.Self.freeItemPickTime, hero.Self.freePetPickTime) = (Cut(hero.Self.freeItemPickTime), Cut(hero.Self.freePetPickTime));
    }

    /// <summary>What works for a time works no longer than it was given for. Elixirs are left, since one can follow another.</summary>
    void CutGifts(Hero hero)
    {
        var (moon, patterns, rental) = (hero.Of<Moonlight>(), hero.Of<ItemGifts>(), hero.Of<RentedBag>());
        moon.End = Cut(moon.End, Tables.luckyBagEvent.buffDuration);
        if (Array.Find(Tables.patterns, row => row.patternId == patterns.PatternId) is { } pattern) patterns.PatternEnd = Cut(patterns.PatternEnd, pattern.duration);
        if (rental.End is { } end) rental.End = Cut(end, TimeSpan.FromDays(Rules.extraInventorySlotRentalDay).TotalSeconds);
    }
}
