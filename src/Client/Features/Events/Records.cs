namespace Zererizoz.Client;

public partial class LuckyBagEvent;
public partial class PremiumPackageCategory;
