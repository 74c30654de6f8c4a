using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What a hero can take: by level, stamina, titles and what is worn.</summary>
static class HeroValues
{
    public static int MaxHp(GameData data, Hero hero)
    {
        var self = hero.Self;
        int worn = hero.Worn.Sum(gear => gear.maxHP + gear.optMaxHP + gear.ultMaxHp + gear.gemMaxHp);
        int blessed = hero.Worn.Sum(gear => gear.blessingStamina);
        int ofVip = (int)(data.Tables.vipLevelBuffs.FirstOrDefault(buff => (buff.vipLevel, buff.attrId) == (self.vipLevel, Attr.MaxHp))?.value ?? 0);
        return self.maxHp + data.LevelOf(self).maxHp + PerPoint(data, self, Attr.MaxHp) * (self.stamina + self.statStamina + blessed)
            + worn + OfTitles(data, self) + ofVip;
    }

    /// <summary>What a point of the stat behind an attribute brings.</summary>
    static int PerPoint(GameData data, WPDAccountHero self, int attribute) =>
        (int)data.Tables.statWeightingFactors.First(weight => weight.heroId == self.heroId && weight.attrId == attribute).value;

    static int OfTitles(GameData data, WPDAccountHero self)
    {
        var fame = data.Tables.fameBuffs.FirstOrDefault(buff => (buff.fameId, buff.attrId) == (self.fameId, Attr.MaxHp));
        var achieve = data.Tables.heroAchieveBuffs
            .FirstOrDefault(buff => (buff.heroId, buff.achieveId, buff.attrId) == (self.heroId, self.achieveId, Attr.MaxHp));
        return (int)((fame?.value ?? 0) + (achieve?.value ?? 0));
    }

    /// <summary>With steel or with magic, whichever the hero does better.</summary>
    public static int Offense(GameData data, Hero hero)
    {
        var (self, level) = (hero.Self, data.LevelOf(hero.Self));
        int strength = self.strength + self.statStrength + hero.Worn.Sum(gear => gear.blessingStrength);
        int intelligence = self.intelligence + self.statIntelligence + hero.Worn.Sum(gear => gear.blessingIntelligence);
        int steel = self.physicalOffense + level.physicalOffense + PerPoint(data, self, Attr.PhysicalOffense) * strength
            + hero.Worn.Sum(gear => WeaponMastery.Raise(data, gear, gear.physicalOffense) + gear.optPhysicalOffense);
        int magic = self.magicalOffense + level.magicalOffense + PerPoint(data, self, Attr.MagicalOffense) * intelligence
            + hero.Worn.Sum(gear => WeaponMastery.Raise(data, gear, gear.magicalOffense) + gear.optMagicalOffense);
        return Math.Max(steel, magic);
    }

    public static double AttackRange(GameData data, Hero hero)
    {
        const int weapon = 6;
        var inHand = hero.Worn.FirstOrDefault(gear => gear.equippedGearSlotId == weapon);
        return inHand == null
            ? data.Tables.heros.First(row => row.heroId == hero.Self.heroId).attackRange
            : data.Tables.gears.First(gear => gear.gearId == inHand.gearId).attackRange;
    }

    public static int PhysicalDefense(GameData data, Hero hero) =>
        hero.Self.physicalDefense + data.LevelOf(hero.Self).physicalDefense + hero.Worn.Sum(gear => gear.physicalDefense + gear.optPhysicalDefense);

    public static int MaxMp(GameData data, Hero hero) => hero.Self.maxMp + data.LevelOf(hero.Self).maxMp;

    public static float MoveSpeed(GameData data, Hero hero) =>
        (float)(hero.Self.moveSpeed + data.LevelOf(hero.Self).moveSpeed) + hero.Worn.Sum(gear => gear.moveSpeed + gear.optMoveSpeed)
        + (float)(hero.IsInAir ? Mount(data, hero).moveSpeed : hero.Gait == Gait.Riding ? PetLevel(data, hero.Companion).moveSpeed : 0);

    public static WPDMountTierLevel Mount(GameData data, Hero hero) => data.Tables.mountTierLevels.First(level => level.tier == hero.MountTier);

    static WPDPetLevel PetLevel(GameData data, PDAccountHeroPetEx pet) => data.Tables.petLevels.First(row => (row.petId, row.level) == (pet.petId, pet.level));
}
