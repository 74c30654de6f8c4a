/*
 * Turns a hero's deeds into lifetime counts and pays achievements from them. OnDeed raises the
 * counters, then Accomplish compares each unpaid entry with CountOf, pays those reached and stores
 * their ids in Accomplished. That set is what keeps an entry from paying twice, and Describe reads
 * it to mark entries as completed. Outfit takes the same path for a veteran after setting its
 * counts.
 */
namespace Zererizoz.LocalRealm;

[Saved("Accomplished")]
sealed class Accomplished
{
    public HashSet<int> EntryIds { get; init; } = [];
}

/// <summary>Keeps the counts of all that a hero has ever done, and pays each achievement once, when its count is reached.</summary>
sealed class Missions : Feature
{
    /// <summary>
    /// Accomplish takes thresholds and rewards from here. The completed flags are set per hero on
    /// the snapshot's entries.
    /// </summary>
    readonly WPDAccountHeroAchieveEntry[] all = Honors.StartingEntries();

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        snapshot.accountHeroAchieveEntries = Honors.StartingEntries();
        foreach (var entry in snapshot.accountHeroAchieveEntries) entry.completed = hero.Of<Accomplished>().EntryIds.Contains(entry.achieveEntryId);
    }

    public override void Describe(Player player, HeroLoginResponseBody entry) => entry.accumulateGold = player.Hero.Of<Earnings>().Gold;

    public override void OnDeed(Hero hero, Deed deed)
    {
        var self = hero.Self;
        // The boss case must come first, because the plain Slew case matches bosses too. A boss
        // therefore raises only the boss count.
        switch (deed)
        {
            case Deed.Slew { IsBoss: true }: self.bossMonsterKillCount++; break;
            case Deed.Slew: self.monsterKillCount++; break;
            case Deed.Composed { HasSucceeded: true }: self.composeSuccessCount += (int)deed.Count; break;
            case Deed.Earned { Currency: Currency.Gold }: hero.Of<Earnings>().Gold += deed.Count; break;
        }
        // Deeds count even before the player has entered, but payment waits. Any later deed
        // triggers the check, also one that raises no counter here, which is how levels or login
        // days get noticed.
        if (hero.Player is { HasEntered: true } player && Accomplish(hero) is { Length: > 0 } entries)
            player.Send(new SEBAchieveAccomplishedEventBody { entries = entries, ownDia = self.ownDia, achievePoint = self.achievePoint });
    }

    /// <returns>the entries that have been reached and paid just now.</returns>
    int[] Accomplish(Hero hero)
    {
        var done = hero.Of<Accomplished>().EntryIds;
        // Reached means at least the count, so an entry for 100 kills is still paid when the check
        // first runs at 103.
        var reached = Array.FindAll(all, entry => !done.Contains(entry.achieveEntryId) && CountOf(hero, (Measure)entry.type) >= entry.count);
        foreach (var entry in reached)
        {
            done.Add(entry.achieveEntryId);
            hero.Earn(Currency.Dia, entry.ownDia);
            hero.Earn(Currency.AchievePoints, entry.achievePoint);
        }
        return Array.ConvertAll(reached, entry => entry.achieveEntryId);
    }

    /// <summary>
    /// A measure not listed gives 0, so an entry of that type with a positive count isn't reached.
    /// </summary>
    static long CountOf(Hero hero, Measure measure) => measure switch
    {
        Measure.Kills => hero.Self.monsterKillCount,
        Measure.Level => hero.TotalLevel,
        Measure.Tradition => hero.Self.tradition,
        Measure.SkillLevels => hero.Skills.Sum(skill => skill.level),
        Measure.Streak => hero.Of<LoginDays>().InARow,
        Measure.Days => hero.Of<LoginDays>().InAll,
        Measure.Gold => hero.Of<Earnings>().Gold,
        Measure.Bosses => hero.Self.bossMonsterKillCount,
        Measure.EasyClears => hero.Self.difficulty1DungeonClearCount,
        Measure.NormalClears => hero.Self.difficulty2DungeonClearCount,
        Measure.HardClears => hero.Self.difficulty3DungeonClearCount,
        Measure.Composed => hero.Self.composeSuccessCount,
        Measure.Fame => hero.Self.famePoint,
        _ => 0,
    };

    /// <summary>A veteran begins with some counts, and with the missions that they complete.</summary>
    public override void Outfit(Hero veteran)
    {
        var self = veteran.Self;
        (self.monsterKillCount, self.bossMonsterKillCount, self.composeSuccessCount) = (4_200, 12, 2);
        (veteran.Of<Earnings>().Gold, self.famePoint) = (self.gold, self.famePoint + 1_200);
        // Accomplish needs the counts set above and pays bound diamonds as it goes. The balance is
        // kept here and put back, while the achievement points stay.
        int boundDia = self.ownDia;
        Accomplish(veteran);
        self.ownDia = boundDia; // a veteran's diamonds include these rewards already
    }
}

/// <summary>All gold that a hero has ever earned.</summary>
[Saved("Earnings")]
sealed class Earnings
{
    /// <summary>
    /// OnDeed only adds to this, so spending gold doesn't lower it, unlike the hero's balance.
    /// </summary>
    public long Gold { get; set; }
}
