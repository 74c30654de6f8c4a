/*
 * Raises a hero's mount, its breaths and its charms for items and gold, and turns what they have
 * reached into attributes. The mount's tier is kept on the hero, the rest in his Stable. Each
 * command finds the table row of the present step, checks that there is room to rise, takes the
 * price and only then changes the state, so a refusal leaves all as it was. Enchant brings the
 * mount to the last level, which Evolve needs; the tier in turn opens breaths and charms.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>How far a hero's mount has come within its tier, with its breaths and its charms.</summary>
[Saved("Stable")]
sealed class Stable
{
    /// <summary>
    /// Runs from 1 to Mounts.LevelsPerTier and goes back to 1 with each new tier.
    /// </summary>
    public int Level { get; set; } = 1;
    /// <summary>
    /// What is left over towards the next level; 0 at the last level.
    /// </summary>
    public int LevelExp { get; set; }
    /// <summary>
    /// Gathered by Evolve at the last level, and 0 again in a new tier.
    /// </summary>
    public int TierExp { get; set; }
    /// <summary>
    /// Holds only breaths that have been enchanted at least once, so their level is 1 or more.
    /// </summary>
    public List<PDAccountHeroMountBreath> Breaths { get; init; } = [];

    /// <summary>The step that each charm has reached.</summary>
    public Dictionary<int, int> Charms { get; init; } = [];
}

/// <summary>A mount is enchanted up to its tier's last level and then evolves; so does each of its breaths. Its charms go step by step.</summary>
sealed class MountTraining : Feature
{
    const int NotNow = 101, NoCrystals = 102;
    /// <summary>
    /// A jackpot multiplies the experience of an evolution by 3, whereas that of an enchantment has
    /// its own amount in the table.
    /// </summary>
    const int JackpotEvery = 20, EvolutionJackpot = 3;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<EnchantMountCommandBody, EnchantMountResponseBody>(Enchant);
        commands.Play<EvolveMountCommandBody, EvolveMountResponseBody>(Evolve);
        commands.Play<MountBreathEnchantCommandBody, MountBreathEnchantResponseBody>(EnchantBreath);
        commands.Play<MountBreathEvolveCommandBody, MountBreathEvolveResponseBody>(EvolveBreath);
        commands.Play<MountAdditionalEnchantCommandBody, MountAdditionalEnchantResponseBody>(Charm);
    }

    // --- Levels and tiers ---

    WPDMountTier Tier(int tier) => Tables.mountTiers.FirstOrDefault(row => row.tier == tier);

    Reply<EnchantMountResponseBody> Enchant(Player player, EnchantMountCommandBody command)
    {
        var (hero, stable, bag) = (player.Hero, player.Hero.Of<Stable>(), new Bag(player.Hero));
        if (Tier(hero.MountTier) is not { } tier || stable.Level >= Mounts.LevelsPerTier) return NotNow;
        if (!bag.Take(tier.enchantMaterialItemId, tier.enchantMaterialItemCount)) return NoCrystals;
        bool isJackpot = Luck.Next(JackpotEvery) == 0;
        // One enchantment can bring several levels: with 80 saved, 250 gained and 100 needed, 330
        // makes 3 levels and leaves 30.
        var (levels, rest) = Math.DivRem(stable.LevelExp + (isJackpot ? tier.enchantJackpotExp : tier.enchantExp), tier.enchantLevelUpRequiredExp);
        stable.Level = Math.Min(stable.Level + levels, Mounts.LevelsPerTier);
        // At the last level the rest is dropped, as are levels beyond it, so nothing is carried
        // into the next tier.
        stable.LevelExp = stable.Level == Mounts.LevelsPerTier ? 0 : rest;
        return new EnchantMountResponseBody { level = stable.Level, levelExp = stable.LevelExp, isJackpot = isJackpot, changedInventorySlots = bag.Changes };
    }

    Reply<EvolveMountResponseBody> Evolve(Player player, EvolveMountCommandBody command)
    {
        var (hero, stable, bag) = (player.Hero, player.Hero.Of<Stable>(), new Bag(player.Hero));
        // Without a row for the next tier the mount is at its highest, and no material is taken.
        if (Tier(hero.MountTier) is not { } tier || Tier(tier.tier + 1) == null || stable.Level < Mounts.LevelsPerTier) return NotNow;
        if (!bag.Take(tier.evolutionMaterialItemId, tier.evolutionMaterialItemCount)) return NotNow;
        bool isJackpot = Luck.Next(JackpotEvery) == 0;
        stable.TierExp += tier.evolutionExp * (isJackpot ? EvolutionJackpot : 1);
        // One command raises the tier once at most, and what is over is lost: 95 and 10 more, with
        // 100 needed, leave 0. LevelExp needs no reset, since Enchant has set it to 0 at the last
        // level.
        if (stable.TierExp >= tier.evolutionTierUpRequiredExp)
        {
            (hero.MountTier, stable.Level, stable.TierExp) = (tier.tier + 1, 1, 0);
            player.Show(new SEBHeroMountTierChangeEventBody { accountHeroId = hero.Id, tier = hero.MountTier });
        }
        return new EvolveMountResponseBody
        {
            tier = hero.MountTier, tierExp = stable.TierExp, level = stable.Level, levelExp = stable.LevelExp, isJackpot = isJackpot,
            changedInventorySlots = bag.Changes,
        };
    }

    // --- Breaths and charms ---

    WPDMountBreathTier BreathTier(int breathId, int tier) => Tables.mountBreathTiers.FirstOrDefault(row => (row.breathId, row.tier) == (breathId, tier));

    Reply<MountBreathEnchantResponseBody> EnchantBreath(Player player, MountBreathEnchantCommandBody command)
    {
        var (breaths, bag) = (player.Hero.Of<Stable>().Breaths, new Bag(player.Hero));
        if (!Tables.mountBreaths.Any(row => row.breathId == command.breathId && row.requiredMountTier <= player.Hero.MountTier)) return NotNow;
        // A breath not yet known starts at level 0 outside the saved list, so a refusal below
        // leaves no trace of it.
        var breath = breaths.Find(known => known.breathId == command.breathId) ?? new() { breathId = command.breathId, tier = 1 };
        var tier = BreathTier(breath.breathId, breath.tier);
        if (breath.level >= Mounts.BreathLevels || !bag.Take(tier.enchantItemId, tier.enchantItemCount)) return NotNow;
        // The level is compared before it rises, so a breath is added to the list just once, on
        // its way from 0 to 1.
        if (breath.level++ == 0) breaths.Add(breath);
        return new MountBreathEnchantResponseBody { breathId = breath.breathId, tier = breath.tier, level = breath.level, changedInventorySlots = bag.Changes };
    }

    Reply<MountBreathEvolveResponseBody> EvolveBreath(Player player, MountBreathEvolveCommandBody command)
    {
        var (breath, bag) = (player.Hero.Of<Stable>().Breaths.Find(known => known.breathId == command.breathId), new Bag(player.Hero));
        // The pattern also refuses a breath that the hero does not have, for which Find gives
        // null.
        if (breath is not { level: Mounts.BreathLevels } || BreathTier(breath.breathId, breath.tier + 1) == null) return NotNow;
        // The price is that of the tier being left. The breath then starts at level 1, not 0, or
        // EnchantBreath would add it to the list a second time.
        var tier = BreathTier(breath.breathId, breath.tier);
        if (!bag.Take(tier.evolutionItemId, tier.evolutionItemCount)) return NotNow;
        (breath.tier, breath.level) = (breath.tier + 1, 1);
        return new MountBreathEvolveResponseBody { breathId = breath.breathId, tier = breath.tier, level = breath.level, changedInventorySlots = bag.Changes };
    }

    Reply<MountAdditionalEnchantResponseBody> Charm(Player player, MountAdditionalEnchantCommandBody command)
    {
        var (hero, charms, id) = (player.Hero, player.Hero.Of<Stable>().Charms, command.enchantId);
        // A charm not yet begun counts as step 0, so its next is 1; after step 3 comes 4. If the
        // table has no such row, the charm is finished or unknown.
        var next = Tables.mountAddtionalEnchantEntries.FirstOrDefault(row => (row.enchantId, row.entryId) == (id, charms.GetValueOrDefault(id) + 1));
        // The test for null comes first because First throws when no row has the id.
        if (next == null || Tables.mountAddtionalEnchats.First(row => row.enchantId == id).requiredMountTier > hero.MountTier) return NotNow;
        // Gold and items are in one deal, and the step is recorded only when it has closed.
        var deal = new Deal(hero).Pay(Currency.Gold, next.requiredGold).Take(next.enchantItemId, next.enchantItemCount);
        if (deal.Close() != null) return NotNow;
        charms[id] = next.entryId;
        return new MountAdditionalEnchantResponseBody
        {
            enchantId = id, entryId = next.entryId, gold = hero.Self.gold, ownGold = hero.Self.ownGold, changedInventorySlots = deal.Changes,
        };
    }

    // --- What it is good for ---

    public static IEnumerable<Bonus> Bonuses(GameData data, Hero hero)
    {
        if (HeroValues.Mount(data, hero) is not { } mount) return [];
        var (tables, stable) = (data.Tables, hero.Of<Stable>());
        var levels = data.Index(static tables => tables.mountBreathTierLevelAttr, static row => (row.breathId, row.tier, row.level));
        var steps = data.Index(static tables => tables.mountAdditionalEnchantEntryAttrs, static row => (row.enchantId, row.entryId));
        // Only one set counts, the last in the table that is fulfilled, so the rows must go from
        // weak to strong. If one asks for 3 breaths of tier 2 and the next for 3 of tier 3,
        // breaths of tiers 3, 3 and 2 fulfil only the first. With none fulfilled, set is null and
        // matches no buff below.
        int? set = tables.mountBreathEnchantSets
            .LastOrDefault(set => stable.Breaths.Count(breath => breath.tier >= set.tier) >= set.breathCount)?.mountBreathEnchantSetId;
        return
        [
            new(MaxHp, mount.maxHP), new(HpPerHit, mount.hpPerHit), new(Accuracy, mount.accuracy), new(Dodge, mount.dodge),
            new(PhysicalOffense, mount.physicalOffense), new(MagicalOffense, mount.magicalOffense),
            new(PhysicalDefense, mount.physicalDefense), new(MagicalDefense, mount.magicalDefense),
            .. from breath in stable.Breaths from row in levels[(breath.breathId, breath.tier, breath.level)] select new Bonus(row.attrId, row.value),
            .. from row in tables.mountBreathEnchantSetBuffs where row.mountBreathEnchantSetId == set select new Bonus(row.attrId, row.value),
            .. from charm in stable.Charms from row in steps[(charm.Key, charm.Value)] select new Bonus(row.attrId, row.value),
        ];
    }

    public override void Describe(Player player, HeroLoginResponseBody entry)
    {
        var stable = player.Hero.Of<Stable>();
        // The tier is sent even if it is 0, but then nothing of the stable follows.
        if ((entry.mountTier = player.Hero.MountTier) == 0) return;
        (entry.mountLevel, entry.mountLevelExp, entry.mountTierExp) = (stable.Level, stable.LevelExp, stable.TierExp);
        entry.mountBreaths = [.. stable.Breaths];
        entry.mountAdditionalEnchants =
            [.. stable.Charms.Select(charm => new PDAccountHeroMountAdditionalEnchant { enchantId = charm.Key, entryId = charm.Value })];
    }

    /// <summary>A veteran's mount has the highest tier that any mode asks for.</summary>
    public override void Outfit(Hero veteran)
    {
        // Only the tier is given: levels, breaths and charms stay as they are, and the materials
        // below are there to raise them.
        veteran.MountTier = Tables.skyDungeons.Max(dungeon => dungeon.requiredMountTier);
        var bag = new Bag(veteran);
        foreach (int material in Mounts.Materials) bag.Put(material, 500);
    }
}
