namespace Zererizoz.Client;

/// <summary>The hero's hunt of the day, round by round.</summary>
public partial class DailyQuest(PDAccountHeroDailyQuest quest)
{
    public int ChapterId { get; } = quest.chapterId;
    public bool Completed { get; set; } = quest.completed;
    public int RewardId { get; } = quest.rewardId; // for the whole day
    public int RewardItemGroupId { get; } = quest.rewardItemGroupId;

    /// <summary>Null once all rounds are done.</summary>
    public DailyQuestRound CurrentRound { get; set; } = quest.currentRound is { } round ? new(round) : null;
}

public partial class DailyQuestRound(PDAccountHeroDailyQuestRound round)
    : HuntingRound(round.no, round.monsterId, round.monsterCount, round.monsterKillCount, round.rewardId)
{
    public int RewardItemGroupId { get; } = round.rewardItemGroupId;
    public int StarGrade { get; } = round.starGrade; // of five
    public bool IsStarGradeUp { get; set; } = round.isStarGradeUp; // raised to the best
}

/// <summary>The hero's second hunt of the day.</summary>
public partial class SuppressionQuest(PDAccountHeroSuppressionQuest quest)
{
    public int ChapterId { get; } = quest.chapterId;
    public bool Completed { get; set; } = quest.completed;

    /// <inheritdoc cref="DailyQuest.CurrentRound"/>
    public SuppressionQuestRound CurrentRound { get; set; } = quest.currentRound is { } round ? new(round) : null;
}

public partial class SuppressionQuestRound(PDAccountHeroSuppressionQuestRound round)
    : HuntingRound(round.no, round.monsterId, round.monsterCount, round.monsterKillCount, round.rewardId);

public abstract class HuntingRound(int no, int monsterId, int monsterCount, int monsterKillCount, int rewardId)
{
    public int No { get; } = no; // from 1
    public int MonsterId { get; } = monsterId;
    public int MonsterCount { get; } = monsterCount; // to be killed
    public int MonsterKillCount { get; set; } = monsterKillCount;
    public int RewardId { get; } = rewardId;
    public bool IsDone => MonsterKillCount >= MonsterCount;

    /// <returns>whether this kill was the last one.</returns>
    public bool AddKill(int monsterId) => monsterId == MonsterId && MonsterKillCount < MonsterCount && ++MonsterKillCount == MonsterCount;
}
