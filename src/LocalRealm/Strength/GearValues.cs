/*
 * Adds up what gear gives, into an array of totals indexed by attribute id. AddBase adds a piece's
 * own values, raised by its level, and AddExtras what was put on top; AddWorn runs both for a
 * hero's pieces, BattlePoint for a single one. HeroValues.Totals calls AddWorn after the hero's
 * own stats are in and before Derive, because requirements read those stats and Derive turns them
 * into other attributes. Sets stands apart and returns bonuses that the caller adds.
 */
using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>What worn gear adds to its hero's attributes: with its levels, options, blessing, runes, sockets and gems, and as a set.</summary>
static class GearValues
{
    /// <summary>A piece counts if the hero has the stats that it asks for, if need be thanks to other pieces.</summary>
    public static void AddWorn(GameData data, Hero hero, float[] totals)
    {
        // Each round starts again from the first waiting piece, since the stats just added may
        // admit one that failed before. With 50 strength, a sword that needs 60 and a ring that
        // needs 40 and gives 10, the ring goes in first and then the sword. Two pieces that could
        // only admit each other both stay out. The list is a copy, so removing pieces leaves the
        // hero's gear alone.
        var waiting = hero.Worn.ToList();
        while (waiting.FindIndex(gear => Meets(totals, gear, data.Gear(gear.gearId))) is >= 0 and var next)
        {
            AddBase(data, waiting[next], totals);
            AddExtras(data, waiting[next], totals);
            waiting.RemoveAt(next);
        }
    }

    /// <summary>How good a piece is by itself. Gear that all classes can wear is weighed as for the first class.</summary>
    public static int BattlePoint(GameData data, PDAccountHeroGearEx gear)
    {
        // Starts from zero, so neither requirements nor a hero's own values play a part, and an
        // amplifier raises just what the piece itself gives: 200 offense with an amplifier of 500
        // become 210.
        float[] totals = new float[FpConsume + 1];
        AddBase(data, gear, totals);
        AddExtras(data, gear, totals);
        HeroValues.Derive(data, Math.Max(data.Gear(gear.gearId).heroId, 1), totals);
        return HeroValues.BattlePower(data, totals);
    }

    static bool Meets(float[] totals, PDAccountHeroGearEx gear, WPDGear kind) => gear.equipRequirementIgnored
        || (totals[Strength] >= kind.requiredStrength && totals[Agility] >= kind.requiredAgility
            && totals[Intelligence] >= kind.requiredIntelligence && totals[Stamina] >= kind.requiredStamina);

    /// <summary>A level raises only the values that the piece has.</summary>
    static void AddBase(GameData data, PDAccountHeroGearEx gear, float[] totals)
    {
        // Kept apart from the totals, so that levels are applied to this piece's values and not to
        // the sum so far. The arguments fill consecutive attribute ids, so their order must follow
        // AttributeId.
        float[] rolled = new float[totals.Length];
        rolled.Add(Strength, gear.strength, gear.agility, gear.intelligence, gear.stamina, gear.maxHP, gear.maxMP, gear.physicalOffense,
            gear.magicalOffense, gear.physicalDefense, gear.magicalDefense, gear.accuracy, gear.dodge, gear.critical, gear.block);
        rolled.Add(PhysicalOffenseAmp, gear.physicalOffenseAmp, gear.magicalOffenseAmp, gear.hpAmp);
        rolled.Add(PhysicalDefenseAmp, gear.physicalDefenseAmp, gear.magicalDefenseAmp);
        bool isUltimate = data.Gear(gear.gearId).isUltimateGear;
        var enchants = data.Index(static tables => tables.gearEnchantLevelAttrs, static row => (row.gearId, row.enchantLevel, row.attrId));
        var awakening = data.Index(static tables => tables.ultimateAwakeLevels, static row => (row.gearId, row.awakeLevel))[(gear.gearId, gear.awakeningLevel)];
        for (int attrId = 1; attrId < rolled.Length; attrId++)
        {
            if (rolled[attrId] < 1) continue;
            // Ultimate gear grows by a share in ten-thousandths, other gear by a fixed amount from
            // the table. 250 with a factor of 1,500 gains 37.5, cut to 37, and becomes 287; with a
            // table value of 30 it becomes 280. A missing row adds nothing.
            int value = (int)rolled[attrId] + (isUltimate
                ? (int)(rolled[attrId] * (awakening.FirstOrDefault()?.weightingFactor ?? 0) / 10_000)
                : (int)(enchants[(gear.gearId, gear.enchantLevel, attrId)].FirstOrDefault()?.value ?? 0));
            // Mastery works on the value that the level has raised already.
            totals[attrId] += attrId is PhysicalOffense or MagicalOffense ? WeaponMastery.Raise(data, gear, value) : value;
        }
    }

    static void AddExtras(GameData data, PDAccountHeroGearEx gear, float[] totals)
    {
        int all = gear.optAllStat;
        // Extras go straight into the totals, so neither the piece's level nor weapon mastery
        // raises them.
        totals.Add(Strength, gear.optStrength + all, gear.optAgility + all, gear.optIntelligence + all, gear.optStamina + all, gear.optMaxHP,
            gear.optMaxMP, gear.optPhysicalOffense, gear.optMagicalOffense, gear.optPhysicalDefense, gear.optMagicalDefense, gear.optAccuracy,
            gear.optDodge, gear.optCritical + gear.blessingCritical, gear.optBlock + gear.gemBlock);
        // The 0 holds the place of maximum MP; without it the values after it would each land on
        // the attribute before their own.
        totals.Add(Strength, gear.blessingStrength, gear.blessingAgility, gear.blessingIntelligence, gear.blessingStamina,
            gear.ultMaxHp + gear.gemMaxHp, 0, gear.ultPhysicalOffense, gear.ultMagicalOffense, gear.ultPhysicalDefense, gear.ultMagicalDefense,
            gear.ultAccuracy + gear.gemAccuracy, gear.ultDodge + gear.gemDodge);
        totals.Add(PhysicalOffenseAmp,
            gear.optPhysicalOffenseAmp + gear.ultPhysicalOffenseAmp, gear.optMagicalOffenseAmp + gear.ultMagicalOffenseAmp, gear.optHPAmp + gear.ultHpAmp);
        totals.Add(PhysicalDefenseAmp, gear.optPhysicalDefenseAmp + gear.ultPhysicalDefenseAmp, gear.optMagicalDefenseAmp + gear.ultMagicalDefenseAmp);
        totals[HpPerSecond] += gear.optHPPerSecond;
        totals.Add(HpPerHit, gear.optHPPerHit + gear.ultHpPerHit + gear.gemHpPerHit, gear.optMPPerHit,
            gear.optAdditionalDamage + gear.ultAddDamage + gear.gemAddDamage, gear.optDamageReduction + gear.ultDamageReduction + gear.gemDamageReduction,
            gear.optDamageReflection + gear.ultDamageReflex + gear.gemDamageReflex);

        var steps = data.Index(static tables => tables.gearAttrEnchantLevelAttrs, static row => (row.gearId, row.attrEnchantLevel));
        // Just the rows of the exact level are added, so each must hold the full amount for its
        // level, not the step from the one below.
        foreach (var row in steps[(gear.gearId, gear.attrEnchantLevel)]) totals[row.attrId] += (float)row.value;
        // Neither runes nor sockets raise the four stats.
        foreach (var rune in gear.runes)
            if (data.Tables.gearRunes.First(row => row.runeId == rune.id).attrId is > Stamina and var attrId) totals[attrId] += rune.value;
        foreach (var socket in gear.sockets)
            foreach (var item in data.Index(static tables => tables.items, static row => row.itemId)[socket.itemId])
                if (item.ru_attrId > Stamina) totals[item.ru_attrId] += item.ru_attrValue;
    }

    /// <summary>Of the sets of enchanted gear and of those of good gear, the best one that the hero reaches counts.</summary>
    public static IEnumerable<Bonus> Sets(GameData data, Hero hero)
    {
        var (tables, worn) = (data.Tables, hero.Worn.ToArray());
        // The best set is the one with the highest setId, so better sets need higher ids. With
        // pieces at 7, 7 and 5, a set of two at 7 is reached and one of three at 7 is not. If none
        // is reached, Max gives null, which matches no row below. Worn pieces count here even if
        // AddWorn leaves them out.
        int? enchanted = tables.equippedGearEnchantSets
            .Where(set => worn.Count(gear => Math.Max(gear.enchantLevel, gear.awakeningLevel) >= set.enchantLevel) >= set.count).Max(set => (int?)set.setId);
        int? good = tables.equippedGearGradeSets
            .Where(set => worn.Count(gear => gear.grade >= set.grade && (!set.blessed || gear.IsBlessed())) >= set.count).Max(set => (int?)set.setId);
        return tables.equippedGearEnchantSetBuffs.Where(row => row.setId == enchanted).Select(row => new Bonus(row.attrId, row.value))
            .Concat(tables.equippedGearGradeSetBuffs.Where(row => row.setId == good).Select(row => new Bonus(row.attrId, row.value)));
    }

    /// <summary>
    /// Worked out from the blessing values themselves, so a single point in one of them is enough.
    /// </summary>
    public static bool IsBlessed(this PDAccountHeroGearEx gear) =>
        gear.blessingStrength + gear.blessingAgility + gear.blessingIntelligence + gear.blessingStamina + gear.blessingCritical > 0;
}
