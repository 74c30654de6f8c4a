namespace Zererizoz.Client;

// Quests of the day, quests on the way to the next class, and trophies.
partial class HeroLoginLoad
{
    void LoadAdvanceQuests()
    {
        foreach (var row in login.advanceQuest)
            if (config.HeroAdvanceQuestList.Find(row.advanceQuestId) is { } quest) (quest.Status, quest.ClearCount) = (row.status, row.targetCount);
        hero.UpdateCompleteAdvanceQuest();
    }

    void LoadDailyQuests()
    {
        hero.DailyQuest = login.dailyQuest is { } daily ? new(daily) : null;
        hero.DailyQuestOfLastDate = login.dailyQuestOfLastDate is { } lastDaily ? new(lastDaily) : null;
        hero.SuppressionQuest = login.suppressionQuest is { } suppression ? new(suppression) : null;
        hero.SuppressionQuestOfLastDate = login.suppressionQuestOfLastDate is { } lastSuppression ? new(lastSuppression) : null;
    }

    void LoadTrophies()
    {
        hero.ActivateAchieveTrophy =
            [.. from row in login.achieveTrophies select new ActivateTrophy(row.trophyId, row.trophySwitchId, row.trophySwitchEntryId)];
        hero.ActivateFameTrophy =
            [.. from row in login.fameTrophies select new ActivateTrophy(row.trophyId, row.trophySwitchId, row.trophySwitchEntryId)];
        new AchieveTrophies(hero).Reckon();
        hero.FameTrophies.Reckon();
    }
}
