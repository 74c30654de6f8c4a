/*
 * Turns the rows of the loaded game data into the quest lists of the config: chapters with their
 * buffs, rewards, tokens and advance quests. Each method replaces its lists with newly built ones.
 */
namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadChapters()
    {
        config.ChapterList = Build(data.mainChapters, row => new Chapter(row));
        // Needs the chapter list from the line above: each buff row is matched by its chapterId
        // and added to that chapter's own list.
        Attach(data.mainChapterBuffs, row => row.chapterId, config.ChapterList, (chapter, row) => chapter.ChapterBuffList.Add(new(row)));
    }

    void LoadQuestRewards()
    {
        config.DailyQuestRewardList = Build(data.dailyQuestRewards, row => new DailyQuestReward(row));
        config.DailyQuestRewardItemList = Build(data.dailyQuestRewardItems, row => new DailyQuestRewardItem(row));
        config.DailyQuestRoundRewardList = Build(data.dailyQuestRoundRewards, row => new DailyQuestRoundReward(row));
        config.DailyQuestRoundRewardItemList = Build(data.dailyQuestRoundRewardItems, row => new DailyQuestRoundRewardItem(row));
        config.SuppressionQuestRoundRewardList = Build(data.suppressionQuestRoundRewards, row => new SuppressionQuestRoundReward(row));
    }

    void LoadQuestTokens() => config.MainQuestAdjustTokenList = Build(data.mainQuestAdjustTokens, row => new MainQuestAdjustToken(row));

    void LoadAdvanceQuests() => config.HeroAdvanceQuestList = Build(data.heroAdvanceQuests, row => new HeroAdvanceQuest(row));
}
