namespace Zererizoz.Client;

/// <summary>A task on the way to the next class: clear a dungeon several times.</summary>
public partial class HeroAdvanceQuest(WPDHeroAdvanceQuest row) : IRecord
{
    static readonly Money[] Moneys = [Money.TotalDia, Money.TotalGold, Money.MagicPowder, Money.StarEssence, Money.Heart, Money.BeadPowder];

    public int AdvanceQuestId { get; } = row.advanceQuestId;
    public string NameKey { get; } = row.nameKey; // with {0} for the difficulty
    public string TargetGuideKey { get; } = row.targetGuideKey;
    public int MoneyType { get; } = row.moneyType; // what taking it is paid with, from 1
    public int MoneyCount { get; } = row.moneyCount;
    public int StoryDungeonId { get; } = row.storyDungeonId;
    public int DungeonDifficulty { get; } = row.dungeonDifficulty;
    public int TargetCount { get; } = row.targetCount;
    public int ClearCount { get; set; } // the selected hero's
    public int Status { get; set; } // 0 until it is taken
    public bool IsCleared => Status == AdvanceQuestState.Cleared;
    int IRecord.Id => AdvanceQuestId;

    /// <summary>Null for a quest that costs nothing.</summary>
    public Cost? Cost => MoneyType >= 1 && MoneyType <= Moneys.Length ? new(Moneys[MoneyType - 1], MoneyCount) : null;

    /// <summary>Null if no continent has it.</summary>
    public StoryDungeon Dungeon => Config.ContinentList.SelectMany(land => land.StoryDungeonList).FirstOrDefault(row => row.StoryDungeonId == StoryDungeonId);
}

public partial class Character
{
    /// <summary>The hero can advance once all of the quests are cleared.</summary>
    public void UpdateCompleteAdvanceQuest()
    {
        if (Config.HeroAdvanceQuestList.Count > 0) CompleteAdvanceQuest = Config.HeroAdvanceQuestList.All(quest => quest.IsCleared);
    }
}
