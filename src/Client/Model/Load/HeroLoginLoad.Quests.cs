namespace Zererizoz.Client;

// Quests of the day, quests on the way to the next class, and trophies.
partial class HeroLoginLoad
{
    void LoadAdvanceQuests()
    {
        foreach (var row in login.advanceQuest ?? [])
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
        hero.CompleteAchieveTrophyId = ActivateSwitches(hero.ActivateAchieveTrophy, config.AchieveTrophyList) ?? hero.CompleteAchieveTrophyId;
        hero.CompleteFameTrophyId = ActivateSwitches(hero.ActivateFameTrophy, config.FameTrophyList) ?? hero.CompleteFameTrophyId;
        OpenNextTrophy(hero.ActivateAchieveTrophy, config.AchieveTrophyList, hero.AchieveId);
        OpenNextTrophy(hero.ActivateFameTrophy, config.FameTrophyList, hero.FameId);
    }

    /// <returns>the last trophy that is finished, or none.</returns>
    static int? ActivateSwitches(List<ActivateTrophy> reached, Table<Trophy> trophies)
    {
        int? finished = null;
        foreach (var place in reached)
        {
            if (trophies.Find(place.TrophyId) is not { } trophy) continue;
            bool isFull = IsFull(trophy, place);
            if (isFull && trophy.TrophySwitchList.Count == place.SwitchId) finished = trophy.TrophyId;
            foreach (var full in trophy.TrophySwitchList.Take(isFull ? place.SwitchId : place.SwitchId - 1)) full.IsActive = true;
        }
        return finished;
    }

    /// <summary>After a whole trophy, the next one begins if the hero has the title for it.</summary>
    static void OpenNextTrophy(List<ActivateTrophy> reached, Table<Trophy> trophies, int titleId)
    {
        const int lastSwitch = 6;
        if (reached.Count == 0 || reached.Count >= trophies.Count) return;
        var last = reached[^1];
        if (trophies.Find(last.TrophyId) is not { } trophy || trophies.Find(last.TrophyId + 1) is not { } next) return;
        if (last.SwitchId == lastSwitch && IsFull(trophy, last) && titleId >= next.RequiredTitleId) reached.Add(new(next.TrophyId, 1, 0));
    }

    static bool IsFull(Trophy trophy, ActivateTrophy place) =>
        trophy.TrophySwitchList.Find(static entry => entry.SwitchId, place.SwitchId)?.SwitchEntryList.Count == place.EntryId;
}
