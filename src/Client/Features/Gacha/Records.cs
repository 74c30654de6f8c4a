namespace Zererizoz.Client;

public partial class LimitedPickEventPickResult;
public partial class PickAvailableProduct;
public partial class PickEventRankingInfo;
public partial class PickPointExchangeProduct;
