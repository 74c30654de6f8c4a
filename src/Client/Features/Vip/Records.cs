namespace Zererizoz.Client;

public partial class AccountHeroVipPointEvent;
public partial class VIPLevel;
public partial class VipPointEvent;
