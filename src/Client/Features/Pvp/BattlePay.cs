using System.Reflection;

namespace Zererizoz.Client;

/// <summary>
/// What the results of battles and duels and the replies to praise have in common. Each of these messages has some of the fields, by the same
/// names; a total that it doesn't tell is null.
/// </summary>
public sealed class BattlePay
{
    BattlePay() { }

    public int Point { get; init; }
    public int Ranking { get; init; }
    public long RewardExp { get; init; }
    public int RewardFamePoint { get; init; }
    public int RewardAchievePoint { get; init; }
    public int RewardMagicPowder { get; init; }

    public int? Level { get; init; }
    public long Exp { get; init; }
    public int StatPoint { get; init; }
    public int StatStrength { get; init; }
    public int StatAgility { get; init; }
    public int StatIntelligence { get; init; }
    public int StatStamina { get; init; }
    public int? Hp { get; init; }
    public int? FamePoint { get; init; }
    public int? AchievePoint { get; init; }
    public long? MagicPowder { get; init; }

    public static BattlePay Of(Body body)
    {
        const BindingFlags anyCase = BindingFlags.Public | BindingFlags.Instance | BindingFlags.IgnoreCase;
        var pay = new BattlePay();
        foreach (var field in body.GetType().GetFields()) typeof(BattlePay).GetProperty(field.Name, anyCase)?.SetValue(pay, field.GetValue(body));
        return pay;
    }

    /// <summary>Gives the player's hero the new totals. His stats change only with his level.</summary>
    /// <returns>whether the level has changed.</returns>
    public bool Apply()
    {
        if (Hp is { } hp) Hero.Hp = Hero.HpBar = hp;
        (Hero.Experience, Hero.FamePoint) = (Exp, FamePoint ?? Hero.FamePoint);
        (Hero.AchievePoint, Hero.MagicPowder) = (AchievePoint ?? Hero.AchievePoint, MagicPowder ?? Hero.MagicPowder);
        if (Level is not { } level || level == Hero.Level) return false;
        Hero.MyAccountHero?.UpdateLevel(level);
        (Hero.Level, Hero.StatPoint, Hero.StatStamina) = (level, StatPoint, StatStamina);
        (Hero.StatStrength, Hero.StatAgility, Hero.StatIntelligence) = (StatStrength, StatAgility, StatIntelligence);
        return true;
    }
}
