using System.Numerics;
using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

public sealed class MenuUnlockTests
{
    const string Title = $"{Alert}/Alert/TitleText", Picture = $"{Alert}/Alert/IconFrame";

    static MenuActivationControl Menus => Hud("PanelMenuActivation").Get<MenuActivationControl>();
    static string SkillName(int index) => Own.AccountHeroSkillList[index].HeroSkill.Name;

    /// <returns>the titles of the alerts, with "clear" and "complete" where they are reported.</returns>
    static List<string> Watch(PlayedGame game, Action begin, float seconds)
    {
        List<string> seen = [];
        var watcher = new SceneObject("Watcher");
        Menus.PopupClearEvent.On(watcher, () => seen.Add("clear"));
        Menus.OnMenuActivationComplete.On(watcher, () => seen.Add("complete"));
        begin();
        for (int frame = 0; frame < seconds * 60; frame++)
        {
            bool wasShown = IsShown(Alert);
            game.Frame();
            if (IsShown(Alert) && !wasShown) seen.Add(TextOf(Title));
        }
        watcher.Destroy();
        return seen;
    }

    static void RiseTo(int level)
    {
        Own.Level = level;
        Ui.UpdateMenuActivationByLevel();
    }

    [Fact]
    public void A_new_hero_has_few_buttons_and_gains_the_others_in_the_order_of_the_story()
    {
        using var game = At(1);
        string[] grids = ["PanelMenuLeftTop/Grid", "PanelMenuRightTop/Grid", "PanelMenuRightBottom1/Grid", "PanelMenuBottom/Grid", "PanelMenuBottom/Default"];
        var hidden = grids.SelectMany(grid => Hud(grid).Children).Where(button => !button.Active).ToList();
        List<string> gained = [];
        for (int quest = 2; quest <= Quests.QuestThatOpens(MenuNo.Dungeons) + 1; quest++)
        {
            Own.MainQuest = new(new() { mainQuestId = quest });
            Assert.Empty(Watch(game, () => Ui.UpdateMenuActivationByQuest(false), seconds: 0.05f));
            gained.AddRange(hidden.Where(button => button.Active).Select(button => button.Name["ButtonMenu".Length..]));
            hidden.RemoveAll(button => button.Active);
        }
        Assert.Equal(
            "Quests Refinery Illust Select Friends Pets PetRide Fly Training Guild Swap Essense Exchange Exchange Collection Arena Dungeon Assignment",
            string.Join(' ', gained));
    }

    [Fact]
    public void A_hand_in_presents_its_menu_once_whose_picture_flies_to_its_button_before_the_talk_goes_on()
    {
        // No tutorial comes with the book, and no skill with this level.
        const int book = 36;
        using var game = At(Quests.QuestThatOpens(book), isMet: true, (_, hero) => hero.Self.level = 30);
        var button = Hud("PanelMenuBottom/Grid/ButtonMenuIllust");
        var (menu, music) = (Config.MenuActivationList.Find(book), SoundController.Instance.PlayingBGMKey);
        game.HandIn();
        game.Until(() => IsShown(Alert));
        Assert.Equal((menu.Title, menu.Description, "BGM_A_Openmenu"), (TextOf(Title), TextOf($"{Alert}/Alert/Text"), SoundController.Instance.PlayingBGMKey));
        Assert.Same(button.Need<Image>("Menu/Image").Sprite, Hud($"{Picture}/Icon").Get<Image>().Sprite);

        Press(Alert);
        game.Seconds(1.9f);
        Assert.Equal(Vector3.Zero, Hud(Picture).Rectangle.AnchoredPosition);
        game.Until(() => IsShown("PanelMenuActivation/FlashEffect"), seconds: 1.5f);
        Assert.Equal(0, Vector2.Distance(button.Need<Rectangle>("Menu").ScreenPoint, Hud(Picture).Rectangle.ScreenPoint), tolerance: 1);
        Assert.Equal((true, false), (button.IsActiveInTree, IsShown(Talk)));

        game.Until(() => IsShown(Talk), seconds: 2.7f);
        Assert.Equal((false, false, music), (IsShown(Alert), IsOn("PanelMenuBottom/Toggle"), SoundController.Instance.PlayingBGMKey));
        Ui.CloseNpcTalkPopup();
        Assert.Equal(["complete"], Watch(game, Ui.UpdateMenuActivationByQuest, seconds: 0.1f));
    }

    [Fact]
    public void A_toast_in_the_middle_is_read_before_anything_is_presented()
    {
        using var game = At(1);
        Ui.Tell("A02_TXT_062");
        RiseTo(7);
        game.Seconds(1);
        Assert.False(IsShown(Alert));
        game.Until(() => IsShown(Alert), seconds: 1);
    }

    [Fact]
    public void Who_puts_on_his_new_gear_reads_the_news_and_has_his_lesson_when_he_has_closed_his_windows()
    {
        const string bag = "PanelPopupCharacter", trade = "PanelPopupDeal", lesson = "PanelPopupTutorial";
        using var game = At(Quests.QuestThatOpens(MenuActivation.kFlyingActivationNo), isMet: true, (_, hero) => hero.Self.level = 30);
        game.HandIn();
        Ui.OpenInventoryPopup();
        game.Seconds(15);
        Assert.Equal((true, false, false), (IsShown(bag), IsShown(Alert), IsOn("PanelMenuBottom/Toggle")));
        Press($"{bag}/PopupBackground/ButtonClose");
        game.Until(() => IsShown(Alert), seconds: 0.1f);

        Ui.OpenDealPopup(); // he has accepted a trade
        game.Until(() => !Ui.IsNewsShown);
        game.Seconds(1);
        Assert.Equal((true, false), (IsShown(trade), IsShown(lesson)));
        Ui.CloseDealPopup();
        game.Until(() => IsShown(lesson), seconds: 0.1f);
    }

    [Fact]
    public void Skills_are_presented_once_each_and_do_not_move_the_story()
    {
        using var game = At(1);
        Assert.Empty(Watch(game, () => RiseTo(2), seconds: 0.1f));
        Assert.Equal([SkillName(1), SkillName(2), "clear"], Watch(game, () =>
        {
            RiseTo(7);
            Ui.UpdateMenuActivationByLevel();
        }, seconds: 12));
        Assert.False(IsShown(Talk));
    }

    /// <summary>The hand-in comes before a skill's alert, while it stands, or in the pause after it.</summary>
    [Theory, InlineData(0), InlineData(1), InlineData(5.5f)]
    public void A_hand_in_that_waits_for_a_skills_alert_goes_on_after_it(float seconds)
    {
        using var game = At(2);
        RiseTo(3);
        game.Seconds(seconds);
        var seen = Watch(game, Ui.UpdateMenuActivationByQuest, seconds: 6 - seconds);
        Assert.Equal(["clear", "complete"], seen.Where(what => what != SkillName(1)));
        Assert.True(IsShown(Talk));
    }

    [Fact]
    public void A_hand_in_goes_on_when_a_skill_follows_its_menu()
    {
        using var game = At(Quests.QuestThatOpens(MenuNo.MonsterBook) + 1);
        var seen = Watch(game, () =>
        {
            Ui.UpdateMenuActivationByQuest();
            RiseTo(3);
        }, seconds: 12);
        Assert.Equal([Config.MenuActivationList.Find(36).Title, SkillName(1), "clear", "complete"], seen);
    }

    [Fact]
    public void An_ultimate_skill_is_presented_when_the_last_other_one_has_grown_enough_and_after_advancing()
    {
        using var game = At(1);
        var skill = Config.HeroSkillList.First(skill => skill.IsUltimateSkill);
        var last = Own.AccountHeroSkillList[0];
        foreach (var other in Own.AccountHeroSkillList) other.Level = skill.RequiredAllSkillLevel;
        Own.AccountHeroSkillList.Add(new(skill.HeroSkillId, 1, 0, -1, 0, 0, 0, 0, 10));
        (Own.Tradition, last.Level) = (3, skill.RequiredAllSkillLevel - 2);

        Assert.Empty(Watch(game, Grow, seconds: 0.1f));
        Assert.Equal([skill.Name, "clear"], Watch(game, Grow, seconds: 6));
        Assert.Empty(Watch(game, Grow, seconds: 0.1f));
        Assert.Equal([skill.Name], Watch(game, Menus.UpdateMenuActivationAdvance, seconds: 0.1f));

        void Grow()
        {
            last.Update(last.Level + 1, 0, 0, 0, 0, 0);
            Ui.UpdateLevelUpSkill(last);
        }
    }
}
