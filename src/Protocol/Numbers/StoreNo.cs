namespace Zererizoz.Protocol;

/// <summary>The stores: everyday goods, luxury, the exchange and the draws.</summary>
public static class StoreNo
{
    public const int Variety = 1, Luxury = 2, Exchange = 3, Draws = 4;
}
