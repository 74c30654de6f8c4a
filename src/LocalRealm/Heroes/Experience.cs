namespace Zererizoz.LocalRealm;

/// <summary>What a hero has learned on the last level of a tradition, beyond what fills his bar. It counts in the next one.</summary>
[Saved("LearnedAhead")]
sealed class LearnedAhead
{
    public long Exp { get; set; }
}

/// <summary>Growing by experience, and the stat points that each level brings.</summary>
static class Experience
{
    /// <summary>Clients measure the last level of a tradition by a tenth of the one before.</summary>
    static readonly long FullBar = Classes.ExpAfter(Levels.OfTradition - 1) / 10;

    public static void Gain(this Hero hero, GameData data, long exp)
    {
        var self = hero.Self;
        self.exp += exp;
        while (data.LevelOf(self).requiredLevelUpExp is > 0 and var required && self.exp >= required)
        {
            self.exp -= required;
            self.level++;
            self.statPoint += data.TraditionOf(self).statPoint;
            if (self.statAutoDistribution) hero.SpendPoints(data);
            if (self.hp > 0) (self.hp, self.mp) = (HeroValues.MaxHp(data, hero), HeroValues.MaxMp(data, hero)); // it doesn't raise the fallen
        }
        if (data.LevelOf(self).requiredLevelUpExp > 0 || self.exp <= FullBar) return;
        hero.Of<LearnedAhead>().Exp += self.exp - FullBar;
        self.exp = FullBar;
    }

    /// <summary>Spends all points as the hero's class recommends.</summary>
    public static void SpendPoints(this Hero hero, GameData data)
    {
        var self = hero.Self;
        var weights = data.Tables.heros.First(row => row.heroId == self.heroId);
        for (; self.statPoint > 0; self.statPoint--)
        {
            // The next point goes where the hero is furthest behind.
            var (_, spend) = new (double Behind, Action Spend)[]
            {
                (Behind(self.statStrength, weights.statStrength), () => self.statStrength++),
                (Behind(self.statAgility, weights.statAgility), () => self.statAgility++),
                (Behind(self.statStamina, weights.statStamina), () => self.statStamina++),
                (Behind(self.statIntelligence, weights.statIntelligence), () => self.statIntelligence++),
            }.MinBy(stat => stat.Behind);
            spend();
        }

        static double Behind(int spent, int weight) => weight == 0 ? double.MaxValue : (spent + 1.0) / weight;
    }

    /// <summary>Writes what experience changes into a message that has fields for it.</summary>
    public static T WithGrowthOf<T>(this T message, Hero hero) where T : Body, new() => Alike<Growth, T>.Into(message, new(hero.Self));

    sealed class Growth(WPDAccountHero self)
    {
        public readonly long Hp = self.hp, Level = self.level, Exp = self.exp, StatPoint = self.statPoint, StatStrength = self.statStrength,
            StatAgility = self.statAgility, StatIntelligence = self.statIntelligence, StatStamina = self.statStamina;
    }

    public static WPDHeroLevel LevelOf(this GameData data, WPDAccountHero self) =>
        data.Index(static tables => tables.heroLevels, static row => (row.heroId, row.tradition, row.level))[(self.heroId, self.tradition, self.level)].First();

    public static WPDTradition TraditionOf(this GameData data, WPDAccountHero self) =>
        data.Tables.traditions.First(row => row.tradition == self.tradition);
}
