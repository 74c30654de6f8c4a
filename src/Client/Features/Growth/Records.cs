namespace Zererizoz.Client;

public partial class DeadTipHighLevelEntry;
public partial class DeadTipLowLevelEntry;
public partial class GrowthEntry;
public partial class HeroLevelDeadTipHighLevelEntry;
public partial class HeroLevelGrowthEntry;
public partial class HeroSetGear;
