namespace Zererizoz.Client;

public partial class MarketCategory;
