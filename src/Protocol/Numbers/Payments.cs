namespace Zererizoz.Protocol;

// Kinds of money, which several windows number in ways of their own. "Own" money is bound.

/// <summary>What stores, sales, packages and blessings are paid with.</summary>
public static class StorePayment
{
    public const int Dia = 1, OwnDia = 2, Gold = 3, OwnGold = 4;
}

/// <summary>What the daily exchange takes.</summary>
public static class ExchangePayment
{
    public const int Dia = 1, OwnDia = 2, OwnGold = 3;
}

/// <summary>What the boxes of the limited picks are paid with.</summary>
public static class BoxPayment
{
    public const int OwnGold = 1, Gold = 2, OwnDia = 3, Dia = 4;
}

/// <summary>The blessings, by what buys them.</summary>
public static class MoneyBuffNo
{
    public const int ForGold = 1, ForDia = 2;
}
