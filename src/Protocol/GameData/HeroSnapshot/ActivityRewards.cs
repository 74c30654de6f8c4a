namespace Zererizoz.Protocol;

public sealed partial class WPDDailyActiveEntry : WPDPacketData
{
    public int entryId;
    public string name;
    public string nameKey;
    public int objectType;
    public int objectValue;
    public int objectCount;
    public int activePoint;
    public int currentObjectCount;
}

public sealed partial class WPDDailyActiveReward : WPDPacketData
{
    public int rewardNo;
    public int activePoint;
    public int ownGold;
    public int magicPowder;
    public int vipPoint;
    public int receivedRewardNo;
    public string date;
}

public sealed partial class WPDDailyActiveRewardItem : WPDPacketData
{
    public int rewardNo;
    public int itemId;
    public int count;
}

public sealed partial class WPDHeroLevelReward : WPDPacketData
{
    public int rewardNo;
    public int heroLevel;
    public int ownGold;
    public int magicPowder;
    public int receivedRewardNo;
}

public sealed partial class WPDHeroLevelRewardItem : WPDPacketData
{
    public int rewardNo;
    public int itemId;
    public int count;
}
