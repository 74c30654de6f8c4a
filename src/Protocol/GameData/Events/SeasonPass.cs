namespace Zererizoz.Protocol;

/// <summary>The special pass of a season, for sale.</summary>
public sealed partial class WPDDeduzPassProduct : WPDPacketData
{
    public int productId;
    public int inAppProductId;
    public string nameKey;
    public string contentKey;
    public string startTime;
    public string endTime;
}

/// <summary>A season of four weeks.</summary>
public sealed partial class WPDDeduzPassEvent : WPDPacketData
{
    public int eventId;
    public int productId;
    public string nameKey;
    public string descriptionKey;
    public string startTime;
    public string endTime;
    public string week1StartTime;
    public string week2StartTime;
    public string week3StartTime;
    public string week4StartTime;
    public int specialRewardLevel; // from which the special rewards can be taken, once
}

public sealed partial class WPDDeduzPassEventLevel : WPDPacketData
{
    public int eventId;
    public int level;
    public long nextLevelUpRewardPoint; // to reach the next level
    public int normalRewardItemId;
    public int normalRewardItemCount;
    public bool normalRewardItemOwned;
    public int specialRewardItemId; // with the special pass only
    public int specialRewardItemCount;
    public bool specialRewardItemOwned;
}

/// <summary>A mission of one week.</summary>
public sealed partial class WPDDeduzPassEventEntry : WPDPacketData
{
    public int eventId;
    public int entryId;
    public string nameKey;
    public int week; // 1 to 4
    public int type; // the kind of activity
    public int targetCount;
    public int rewardPoint;
    public bool isSpecialPass; // counts with the special pass only
}

public sealed partial class WPDDeduzPassEventSpecialRewardItem : WPDPacketData
{
    public int eventId;
    public int rewardNo;
    public int itemId;
    public int itemCount;
    public bool itemOwned;
}
