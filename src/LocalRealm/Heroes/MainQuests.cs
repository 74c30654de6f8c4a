using Zererizoz.Protocol;

namespace Zererizoz.LocalRealm;

/// <summary>How far a hero is in the story.</summary>
sealed class StoryProgress
{
    public int QuestId { get; set; } = 1;
    public int Count { get; set; }
    public bool ObjectiveCompleted { get; set; }
}

/// <summary>The main quest that a hero is on.</summary>
sealed class MainQuests : Feature
{
    public override void Describe(Hero hero, WPDAccountHeroInfo snapshot)
    {
        var progress = hero.Of<StoryProgress>();
        var (chapter, completed) = Quests.ChapterBefore(progress.QuestId);
        snapshot.mainQuestComplete = new() { chapterId = chapter, mainQuestCompletedCount = completed };
        snapshot.mainQuest = Quests.Begin(progress.QuestId);
        if (snapshot.mainQuest == null) return;
        snapshot.mainQuest.objectiveCompleted = progress.ObjectiveCompleted;
        if (snapshot.mainQuest.itemCount > 0) snapshot.mainQuest.holdItemCount = progress.Count;
        else snapshot.mainQuest.monsterKilledCount = progress.Count;
        snapshot.mainQuestDialogues = Quests.Dialogues(progress.QuestId);
        snapshot.mainQuestRewards = Quests.Rewards(progress.QuestId);
        snapshot.gearInstances = Quests.GearInstances(progress.QuestId);
    }
}
