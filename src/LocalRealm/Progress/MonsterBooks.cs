/*
 * Lets a hero trade essences for progress on monster book pages and derives attribute bonuses from
 * full pages. HandIn fills the pages of one continent from the bag and stores the totals in
 * HandedEssences. Describe and Bonuses read those totals through Handed, so bonuses are worked out
 * from the counts at each call and not stored.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The essences that a hero has handed in, by the figure of their page.</summary>
[Saved("MonsterBook")]
sealed class HandedEssences
{
    public Dictionary<int, int> Counts { get; init; } = [];
}

/// <summary>Essences fill the pages of the monster book. A full page makes the hero stronger, and a full continent more so.</summary>
sealed class MonsterBooks : Feature
{
    const int NotNow = 101;

    /// <summary>
    /// Both lookups are built once and shared by all heroes, so they hold only page definitions. A
    /// hero's own counts come from HandedEssences.
    /// </summary>
    static readonly ILookup<int, WPDAccountHeroMonsterBook> Pages = Monsters.Book().ToLookup(page => page.continentId);
    static readonly ILookup<int, WPDMonsterBookBuff> PageBuffs = Monsters.BookBuffs().ToLookup(buff => buff.monsterCharacterId);

    public override void Add(RealtimeCommands commands) => commands.Play<SubmitMonsterEssenceCommandBody, SubmitMonsterEssenceResponseBody>(HandIn);

    static int Handed(Hero hero, WPDAccountHeroMonsterBook page) => hero.Of<HandedEssences>().Counts.GetValueOrDefault(page.monsterCharacterId);

    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        (snapshot.accountHeroMonsterBooks, snapshot.monsterBookBuffs) = ([.. Monsters.Book()], [.. Monsters.BookBuffs()]);
        foreach (var page in snapshot.accountHeroMonsterBooks) page.count = Handed(hero, page);
    }

    static Reply<SubmitMonsterEssenceResponseBody> HandIn(Player player, SubmitMonsterEssenceCommandBody command)
    {
        // A lookup returns an empty group for an unknown key, so without this check an unknown
        // continent would get an empty success.
        if (!Pages.Contains(command.continentId)) return NotNow;
        var (hero, bag, changed) = (player.Hero, new Bag(player.Hero), new List<PDMonsterBookEntry>());
        foreach (var page in Pages[command.continentId])
        {
            // A page that wants 20 and has 15 takes 5 from a bag of 8. A full page comes to 0 and
            // is skipped below, so counts don't pass the page's need.
            int taken = Math.Min(page.essenceCount - Handed(hero, page), bag.CountOf(page.essenceItemId));
            if (taken < 1 || !bag.Take(page.essenceItemId, taken)) continue;
            int count = hero.Of<HandedEssences>().Counts[page.monsterCharacterId] = Handed(hero, page) + taken;
            changed.Add(new() { monsterCharacterId = page.monsterCharacterId, count = count });
        }
        // The deed is reported once per request, however many pages grew, and not at all if none
        // did.
        if (changed.Count > 0) hero.Did(new Deed.Used(Facility.Book));
        return new SubmitMonsterEssenceResponseBody { submittedMonsterEssences = [.. changed], changedInventorySlots = bag.Changes };
    }

    /// <summary>Pages count only as far as the hero has come in the world.</summary>
    public static IEnumerable<Bonus> Bonuses(GameData data, Hero hero)
    {
        if (hero.Of<HandedEssences>().Counts.Count == 0) yield break;
        // Pages filled on a continent that isn't opened yet keep their counts, but give nothing
        // until it is.
        foreach (var continent in Pages.Where(land => land.Key <= hero.Self.openedContinentId))
        {
            var full = continent.Where(page => Handed(hero, page) >= page.essenceCount).ToList();
            foreach (var buff in full.SelectMany(page => PageBuffs[page.monsterCharacterId])) yield return new(buff.attrId, buff.value);
            // The continent's buffs come on top of those of its pages, and only when all are full:
            // 9 full pages out of 10 give just the nine pages' buffs.
            if (full.Count < continent.Count()) continue;
            foreach (var buff in data.Index(static tables => tables.monsterBookContinentBuffs, static row => row.continentId)[continent.Key])
                yield return new(buff.attrId, buff.value);
        }
    }
}
