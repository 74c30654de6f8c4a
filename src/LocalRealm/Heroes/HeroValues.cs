using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What a hero can take: by level, stamina, titles and what is worn.</summary>
static class HeroValues
{
    public static int MaxHp(GameData data, Hero hero)
    {
        var self = hero.Self;
        var perStamina = data.Tables.statWeightingFactors.First(weight => weight.heroId == self.heroId && weight.attrId == Attr.MaxHp);
        int worn = hero.Worn.Sum(gear => gear.maxHP + gear.optMaxHP + gear.ultMaxHp + gear.gemMaxHp);
        return self.maxHp + data.LevelOf(self).maxHp + (int)perStamina.value * (self.stamina + self.statStamina) + worn + OfTitles(data, self);
    }

    static int OfTitles(GameData data, WPDAccountHero self)
    {
        var fame = data.Tables.fameBuffs.FirstOrDefault(buff => (buff.fameId, buff.attrId) == (self.fameId, Attr.MaxHp));
        var achieve = data.Tables.heroAchieveBuffs
            .FirstOrDefault(buff => (buff.heroId, buff.achieveId, buff.attrId) == (self.heroId, self.achieveId, Attr.MaxHp));
        return (int)((fame?.value ?? 0) + (achieve?.value ?? 0));
    }

    public static int PhysicalDefense(GameData data, Hero hero) =>
        hero.Self.physicalDefense + data.LevelOf(hero.Self).physicalDefense + hero.Worn.Sum(gear => gear.physicalDefense + gear.optPhysicalDefense);

    public static int MaxMp(GameData data, Hero hero) => hero.Self.maxMp + data.LevelOf(hero.Self).maxMp;

    public static float MoveSpeed(GameData data, Hero hero) =>
        (float)(hero.Self.moveSpeed + data.LevelOf(hero.Self).moveSpeed) + hero.Worn.Sum(gear => gear.moveSpeed + gear.optMoveSpeed);
}
