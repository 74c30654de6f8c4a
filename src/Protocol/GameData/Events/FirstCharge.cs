namespace Zererizoz.Protocol;

/// <summary>Left out while there is no such event.</summary>
public sealed partial class WPDFirstChargeEvent : WPDPacketData
{
    public string startTime;
    public string endTime;
}

public sealed partial class WPDFirstChargeEventReward : WPDPacketData
{
    public int rewardNo;
    public int type; // 1 an item, else a pet
    public int itemId;
    public int itemCount;
    public int petId;
    public int petInstanceId;
}
