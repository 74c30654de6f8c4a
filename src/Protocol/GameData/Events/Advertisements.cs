namespace Zererizoz.Protocol;

/// <summary>Watch it so many times for a reward.</summary>
public sealed partial class WPDAdvertisement : WPDPacketData
{
    public int contentId;
    public string descriptionKey;
    public int targetCount; // views for a reward
    public int limitCount; // rewards
    public int coolTime;
    public string aosAdopZoneId; // the space to fill, by platform
    public string iosAdopZoneId;
}

public sealed partial class WPDAdvertisementReward : WPDPacketData
{
    public int contentId;
    public int rewardNo;
    public int rewardType;
    public int itemId;
    public int itemCount;
    public bool itemOwned;
    public int fp;
    public int enterCount;
    public int pickCount;
}

/// <summary>A reward for sharing a text. Of the events that are on, only the first counts.</summary>
public sealed partial class WPDSharingEvent : WPDPacketData
{
    public int eventId;
    public int contentType; // content is 1 the text, 2 its key
    public string content;
    public int rewardLimitCount;
    public int targetLevel; // lowest level of the heroes who are asked
    public DateTime startTime;
    public DateTime endTime;
    public string imageName;
}
