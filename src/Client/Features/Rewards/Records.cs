namespace Zererizoz.Client;

public partial class AccumulateLoginReward;
public partial class DailyAccessReward;
public partial class DailyActiveReward;
public partial class HeroLevelReward;
