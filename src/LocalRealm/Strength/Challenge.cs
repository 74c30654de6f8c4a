using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>
/// The one rule for how strong a mode's monsters are: as strong as those who play it. Heroes with the usual gear of their level need most of the
/// time, and potions. Half of what better gear adds to a hero it adds to his foes as well; the other half is his gain.
/// </summary>
sealed class Challenge
{
    /// <summary>The part of its time that a run's fights take, if nobody pauses.</summary>
    const double Work = 0.7;

    /// <summary>How many plain blows they land in a second, skills included.</summary>
    const double OfPlayer = 2, OfResident = 0.45;

    /// <summary>What a common monster's blow costs of a life.</summary>
    const double Bite = 0.035;

    /// <summary>How many blows a common monster takes where there is no end to reach.</summary>
    const double Endless = 6;

    /// <summary>The defense of monsters, as a part of the offense that they meet.</summary>
    const double Hide = 0.25;

    /// <summary>The attributes of each player, and those of somebody in the usual gear of his level.</summary>
    readonly (float[] Own, float[] Usual)[] heroes;

    readonly double offense, blows, severity;

    /// <param name="severity">1 for a fight that asks for all a hero has.</param>
    /// <param name="pace">how many times faster they fall than one after the other, at a walk's distance.</param>
    /// <param name="players">those whom the monsters are to match.</param>
    /// <param name="residents">how many help them.</param>
    /// <param name="seconds">that the run may take.</param>
    /// <param name="host">all monsters that have to fall; none in a place without an end.</param>
    public Challenge(GameData data, IReadOnlyCollection<Hero> players, int residents, double seconds, IEnumerable<WPDMonster> host, double severity = 1,
        double pace = 1)
    {
        Level = (int)players.Average(hero => hero.TotalLevel);
        heroes = [.. players.Select(hero => (HeroValues.Totals(data, hero), HeroValues.Totals(data, Townsfolk.Usual(data, hero.BaseClass, hero.TotalLevel))))];
        offense = Mean(hero => HeroValues.Offense(hero));
        this.severity = severity;
        double weight = host.Sum(monster => Monsters.WeightOf(monster).Life);
        blows = weight == 0 ? Endless : severity * seconds * Work * (players.Count * OfPlayer + residents * OfResident) / weight * pace;
    }

    /// <summary>Of the players, on average. It is the monsters' level, too.</summary>
    public int Level { get; }

    /// <summary>The part of a life that a blow of the monster takes. A boss fights long, and strikes as a small crowd would.</summary>
    public double BiteOf(Creature creature) => Bite * severity * Math.Sqrt(Monsters.WeightOf(creature.Kind).Offense);

    /// <summary>Between what the players' own gear makes of a value, and what usual gear would.</summary>
    double Mean(Func<float[], double> valueOf) => heroes.Average(hero => Math.Sqrt(valueOf(hero.Own) * valueOf(hero.Usual)));

    double LifeOf(Creature creature, float[] might) =>
        blows * Monsters.WeightOf(creature.Kind).Life * Mean(hero => new Impact(hero, might).MeanDamage);

    /// <summary>The defense with which a monster of any life takes as many blows as it would with the life of this challenge.</summary>
    public double HideOf(Creature creature, int health) =>
        Math.Max(offense * ((1 + Impact.Thickness * Hide) * LifeOf(creature, MightOf(creature)) / health - 1) / Impact.Thickness, 0);

    /// <summary>The attributes of its kind, made so strong that its blow takes its part of a life.</summary>
    /// <param name="hide">its defense; null for the usual one.</param>
    public float[] MightOf(Creature creature, double? hide = null)
    {
        float[] might = Monsters.ValuesOf(creature.Kind, Level);
        Bring(PhysicalDefense, MagicalDefense, 2 * (hide ?? offense * Hide));
        Bring(PhysicalOffense, MagicalOffense, Mean(hero => new Impact(might, hero).OffenseFor(hero[MaxHp] * BiteOf(creature))));
        return might;

        void Bring(int steel, int magic, double sum)
        {
            float factor = (float)(sum / (might[steel] + might[magic]));
            (might[steel], might[magic]) = (might[steel] * factor, might[magic] * factor);
        }
    }

    public void Arm(Creature creature)
    {
        creature.Record.level = Level;
        creature.Might = MightOf(creature);
        creature.Hp = creature.Record.maxHP = Math.Max((int)LifeOf(creature, creature.Might), 1);
    }
}
