namespace Zererizoz.Client;

/// <summary>A reward for signing in day after day.</summary>
public partial class ContinuationLoginRewardItem(WPDContinuationLoginRewardItem row)
{
    public int LoginCount { get; } = row.loginCount; // the day that it belongs to
    public int RewardNo { get; } = row.rewardNo;
    public int ItemId { get; } = row.itemId;
    public int Count { get; } = row.count;
    public int ReceivedRewardNo { get; private set; } = row.receivedRewardNo; // 0 when not received
    public string Date { get; } = row.date;

    public void UpdateReceivedRewardNo(int number) => ReceivedRewardNo = number;
}
