/*
 * Brings up windows that appear without a tap of the player's and has a picture taken of each one,
 * once per language. Each test first makes a Tour and then calls the game's interface directly
 * through Ui or Running, since there is no button to press. Tour.Look then takes the picture under
 * the given name. LookAtTutorial is the common path of the two tutorial tests, which differ only
 * in type and picture name.
 */
using System.Numerics;
using Zererizoz.Client;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

/// <summary>What the game puts before a player by itself, or as the answer to something rare. No button of the veteran leads there.</summary>
public sealed class UnbiddenTour
{
    static GameUI Ui => GameUI.Inst;

    [Theory, InBothLanguages]
    public void A_veteran_is_asked_and_warned(string language)
    {
        using var tour = new Tour(language);
        (string Name, Action Open, string Close)[] windows =
        [
            ("appraisal", Ui.OpenAppraisalPopup, "PanelPopupAppraisal/PopupBackground/ButtonClose"),
            ("consent", () => Ui.ConsentDialog.OpenAgreementPopup(ConsentDialog.ToAge, asksForPermission: false), "PopupAgreement/Background/ButtonAgree"),
            ("event-match", Ui.OpenEnterAlertPopup, "PanelPopupEnterAlert/EnterAlertPopup/Button1"),
            ("full-bag", Ui.CreateInventoryWarningPopup, "PopupDeduzPassWarning/PopupBackground/ButtonClose"),
            ("far-shop", Ui.openVIPPopupAlert, "PopupAlert/PopupBackground/ButtonClose"),
            ("new-name", () => SceneObject.Any<HeroNameDialog>().OpenChangeHeroNamePopup(0, isExtraSlot: false),
                "PanelChangeHeroName/PopupBackground/ButtonClose"),
            ("dungeon-talk", () => Ui.OpenDungeonTalkPopup([new("MONSTER_NAME_0007", "dg_talk_0001", "A98_TXT_002")]),
                "PanelPopupNpcTalk/PopupBackground/ButtonNext"),
            ("chapter", () => Ui.OpenChapterOpenPopup(Running.Config.ChapterList[1]), "PanelChapterOpen/ChapterOpenAlert/Button"),
        ];
        // Every window is closed by its own button before the next one opens, so no picture shows
        // two of them and a wrong button path shows up here.
        foreach (var (name, open, close) in windows)
        {
            open();
            tour.Look($"unbidden-{name}", after: 2.5f);
            tour.Tap(close);
        }
        tour.CloseWindows();
        tour.Open("Guild");
        // The popup is opened on the guild's page, so that page has to be open before this call.
        SceneObject.Any<PopupGuildControl>().OpenNoticePopup(Running.Say("A27_TXT_104"));
        tour.Look("unbidden-guild-notice");
        UIMessageBox.Show(Running.Say("A99_TXT_001"), Ui, _ => { });
        tour.Look("unbidden-message-box");
    }

    [Theory, InBothLanguages]
    public void A_resident_wants_to_trade(string language)
    {
        const string Request = "PopupDealRequested";
        using var tour = new Tour(language);
        var (hero, side) = (InGameController.Inst.FindPlayer(), 3);
        // The name serves both as the label of the wait and as the window looked for; Stroll runs
        // meanwhile, for at most 300 seconds.
        tour.Until(Request, () => Tour.IsShown(Request), seconds: 300, meanwhile: Stroll);
        tour.Look("trade-requested");

        void Stroll()
        {
            if (Running.Hero.Errand.To != null) return;
            // The sign flips before it is used, so the first walk goes by -3 along x, the next by
            // +3, and the hero swings between two places instead of wandering off.
            hero.Control.AutoMoveTarget(Running.Hero.ContinentId, hero.Position + Vector3.UnitX * (side = -side), 0.5f, false);
        }
    }

    [Theory, InBothLanguages]
    public void The_question_about_a_lost_link_stands_before_a_reward(string language)
    {
        using var tour = new Tour(language);
        // The order matters: the reward already stands open when the question arrives, so the
        // picture shows which of them lies in front.
        Ui.OpenQuestRewardPopup("");
        Ui.Reconnection.ReStatrt("Disconnect");
        tour.Look("unbidden-lost-link", after: 4);
    }

    [Theory, InBothLanguages]
    public void A_player_is_taught_the_draws(string language) => LookAtTutorial(TutorialType.Gacha, "tutorial-draws", language);

    [Theory, InBothLanguages]
    public void A_player_is_taught_the_stars(string language) => LookAtTutorial(TutorialType.Constellation, "tutorial-stars", language);

    static void LookAtTutorial(TutorialType type, string picture, string language)
    {
        using var tour = new Tour(language);
        // OpenTutorial takes no type, so the main quest is set beforehand to the one that belongs
        // to the wanted tutorial.
        Running.Hero.MainQuest = new(new() { mainQuestId = TutorialControl.QuestOf(type).Value });
        Ui.OpenTutorial();
        tour.Look(picture, after: 2);
    }
}
