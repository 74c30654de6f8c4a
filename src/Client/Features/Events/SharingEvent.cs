namespace Zererizoz.Client;

/// <summary>Rewards heroes who invite others by a link.</summary>
public partial class SharingEvent(WPDSharingEvent row)
{
    public int EventId { get; } = row.eventId;
    public int ContentType { get; } = row.contentType; // 1: the content is the text to share, 2: its key
    public string Content { get; } = row.content;
    public int RewardLimitCount { get; } = row.rewardLimitCount;
    public int TargetLevel { get; } = row.targetLevel; // of the hero who gets the reward
    public DateTime StartTime { get; } = row.startTime; // by the device's clock
    public DateTime EndTime { get; } = row.endTime;
    public string ImageName { get; } = row.imageName;
}
