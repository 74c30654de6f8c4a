using System.Numerics;
using Xunit;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

/// <summary>The quest window with the story and the day's two hunts.</summary>
public sealed class HuntTests
{
    const string Window = "PanelPopupQuest/PopupBackground/", Story = Window + "Displays/Display0/", Daily = Window + "Displays/Display1/",
        Suppression = Window + "Displays/Display2/", Claims = Daily + "ImageRightBottomBg/ImageCompensations/",
        FinishAll = Daily + "ImageCenterBg/ImageAllCompleteBg/ButtonAllComplete", Question = "PanelPopupQuest/PopupAllComplete/PopupBackground/",
        Raise = Daily + "ImageRightBottomBg/ButtonGradeUp", HandIn = Suppression + "ImageRightBottomBg/ButtonCompleteImmediately";

    /// <summary>A veteran who has levels to gain.</summary>
    static PlayedGame Hunter(Action<Hero, HuntingDay> prepare = null, int level = 60) => Veteran((realm, hero) =>
    {
        (hero.Self.level, hero.Self.exp) = (level, 0);
        prepare?.Invoke(hero, DailyHunts.DayOf(realm, hero));
    });

    static void Open(PlayedGame game, int page) => game.Ask(() => Ui.OpenQuestPopup(page));

    static long ExpOf(DailyQuestRound round) => Config.DailyQuestRoundRewardList.Get(round.RewardId).Exp;

    [Fact]
    public void The_last_kill_opens_the_page_and_the_next_round_survives_a_restart()
    {
        using var game = Hunter((hero, day) => (hero.Self.vipLevel, day.Daily.currentRound.monsterKillCount) = (1, 9), level: 100);
        var first = Own.DailyQuest.CurrentRound;
        Open(game, 1);
        Press(Daily + "ImageRightBottomBg/ButtonMoveImmediately");
        game.Until(() => IsShown(Claims + "ButtonNormal") && Config.ListSendedCommands.Count == 0, seconds: 60);
        game.Ask(() => Press(Claims + "ButtonNormal"));
        Assert.Equal(Say("A08_TXT_012", 2), TextOf(Daily + "ImageRightUpperBg/ImageTitle/Text"));

        int prey = Own.DailyQuest.CurrentRound.MonsterId;
        Assert.NotEqual(first.MonsterId, prey);
        game.Saved.Did(new Deed.Assisted(prey));
        game.Frame(2);
        game.Restart();
        Assert.Equal((2, prey, 1), Own.DailyQuest.CurrentRound is var round ? (round.No, round.MonsterId, round.MonsterKillCount) : default);
    }

    [Fact]
    public void News_of_a_day_whose_hunts_the_hero_has_leaves_them_alone()
    {
        using var game = Hunter();
        var hunts = (Own.DailyQuest, Own.SuppressionQuest);
        Requests.EventDailyContentAdd(Own.Date, null, null);
        Assert.Equal(hunts, (Own.DailyQuest, Own.SuppressionQuest));
        game.Skip(days: 1);
        game.Until(() => Own.DailyQuest is { } next && next != hunts.DailyQuest);
        hunts = (Own.DailyQuest, Own.SuppressionQuest);
        Requests.EventDailyContentAdd(Own.Date, null, null);
        Assert.Equal(hunts, (Own.DailyQuest, Own.SuppressionQuest));
    }

    [Theory]
    [InlineData(false, "ButtonNormal", 1, 0)]
    [InlineData(true, "ButtonNormal", 2, 0)]
    [InlineData(true, "ButtonDia", 4, 5)]
    public void Stars_and_diamonds_each_double_a_rounds_experience(bool raises, string button, int factor, int price)
    {
        using var game = Hunter((_, day) => (day.Daily.currentRound.monsterKillCount, day.Daily.currentRound.starGrade) = (10, 2));
        var (exp, gold, dia) = (ExpOf(Own.DailyQuest.CurrentRound), Own.OwnGold, Own.Dia);
        Open(game, 1);
        if (raises) Assert.Equal(Say("A08_TXT_029"), game.Ask(() => Press(Raise)));
        Assert.Equal(!raises, CanPress(Raise));
        Assert.Equal(Say("A08_TXT_030", 1, 10), game.Ask(() => Press(Claims + button)));
        Assert.Equal((exp * factor, gold - (raises ? 1_500 : 0), dia - price), (Own.Experience, Own.OwnGold, Own.Dia));
    }

    [Theory, InlineData(1, Claims + "ButtonNormal"), InlineData(1, Claims + "ButtonDia"), InlineData(2, HandIn)]
    public void Who_presses_on_after_he_has_taken_a_reward_is_not_sent_off(int page, string button)
    {
        using var game = Hunter((_, day) => (day.Daily.currentRound.monsterKillCount, day.Suppression.currentRound.monsterKillCount) = (10, 20));
        Open(game, page);
        static Vector2 PointOf(string path) => Hud(path).Rectangle is var place ? place.ToScreen(place.Area.Center) : default;
        var point = PointOf(button);
        for (int press = 0; press < 4; press++)
        {
            game.Tap(point);
            game.Seconds(0.6f);
        }
        string way = page == 1 ? Daily + "ImageRightBottomBg/ButtonMoveImmediately" : HandIn.Replace("Complete", "Move");
        Assert.Equal((true, false), (IsShown(way), Own.AutoDailyQuest));
        Assert.Equal(point.Y, PointOf(way).Y); // beside it, in the same row
    }

    [Fact]
    public void What_the_hero_has_not_earned_or_cannot_carry_is_refused()
    {
        using var game = Hunter((hero, day) => (hero.Self.ownGold, day.Daily.currentRound.starGrade) = (0, 1));
        Open(game, 1);
        Assert.Equal(Say("A06_TXT_009"), game.Ask(() => Press(Raise)));
        Assert.Equal(Say("A23_TXT_068", 3), game.Ask(() => Press(FinishAll)));
        Assert.All([Ui.SendDailyQuestRoundComplete, Ui.SendDailyQuestTotalComplete], (Action send) => Assert.Equal(Say("A22_TXT_039"), game.Ask(send)));
        game.Ask(Ui.SendSuppressionQuestRoundComplete, Requests.SendDailyQuestRoundStarGradeUpgrade);
        Assert.Equal((1, false), (Own.SuppressionQuest.CurrentRound.No, Own.DailyQuest.CurrentRound.IsStarGradeUp));

        game.Change(hero =>
        {
            DailyHunts.DayOf(game.Realm, hero).Daily.currentRound.monsterKillCount = 10;
            hero.Bag.Clear();
            hero.Self.inventorySlotCount = 1;
        });
        Assert.Equal(Say("A24_TXT_028"), game.Ask(Ui.SendDailyQuestRoundPayComplete));
        Assert.Equal((1, 100_000), (Own.DailyQuest.CurrentRound.No, Own.Dia));
    }

    [Fact]
    public void A_vip_finishes_all_rounds_at_their_present_price_and_midnight_brings_new_ones()
    {
        using var game = Hunter((hero, day) => (hero.Self.vipLevel, day.Daily.currentRound.monsterKillCount) = (4, 10));
        Open(game, 1);
        Press(FinishAll);
        Press(Question + "ButtonCancel");
        game.Ask(() => Press(Claims + "ButtonNormal"));
        Press(FinishAll);
        Assert.Equal(Say("A08_TXT_016", 45), TextOf(Question + "ImageMessageBox/Text"));
        int tokens = Own.GetItemCount(Items.VipToken);
        game.Ask(() => Press(Question + "ButtonOk"));
        Assert.Equal((100_000 - 45, tokens + 4, true), (Own.Dia, Own.GetItemCount(Items.VipToken), Own.DailyQuest.Completed));
        Assert.False(IsShown(Question + "ButtonOk"));
        Assert.InRange(Own.Level, 62, 64);
        Assert.Equal(Say("A08_TXT_018"), TextOf(Daily + "ImageRightUpperBg/ImageTitle/Text"));

        game.Skip(days: 1);
        game.Frame(3);
        Assert.Equal((Say("A08_TXT_012", 1), game.Realm.Now.Date), (TextOf(Daily + "ImageRightUpperBg/ImageTitle/Text"), Own.Date.Date));
        game.Restart();
        Assert.Equal((true, false), (Own.DailyQuestOfLastDate.Completed, Own.DailyQuest.Completed));
    }

    [Fact]
    public void The_last_round_of_the_suppression_brings_the_days_diamonds_and_a_level_also_to_a_closed_page()
    {
        using var game = Hunter((hero, day) =>
            (day.Suppression.currentRound.no, day.Suppression.currentRound.monsterKillCount, hero.Self.exp) = (10, 20, Classes.ExpAfter(60) - 1));
        int dia = Config.SuppressionQuestRoundRewardList.Get(Own.SuppressionQuest.CurrentRound.RewardId).OwnDia + 20;
        Open(game, 2);
        Assert.NotNull(Hud(Suppression + "ImageCenterBg/MonsterModel").Get<ModelView>().Model);
        game.Ask(() => Press(HandIn), () => Press(Window + "Toggles/Toggle0"));
        Assert.Equal((100_000 + dia, 61), (Own.OwnDia, Own.Level));
        Press(Window + "Toggles/Toggle2");
        Assert.Equal((Say("A08_TXT_027"), false), (TextOf(Suppression + "ImageRightUpperBg/ImageTitle/Text"), IsShown(HandIn)));
    }

    [Fact]
    public void Prey_lives_where_the_hero_may_go_and_is_weaker_than_he()
    {
        using var game = Veteran();
        var hero = game.Saved;
        foreach (var (level, chapter) in ((int, int)[])[(40, 2), (50, 3), (75, 3), (100, 2), (100, 3)])
            for (int draw = 0; draw < 20; draw++)
            {
                (hero.Self.level, hero.Self.lastCompletedMainChapterId, hero.Of<HuntingDays>().Latest) = (level, chapter, new());
                int prey = DailyHunts.DayOf(game.Realm, hero).Daily.currentRound.monsterId;
                Assert.InRange(Monsters.LevelOf(prey), 20, level);
                Assert.InRange(Continents.All[Monsters.ContinentOf(prey)].Chapter, 0, chapter);
            }
    }

    [Fact]
    public void The_story_pages_back_through_its_chapters_and_hunts_stay_locked_before_their_quest()
    {
        using var game = StoryGame.At(Quests.QuestThatOpens(MenuActivation.kPetRidingActivationNo));
        Open(game, 1);
        Assert.Equal((800, $"{Own.MainQuestId}.{Own.MainQuest.Name}"), (Ui.PopupCode, TextOf(Story + "ImageRightUpperBg/ImageTitle/Text")));
        Assert.Equal(Say("A03_TXT_280"), game.Ask(() => Press(Window + "Toggles/Toggle2")));
        Assert.True(IsOn(Window + "Toggles/Toggle0"));

        Assert.False(IsShown(Story + "ImageCenterBg/ButtonAfterPage"));
        Press(Story + "ImageCenterBg/ButtonBeforePage");
        var first = Config.ChapterList.Find(1);
        Assert.Equal(Say("A08_TXT_001", first.MainQuestCount, first.MainQuestCount), TextOf(Story + "ImageCenterBg/ImageGaugeBg/Text"));
        Assert.False(IsShown(Story + "ImageCenterBg/ButtonBeforePage"));
        Press(Story + "ImageCenterBg/ButtonChapterComplete");
        Assert.Equal(first.BuffName, TextOf("PanelPopupQuest/PopupChapterBuff/PopupBackground/ImageTitle/Text"));
        Press("PanelPopupQuest/PopupChapterBuff/PopupBackground/ButtonClose");

        Press(Story + "ImageRightBottomBg/ButtonMoveImmediately");
        game.Until(() => Own.AutoQuest, seconds: 1);
        Assert.Equal((0, false), (Ui.PopupCode, IsShown("PanelPopupQuest")));
    }
}
