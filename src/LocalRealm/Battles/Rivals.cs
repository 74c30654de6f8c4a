using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>Those whom a player meets in battles between heroes.</summary>
static class Rivals
{
    /// <summary>The residents' doubles, about as strong as the hero, the strongest first. They have no potions.</summary>
    /// <param name="strongest">the first one's share of the hero's strength; each further one has a step less.</param>
    public static IEnumerable<Hero> Of(Realm realm, Hero hero, double strongest = 1.15, double step = 0.025)
    {
        float[] totals = HeroValues.Totals(realm.Data, hero);
        return Townsfolk.Doubles(realm, hero.TotalLevel).OrderBy(_ => realm.World.Luck.Next())
            .Select((rival, i) => Match(realm.Data, rival, totals, strongest - i * step));
    }

    /// <summary>The copy that a challenger fights instead of the hero: it has his looks and his strength, and all skills that his level allows.</summary>
    public static Hero CopyOf(GameData data, Hero hero)
    {
        var skills = from skill in data.Tables.heroSkills
                     where (skill.heroId == hero.Self.heroId || skill.heroId == hero.BaseClass) && skill.requiredHeroLevel <= hero.TotalLevel
                     let own = hero.Skills.Find(own => own.heroSkillId == skill.heroSkillId)
                     select new PDAccountHeroSkill { heroSkillId = skill.heroSkillId, level = Math.Max(own?.level ?? 0, 1) };
        var copy = new Hero
        {
            Self = Alike<WPDAccountHero, WPDAccountHero>.Of(hero.Self), Gears = [.. hero.Worn], Skills = [.. skills],
            CostumeId = hero.CostumeId, CostumeVisible = hero.CostumeVisible, MountTier = hero.MountTier, Guild = hero.Guild,
        };
        return Match(data, copy, HeroValues.Totals(data, hero), share: 1);
    }

    /// <summary>Lends a hero what he lacks, until he has a share of somebody else's strength. He strikes with steel or magic as before.</summary>
    static Hero Match(GameData data, Hero hero, float[] model, double share)
    {
        float[] totals = HeroValues.Totals(data, hero);
        hero.Boons.Add(new([.. from attr in data.Tables.attrs where attr.weightingFactor > 0 select new Bonus(attr.attrId, Lacking(attr.attrId))]));
        return hero;

        double Lacking(int attrId)
        {
            bool strikes = attrId is PhysicalOffense or MagicalOffense;
            double goal = strikes ? totals[attrId] * HeroValues.Offense(model) / HeroValues.Offense(totals) : model[attrId];
            return (goal * share - totals[attrId]) / (1 + totals[HeroValues.AmplifierOf(attrId)] / HeroValues.Amplifier);
        }
    }
}
