namespace Zererizoz.Client;

public partial class AccountHeroVipPointEvent;
