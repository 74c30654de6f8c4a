namespace Zererizoz.Client;

public sealed record LimitedPickEventPickResult(int ItemId, int ItemCount, bool ItemOwned);
