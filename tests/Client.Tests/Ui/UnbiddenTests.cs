using Xunit;
using Zererizoz.Engine;
using Zererizoz.LocalRealm;
using static Zererizoz.Client.Running;
using static Zererizoz.Client.Tests.PlayedGame;
using static Zererizoz.Client.Tests.StoryGame;

namespace Zererizoz.Client.Tests;

/// <summary>Whatever comes unasked waits until the player can be spoken to, and comes then. Nothing of it is lost.</summary>
public sealed class UnbiddenTests
{
    const string Question = "Modal Panel/Model Dialogue Panel", Trade = "PanelPopupDeal/PopupDealRequested/PopupBackground", Review = "PanelPopupAppraisal";

    static void ComeForTheReward() => Ui.HandIn.OnNpcDialogue($"npc_{Own.MainQuest.CompleteNpcId:0000}");

    static readonly (string Window, Action Come, Action Dismiss)[] Guests =
    [
        ("PanelPopupQuest", () => Ui.QuestPopupQueue.SubQuests.Add(GameUI.EnSubQuestType.Daily), () => Ui.OnCloseQuestPopup()),
        (Reward, ComeForTheReward, () => Press($"{Reward}/ButtonClose")),
        (Talk, () => Ui.HandIn.BeginQuest(), () => Ui.CloseNpcTalkPopup()),
        ("PanelPopupServiceRelocation", () => Ui.Greetings.Add(Ui.RelocationGreeting), () => Press("PanelPopupServiceRelocation/PopupBackground/ButtonClose")),
        (Review, () => Ui.Greetings.Begin([new(Ui.OpenAppraisalPopup, GameUI.AppraisalWindow)]), () => Press($"{Review}/PopupBackground/ButtonClose")),
    ];

    [Fact]
    public void Nobody_speaks_while_something_else_has_the_players_eye()
    {
        using var game = At(1);
        game.GoToHost();
        (string Name, Action Begin, Action End)[] occupations =
        [
            ("his bag", () => Ui.OpenCharacterPopup(1), Ui.OnCloseCharacterPopup),
            ("the map", () => Ui.OpenMapPopup(false), Ui.CloseMapPopup),
            ("a trade", Ui.OpenDealPopup, Ui.CloseDealPopup),
            ("a question", () => Ui.Confirm("Well?", null), () => Press($"{Question}/Button Panel/Button2")),
            ("an invitation", () => InvitationAlert.AlertPopupWithCountdown("Come?", () => { }, () => { }, 0), () => Press("PopupAlert/PopupBackground/ButtonCancel")),
            ("a film", () => Ui.SwitchUICamera1(false), () => Ui.SwitchUICamera1(true)),
            ("a loading screen", Ui.StartLoadingDisplay, Ui.EndLoadingDisplay),
            ("a new skill", () => SceneObject.Any<MenuActivationControl>().OpenMenuActivationAlert("", "", null, null, skillOpen: true),
                () => game.Until(() => !Ui.IsPresentingNews)),
            ("his fall", () => PlayedGame.Player.Fall(), () => PlayedGame.Player.ReviveHero((int)Own.TotalMaxHp)),
        ];
        foreach (var (name, begin, end) in occupations)
            foreach (var (window, come, dismiss) in Guests)
            {
                begin();
                come();
                game.Seconds(0.2f);
                Assert.False(IsShown(window), $"{window} opens over {name}");
                end();
                game.Frame(2);
                Assert.True(IsShown(window), $"{window} doesn't come after {name}");
                dismiss();
                game.Frame(2);
                Assert.False(IsShown(window), $"{window} comes again after {name}");
            }
    }

    [Fact]
    public void A_question_that_comes_by_itself_takes_no_press_that_was_meant_for_what_lay_there()
    {
        const string yes = $"{Question}/Button Panel/Button1";
        using var game = At(1);
        game.Until(() => !game.App.Ui.IsSurprised);
        Ui.Confirm("Well?", null);
        game.Frame();
        game.TapBlindly(MiddleOf(Hud(yes)));
        Assert.True(IsShown(yes));
        game.Tap(Hud(yes));
        Assert.False(IsShown(yes));
    }

    [Fact]
    public void What_greets_the_hero_comes_piece_by_piece_and_again_until_the_player_has_closed_it()
    {
        const string Hub = "PanelPopupReward";
        using var game = At(2);
        game.Dismissal.IsOn = false;
        game.Skip(days: 1);
        game.Reenter();
        game.Until(() => IsShown(Hub), seconds: 1);
        Ui.OpenDealPopup();
        Assert.False(IsShown(Hub));
        Ui.CloseDealPopup();
        game.Frame(2);
        Assert.True(IsShown(Hub));
        Press($"{Hub}/PopupBackground/ButtonClose");
        game.Seconds(0.5f);
        Assert.False(IsShown(Hub));
    }

    [Fact]
    public void Who_enters_a_dungeon_at_once_is_greeted_afterwards_and_an_offer_that_the_server_refuses_holds_nothing_up()
    {
        const string Hub = "PanelPopupReward";
        using var game = Veteran();
        game.Dismissal.IsOn = false;
        game.Skip(days: 1);
        game.Reenter();
        game.Enter(Venture.ExpDungeon);
        game.Seconds(1);
        Assert.False(IsShown(Hub));
        game.LeaveFor(0);
        game.Until(() => IsShown(Hub), seconds: 2);

        game.Dismissal.IsOn = true;
        Press($"{Hub}/PopupBackground/ButtonClose");
        game.Frame(2);
        Ui.OpenPackagePopup();
        Assert.False(Ui.CanBeSpokenTo);
        new PackageProductListHandler(Requests).HandleResponse(new(0, 1, "", []));
        Assert.True(Ui.CanBeSpokenTo);
    }

    [Fact]
    public void Who_has_said_how_he_likes_the_game_is_not_asked_again_after_an_interruption()
    {
        using var game = At(1);
        game.GoToHost();
        Ui.Greetings.Begin([new(Ui.OpenAppraisalPopup, GameUI.AppraisalWindow)]);
        game.Frame(2);
        Press($"{Review}/PopupBackground/Panel/NormalBtn");
        Ui.OpenDealPopup();
        Ui.CloseDealPopup();
        game.Frame(2);
        Assert.False(IsShown(Review));
    }

    [Fact]
    public void What_must_be_answered_in_time_lies_before_all_cards()
    {
        using var game = Veteran();
        (Action Ask, string Answer)[] questions =
        [
            (() => InvitationAlert.EventPartyInvite(new() { masterName = "Bruno" }), "PopupAlert/PopupBackground/ButtonApply"),
            (() => Ui.EventTradeBegin("Bruno"), $"{Trade}/ButtonOk"),
        ];
        foreach (var (ask, answer) in questions)
        {
            InfoCard.Over(Ui.TopCanvas).Show(Config.ItemList.Find(Items.SmallPotion)); // as the chat shows what is spoken of
            ask();
            game.Frame(2);
            var button = Hud(answer).Get<Button>();
            var front = game.App.Ui.Hits(button.Rectangle.ToScreen(button.Rectangle.Area.Center))[0].Object;
            Assert.True(front.GetInParents<Button>() == button, $"{front.Name} lies before {answer}");
            Ui.CloseDealPopup();
        }
    }

    [Fact]
    public void The_end_of_a_chapter_and_the_page_of_a_finished_hunt_wait_behind_a_dungeon()
    {
        const string chapter = "PanelChapterOpen/ChapterOpenAlert";
        int last = FirstQuest(quest => quest.chapterId == 8) - 1;
        using var game = At(last, isMet: true, (realm, hero) => Equip(realm, hero, last));
        game.HandIn();
        game.Enter(Venture.StoryDungeon);
        Guests[0].Come();
        game.Until(() => Ui.IsPresentingNews);
        GainBanners.DisplayAchieveAccomplishedEvent([Config.AchieveMasterList[0].AccountHeroAchieveEntryList[0].AchieveEntryId]);
        game.Seconds(1);
        Assert.Equal((false, false), (IsShown(chapter), IsShown("PanelPopupQuest")));
        Assert.True(IsShown("GainMsg(Clone)")); // what he achieves there is told at once

        game.LeaveFor(game.Saved.ContinentId);
        game.Until(() => IsShown(chapter), seconds: 1);
        Press($"{chapter}/Button");
        Ui.CloseNpcTalkPopup();
        game.Until(() => IsShown("PanelPopupQuest"), seconds: 1);
    }

    [Fact]
    public void A_reward_is_offered_again_after_a_trade_or_a_lost_link_until_the_player_answers()
    {
        using var game = At(1);
        game.GoToHost();
        ComeForTheReward();
        Assert.True(IsShown(Reward));
        Ui.OpenDealPopup();
        Assert.False(IsShown(Reward));
        Ui.CloseDealPopup();
        game.Frame(2);
        Assert.True(IsShown(Reward));

        game.Cable.Pull();
        game.Cable.IsPulled = false;
        game.Until(() => PeerEngine.Instance.State == GameState.Disconnected);
        Ui.Reconnection.Reconnect();
        game.Until(() => !IsShown(Reward));
        game.Until(() => IsShown(Reward));
        Press($"{Reward}/ButtonClose");
        game.Seconds(0.5f);
        Assert.False(IsShown(Reward));
    }

    [Fact]
    public void Who_is_sent_elsewhere_meanwhile_is_not_called_back_for_his_reward()
    {
        using var game = At(1);
        game.GoToHost();
        Ui.OpenMapPopup(false);
        ComeForTheReward();
        PlayedGame.Player.Control.AutoMoveTarget(0, PlayedGame.Player.Position - 10 * System.Numerics.Vector3.UnitZ, 0.5f, false);
        Ui.CloseMapPopup();
        game.Until(() => Own.Errand.To == null);
        game.Seconds(1);
        Assert.False(IsShown(Reward));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_talk_that_was_interrupted_is_heard_to_its_end_before_the_hero_sets_off(bool isByLostLink)
    {
        using var game = At(1);
        game.HandIn();
        game.Until(() => IsShown(Talk));
        if (isByLostLink) game.CutLinkInTown();
        else
        {
            Ui.OpenDealPopup();
            Ui.CloseDealPopup();
        }
        game.Seconds(0.5f);
        Assert.False(IsShown(Talk));
        for (int again = 0; again < 2; again++) // but once he has heard it, he goes
        {
            Press(StoryPlayer.Line);
            Assert.Equal((again == 0, again == 1), (IsShown(Talk), Own.AutoQuest));
            game.HearOut();
            Assert.True(Own.AutoQuest);
            PlayedGame.Player.Control.StopAuto(false);
        }
    }

    [Fact]
    public void A_link_that_takes_the_reply_along_takes_no_talk()
    {
        using var game = At(1);
        ComeForTheReward();
        Press($"{Reward}/ButtonGetReward");
        game.Until(() => game.Saved.Of<StoryProgress>().QuestId == 2);
        Assert.Equal(1, Own.MainQuestId);
        game.CutLinkInTown();
        game.Until(() => IsShown(Talk), seconds: 3);
        Assert.False(Ui.HandIn.IsUnderWay);
    }
}
