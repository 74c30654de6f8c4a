namespace Zererizoz.Protocol;

/// <summary>Rewards for VIP points collected while it lasts.</summary>
public sealed partial class WPDVipPointEvent : WPDPacketData
{
    public int eventId;
    public string startTime;
    public string endTime;
    public string rewardEndTime; // listed until then
}

public sealed partial class WPDVipPointEventEntry : WPDPacketData
{
    public int eventId;
    public int entryId;
    public int requiredVipPoint;
}

public sealed partial class WPDVipPointEventEntryReward : WPDPacketData
{
    public int eventId;
    public int entryId;
    public int rewardNo;
    public int itemId;
    public int itemCount;
    public bool itemOwned;
}
