namespace Zererizoz.Client;

public partial class AccountHeroVipPointEvent;
public partial class VIPLevel { public int AdditionalUseGoldCount { get; } }
public partial class VipPointEvent;
