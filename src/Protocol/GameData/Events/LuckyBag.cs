namespace Zererizoz.Protocol;

/// <summary>Left out while there is no such event. The client asks the server for the current one.</summary>
public sealed partial class WPDLuckyBagEvent : WPDPacketData
{
    public int eventId;
    public string startTime;
    public string endTime;
    public string rewardEndTime;
    public int buffDuration;
    public int luckyBagItemId;
    public string imageFileName;
}

public sealed partial class WPDLuckyBagEventRewardEntry : WPDPacketData
{
    public int eventId;
    public int entryId;
    public int requiredLuckyBagCount;
    public int type;
    public int itemId;
    public int itemCount;
    public int exchangeableCount;
    public int serverExchangeableCount;
}
