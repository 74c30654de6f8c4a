namespace Zererizoz.Client;

public partial class AccountHeroVipPointEvent;
public partial class VipPointEvent;
