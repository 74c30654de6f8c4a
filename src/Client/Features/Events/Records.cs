namespace Zererizoz.Client;

public partial class AccountHeroAdvertisement;
public partial class AccountHeroLimitedPickEvent;
public partial class LuckyBagEvent;
public partial class PremiumPackageCategory;
