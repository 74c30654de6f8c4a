namespace Zererizoz.Client;

/// <summary>A daily activity of the selected hero. What was left undone yesterday can be bought back.</summary>
public partial class TaskEntry(WPDTaskEntry row) : IRecord
{
    public int EntryId { get; } = row.entryId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public bool IsLastTask { get; } = row.isLastTask; // yesterday's can be bought back
    public int LastTaskRewardType { get; } = row.lastTaskRewardType; // an AssignmentPay
    public int RewardDiv1 { get; } = row.rewardDiv1; // kinds of its rewards, to filter by
    public int RewardDiv2 { get; } = row.rewardDiv2;
    public int RewardDiv3 { get; } = row.rewardDiv3;
    public int ReceivedEntryId { get; set; } = row.receivedEntryId; // 1 once yesterday's was bought back
    public string Date { get; set; } = row.date;
    public int ActivationNo { get; } = row.activationNo; // the menu that opens the activity
    public DateTime? OpenDate { get; set; } // when that menu was opened
    public List<TaskTraditionReward> TaskTraditionRewardList { get; } = [];
    public List<TaskMainChapterReward> TaskMainChapterRewardList { get; } = [];
    public List<TaskRewardItem> TaskRewardItemList { get; } = [];

    /// <summary>A new day begins.</summary>
    public void Reset()
    {
        ReceivedEntryId = 0;
        Date = ServerNow.ToString("yyyy-MM-dd");
    }

    int IRecord.Id => EntryId;
}

/// <summary>What one time pays to heroes of a tradition, and what buying it back costs.</summary>
public partial class TaskTraditionReward(WPDTaskTraditionReward row)
{
    public int EntryId { get; } = row.entryId;
    public int Tradition { get; } = row.tradition;
    public int Exp { get; } = row.exp;
    public int OwnGold { get; } = row.ownGold;
    public int OwnDia { get; } = row.ownDia;
    public int FamePoint { get; } = row.famePoint;
    public int AchievePoint { get; } = row.achievePoint;
    public int BeadPowder { get; } = row.beadPowder;
    public int MagicPowder { get; } = row.magicPowder;
    public int StarEssence { get; } = row.starEssence;
    public int TotalGoldPerCount { get; } = row.totalGoldPerCount; // the price, in gold
    public int UnOwnDiaPerCount { get; } = row.unOwnDiaPerCount; // or diamonds
}

/// <summary>The same for heroes in a main chapter.</summary>
public partial class TaskMainChapterReward(WPDTaskMainChapterReward row)
{
    public int EntryId { get; } = row.entryId;
    public int MainChapterId { get; } = row.mainChapterId;
    public int Exp { get; } = row.exp;
    public int OwnGold { get; } = row.ownGold;
    public int OwnDia { get; } = row.ownDia;
    public int TotalGoldPerCount { get; } = row.totalGoldPerCount;
    public int UnOwnDiaPerCount { get; } = row.unOwnDiaPerCount;
}

public partial class TaskRewardItem(WPDTaskRewardItem row)
{
    public int EntryId { get; } = row.entryId;
    public int ItemId { get; } = row.itemId;
    public int Count { get; } = row.count;
}
