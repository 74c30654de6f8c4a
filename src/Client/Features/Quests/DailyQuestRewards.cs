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

// --- Called by name only ---

/// <summary>What a quest gives. No load fills <see cref="ConfigStore.QuestRewardList"/>: the quests of today bring their own rewards.</summary>
public sealed class QuestReward(int questRewardId, int exp, int ownGold, int ownDia)
{
    public int QuestRewardId { get; set; } = questRewardId;
    public int Exp { get; set; } = exp;
    public int OwnGold { get; set; } = ownGold;
    public int OwnDia { get; set; } = ownDia;
}

public sealed class QuestRewardItem(int questRewardItemId, int rewardId, int itemId, int count)
{
    public int QuestRewardItemId { get; set; } = questRewardItemId;
    public int RewardId { get; set; } = rewardId;
    public int ItemId { get; set; } = itemId;
    public int Count { get; set; } = count;
}
