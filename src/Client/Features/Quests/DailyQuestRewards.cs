namespace Zererizoz.Client;

// What the daily quests and the hunts give: for each round, and at the end of the day.

public partial class DailyQuestReward(WPDDailyQuestReward row) : IRecord
{
    public int RewardId { get; } = row.rewardId;
    public int Exp { get; } = row.exp;
    int IRecord.Id => RewardId;
}

public partial class DailyQuestRewardItem(WPDDailyQuestRewardItem row)
{
    public int RewardItemGroupId { get; } = row.rewardItemGroupId;
    public int ItemId { get; } = row.itemId;
    public int Count { get; } = row.count;
}

public partial class DailyQuestRoundReward(WPDDailyQuestRoundReward row) : IRecord
{
    public int RewardId { get; } = row.rewardId;
    public int Exp { get; } = row.exp;
    public int StarEssense { get; } = row.starEssense;
    int IRecord.Id => RewardId;
}

public partial class DailyQuestRoundRewardItem(WPDDailyQuestRoundRewardItem row)
{
    public int RewardItemGroupId { get; } = row.rewardItemGroupId;
    public int ItemId { get; } = row.itemId;
    public int Count { get; } = row.count;
}

public partial class SuppressionQuestRoundReward(WPDSuppressionQuestRoundReward row) : IRecord
{
    public int RewardId { get; } = row.rewardId;
    public int Exp { get; } = row.exp;
    public int OwnDia { get; } = row.ownDia;
    int IRecord.Id => RewardId;
}
