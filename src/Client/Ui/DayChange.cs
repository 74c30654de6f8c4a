namespace Zererizoz.Client;

/// <summary>
/// Decides that the server's day has changed, exactly once, whichever of the server's messages tells it first. The day that counts
/// is <see cref="Character.Date"/>: it comes with the hero's entry, and only this class moves it on.
/// </summary>
public sealed class DayChange
{
    /// <summary>Everything can be done again, and the server answers for the new day. Open windows that count by the day listen.</summary>
    public readonly Signal Begun = new();

    /// <summary>The game's clock may be a little ahead, and would then begin a day that the server doesn't know yet. So it only asks for the time.</summary>
    public void AskAtMidnight()
    {
        bool isPast = Hero.Date != default && ServerNow.Date > Hero.Date.Date;
        if (isPast && !GameUI.IsUnanswered(ClientCommandName.kCommand_GetTime)) Requests.SendGetTime();
    }

    /// <param name="time">of a message by the server's clock, or only its day. A server that tells none means this day.</param>
    /// <returns>whether it belongs to the day that counts now. A message from before midnight may come after it.</returns>
    public bool Hear(DateTime time)
    {
        if (time == default) return true;
        if (Hero.Date != default && time.Date > Hero.Date.Date) BeginDay(time.Date);
        KeepClockInDay();
        return time.Date == Hero.Date.Date;
    }

    /// <summary>A time that was long on its way would set the clock back before midnight.</summary>
    static void KeepClockInDay()
    {
        var (clock, midnight) = (Config.GameConfig, Hero.Date.Date);
        if (ServerNow < midnight) (clock.ServerTime, clock.RealtimeSinceStartup) = (midnight, Clock.RealNow);
    }

    /// <summary>What was left undone counts as yesterday's.</summary>
    void BeginDay(DateTime day)
    {
        if (day != Hero.Date.Date.AddDays(1)) Hero.ConLoginCount = 0; // the computer has slept for longer than a night
        Hero.Date = day;
        KeepClockInDay();
        (Hero.DailyQuestOfLastDate, Hero.DailyQuest) = (Hero.DailyQuest, null);
        (Hero.SuppressionQuestOfLastDate, Hero.SuppressionQuest) = (Hero.SuppressionQuest, null);
        Hero.AwaitsHunts = true;
        Hero.CheerAccountHeroList.Clear();
        foreach (var mode in Config.PlayModes) mode.EndDay();
        Config.ResetDungeonCounts();
        GameUIController.ForgetVideos();
        Hero.PossiblePraise = Hero.PossibleGuildBattlefieldStatuePraise = true;

        Ui.SubQuestLines.UpdateDailyQuest();
        Ui.SubQuestLines.UpdateSupressionQuest();
        Ui.MenuMarks.UpdateDungeonNotice();
        Ui.MenuMarks.UpdateTrainingNotice();
        Ui.NoticeAcquirableAchieve();
        Ui.MenuMarks.SetVisibleNewServerEventRewardable();
        ResetRewardList();
        Hero.DailyAccumulateChargeDia = 0;
        Ui.MenuMarks.UpdateAssignmentButton();
        Ui.RewardMarks.NoticeActiveReward();
        Ui.RewardMarks.NoticeLoginReward();
        Ui.RewardMarks.NoticeLevelReward();
        Ui.RewardMarks.WatchPlayTime();
        Ui.RewardMarks.CheckEventNotice();
        Ui.UpdateRewardPopup();
        Ui.MenuMarks.UpdateTogglesMark();
        Ui.AssignmentLine.UpdateAssignSet(false);
        Begun.Raise();
    }

    static void ResetRewardList()
    {
        foreach (var task in Config.TaskEntryList) task.Reset();
        foreach (var entry in Config.DailyActiveEntryList) entry.CurrentObjectCount = 0;
        foreach (var reward in Config.DailyActiveRewardList) reward.ReceivedRewardNo = 0;
        foreach (var item in Config.ContinuationLoginRewardItemList) item.UpdateReceivedRewardNo(0);
        foreach (var reward in Config.DailyAccessRewardList) reward.ReceivedRewardNo = 0;
        (Hero.dailyMonsterKillCount, Hero.LoginTime, Hero.StartCharacterLoginTime) = (0, 0, Hero.Date);
        Hero.ConLoginCount++;
        Hero.AccLoginCount++;
        foreach (var step in Config.DailyChargeEntryList) step.IsRewarded = false;
        foreach (var step in Config.ContinuationChargeEntryList) step.IsRewarded = false;
    }
}
