namespace Zererizoz.Client;

/// <summary>The day may change on the server while the hero plays.</summary>
public sealed class DayChange
{
    /// <summary>Whether the day may change now: it does so only once between one noon and the next.</summary>
    bool m_bFlag = true;

    public void BeginDay()
    {
        var constants = Config.GameConfig;
        var now = constants.GetCurrentServerTime();
        if (m_bFlag && (now.TimeOfDay == TimeSpan.Zero || now.Date > constants.GetPreviousServerTime().Date))
        {
            constants.UpdatePreviousServerTime();
            UpdateLastData(now);
            m_bFlag = false;
        }
        if (now.Hour == 12) m_bFlag = true;
    }

    /// <summary>A new day begins on the server: everything can be done again, and what was left undone counts as yesterday's.</summary>
    void UpdateLastData(DateTime dateTime)
    {
        var hero = Hero;
        if (hero.Date.Date != dateTime.Date)
        {
            (hero.DailyQuestOfLastDate, hero.DailyQuest) = (hero.DailyQuest, null);
            (hero.SuppressionQuestOfLastDate, hero.SuppressionQuest) = (hero.SuppressionQuest, null);
            hero.CheerAccountHeroList.Clear();
        }
        foreach (var mode in Config.PlayModes) mode.EndDay();
        Config.ResetDungeonCounts();
        hero.PossiblePraise = hero.PossibleGuildBattlefieldStatuePraise = true;

        Ui.UpdateDailyQuest();
        Ui.UpdateSupressionQuest();
        Ui.UpdateDungeonNotice();
        Ui.UpdateTrainingNotice();
        ResetRewardList();
        hero.DailyAccumulateChargeDia = 0;
        Ui.UpdateAssignmentButton();
        Ui.NoticeActiveReward();
        Ui.RewardMarks.NoticeLoginReward();
        Ui.RewardMarks.NoticeLevelReward();
        Ui.RewardMarks.NoticeDailyAccessReward();
        Ui.RewardMarks.CheckEventNotice();
        Ui.InitRewardDisplay();
        Ui.UpdateTogglesMark();
        Ui.UpdateAssignSet(false);
    }

    static void ResetRewardList()
    {
        foreach (var task in Config.TaskEntryList) task.Reset();
        foreach (var entry in Config.DailyActiveEntryList) entry.CurrentObjectCount = 0;
        foreach (var reward in Config.DailyActiveRewardList) reward.ReceivedRewardNo = 0;
        foreach (var item in Config.ContinuationLoginRewardItemList) item.UpdateReceivedRewardNo(0);
        foreach (var reward in Config.DailyAccessRewardList) reward.ReceivedRewardNo = 0;
        (Hero.dailyMonsterKillCount, Hero.LoginTime, Hero.StartCharacterLoginTime) = (0, 0, ServerNow);
        Hero.ConLoginCount++;
        Hero.AccLoginCount++;
        foreach (var step in Config.DailyChargeEntryList) step.IsRewarded = false;
        foreach (var step in Config.ContinuationChargeEntryList) step.IsRewarded = false;
    }
}
