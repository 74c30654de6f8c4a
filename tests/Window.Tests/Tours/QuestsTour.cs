/*
 * Covers the quest window and the advanced classes, each in its own test and language run.
 * Progress is written into the hero before the tour starts, and deeds for the pass are reported
 * once it runs, so that rewards can be taken without playing for them. The first test goes through
 * the four tabs by number, from the story to the pass. The second marks the class quests as
 * cleared halfway, since the choice of a class comes after them.
 */
using Zererizoz.Client;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;

namespace Zererizoz.WindowTests;

public sealed class QuestsTour
{
    const string Window = "PanelPopupQuest/PopupBackground/", Rewards = "PanelPopupQuest/PanelPopupDeduzPassReward/PopupBackground/",
        Advance = "PanelPopupAdvanceQuest/";

    [Theory, InBothLanguages]
    public void A_veteran_reads_his_quests_finishes_a_hunt_and_takes_a_reward_of_the_pass(string language)
    {
        using var tour = new Tour(language, (realm, hero) =>
        {
            (hero.Self.vipLevel, hero.Of<StoryProgress>().QuestId) = (4, Quests.Story.Length);
            // Kills are written straight into the current rounds, 10 for the daily hunt and 13 for
            // the suppression, so no monster has to be fought.
            var hunts = DailyHunts.DayOf(realm, hero);
            (hunts.Daily.currentRound.no, hunts.Daily.currentRound.monsterKillCount, hunts.Daily.currentRound.starGrade) = (4, 10, 3);
            (hunts.Suppression.currentRound.no, hunts.Suppression.currentRound.monsterKillCount) = (7, 13);
        });
        tour.Saved.Did(new Deed.Spent(Currency.Gold, 0) { Count = 500_000 });
        tour.Saved.Did(new Deed.Slew(0, false) { Count = 130 });
        tour.Open("Quests");
        tour.Look("quests-story");
        tour.Tap(Window + "Displays/Display0/ImageCenterBg/ButtonBeforePage");
        tour.Tap(Window + "Displays/Display0/ImageCenterBg/ButtonChapterComplete");
        tour.Look("quests-chapter-buff");
        tour.Tap("PopupChapterBuff/PopupBackground/ButtonClose");
        tour.Tap(Window + "Toggles/Toggle1");
        tour.Look("quests-daily");
        tour.Tap(Window + "Displays/Display1/ImageRightBottomBg/ImageCompensations/ButtonNormal");
        // Taking the reward changes the page over some seconds, so the picture of the next hunt
        // waits for six.
        tour.Look("quests-daily-next", after: 6);
        tour.Visit(Window + "Displays/Display1/ImageCenterBg/ImageAllCompleteBg/ButtonAllComplete", "quests-daily-at-once");
        tour.Tap("PopupAllComplete/PopupBackground/ButtonOk");
        tour.Look("quests-daily-done", after: 6);
        tour.Tap(Window + "Toggles/Toggle2");
        tour.Look("quests-suppression");

        tour.Tap(Window + "Toggles/Toggle3");
        tour.Tap(Window + "Displays/Display3/ImageCenterBg/ImageCompleteDisplay/ButtonReceiveReward");
        // The week's points are collected before the reward is asked for, with a short wait so
        // that they are in.
        tour.Tap(Rewards + "PanelWeekList/ButtonReceivePointAll");
        tour.Wait(0.2f);
        tour.Tap(Rewards + "PanelReceiveReward/Button");
        tour.Look("pass-missions", after: 3);
        tour.Tap(Rewards + "ButtonClose");
        tour.Look("pass");
        tour.Tap(Window + "Displays/Display3/ImageCenterBg/ButtonDescription");
        tour.Look("pass-description");
    }

    [Theory, InBothLanguages]
    public void A_veteran_looks_at_the_advanced_classes(string language)
    {
        // Entry 1 of Clears becomes 3 and entry 2 becomes 2, which leaves the quests under way
        // when the window opens.
        using var tour = new Tour(language, (_, hero) => (hero.Of<AdvanceQuests>().Clears[1], hero.Of<AdvanceQuests>().Clears[2]) = (3, 2));
        tour.Open("AdvanceQuest");
        tour.Look("advance-quests");
        tour.Tap(Advance + "Popup/ButtonSelect");
        tour.Look("advance-class");
        tour.Tap(Advance + "PanelAdvanceInfo/Popup/ButtonQuest");
        // The quests are cleared in the client's own list instead of being played, and this has to
        // happen before ButtonChoose is tapped.
        foreach (var quest in Config.HeroAdvanceQuestList) quest.Status = AdvanceQuestState.Cleared;
        tour.Tap(Advance + "Popup/ButtonChoose");
        tour.Tap(Advance + "PanelAdvanceSelect/Popup/JobList/Toggle1");
        tour.Look("advance-choice");
    }
}
