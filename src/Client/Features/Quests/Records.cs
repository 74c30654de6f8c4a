namespace Zererizoz.Client;

public partial class DailyQuest;
public partial class DailyQuestReward;
public partial class DailyQuestRewardItem;
public partial class DailyQuestRoundReward;
public partial class DailyQuestRoundRewardItem;
public partial class HeroAdvanceQuest;
public partial class MainQuest { public int MainQuestId { get; set; } public bool Completed { get; set; } }
public partial class MainQuestAdjustToken;
public partial class SuppressionQuest;
public partial class SuppressionQuestRoundReward;
