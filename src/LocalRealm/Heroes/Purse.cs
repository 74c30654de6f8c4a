using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>Paying. Gold that is bound to the hero goes first; diamonds that are bound buy only what asks for them.</summary>
static class Purse
{
    /// <returns>whether the hero had so much. If not, he keeps it all.</returns>
    public static bool PayGold(this Hero hero, long price)
    {
        var self = hero.Self;
        if (price < 0 || self.ownGold + self.gold < price) return false;
        long bound = Math.Min(self.ownGold, price);
        self.ownGold -= bound;
        self.gold -= price - bound;
        return true;
    }

    /// <inheritdoc cref="PayGold"/>
    public static bool PayDia(this Hero hero, int price)
    {
        if (price < 0 || hero.Self.dia < price) return false;
        hero.Self.dia -= price;
        return true;
    }

    /// <inheritdoc cref="PayGold"/>
    public static bool PayMagicPowder(this Hero hero, long price)
    {
        if (price < 0 || hero.Self.magicPowder < price) return false;
        hero.Self.magicPowder -= price;
        return true;
    }
}
