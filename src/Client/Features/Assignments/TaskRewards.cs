namespace Zererizoz.Client;

/// <summary>An amount of one of the things that tasks pay.</summary>
/// <param name="ItemId">0 unless it is an item.</param>
public sealed record TaskReward(RewardType Kind, long Amount, int ItemId = 0)
{
    public void ShowIn(ThingCell cell)
    {
        Money? money = Kind switch
        {
            RewardType.DIA => Money.OwnDia, RewardType.GOLD => Money.OwnGold, RewardType.ACHIEVEMENT => Money.AchievePoint, RewardType.FAME => Money.FamePoint,
            RewardType.BEAD => Money.BeadPowder, RewardType.ESSENCE => Money.StarEssence, RewardType.MAGICPOWDER => Money.MagicPowder,
            _ => null,
        };
        if (ItemId != 0) cell.ShowItem(ItemId, (int)Amount);
        else if (money != null) cell.ShowMoney(money.Value, Amount);
        else cell.ShowExperience(Amount);
    }
}

// What one run of a task is worth to the selected hero.
public partial class TaskEntry
{
    public TaskTraditionReward OfTradition => TaskTraditionRewardList.Find(reward => reward.Tradition == Hero.Tradition);

    public TaskMainChapterReward OfChapter =>
        TaskMainChapterRewardList.Find(reward => reward.MainChapterId == (Hero.MainQuest?.ChapterId ?? Hero.LastCompletedMainChapterId));

    /// <summary>Tasks that pay in items aren't bought back.</summary>
    public bool CanBeBoughtBack => IsLastTask && LastTaskRewardType is AssignmentPay.ByTradition or AssignmentPay.ByChapter;

    public RewardType[] Kinds => [.. ((int[])[RewardDiv1, RewardDiv2, RewardDiv3]).Where(kind => kind != 0).Select(kind => (RewardType)kind)];

    /// <summary>The kinds that the task is known for, as far as it pays them to this hero.</summary>
    public IEnumerable<TaskReward> Advertised => LastTaskRewardType is AssignmentPay.ByTradition or AssignmentPay.ByChapter
        ? Kinds.Select(RewardOf).Where(reward => reward is { Amount: > 0 })
        : TaskRewardItemList.Select(item => new TaskReward(RewardType.EQUIPMENT, item.Count, item.ItemId));

    /// <returns>null for a kind of which it pays him nothing.</returns>
    TaskReward RewardOf(RewardType kind) => kind switch
    {
        RewardType.MATERIAL when LastTaskRewardType == AssignmentPay.ByTradition => new(kind, 1, Items.Orichalcum),
        RewardType.ORICALCUM => ItemOf(kind, Items.Orichalcum),
        RewardType.ORB => ItemOf(kind, Items.MarblePiece),
        _ => PerRun.FirstOrDefault(reward => reward.Kind == kind),
    };

    TaskReward ItemOf(RewardType kind, int itemId) => new(kind, TaskRewardItemList.Find(item => item.ItemId == itemId)?.Count ?? 0, itemId);

    public IEnumerable<TaskReward> PerRun =>
        (LastTaskRewardType == AssignmentPay.ByTradition ? RewardsOf(OfTradition) : RewardsOf(OfChapter)).Where(reward => reward.Amount > 0);

    /// <summary>A run that is bought back pays and costs by both records, but never the tradition's diamonds.</summary>
    public IEnumerable<TaskReward> PerBoughtRun => RewardsOf(OfTradition).Where(reward => reward.Kind != RewardType.DIA).OrderBy(PlaceInTotals)
        .Concat(RewardsOf(OfChapter).OrderBy(PlaceInTotals)).Where(reward => reward.Amount > 0);

    static int PlaceInTotals(TaskReward reward) => Array.IndexOf(
        [
            RewardType.GOLD, RewardType.DIA, RewardType.ACHIEVEMENT, RewardType.FAME, RewardType.EXP, RewardType.BEAD, RewardType.ESSENCE,
            RewardType.MAGICPOWDER,
        ], reward.Kind);

    public long PricePerRun(bool isInGold) => isInGold
        ? (long)(OfTradition?.TotalGoldPerCount ?? 0) + (OfChapter?.TotalGoldPerCount ?? 0)
        : (long)(OfTradition?.UnOwnDiaPerCount ?? 0) + (OfChapter?.UnOwnDiaPerCount ?? 0);

    static TaskReward[] RewardsOf(TaskTraditionReward run) => run == null ? [] :
    [
        new(RewardType.EXP, run.Exp), new(RewardType.GOLD, run.OwnGold), new(RewardType.ACHIEVEMENT, run.AchievePoint), new(RewardType.FAME, run.FamePoint),
        new(RewardType.BEAD, run.BeadPowder), new(RewardType.DIA, run.OwnDia), new(RewardType.ESSENCE, run.StarEssence),
        new(RewardType.MAGICPOWDER, run.MagicPowder),
    ];

    static TaskReward[] RewardsOf(TaskMainChapterReward run) =>
        run == null ? [] : [new(RewardType.EXP, run.Exp), new(RewardType.DIA, run.OwnDia), new(RewardType.GOLD, run.OwnGold)];
}
