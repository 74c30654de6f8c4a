namespace Zererizoz.Client;

public partial class AccumulateChargeEntry;
public partial class AccumulateConsumeEntry;
public partial class AccumulateLoginReward;
public partial class ContinuationChargeEntry;
public partial class DailyAccessReward;
public partial class DailyActiveEntry;
public partial class DailyActiveReward;
public partial class DailyChargeEntry;
public partial class Day180RewardEvent;
public partial class Day30DiaRewardEvent;
public partial class Day30RewardEvent;
public partial class HeroLevelReward;
public partial class NewServerEventRewardEntry;
