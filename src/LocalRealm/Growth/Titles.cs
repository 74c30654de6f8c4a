/*
 * Advances a hero through achievement and fame titles one rank at a time, and through two rows of
 * trophy entries. The titles compare points with a threshold and leave them unspent, while
 * EnchantAchieve spends achievePoint and EnchantFame takes honor symbols from the bag.
 * TrophyProgress holds a count for each row of entries, and Describe works out the state of every
 * reached trophy from those counts at login.
 */
using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>How far a hero is with the trophies, as numbers that count all entries from 1.</summary>
[Saved("TrophyProgress")]
sealed class TrophyProgress
{
    /// <summary>
    /// Serves both as the number of entries done and as the index of the next one: 3 means that
    /// rows 0 to 2 are done and row 3 follows. The saved number therefore depends on the order of
    /// the table's rows.
    /// </summary>
    public int Achieve { get; set; }
    public int Fame { get; set; }
}

/// <summary>Titles for achievement and fame points, and the trophies that take what is left of them.</summary>
sealed class Titles : Feature
{
    const int NotNow = 101;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<AcquireAchieveCommandBody, AcquireAchieveResponseBody>(TakeAchieve);
        commands.Play<AcquireFameCommandBody, AcquireFameResponseBody>(TakeFame);
        commands.Play<EnchantAchieveTrophyCommandBody, EnchantAchieveTrophyResponseBody>(EnchantAchieve);
        commands.Play<EnchantFameTrophyCommandBody, EnchantFameTrophyResponseBody>(EnchantFame);
    }

    Reply<AcquireAchieveResponseBody> TakeAchieve(Player player, AcquireAchieveCommandBody command)
    {
        var self = player.Hero.Self;
        // Achievement titles are listed per heroId, so both parts of the key must match. After the
        // last title there is no row, and the command is refused.
        var next = Realm.Data.Tables.heroAchieves.FirstOrDefault(row => (row.heroId, row.achieveId) == (self.heroId, self.achieveId + 1));
        // The points are a threshold and are not deducted. Those spent in EnchantAchieve are gone
        // from this comparison, though, so a trophy can put off the next title.
        if (next == null || self.achievePoint < next.point) return NotNow;
        (self.achieveId, self.achieveTitleKey) = (next.achieveId, next.titleKey);
        player.Show(new SEBAchieveAcquisitionEventBody { accountHeroId = self.accountHeroId, achieveId = next.achieveId, achieveTitleKey = next.titleKey });
        return new AcquireAchieveResponseBody { achieveId = next.achieveId, achieveTitleKey = next.titleKey, achievePoint = self.achievePoint };
    }

    Reply<AcquireFameResponseBody> TakeFame(Player player, AcquireFameCommandBody command)
    {
        var self = player.Hero.Self;
        // Unlike achievements, fame ranks are looked up by fameId alone, so heroes of every heroId
        // climb the same ladder.
        var next = Realm.Data.Tables.fames.FirstOrDefault(row => row.fameId == self.fameId + 1);
        if (next == null || self.famePoint < next.point) return NotNow;
        (self.fameId, self.fameTitleKey) = (next.fameId, next.titleKey);
        player.Show(new SEBFameAcquisitionEventBody { accountHeroId = self.accountHeroId, fameId = next.fameId, fameTitleKey = next.titleKey });
        return new AcquireFameResponseBody { fameId = next.fameId, fameTitleKey = next.titleKey };
    }

    // --- Trophies: one entry after another ---

    Reply<EnchantAchieveTrophyResponseBody> EnchantAchieve(Player player, EnchantAchieveTrophyCommandBody command)
    {
        var (self, progress, tables) = (player.Hero.Self, player.Hero.Of<TrophyProgress>(), Realm.Data.Tables);
        // Yields null once the count reaches the end of the table, which ends the enchanting.
        var entry = tables.achieveTrophySwitchEntries.ElementAtOrDefault(progress.Achieve);
        if (entry == null || self.achievePoint < entry.requiredAchievePoint) return NotNow;
        // The title needed belongs to the trophy, not to the single entry. First throws if no
        // trophy has this trophyId, so the two tables must agree.
        if (tables.achieveTrophies.First(trophy => trophy.trophyId == entry.trophyId).requiredAchieveId > self.achieveId) return NotNow;
        // Points and count change together, after all checks have passed.
        self.achievePoint -= entry.requiredAchievePoint;
        progress.Achieve++;
        return new EnchantAchieveTrophyResponseBody
        {
            trophyId = entry.trophyId, switchId = entry.switchId, entryId = entry.entryId, achievePoint = self.achievePoint, dia = self.dia,
            enchantCount = progress.Achieve,
        };
    }

    Reply<EnchantFameTrophyResponseBody> EnchantFame(Player player, EnchantFameTrophyCommandBody command)
    {
        var (self, progress, tables) = (player.Hero.Self, player.Hero.Of<TrophyProgress>(), Realm.Data.Tables);
        var entry = tables.fameTrophySwitchEntries.ElementAtOrDefault(progress.Fame);
        var bag = new Bag(player.Hero);
        if (entry == null || tables.fameTrophies.First(trophy => trophy.trophyId == entry.trophyId).requiredFameId > self.fameId) return NotNow;
        // Taking the symbols is the last condition, so a missing entry or too low a fame rank
        // costs none. The count rises once they have been taken.
        if (!bag.Take(Items.HonorSymbol, entry.requiredItemCount)) return NotNow;
        progress.Fame++;
        return new EnchantFameTrophyResponseBody
        {
            date = Realm.Now.Date, trophyId = entry.trophyId, switchId = entry.switchId, entryId = entry.entryId, dia = self.dia,
            enchantCount = progress.Fame, changedInventorySlot = bag.Changes,
        };
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var (progress, tables) = (player.Hero.Of<TrophyProgress>(), Realm.Data.Tables);
        (entry.achieveTrophyEnchantCount, entry.fameTrophyEnchantCount) = (progress.Achieve, progress.Fame);
        // Replays the entries done so far and keeps the last of each trophy. If trophy 1 has three
        // rows and trophy 2 follows, a count of 5 gives trophy 1 at its third row and trophy 2 at
        // its second. A count of 0 gives an empty list.
        entry.achieveTrophies = [.. from reached in tables.achieveTrophySwitchEntries.Take(progress.Achieve)
                                    group reached by reached.trophyId into trophy
                                    let last = trophy.Last()
                                    select new PDAccountHeroAchieveTrophy
                                    {
                                        trophyId = last.trophyId, trophySwitchId = last.switchId, trophySwitchEntryId = last.entryId,
                                    }];
        // Works as above with the fame count, which advances independently of the other.
        entry.fameTrophies = [.. from reached in tables.fameTrophySwitchEntries.Take(progress.Fame)
                                 group reached by reached.trophyId into trophy
                                 let last = trophy.Last()
                                 select new PDAccountHeroFameTrophy
                                 {
                                     trophyId = last.trophyId, trophySwitchId = last.switchId, trophySwitchEntryId = last.entryId,
                                 }];
    }
}
