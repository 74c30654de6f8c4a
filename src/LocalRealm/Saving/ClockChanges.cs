namespace Zererizoz.LocalRealm;

/// <summary>
/// What was noted while the clock was ahead lies far off once it is right again, as all does when it is set back. No pause or gift then lasts
/// longer than it does by itself, and nothing has begun later than now. Days, weeks and months look after themselves: see <see cref="Counts"/>.
/// </summary>
sealed class ClockChanges : Feature
{
    DateTimeOffset latest;

    public override void Open()
    {
        foreach (var hero in Realm.Accounts.Heroes) CompleteOldSave(hero);
        Complete(Realm.Of<MarketHall>().NextRestock, PlayerMarket.RestocksEvery.TotalSeconds);
        Complete(Realm.Of<Laurels>().GuildBuffEndsAt, Tables.arena.winnerBuffDuration);
        foreach (var guild in Realm.Of<GuildRegister>().Guilds) Complete(guild.DisbandsAt, Rules.guildBreakUpDelayTime);
        PutRight();
        latest = Realm.Now;
    }

    /// <summary>A clock that was behind for a while is seen by its leap ahead.</summary>
    public override void Service()
    {
        if (Realm.Now < latest || Realm.Now > latest.AddMinutes(1)) PutRight();
        latest = Realm.Now;
    }

    void PutRight()
    {
        foreach (var deadline in Realm.Deadlines) deadline.Fit(Realm.Now);
        foreach (var hero in Realm.Accounts.Heroes) CutBeginnings(hero);
        var bosses = Realm.Of<FieldBossesSlain>().At;
        foreach (int continentId in bosses.Keys.ToArray()) bosses[continentId] = Cut(bosses[continentId]);
        foreach (var listing in Realm.Of<MarketHall>().Listings) listing.ListedAt = Cut(listing.ListedAt);
    }

    // --- Beginnings ---

    DateTimeOffset Cut(DateTimeOffset time) => time > Realm.Now ? Realm.Now : time;

    DateTime Cut(DateTime time) => time > Realm.Now.DateTime ? Realm.Now.DateTime : time;

    string Cut(string time) => time != null && Season.Read(time) > Realm.Now ? Season.Write(Realm.Now) : time;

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

    // --- Older saves ---

    /// <summary>Older saves keep only the ends. Nothing new belongs here: what has begun since then knows its length.</summary>
    static void Complete(Deadline deadline, double seconds) => deadline?.Length ??= TimeSpan.FromSeconds(seconds);

    void CompleteOldSave(Hero hero)
    {
        var (belt, gifts, videos) = (hero.Of<PotionBelt>(), hero.Of<ItemGifts>(), hero.Of<VideosWatched>().NextAt);
        Complete(belt.NextByHand, Rules.manualHpPotionCoolTime);
        Complete(belt.NextInNeed, Rules.automaticHpPotionCoolTime);
        Complete(hero.Of<Duelist>().NextRewardAt, Tables.fieldOfHonor.rankingRewardInterval);
        Complete(hero.Of<GuildLife>().MayJoinAt, Rules.guildJoinInterval);
        Complete(hero.Of<Moonlight>().End, Tables.luckyBagEvent.buffDuration);
        Complete(hero.Of<RentedBag>().End, TimeSpan.FromDays(Rules.extraInventorySlotRentalDay).TotalSeconds);
        if (Array.Find(Tables.patterns, row => row.patternId == gifts.PatternId) is { } pattern) Complete(gifts.PatternEnd, pattern.duration);
        foreach (var offer in Tables.advertisements) Complete(videos.GetValueOrDefault(offer.contentId), offer.coolTime);
        foreach (var turn in hero.Of<EssenceTurns>().ByContinent.Values) Complete(turn.End, Rules.essenceExchangeDuration);
        foreach (var buff in hero.Of<WinnerBuffs>().EndsAt.Values) Complete(buff, Tables.arena.winnerBuffDuration);
    }
}
