/*
 * Moves heroes along two fixed sequences of trophy entries, one paid with achievement points and
 * one with honor symbols. Each enchantment adds a diamond fee that grows with the day's count.
 * TrophyProgress stores just one number per sequence, and Places turns it back into trophy, switch
 * and entry for both Describe and Bonuses. The enchant methods check the title, close one deal for
 * the whole price, and only then move progress and the day's counts.
 */
namespace Zererizoz.LocalRealm;

/// <summary>How far a hero is with the trophies, as numbers that count all entries from 1.</summary>
[Saved("TrophyProgress")]
sealed class TrophyProgress
{
    /// <summary>
    /// As a count of entries done, this is also the zero-based index of the next entry, so the
    /// order of the table rows decides the sequence.
    /// </summary>
    public int Achieve { get; set; }
    public int Fame { get; set; }
}

/// <summary>Trophies are enchanted one entry after another. A day's first enchantments are free, and each further one costs more diamonds.</summary>
sealed class Trophies : Feature
{
    const int NotNow = 101;
    /// <summary>
    /// Keys of the day's counters, which set the fee separately for each kind of trophy.
    /// </summary>
    const string AchieveEnchants = "AchieveEnchants", FameEnchants = "FameEnchants";

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<EnchantAchieveTrophyCommandBody, EnchantAchieveTrophyResponseBody>(EnchantAchieve);
        commands.Play<EnchantFameTrophyCommandBody, EnchantFameTrophyResponseBody>(EnchantFame);
    }

    /// <summary>
    /// With 3 free enchantments, made counts of 0 to 2 cost nothing, 3 costs one step and 5 costs
    /// three. The cast comes before the multiplication, so the product is computed as a long.
    /// </summary>
    static long Fee(int made, int free, int step) => (long)Math.Max(made - free + 1, 0) * step;

    Reply<EnchantAchieveTrophyResponseBody> EnchantAchieve(Player player, EnchantAchieveTrophyCommandBody command)
    {
        var (hero, self, today) = (player.Hero, player.Hero.Self, Realm.Today(player.Hero));
        // Gives null once all entries are done, which is refused below.
        var entry = Tables.achieveTrophySwitchEntries.ElementAtOrDefault(hero.Of<TrophyProgress>().Achieve);
        // Trophy ids start at 1 and are used as positions here, so the table must hold its rows in
        // id order without gaps.
        if (entry == null || Tables.achieveTrophies[entry.trophyId - 1].requiredAchieveId > self.achieveId) return NotNow;
        // Points and diamonds go into one deal, so both are settled by the single Close below.
        var deal = new Deal(hero).Pay(Currency.AchievePoints, entry.requiredAchievePoint)
            .Pay(Currency.Dia, Fee(today[AchieveEnchants], Rules.achieveTrophyFreeEnchantCount, Rules.achieveTrophyEnchantDia), Purse.Tradeable);
        if (deal.Close() != null) return NotNow;
        hero.Of<TrophyProgress>().Achieve++;
        // The increment inside this reply is what moves the day's count on. Without it the next
        // fee wouldn't rise.
        return new EnchantAchieveTrophyResponseBody
        {
            trophyId = entry.trophyId, switchId = entry.switchId, entryId = entry.entryId, achievePoint = self.achievePoint, dia = self.dia,
            enchantCount = ++today[AchieveEnchants],
        };
    }

    /// <summary>Plain symbols pay as far as the day's limit goes, and grand ones for the rest.</summary>
    Reply<EnchantFameTrophyResponseBody> EnchantFame(Player player, EnchantFameTrophyCommandBody command)
    {
        var (hero, today) = (player.Hero, Realm.Today(player.Hero));
        var entry = Tables.fameTrophySwitchEntries.ElementAtOrDefault(hero.Of<TrophyProgress>().Fame);
        if (entry == null || Tables.fameTrophies[entry.trophyId - 1].requiredFameId > hero.Self.fameId) return NotNow;
        // Uses are counted under the item's kind in the day's ledger, so what is left of the limit
        // shrinks with each plain symbol spent here.
        int allowed = Tables.itemTypes.First(type => type.itemType == ItemKind.HonorSymbol).dailyUseMaxCount - today[ItemUse.Uses, ItemKind.HonorSymbol];
        // The least of need, allowance and stock: for a need of 5 with 3 allowed and 10 in the
        // bag, 3 plain symbols and 2 grand ones are taken.
        int plain = Math.Min(entry.requiredItemCount, Math.Min(allowed, new Bag(hero).CountOf(Items.HonorSymbol)));
        var deal = new Deal(hero).Pay(Currency.Dia, Fee(today[FameEnchants], Rules.fameTrophyFreeEnchantCount, Rules.fameTrophyEnchantDia), Purse.Tradeable);
        if (plain > 0) deal.Take(Items.HonorSymbol, plain);
        if (plain < entry.requiredItemCount) deal.Take(Items.GrandHonorSymbol, entry.requiredItemCount - plain);
        if (deal.Close() != null) return NotNow;
        // Booked after the deal has closed, so a refused enchantment uses up none of the daily
        // limit. Grand symbols aren't counted.
        today[ItemUse.Uses, ItemKind.HonorSymbol] += plain;
        hero.Of<TrophyProgress>().Fame++;
        return new EnchantFameTrophyResponseBody
        {
            date = Today, trophyId = entry.trophyId, switchId = entry.switchId, entryId = entry.entryId, dia = hero.Self.dia,
            enchantCount = ++today[FameEnchants], changedInventorySlot = deal.Changes,
        };
    }

    public override void OnMidnight(Player player) => player.Send(new SEBTrophyEnchantCountUpdateEventBody { accountHeroId = player.Hero.Id });

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var (progress, today) = (player.Hero.Of<TrophyProgress>(), Realm.Today(player.Hero));
        (entry.achieveTrophyEnchantCount, entry.fameTrophyEnchantCount) = (today[AchieveEnchants], today[FameEnchants]);
        entry.achieveTrophies = [.. Places(progress.Achieve).Select(place => new PDAccountHeroAchieveTrophy
        {
            trophyId = place.Trophy, trophySwitchId = place.Switch, trophySwitchEntryId = place.Entry,
        })];
        entry.fameTrophies = [.. Places(progress.Fame).Select(place => new PDAccountHeroFameTrophy
        {
            trophyId = place.Trophy, trophySwitchId = place.Switch, trophySwitchEntryId = place.Entry,
        })];
    }

    /// <summary>The entry reached last in each trophy that is begun.</summary>
    static IEnumerable<(int Trophy, int Switch, int Entry)> Places(int reached)
    {
        // Each pass covers one trophy. If Steps were 50 and Entries 10, a progress of 73 would
        // give (1, 5, 10) for the whole first trophy and (2, 3, 3) for the second. Zero gives
        // nothing.
        for (int trophy = 1; reached > 0; trophy++, reached -= Honors.Steps)
        {
            int step = Math.Min(reached, Honors.Steps) - 1;
            yield return (trophy, step / Honors.Entries + 1, step % Honors.Entries + 1);
        }
    }

    /// <summary>What each trophy gives by now, and what the last whole one of each kind adds.</summary>
    public static IEnumerable<Bonus> Bonuses(GameData data, Hero hero)
    {
        var progress = hero.Of<TrophyProgress>();
        // The key has the same order as the tuples from Places, so a place can be used directly as
        // the index. Only the latest entry of each trophy is looked up, not those before it.
        var deeds = data.Index(static tables => tables.achieveTrophySwitchEntryBuffs, static row => (row.trophyId, row.switchId, row.entryId));
        var fame = data.Index(static tables => tables.fameTrophySwitchEntryBuffs, static row => (row.trophyId, row.switchId, row.entryId));
        // The last two queries divide in whole numbers to get the last completed trophy: 73 of 50
        // steps each gives 1. Only that trophy's row counts, not the rows of earlier ones.
        return
        [
            .. from place in Places(progress.Achieve) from row in deeds[place] select new Bonus(row.attrId, row.value),
            .. from place in Places(progress.Fame) from row in fame[place] select new Bonus(row.attrId, row.value),
            .. from row in data.Tables.achieveTrophyBuffs where row.trophyId == progress.Achieve / Honors.Steps select new Bonus(row.attrId, row.value),
            .. from row in data.Tables.fameTrophyBuffs where row.trophyId == progress.Fame / Honors.Steps select new Bonus(row.attrId, row.value),
        ];
    }

    public override void Outfit(Hero veteran) => new Bag(veteran).Put(Items.HonorSymbol, 40);
}
