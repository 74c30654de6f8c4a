namespace Zererizoz.Protocol;

/// <summary>A chapter of the main quest, with the buff that it leaves.</summary>
public sealed partial class WPDMainChapter : WPDPacketData
{
    public int chapterId;
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public string buffName;
    public string buffNameKey;
    public int mainQuestCount;
}

public sealed partial class WPDMainChapterBuff : WPDPacketData
{
    public int chapterId;
    public int attrId;
    public double value;
}

public sealed partial class WPDDailyQuestReward : WPDPacketData
{
    public int rewardId;
    public int exp;
}

public sealed partial class WPDDailyQuestRewardItem : WPDPacketData
{
    public int rewardItemGroupId; // the hero gets all items of the group
    public int itemId;
    public int count;
}

public sealed partial class WPDDailyQuestRoundReward : WPDPacketData
{
    public int rewardId;
    public int exp;
    public int starEssense;
}

public sealed partial class WPDDailyQuestRoundRewardItem : WPDPacketData
{
    public int rewardItemGroupId; // the hero gets all items of the group
    public int itemId;
    public int count;
}

public sealed partial class WPDSuppressionQuestRoundReward : WPDPacketData
{
    public int rewardId;
    public int exp;
    public int ownDia;
}

public sealed partial class WPDMainQuestAdjustToken : WPDPacketData
{
    public int mainQuestId;
    public string token;
}
