/*
 * Lets a hero pay for attempts at lighting stars, open further steps with dia, and draw bonuses
 * from what is lit. Light accepts just the star that IsNext finds to be next, charges for it and
 * then rolls. OpenStep adds the first entry of a later step, and that entry is what IsNext looks
 * for. Both write to the hero's StarMap, from which Bonuses and Describe read.
 */
using static Zererizoz.Protocol.Limits;

namespace Zererizoz.LocalRealm;

/// <summary>The stars that a hero has tried, and the first one of each step that he has opened.</summary>
[Saved("StarMap")]
sealed class StarMap
{
    /// <summary>
    /// An entry does not mean a lit star: it also stands for a failed attempt or a freshly opened
    /// step. Check activated to tell them apart.
    /// </summary>
    public List<WPDAHConstellationStepEntry> Entries { get; init; } = [];

    /// <summary>
    /// Gives null for a star without an entry, which Light takes as a first attempt, and IsNext and
    /// OpenStep, asking for entry 1 of cycle 1, as a step not yet opened.
    /// </summary>
    public WPDAHConstellationStepEntry this[int constellationId, int step, int cycle, int entryId] =>
        Entries.Find(entry => (entry.constellationId, entry.step, entry.cycle, entry.entryId) == (constellationId, step, cycle, entryId));

    public int Lit(int constellationId, int step) =>
        Entries.Count(entry => entry.activated && (entry.constellationId, entry.step) == (constellationId, step));
}

/// <summary>Lighting the stars of constellations. Each failure makes the next attempt likelier.</summary>
sealed class Stars : Feature
{
    const int NotNow = 101;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<AcquireConstellationCommandBody, AcquireConstellationResponseBody>(Light);
        commands.Play<AcquireConstellationStepCommandBody, AcquireConstellationStepResponseBody>(OpenStep);
    }

    Reply<AcquireConstellationResponseBody> Light(Player player, AcquireConstellationCommandBody command)
    {
        var (hero, self, map) = (player.Hero, player.Hero.Self, player.Hero.Of<StarMap>());
        var star = Tables.constellationStepEntries.FirstOrDefault(row =>
            (row.constellationId, row.step, row.cycle, row.entryId) == (command.constellationId, command.step, command.cycle, command.entryId));
        if (star == null || !IsNext(map, star)) return NotNow;
        if (Tables.constellations.First(row => row.constellationId == star.constellationId).requiredHeroLevel > hero.TotalLevel) return NotNow;
        // Each attempt is paid for before the roll, so a failure costs as much as a success.
        if (new Deal(hero).Pay(Currency.StarEssence, star.starEssense).Pay(Currency.Gold, star.requiredGold).Close() != null) return NotNow;
        hero.Did(new Deed.LitStar());

        var entry = map[star.constellationId, star.step, star.cycle, star.entryId];
        if (entry == null)
        {
            entry = new() { constellationId = star.constellationId, step = star.step, cycle = star.cycle, entryId = star.entryId };
            map.Entries.Add(entry);
        }
        // Uses the failPoint gathered so far, and the next line raises it for the following
        // attempt. With a successRate of 30 and a failPoint of 5 a throw, the attempts run at 30,
        // 35 and 40. A lit star cannot be rolled again, because IsNext no longer matches it.
        entry.activated = Luck.Succeeds(star.successRate + entry.failPoint);
        if (!entry.activated) entry.failPoint += star.failPoint;
        return new AcquireConstellationResponseBody
        {
            ownGold = self.ownGold, unOwnGold = self.gold, starEssense = self.starEssense, constellationId = star.constellationId,
            step = star.step, cycle = star.cycle, entryId = star.entryId, isSuccess = entry.activated, failPoint = entry.failPoint,
        };
    }

    /// <summary>Stars are lit in their order, in steps that are open.</summary>
    static bool IsNext(StarMap map, WPDConstellationStepEntry star)
    {
        bool isOpen = star.step == 1 || map[star.constellationId, star.step, 1, 1] != null;
        // The stars lit in the step must equal the number that come before this one. Entry 3 of
        // cycle 2 thus needs StarsACycle + 2 lit stars.
        return isOpen && map.Lit(star.constellationId, star.step) == (star.cycle - 1) * StarsACycle + star.entryId - 1;
    }

    Reply<AcquireConstellationStepResponseBody> OpenStep(Player player, AcquireConstellationStepCommandBody command)
    {
        var (self, map) = (player.Hero.Self, player.Hero.Of<StarMap>());
        var step = Tables.constellationSteps.FirstOrDefault(row => (row.constellationId, row.step) == (command.constellationId, command.step));
        // One full cycle of the step before is enough to open this one. The check for an existing
        // entry keeps a step from being paid for twice.
        if (step == null || map[step.constellationId, step.step, 1, 1] != null || map.Lit(step.constellationId, step.step - 1) < StarsACycle) return NotNow;
        if (!player.Hero.PayDia(step.requiredDia, Purse.BoundFirst)) return NotNow;
        // The entry is left unactivated, so the first star of the step must still be lit through
        // Light.
        map.Entries.Add(new() { constellationId = step.constellationId, step = step.step, cycle = 1, entryId = 1 });
        return new AcquireConstellationStepResponseBody { dia = self.dia, ownDia = self.ownDia };
    }

    /// <summary>The data's bonuses are sums, so of each step only the last lit star and the last full cycle count.</summary>
    public static IEnumerable<Bonus> Bonuses(GameData data, Hero hero)
    {
        var stars = data.Index(static tables => tables.constellationStepEntryBuffs, static row => (row.constellationId, row.step, row.cycle, row.entryId));
        var cycles = data.Index(static tables => tables.constellationCycleBuffs, static row => (row.constellationId, row.step, row.cycle));
        foreach (var ((id, step), lit) in hero.Of<StarMap>().Entries.Where(star => star.activated).CountBy(star => (star.constellationId, star.step)))
        {
            // Stars count from 1, hence the shift by one before dividing. If lit equals
            // StarsACycle, this reads cycle 1, entry StarsACycle; one star more reads cycle 2,
            // entry 1. CountBy yields no empty groups, so lit is at least 1.
            foreach (var row in stars[(id, step, (lit - 1) / StarsACycle + 1, (lit - 1) % StarsACycle + 1)]) yield return new(row.attrId, row.value);
            foreach (var row in cycles[(id, step, lit / StarsACycle)]) yield return new(row.attrId, row.value);
        }
    }

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot) => snapshot.constellationStepEntries = [.. hero.Of<StarMap>().Entries];
}
