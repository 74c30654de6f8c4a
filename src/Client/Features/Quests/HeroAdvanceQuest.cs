namespace Zererizoz.Client;

/// <summary>A task on the way to the next class: clear a dungeon several times.</summary>
public partial class HeroAdvanceQuest(WPDHeroAdvanceQuest row) : IRecord
{
    public const int Taken = 1, Cleared = 2;

    public int AdvanceQuestId { get; } = row.advanceQuestId;
    public string NameKey { get; } = row.nameKey; // with {0} for the difficulty
    public string TargetGuideKey { get; } = row.targetGuideKey;
    public int MoneyType { get; } = row.moneyType; // what taking it costs: 1 diamonds, 2 gold, 3 magic powder, 4 star essence, 5 hearts, 6 bead powder
    public int MoneyCount { get; } = row.moneyCount;
    public int StoryDungeonId { get; } = row.storyDungeonId;
    public int DungeonDifficulty { get; } = row.dungeonDifficulty;
    public int TargetCount { get; } = row.targetCount;
    public int ClearCount { get; set; } // the selected hero's
    public int Status { get; set; } // 0 until it is taken
    public bool IsCleared => Status == Cleared;
    int IRecord.Id => AdvanceQuestId;
}

public partial class Character
{
    /// <summary>The hero can advance once all of the quests are cleared.</summary>
    public void UpdateCompleteAdvanceQuest()
    {
        if (Config.HeroAdvanceQuestList.Count > 0) CompleteAdvanceQuest = Config.HeroAdvanceQuestList.All(quest => quest.IsCleared);
    }
}
