/*
 * Presses back in a played game and checks which windows go and which stay. The first two tests
 * walk through tables that pair a window's name with the action that opens it: once with each
 * window lying over the bag, once with each panel opened straight on the play screen. The last one
 * puts up an agreement that back may not dismiss. The settings window serves as the telltale in
 * all three, because back leads there when it finds nothing to close.
 */
using Xunit;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;

namespace Zererizoz.Client.Tests;

public sealed class BackKeyTests
{
    const string Bag = "PanelPopupCharacter", Settings = "PanelPopupConfig", Question = "Modal Panel";

    [Fact]
    public void It_closes_what_lies_in_front_and_leads_to_the_settings_when_nothing_is_open()
    {
        using var game = PlayedGame.Veteran();
        game.Until(() => !Ui.Need("LoadingScreen/Loading").Active);
        (string Shown, Action Open)[] cases =
        [
            ("PanelPopupLuxuryShop", () => Ui.OpenLuxuryMarketPopup(0)),
            ("PanelPopupQuest", () => Ui.OpenQuestPopup(0)),
            ("PanelPopupStatue", () => Ui.OpenStatuePopup(GameUI.StatueType.ARENA)),
            ("PanelPopupTime", PlayTimePanel.OpenPopupTime),
            ("PopupBuff", Ui.BlessingDialog.OpenNpcBuffPopup),
            ("PanelCoupon", Ui.CouponDialog.ShowCouponDialog),
            ("PanelPopupTrainingFail", () => ModeResults.OpenTrainingFailPopup(1, 2, 3, "")),
            (Question, () => Ui.Confirm("?", () => Assert.Fail("It has agreed"))),
            (Bag + "/EquipmentInfo", () => InfoCard.Over(Hud(Bag)).Show(Hero.EquippedHeroGearList[0].HeroGear)),
        ];
        // The name of the window goes into each comparison, so that a failure tells which case has
        // broken.
        foreach (var (shown, open) in cases)
        {
            // The bag lies beneath, so the first press must take the front window alone and the
            // second one the bag.
            game.Ask(() => Ui.OpenCharacterPopup(1));
            game.Ask(open);
            game.Until(() => !IsShown("Loading"));
            Assert.True(IsShown(shown), shown);
            game.PressBack();
            Assert.Equal((shown, false, true, false), (shown, IsShown(shown), IsShown(Bag), IsShown(Settings)));
            game.PressBack();
            Assert.Equal((shown, false, false), (shown, IsShown(Bag), IsShown(Settings)));
        }
        // Nothing is open after the loop, so this press brings the settings. The next one has to
        // close them again, or the last assertion finds them still shown.
        game.PressBack();
        Assert.True(IsShown(Settings));
        game.PressBack();

        // Windows lie over this one.
        Ui.OpenChapterOpenPopup(Config.ChapterList[1]);
        game.PressBack();
        Assert.Equal((false, false), (IsShown("PanelChapterOpen/ChapterOpenAlert"), IsShown(Settings)));
    }

    [Fact]
    public void It_closes_what_was_opened_on_the_play_screen_and_so_does_a_journey()
    {
        using var game = PlayedGame.Veteran();
        (string Shown, Action Open)[] cases =
        [
            ("PanelPvpMode", Ui.PvpModePanel.TogglePvpModePopup), ("PanelBuff", Ui.BuffPanel.OpenBuffPopup), ("PanelSkill", () => Ui.SkillBar.OpenSkillPopupAtOnce(0)),
            ("PanelPotion", () =>
            {
                Ui.PotionSlots.OnPotionPointerDown();
                Ui.PotionSlots.OpenPotionPopup(1);
            }),
        ];
        game.Until(() => !Ui.Need("LoadingScreen/Loading").Active);
        foreach (var (shown, open) in cases)
        {
            open();
            game.Frame(2);
            Assert.True(IsShown(shown), shown);
            game.PressBack();
            Assert.Equal((shown, false, false), (shown, IsShown(shown), IsShown(Settings)));
        }
        // All panels are opened once more without any press of back, so only the journey can have
        // closed them.
        foreach (var (_, open) in cases) open();
        game.TravelTo(1);
        Assert.DoesNotContain(cases, one => IsShown(one.Shown));
    }

    [Fact]
    public void It_agrees_to_nothing_and_opens_nothing_over_a_question_that_must_be_answered()
    {
        using var game = PlayedGame.Veteran();
        Ui.ConsentDialog.OpenAgreementPopup(ConsentDialog.ToAge, asksForPermission: false);
        game.Frame(2);
        game.PressBack();
        // Back must neither close the agreement nor lay the settings over it.
        Assert.Equal((true, false), (IsShown("PopupAgreement"), IsShown(Settings)));
    }
}
