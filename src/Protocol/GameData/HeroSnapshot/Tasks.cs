/*
 * Holds the tasks, what they give, and the times when menus opened. A WPDTaskEntry is the centre:
 * the reward classes refer to it by entryId. Two of them also depend on the hero, one by tradition
 * step and one by main chapter, while reward items depend on the task alone.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDTaskEntry : WPDPacketData
{
    public int entryId;
    public string name;
    public string nameKey;
    public int rewardDiv1;
    public int rewardDiv2;
    public int rewardDiv3;
    public bool isLastTask;
    public int lastTaskRewardType;
    public int receivedEntryId;
    public string date;
    public int activationNo;
}

/// <summary>What a task gives to a hero of one tradition step.</summary>
public sealed partial class WPDTaskTraditionReward : WPDPacketData
{
    public int entryId;
    /// <summary>
    /// Part of the key: one entryId may come back for several steps, so match both.
    /// </summary>
    public int tradition;
    public int exp;
    public int ownGold;
    public int ownDia;
    public int famePoint;
    public int achievePoint;
    public int beadPowder;
    public int magicPowder;
    public int starEssence; // with a c, here only
    public int totalGoldPerCount;
    public int unOwnDiaPerCount;
}

public sealed partial class WPDTaskMainChapterReward : WPDPacketData
{
    public int entryId;
    /// <summary>
    /// Part of the key, together with entryId.
    /// </summary>
    public int mainChapterId;
    public int exp;
    public int ownGold;
    public int ownDia;
    public int totalGoldPerCount;
    public int unOwnDiaPerCount;
}

public sealed partial class WPDTaskRewardItem : WPDPacketData
{
    /// <summary>
    /// May repeat, with one row for each item given.
    /// </summary>
    public int entryId;
    public int itemId;
    public int count;
}

/// <summary>When a menu opened for the hero.</summary>
public sealed partial class WPDAccountHeroMenuActivation : WPDPacketData
{
    public int activationNo;
    public string openTime; // "yyyy-MM-dd HH:mm:ss zzz"
}
