/*
 * Takes over advance quests, daily and suppression quests and trophies from the login response
 * into Config and Hero, then has the dependent results reckoned anew.
 */
namespace Zererizoz.Client;

// Quests of the day, quests on the way to the next class, and trophies.
partial class HeroLoginLoad
{
    void LoadAdvanceQuests()
    {
        // The row's targetCount becomes the quest's ClearCount. A quest id missing from Config is
        // skipped.
        foreach (var row in login.advanceQuest)
            if (Config.HeroAdvanceQuestList.Find(row.advanceQuestId) is { } quest) (quest.Status, quest.ClearCount) = (row.status, row.targetCount);
        // Has to follow the loop, which sets the states of the quests.
        Hero.UpdateCompleteAdvanceQuest();
    }

    void LoadDailyQuests()
    {
        // An absent quest is written as null, which removes one left from before; the three below
        // do the same.
        Hero.DailyQuest = login.dailyQuest is { } daily ? new(daily) : null;
        Hero.DailyQuestOfLastDate = login.dailyQuestOfLastDate is { } lastDaily ? new(lastDaily) : null;
        Hero.SuppressionQuest = login.suppressionQuest is { } suppression ? new(suppression) : null;
        Hero.SuppressionQuestOfLastDate = login.suppressionQuestOfLastDate is { } lastSuppression ? new(lastSuppression) : null;
    }

    void LoadTrophies()
    {
        Hero.ActivateAchieveTrophy =
            [.. from row in login.achieveTrophies orderby row.trophyId select new ActivateTrophy(row.trophyId, row.trophySwitchId, row.trophySwitchEntryId)];
        Hero.ActivateFameTrophy =
            [.. from row in login.fameTrophies orderby row.trophyId select new ActivateTrophy(row.trophyId, row.trophySwitchId, row.trophySwitchEntryId)];
        // Both trophy lists are replaced before either reckoning starts.
        new AchieveTrophies(Hero).Reckon();
        Hero.FameTrophies.Reckon();
    }
}
