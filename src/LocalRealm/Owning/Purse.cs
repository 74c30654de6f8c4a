namespace Zererizoz.LocalRealm;

/// <summary>All that a hero has an amount of. Gold and diamonds are bound or tradeable; the others are always bound.</summary>
public enum Currency { Gold, Dia, MagicPowder, StarEssence, Hearts, BeadPowder, AchievePoints, FamePoints, PickPoints }

/// <summary>Which money or stock pays: what is bound to the hero, what he may trade, or both in an order.</summary>
public enum Purse { BoundFirst, TradeableFirst, Bound, Tradeable }

/// <summary>Paying and earning. Every amount is checked here: none is negative, and no sum overflows.</summary>
static class Purses
{
    /// <summary>Far enough below the limit that balances can be added up.</summary>
    const long MostMoney = long.MaxValue / 8;

    public static long Balance(this Hero hero, Currency currency, Purse purse = Purse.BoundFirst)
    {
        var (bound, tradeable) = Read(hero.Self, currency);
        return (purse == Purse.Tradeable ? 0 : bound) + (purse == Purse.Bound ? 0 : tradeable);
    }

    /// <returns>whether the hero had so much. If not, he keeps it all.</returns>
    public static bool Pay(this Hero hero, Currency currency, long price, Purse purse = Purse.BoundFirst) => hero.Report(hero.Withdraw(currency, price, purse));

    /// <inheritdoc cref="Pay"/>
    public static bool PayGold(this Hero hero, long price, Purse purse = Purse.BoundFirst) => hero.Pay(Currency.Gold, price, purse);

    /// <inheritdoc cref="Pay"/>
    public static bool PayDia(this Hero hero, long price, Purse purse = Purse.Tradeable) => hero.Pay(Currency.Dia, price, purse);

    /// <returns>whether the hero can hold so much more. If not, he gets nothing.</returns>
    public static bool Earn(this Hero hero, Currency currency, long amount, bool isBound = true) => hero.Report(hero.Deposit(currency, amount, isBound));

    static bool Report(this Hero hero, Deed deed)
    {
        if (deed is { Count: > 0 }) hero.Did(deed);
        return deed != null;
    }

    /// <summary>Takes money that isn't spent but moved, as into the warehouse: no deed is reported.</summary>
    /// <returns>null if the hero hasn't so much.</returns>
    public static Deed.Spent Withdraw(this Hero hero, Currency currency, long amount, Purse purse)
    {
        if (amount < 0 || amount > hero.Balance(currency, purse)) return null;
        var (bound, tradeable) = Read(hero.Self, currency);
        long ofTradeable = purse is Purse.Bound or Purse.BoundFirst ? Math.Max(amount - bound, 0) : Math.Min(amount, tradeable);
        Write(hero.Self, currency, (bound - (amount - ofTradeable), tradeable - ofTradeable));
        return new(currency, ofTradeable) { Count = amount };
    }

    /// <summary>Gives money that isn't earned but moved: no deed is reported.</summary>
    /// <returns>null if the hero can't hold so much more.</returns>
    public static Deed.Earned Deposit(this Hero hero, Currency currency, long amount, bool isBound)
    {
        var (bound, tradeable) = Read(hero.Self, currency);
        long most = currency is Currency.Dia or Currency.AchievePoints or Currency.FamePoints or Currency.PickPoints ? int.MaxValue : MostMoney;
        if (amount < 0 || amount > most - bound - tradeable) return null;
        Write(hero.Self, currency, isBound || currency > Currency.Dia ? (bound + amount, tradeable) : (bound, tradeable + amount));
        return new(currency) { Count = amount };
    }

    internal static (long Bound, long Tradeable) Read(WPDAccountHero self, Currency currency) => currency switch
    {
        Currency.Gold => (self.ownGold, self.gold),
        Currency.Dia => (self.ownDia, self.dia),
        Currency.MagicPowder => (self.magicPowder, 0),
        Currency.StarEssence => (self.starEssense, 0),
        Currency.Hearts => (self.heart, 0),
        Currency.BeadPowder => (self.beadPowder, 0),
        Currency.AchievePoints => (self.achievePoint, 0),
        Currency.FamePoints => (self.famePoint, 0),
        Currency.PickPoints => (self.pickPoint, 0),
        _ => throw new ArgumentOutOfRangeException(nameof(currency)),
    };

    internal static void Write(WPDAccountHero self, Currency currency, (long Bound, long Tradeable) balance)
    {
        switch (currency)
        {
            case Currency.Gold: (self.ownGold, self.gold) = balance; break;
            case Currency.Dia: (self.ownDia, self.dia) = ((int)balance.Bound, (int)balance.Tradeable); break;
            case Currency.MagicPowder: self.magicPowder = balance.Bound; break;
            case Currency.StarEssence: self.starEssense = balance.Bound; break;
            case Currency.Hearts: self.heart = balance.Bound; break;
            case Currency.PickPoints: self.pickPoint = (int)balance.Bound; break;
            case Currency.BeadPowder: self.beadPowder = balance.Bound; break;
            case Currency.AchievePoints: self.achievePoint = (int)balance.Bound; break;
            case Currency.FamePoints: self.famePoint = (int)balance.Bound; break;
        }
    }
}
