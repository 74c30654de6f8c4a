namespace Zererizoz.Protocol;

/// <summary>Left out while there is no such event.</summary>
public sealed partial class WPDDungeonKingEvent : WPDPacketData
{
    public string startTime;
    public string endTime;
}

/// <summary>A reward for clearing dungeons so many times.</summary>
public sealed partial class WPDDungeonKingEventEntry : WPDPacketData
{
    public int entryId;
    public int requiredClearCount;
    public int itemId;
    public int itemCount;
}

public sealed partial class WPDDungeonKingEventWinnerReward : WPDPacketData
{
    public int rewardNo;
    public int itemId;
    public int count;
    public bool owned;
}
