namespace Zererizoz.Protocol;

/// <summary>Draws for a costume or a pet, with points for a ranking.</summary>
public sealed partial class WPDPickEvent : WPDPacketData
{
    public int eventId;
    public int eventType; // 1 a costume, 2 a pet
    public string nameKey;
    public DateTime eventStartTime;
    public DateTime eventEndTime;
    public DateTime popupEndTime;
    public int displayCostumeType; // the main prize
    public int displayPetId; // the main prize
}

public sealed partial class WPDPickEventRanking : WPDPacketData
{
    public int eventId;
    public int ranking;
    public int requiredPoint;
}

public sealed partial class WPDPickEventRankingReward : WPDPacketData
{
    public int eventId;
    public int ranking;
    public int rewardNo;
    public int itemId;
    public int count;
    public bool owned;
}

/// <summary>A reward for so many points.</summary>
public sealed partial class WPDPickEventPointReward : WPDPacketData
{
    public int eventId;
    public int targetPoint;
    public int rewardNo;
    public int itemId;
    public int count;
    public bool owned;
}

/// <summary>Draws from a fixed stock.</summary>
public sealed partial class WPDLimitedPickEvent : WPDPacketData
{
    public int eventId;
    public string nameKey;
    public string startTime;
    public string endTime;
    public int moneyType; // a BoxPayment
    public long pick1Price;
    public int totalPickCount; // that one total pick makes
    public int lastPickRewardItemId;
    public int lastPickRewardItemCount;
    public bool lastPickRewardItemOwned;
}

public sealed partial class WPDLimitedPickEventEntry : WPDPacketData
{
    public int eventId;
    public int entryNo;
    public int itemId;
    public int itemCount;
    public bool itemOwned;
    public int pickCount;
}

/// <summary>A reward for so many draws.</summary>
public sealed partial class WPDLimitedPickEventReward : WPDPacketData
{
    public int eventId;
    public int rewardNo;
    public int itemId;
    public int itemCount;
    public bool itemOwned;
    public int targetPickCount;
}
