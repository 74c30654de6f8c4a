using Xunit;
using Zererizoz.LocalRealm;
using Zererizoz.Protocol;

namespace Zererizoz.Client.Tests;

/// <summary>How the monsters of a mode are matched to those who play it.</summary>
public class ChallengeTests
{
    static readonly GameData data = new(FrameClock.Start, []);

    [Theory, InlineData(30, 1), InlineData(100, 3), InlineData(450, 2)]
    public void A_monster_is_the_same_match_at_every_level_and_twice_the_strength_tells(int level, int classId)
    {
        var hero = Townsfolk.Usual(data, classId, level);
        var (blows, bite) = Match(hero);
        Assert.InRange(blows, 5.5, 6.5);
        Assert.InRange(bite, 0.03, 0.04);

        float[] totals = HeroValues.Totals(data, hero);
        hero.Boons.Add(new([.. data.Tables.attrs.Where(attr => attr.weightingFactor > 0).Select(attr => new Bonus(attr.attrId, totals[attr.attrId]))]));
        var (fewer, milder) = Match(hero);
        Assert.InRange(fewer / blows, 0.5, 0.9);
        Assert.InRange(milder / bite, 0.4, 0.9);
    }

    /// <returns>how many of the hero's blows a common monster takes, and what one of its own costs him of his life.</returns>
    static (double Blows, double Bite) Match(Hero hero)
    {
        var goblin = data.Monster(Monsters.KindOf(1, 4));
        var creature = new Creature(Blank.Of<PDContinentMonsterInstance>(), goblin);
        new Challenge(data, [hero], residents: 0, seconds: 300, host: []).Arm(creature);
        float[] totals = HeroValues.Totals(data, hero);
        return (creature.MaxHp / new Impact(totals, creature.Values).MeanDamage, new Impact(creature.Values, totals).MeanDamage / totals[AttributeId.MaxHp]);
    }
}
