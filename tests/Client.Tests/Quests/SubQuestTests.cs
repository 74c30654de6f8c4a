using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>The lines below the main quest, and the marks that tell what the day has left.</summary>
public sealed class SubQuestTests
{
    const string Lines = "PanelQuest/ImageQuestScroll/List";
    const string Daily = $"{Lines}/ImageQuest0", Suppression = $"{Lines}/ImageQuest1", Assignment = $"{Lines}/ImageQuest2";

    static string Order => string.Concat(Hud(Lines).Children.Select(entry => entry.Name[^1]));

    static PlayedGame AfterTheStory()
    {
        var game = At(Quests.Story.Length + 1);
        Ui.SubQuestLines.UpdateSubQuest(canDaily: true, canSupress: true);
        return game;
    }

    static string Progress(string key, HuntingRound round) =>
        Say(key, Config.MonsterList.Find(round.MonsterId).Name, round.MonsterCount, round.MonsterKillCount, round.MonsterCount);

    [Fact]
    public void The_hunts_come_with_the_quest_that_opens_them()
    {
        using var game = At(Quests.QuestThatOpens(MenuActivation.kDailyQuestActivationNo), isMet: true);
        Assert.False(IsShown(Lines));
        game.HandIn();
        Ui.UpdateQuestPanel.Raise();
        Assert.True(IsShown(Suppression));
        Assert.Equal(Progress("A02_TXT_005", Own.SuppressionQuest.CurrentRound), TextOf($"{Suppression}/Text"));
    }

    [Fact]
    public void The_daily_quest_waits_to_be_taken_up_each_day_and_then_sends_the_hero_off()
    {
        using var game = AfterTheStory();
        Assert.Equal(Say("A02_TXT_118"), TextOf($"{Daily}/Text"));
        Press(Daily);
        Assert.Equal(Progress("A02_TXT_004", Own.DailyQuest.CurrentRound), TextOf($"{Lines}/ImageQuest3/Text"));
        Assert.False(Own.AutoDailyQuest);
        Press("PanelPopupQuest/PopupBackground/Displays/Display1/ImageRightBottomBg/ButtonMoveImmediately");
        game.Until(() => Own.AutoDailyQuest, seconds: 1);

        game.App.Preferences.Set($"DQDT:{Own.CharacterAccountId}", Config.GameConfig.GetCurrentServerTime().AddDays(-1).ToShortDateString());
        Ui.SubQuestLines.UpdateDailyQuest();
        Assert.Equal(Say("A02_TXT_118"), TextOf($"{Daily}/Text"));
    }

    [Fact]
    public void A_hunt_that_begins_is_the_one_in_view()
    {
        using var game = AfterTheStory();
        foreach (var (begin, second) in new[] { (Ui.SubQuestLines.DoQuest3, '1'), ((Action)Ui.SubQuestLines.TakeUpDailyQuest + Ui.SubQuestLines.DoQuest2, '0') })
        {
            begin();
            Assert.Equal(second, Order[1]);
        }
    }

    [Fact]
    public void A_hunt_that_begins_while_the_lines_still_turn_stays_in_view()
    {
        using var game = AfterTheStory();
        var list = Hud(Lines).Rectangle;
        Ui.SubQuestLines.DoQuest3();
        float inView = list.AnchoredPosition.X;
        Press("PanelQuest/Toggle");
        game.Seconds(0.3f);
        Ui.SubQuestLines.DoQuest3();
        game.Seconds(1);
        Assert.Equal(inView, list.AnchoredPosition.X);
    }

    [Fact]
    public void A_finished_round_asks_once_for_its_page()
    {
        using var game = AfterTheStory();
        foreach (var round in new HuntingRound[] { Own.DailyQuest.CurrentRound, Own.SuppressionQuest.CurrentRound })
            round.MonsterKillCount = round.MonsterCount;
        for (int i = 0; i < 2; i++)
        {
            Own.OpenDailyQuestPopupAuto = Own.OpenSupressionQuestPopupAuto = true;
            Ui.SubQuestLines.UpdateSupressionQuest();
            Ui.SubQuestLines.UpdateDailyQuest();
        }
        Assert.Equal((Say("A02_TXT_068"), Say("A02_TXT_069")), (TextOf($"{Daily}/Text"), TextOf($"{Suppression}/Text")));
        Ui.QuestPopupQueue.RemoveQuestPopup(GameUI.EnSubQuestType.Daily);
        Assert.Equal([GameUI.EnSubQuestType.Supression, GameUI.EnSubQuestType.Daily], Ui.QuestPopupQueue.SubQuests);
        Ui.SetPopupPage((int)GameUI.Popup.QuestDaily);
        Ui.QuestPopupQueue.RemoveQuestPopup(GameUI.EnSubQuestType.Daily);
        Assert.Equal([GameUI.EnSubQuestType.Supression], Ui.QuestPopupQueue.SubQuests);
    }

    [Theory]
    [InlineData(true, false, "501234")]
    [InlineData(false, true, "012345")]
    [InlineData(false, false, "123450")]
    public void The_second_page_is_a_hunt_under_way_or_else_the_day_s_contents(bool hasDaily, bool hasSuppression, string order)
    {
        using var game = AfterTheStory();
        if (!hasDaily) Own.DailyQuest.CurrentRound = null;
        if (!hasSuppression) Own.SuppressionQuest.CurrentRound = null;
        Ui.SubQuestLines.UpdateDailyQuest();
        Ui.SubQuestLines.UpdateSupressionQuest();
        Assert.Equal(order, Order);
    }

    [Fact]
    public void The_assignment_line_counts_what_is_left()
    {
        using var game = AfterTheStory();
        (int, string) Line(string key) => (Ui.AssignmentLine.GetCountAssign(key), TextOf($"{Assignment}/Text"));

        Config.ActualTraining.SetRemainTime(125.7f);
        Assert.Equal((2, Say("Q-LOG_DESC_0005", 2, 5)), Line("coral"));
        var trial = Config.ExpDungeonList[0];
        trial.PlayCount = trial.EnterCount + 1;
        Assert.Equal((0, Say("Q-LOG_DESC_0002", trial.PlayCount, trial.EnterCount)), Line("moco"));
        Assert.Equal((0, ""), Line("elsewhere"));
        foreach (var (floor, sweeps, left) in new[] { (0, 0, 0), (3, 0, 1), (3, 1, 0) })
        {
            (Own.AbyssTowerFloor, Own.AbyssTowerSweepCount) = (floor, sweeps);
            Assert.Equal((left, Say("Q-LOG_DESC_0015", sweeps, 1)), Line("infinite"));
        }

        Ui.AssignmentLine.UpdateAssignSet(false);
        Assert.Equal(Say("Q-LOG_DESC_0003", 0, Config.DararTomb.EnterCount), TextOf($"{Assignment}/Text"));
    }

    [Fact]
    public void The_dungeon_button_is_marked_while_one_can_be_entered()
    {
        using var game = At(1);
        var mark = Hud("PanelMenuLeftTop/Grid/ButtonMenuDungeon/ContentsNoticeMark");
        bool IsMarkedAt(int questId)
        {
            Own.MainQuest = new(new() { mainQuestId = questId });
            Ui.MenuMarks.UpdateDungeonNotice();
            return mark.Active;
        }
        var stories = Config.ContinentList.SelectMany(land => land.StoryDungeonList).ToArray();
        int first = stories.Min(dungeon => dungeon.RequiredMainQuestId);
        Assert.Equal((false, true), (IsMarkedAt(first), IsMarkedAt(first + 1)));

        foreach (var dungeon in stories) dungeon.PlayCount = dungeon.EnterCount;
        foreach (var dungeon in Config.GoldDungeonList) dungeon.PlayCount = dungeon.EnterCount;
        foreach (var dungeon in Config.ExpDungeonList) dungeon.PlayCount = dungeon.EnterCount;
        Config.CursedDock.PlayCount = Config.CursedDock.EnterCount;
        Assert.False(IsMarkedAt(1000));
        (Own.MountTierId, Own.Fp) = (10, 1000);
        Assert.True(IsMarkedAt(1000));
    }

    [Fact]
    public void The_training_button_is_marked_for_a_boss_or_a_sweep()
    {
        using var game = At(1);
        bool IsMarked()
        {
            Ui.MenuMarks.UpdateTrainingNotice();
            return Hud("PanelMenuLeftTop/Grid/ButtonMenuTraining/ContentsNoticeMark").Active;
        }
        foreach (var land in Config.ContinentList) land.IsSpawned = false;
        Assert.False(IsMarked());
        Own.AbyssTowerFloor = 1;
        Assert.True(IsMarked());
        Own.AbyssTowerSweepCount = 1;
        Assert.False(IsMarked());
        Config.ContinentList[1].IsSpawned = true;
        Assert.True(IsMarked());
    }
}
