namespace Zererizoz.Protocol;

public sealed partial class WPDContinuationLoginRewardItem : WPDPacketData
{
    public int loginCount;
    public int rewardNo;
    public int itemId;
    public int count;
    public int receivedRewardNo;
    public string date;
}

public sealed partial class WPDAccumulateLoginReward : WPDPacketData
{
    public int loginCount;
    public int magicPowder;
    public int receivedLoginCount;
}

public sealed partial class WPDAccumulateLoginRewardItem : WPDPacketData
{
    public int loginCount;
    public int rewardNo;
    public int type;
    public int heroId;
    public int gearId;
    public int gearGrade;
    public int itemId;
    public int itemCount;
}

public sealed partial class WPDDailyAccessReward : WPDPacketData
{
    public int rewardNo;
    public int accessTime;
    public int itemId;
    public int count;
    public int receivedRewardNo;
    public string date;
}
