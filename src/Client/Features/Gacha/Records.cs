namespace Zererizoz.Client;

public partial class LimitedPickEventPickResult;
public partial class PickEventRankingInfo;
