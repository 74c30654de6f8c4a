using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.LocalRealm;

/// <summary>
/// What a plain blow does, by the attributes of both. One rule decides all: where two values meet, each counts by its part of their sum. So every
/// point helps, though a little less than the one before, and nothing makes anybody untouchable. The benchmark "yields" tells what each attribute
/// is worth beside its weight in battle power.
/// </summary>
/// <param name="By">the attributes of whoever strikes.</param>
/// <param name="On">those of whoever is struck.</param>
readonly record struct Impact(float[] By, float[] On)
{
    /// <summary>What a critical blow does more, what is left of one that was blocked, and what damage reduction always leaves.</summary>
    public const double Harder = 0.5, Blocked = 0.5, Felt = 0.5;

    /// <summary>How much more accuracy counts than dodge or block when it decides whether a blow arrives at all.</summary>
    const double Aim = 8;

    /// <summary>How much more a point of defense counts than one of attack.</summary>
    public const double Thickness = 2;

    /// <summary>How much a point of leech heals with each blow, and the part of its damage that this never reaches.</summary>
    const double Sip = 0.2, Draught = 0.03;

    public double DodgeChance => Part(On[Dodge], Aim * By[Accuracy]);
    public double BlockChance => Part(On[Block], Aim / 2 * By[Accuracy]);
    public double CriticalChance => Math.Min(By[Critical] / HeroValues.Amplifier, 1);

    /// <summary>The least part of its damage that a blow does when it lands. The rest is luck.</summary>
    public double Sureness => Part(By[Accuracy], On[Dodge]);

    /// <summary>Steel meets the one defense and magic the other. Added damage passes both.</summary>
    public double Damage
    {
        get
        {
            double damage = Left(HeroValues.Offense(By), Guard) + By[AddDamage];
            return damage - Within(On[DamageReduction], damage * (1 - Felt));
        }
    }

    double Guard => Thickness * (By[PhysicalOffense] * On[PhysicalDefense] + By[MagicalOffense] * On[MagicalDefense]) / HeroValues.Offense(By);

    /// <summary>The HP that a blow gives to whoever has struck it.</summary>
    public double Absorbed(double damage) => Within(By[HpPerHit] * Sip, damage * Draught);

    /// <summary>What a blow does to whoever has struck it: never as much as to the other.</summary>
    public double Reflected(double damage) => Within(On[DamageReflex], damage);

    // --- On average ---

    double Luck => (1 + Sureness) / 2 * (1 - DodgeChance) * (1 - BlockChance * (1 - Blocked)) * (1 + Harder * CriticalChance);

    public double MeanDamage => Damage * Luck;

    /// <returns>the offense that does so much on average, if nothing is added or reduced.</returns>
    public double OffenseFor(double meanDamage)
    {
        double damage = meanDamage / Luck;
        return (damage + Math.Sqrt(damage * (damage + 4 * Guard))) / 2;
    }

    // --- The rule ---

    static double Part(double one, double other) => one <= 0 ? 0 : one / (one + other);

    /// <summary>What is left of a value that another one stands against.</summary>
    static double Left(double value, double against) => value * Part(value, against);

    /// <summary>A small value counts in full, and a large one never reaches the limit.</summary>
    static double Within(double value, double limit) => value * Part(limit, value);
}
