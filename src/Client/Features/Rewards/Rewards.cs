namespace Zererizoz.Client;

/// <summary>An item that a mode may give, for its card.</summary>
public class AvailableReward(int rewardNo, int itemId)
{
    public int RewardNo { get; } = rewardNo;
    public int ItemId { get; } = itemId;
}

/// <summary>For modes that give other items to other heroes.</summary>
public class TraditionReward(int tradition, bool isAdvanced, int rewardNo, int itemId) : AvailableReward(rewardNo, itemId)
{
    public int Tradition { get; } = tradition;
    public bool IsAdvanced { get; } = isAdvanced; // for advanced classes
}

/// <summary>Items that an event, a step or an offer gives.</summary>
public class ItemReward(int rewardNo, int itemId, int count, bool owned = false)
{
    public int RewardNo { get; } = rewardNo;
    public int ItemId { get; } = itemId;
    public int Count { get; } = count;
    public bool Owned { get; } = owned; // bound to the account
}
