/*
 * Moves a hero's points between the free statPoint and the four stats. Spend takes them out of
 * statPoint and Reset puts them all back for dia, so the sum of the five numbers stays the same
 * through both. LeaveToRealm stores a setting and moves no points.
 */
namespace Zererizoz.LocalRealm;

/// <summary>The points that a hero spends on strength, agility, stamina and intelligence.</summary>
sealed class Stats : Feature
{
    const int NotNow = 101;

    public override void Add(RealtimeCommands commands)
    {
        commands.Play<SetStatCommandBody, SetStatResponseBody>(Spend);
        commands.Play<InitStatCommandBody, InitStatResponseBody>(Reset);
        commands.Play<SetStatAutoDistributionCommandBody, SetStatAutoDistributionResponseBody>(LeaveToRealm);
    }

    static Reply<SetStatResponseBody> Spend(Player player, SetStatCommandBody command)
    {
        var self = player.Hero.Self;
        int[] parts = [command.strengthToAdd, command.agilityToAdd, command.staminaToAdd, command.intelligenceToAdd];
        // Negative parts are refused even if the total fits: -5 and 5 add up to 0, but would shift
        // points without the dia that Reset costs. The sum is taken as long because an int Sum
        // throws on overflow, as two parts of 2,000,000,000 would make it do.
        if (parts.Any(part => part < 0) || parts.Sum(part => (long)part) > self.statPoint) return NotNow;
        self.statPoint -= parts.Sum();
        self.statStrength += command.strengthToAdd;
        self.statAgility += command.agilityToAdd;
        self.statStamina += command.staminaToAdd;
        self.statIntelligence += command.intelligenceToAdd;
        return new SetStatResponseBody
        {
            statPoint = self.statPoint, statStrength = self.statStrength, statAgility = self.statAgility, statStamina = self.statStamina,
            statIntelligence = self.statIntelligence,
        };
    }

    Reply<InitStatResponseBody> Reset(Player player, InitStatCommandBody command)
    {
        var self = player.Hero.Self;
        if (!player.Hero.PayDia(Realm.Data.TraditionOf(self).statPointResetUnOwnDia)) return NotNow;
        // The stats must be added before they are zeroed, or their points would be lost. With 2
        // free points and stats of 3, 4, 0 and 1, statPoint becomes 10.
        self.statPoint += self.statStrength + self.statAgility + self.statStamina + self.statIntelligence;
        (self.statStrength, self.statAgility, self.statStamina, self.statIntelligence) = (0, 0, 0, 0);
        return new InitStatResponseBody { statPoint = self.statPoint, dia = self.dia };
    }

    /// <summary>From now on new points go where the class needs them.</summary>
    static Reply<SetStatAutoDistributionResponseBody> LeaveToRealm(Player player, SetStatAutoDistributionCommandBody command)
    {
        player.Hero.Self.statAutoDistribution = command.statAutoDistribution;
        return new SetStatAutoDistributionResponseBody();
    }
}
