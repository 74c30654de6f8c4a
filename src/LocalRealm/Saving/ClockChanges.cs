namespace Zererizoz.LocalRealm;

/// <summary>What the realm knows of its computer's clock.</summary>
[Saved("ClockMemory")]
sealed class ClockMemory
{
    /// <summary>When the realm was last seen at work. While somebody plays, it is noted by the minute.</summary>
    public DateTimeOffset Latest { get; set; }

    /// <summary>By how much the clock has been set back, until it leaps ahead again or comes by itself to where it was.</summary>
    public TimeSpan SetBack { get; set; }

    /// <summary>Where it was then.</summary>
    public DateTimeOffset Before { get; set; }

    /// <summary>The ends of what had begun long enough ago for both times. The clock's next leap doesn't move them.</summary>
    public List<DateTimeOffset> Fixed { get; set; } = [];

    public DateTimeOffset SetBackAt => Before - SetBack;
}

/// <summary>
/// A clock that was ahead is set back at last, and one that was behind, as after an empty battery, leaps ahead. Pauses and gifts go along, so that as much
/// is left of them as before, and nothing has begun later than now. A night without the realm looks like a leap ahead, too; it counts as one only if the
/// clock had been set back by as much, and by a day at least. Days, weeks and months look after themselves: see <see cref="Counts"/>.
/// </summary>
sealed class ClockChanges : Feature
{
    /// <summary>Less than this is no leap.</summary>
    static readonly TimeSpan Sway = TimeSpan.FromSeconds(1);

    /// <summary>
    /// A clock that was wrong by less may be so at each start, as beside a second system that keeps the local time, and is put right soon after. So
    /// nothing is guessed from a night then.
    /// </summary>
    static readonly TimeSpan Day = TimeSpan.FromDays(1);

    readonly Pulse minutes = new(every: 60);

    /// <summary>When the clock was last looked at, by itself and by the seconds since the start.</summary>
    DateTimeOffset latest;
    double lookedAt;

    ClockMemory Memory => Realm.Of<ClockMemory>();

    public override void Open()
    {
        foreach (var hero in Realm.Accounts.Heroes) CompleteOldSave(hero);
        Complete(Realm.Of<MarketHall>().NextRestock, PlayerMarket.RestocksEvery.TotalSeconds);
        Complete(Realm.Of<Laurels>().GuildBuffEndsAt, Tables.arena.winnerBuffDuration);
        foreach (var guild in Realm.Of<GuildRegister>().Guilds) Complete(guild.DisbandsAt, Rules.guildBreakUpDelayTime);
        latest = Memory.Latest == default ? Realm.Now : Memory.Latest;
        Look(afterNight: true);
        PutBack(TimeSpan.Zero); // for older saves, which don't know the clock
    }

    /// <summary>Comes first in each frame, before anybody asks what is over.</summary>
    /// <param name="afterNight">the realm has just started, and doesn't know how long it was closed.</param>
    public void Look(bool afterNight = false)
    {
        var leap = Realm.Now - latest - TimeSpan.FromSeconds(Realm.World.Now - lookedAt);
        (latest, lookedAt) = (Realm.Now, Realm.World.Now);
        if (leap < -Sway) OnSetBack(-leap);
        else if (Memory.SetBack == default) return;
        else if (leap + Sway >= Memory.SetBack && (!afterNight || Memory.SetBack >= Day)) OnSetRight(leap < Memory.SetBack ? leap : Memory.SetBack);
        else if (Realm.Now > Memory.Before) Forget();
    }

    public override void Service()
    {
        if (minutes.IsDue(Realm.World) && Realm.Players.Exists(player => player.Hero != null)) Memory.Latest = Realm.Now;
    }

    public override void OnLeft(Player player) => Memory.Latest = Realm.Now;

    /// <summary>Nobody knows yet which of the two times is right. The longest way back is remembered, for it is an empty battery's.</summary>
    void OnSetBack(TimeSpan by)
    {
        if (by > Memory.SetBack)
        {
            (Memory.SetBack, Memory.Before) = (by, Realm.Now + by);
            Memory.Fixed = [.. from deadline in Realm.Deadlines where deadline.End > Realm.Now && !deadline.IsAheadOf(Realm.Now) select deadline.End];
        }
        PutBack(by);
    }

    /// <summary>It was right before, and behind since then.</summary>
    /// <param name="leap">no more than the clock is known to have been behind: the rest has passed without the realm, or while the computer slept.</param>
    void OnSetRight(TimeSpan leap)
    {
        var before = Realm.Now - leap;
        foreach (var deadline in Realm.Deadlines.Where(deadline => deadline.End > before && !Memory.Fixed.Contains(deadline.End)))
            deadline.Move(leap, Realm.Now);
        int days = leap + Sway < Day ? 0 : (Realm.Now.Date - before.Date).Days; // a midnight in a few hours is none that was lost
        foreach (var bought in Realm.Accounts.Heroes.SelectMany(hero => hero.Of<Subscriptions>().All))
            if (bought.Start >= Memory.SetBackAt.Date && bought.Start <= before.Date) bought.Move(days);
        Forget();
    }

    void Forget() => (Memory.SetBack, Memory.Fixed) = (default, []);

    /// <summary>Whatever can't have begun yet.</summary>
    void PutBack(TimeSpan by)
    {
        foreach (var deadline in Realm.Deadlines.Where(deadline => deadline.IsAheadOf(Realm.Now))) deadline.Move(-by, Realm.Now);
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
        foreach (var letter in hero.Of<Mailbox>().Letters) Complete(letter.Expires, Mail.Lifetime.TotalSeconds);
        foreach (var offer in Tables.advertisements) Complete(videos.GetValueOrDefault(offer.contentId), offer.coolTime);
        foreach (var turn in hero.Of<EssenceTurns>().ByContinent.Values) Complete(turn.End, Rules.essenceExchangeDuration);
        foreach (var buff in hero.Of<WinnerBuffs>().EndsAt.Values) Complete(buff, Tables.arena.winnerBuffDuration);
    }
}
