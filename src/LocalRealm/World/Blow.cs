using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>What one blow does.</summary>
readonly record struct Blow(int Damage, bool IsDodged, bool IsCritical)
{
    /// <summary>Strength against strength, and some luck.</summary>
    public static Blow Strike(Random random, double offense, double defense)
    {
        const double missed = 0.05, critical = 0.05, harder = 1.5;
        double luck = random.NextDouble();
        if (luck < missed) return new(0, true, false);
        bool isCritical = luck > 1 - critical;
        return new((int)Math.Ceiling(offense * offense / (offense + defense) * (isCritical ? harder : 0.9 + 0.2 * luck)), false, isCritical);
    }

    public PDHitResult By(PDAttacker attacker, int skillId, int skillLevel, DateTime time)
    {
        var result = Blank.Of<PDHitResult>();
        (result.attacker, result.skillId, result.skillLevel, result.hitCount, result.time) = (attacker, skillId, skillLevel, 1, time);
        (result.isDodged, result.isCritical, result.damage, result.hpDamage) = (IsDodged, IsCritical, Damage, Damage);
        return result;
    }
}
