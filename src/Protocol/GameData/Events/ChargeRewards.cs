namespace Zererizoz.Protocol;

/// <summary>A bonus for charging on so many days in a row.</summary>
public sealed partial class WPDContinuationChargeEntry : WPDPacketData
{
    public int entryId;
    public int dayCount;
}

public sealed partial class WPDContinuationChargeEntryReward : WPDPacketData
{
    public int entryId;
    public int rewardNo;
    public int itemId;
    public int count;
}

/// <summary>A bonus for dia charged within a day.</summary>
public sealed partial class WPDDailyChargeEntry : WPDPacketData
{
    public int entryId;
    public int chargeDia;
}

public sealed partial class WPDDailyChargeEntryReward : WPDPacketData
{
    public int entryId;
    public int rewardNo;
    public int itemId;
    public int count;
}

/// <summary>A bonus for dia charged in all.</summary>
public sealed partial class WPDAccumulateChargeEntry : WPDPacketData
{
    public int entryId;
    public int chargeDia;
}

public sealed partial class WPDAccumulateChargeEntryReward : WPDPacketData
{
    public int entryId;
    public int rewardNo;
    public int itemId;
    public int count;
}

/// <summary>A bonus for dia spent in all.</summary>
public sealed partial class WPDAccumulateConsumeEntry : WPDPacketData
{
    public int entryId;
    public int consumeDia;
}

public sealed partial class WPDAccumulateConsumeEntryReward : WPDPacketData
{
    public int entryId;
    public int rewardNo;
    public int itemId;
    public int count;
}
