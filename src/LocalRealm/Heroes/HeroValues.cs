using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What a hero can take: by level, stamina and what is worn.</summary>
static class HeroValues
{
    public static int MaxHp(GameData data, Hero hero)
    {
        var self = hero.Self;
        var perStamina = data.Tables.statWeightingFactors.First(weight => weight.heroId == self.heroId && weight.attrId == Attr.MaxHp);
        int worn = hero.Worn.Sum(gear => gear.maxHP + gear.optMaxHP + gear.ultMaxHp + gear.gemMaxHp);
        return self.maxHp + Level(data, hero).maxHp + (int)perStamina.value * (self.stamina + self.statStamina) + worn;
    }

    public static int MaxMp(GameData data, Hero hero) => hero.Self.maxMp + Level(data, hero).maxMp;

    static WPDHeroLevel Level(GameData data, Hero hero)
    {
        var self = hero.Self;
        return data.Tables.heroLevels.First(row => (row.heroId, row.tradition, row.level) == (self.heroId, self.tradition, self.level));
    }
}
