namespace Zererizoz.Client;

public partial class GrowthEntry;
public partial class HeroLevelDeadTipHighLevelEntry;
public partial class HeroLevelGrowthEntry;
