/*
 * Leads a player with no hero yet from the logo through creation, a first quest, chat, hero
 * selection and back to the lobby, leaving named pictures on the way. The test runs once per
 * language and hands one tour to its helpers. Each helper starts from the screen that the step
 * before has left: the quest needs the game, while the account windows and the forced popups need
 * the lobby. Disposing the tour at the end turns collected complaints into a failure.
 */
using Zererizoz.Client;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

public sealed class StartTour
{
    const string Lobby = "Canvas/MainLobby/", Close = "/PopupBackground/ButtonClose", Heroes = "Canvas/CharacterSelect/";

    [Theory, InBothLanguages]
    public void A_new_player_starts_hands_in_a_quest_and_goes_back_to_the_lobby(string language)
    {
        using var tour = Tour.FromTheStart(language);
        // Set before the logo is awaited, so that the realm's options are in place when the client
        // comes to the lobby, where MoveTheAccount taps the relocation button.
        tour.Realm.Options.SystemSettings = new Dictionary<string, string> { ["serviceRelocationRequestBtnYn"] = "Y" };
        tour.Until("Canvas/Logo");
        tour.Look("start-logo");
        tour.BeginAsNewPlayer(name => tour.Look($"start-{name}", after: 0), language);
        HandInAQuest(tour);
        tour.Tap("PanelChat/ButtonChat");
        tour.Tap("PanelPopupChat/PopupBackground/InputChat");
        tour.Type("Hello");
        // The hero is minutes old, and the next tap needs PopupLimit, so this step relies on the
        // realm refusing his message. The limit lies over the chat and is closed first.
        tour.Visit("PanelPopupChat/PopupBackground/ButtonSending", "chat-too-young");
        tour.Tap("PopupLimit" + Close);
        tour.Tap("PanelPopupChat" + Close);

        tour.Open("GameSetting");
        tour.Tap("PanelPopupConfig/PopupBackground/Display0/RightPanel/Buttons/Button2");
        tour.Until(Heroes + "GameStartButton");
        tour.Look("start-heroes", after: 2);
        tour.Visit(Heroes + "RightPanel/Character/Character1/DeleteButton", "start-deletion");
        tour.Tap(Heroes + "DeletePanel/ButtonClose");
        tour.Tap(Heroes + "RightPanel/Slot/Empty2");
        tour.Look("start-class", after: 2);
        tour.Visit("Canvas/CharacterCreate/CreateButton", "start-message");
        tour.Tap("Canvas/MessageLog/Popup/ButtonConfirm");
        // Nothing here counts the screens between the message and the lobby: back is pressed, with
        // two seconds to settle, until the lobby shows.
        tour.Until("the lobby", () => Sitting.IsShown("Canvas/MainLobby"), meanwhile: () =>
        {
            tour.PressBack();
            tour.Wait(2);
        });
        tour.Visit(Lobby + "Config/Button", "start-options");
        tour.Tap("Canvas/Config" + Close);
        MoveTheAccount(tour);
        SeeWhatOtherStoresShow(tour);
    }

    static void HandInAQuest(Tour tour)
    {
        const string next = "PanelPopupNpcTalk/PopupBackground/ButtonNext", reward = "PanelPopupQuestReward/PopupBackground/ButtonGetReward";
        tour.Look("story-welcome", after: 1.5f);
        tour.Tap("PopupStartAdventure/Background/Button");
        tour.Until(next);
        tour.Look("story-talk", after: 2);
        while (Sitting.IsShown(next)) tour.Tap(next);
        tour.Tap("PanelQuest/ImageQuest1");
        // From the tap on the quest line the hero does the quest by himself, hence the longer
        // limit of 60 seconds.
        tour.Until(reward, seconds: 60);
        tour.Look("story-hand-in");
        tour.Visit("PanelPopupQuestReward/PopupBackground/ImageQuestReward/ImageItemList/List/QuestItem0", "story-reward");
        tour.CloseCard();
        tour.Visit(reward, "story-rewarded");
        // Offers of gear or a marble may come up before the next talk and cover its button.
        // Waiting on CanTap rather than IsShown, and tapping offers away meanwhile, copes with
        // none, one or both.
        tour.Until("the next talk", () => tour.CanTap(next), meanwhile: () =>
        {
            foreach (string offer in (string[])["Canvas2/PanelGame/ImageEqmpt/Button", "Canvas2/PanelGame/ImageMarble/Button"])
                if (tour.CanTap(offer)) tour.Tap(offer);
        });
        while (Sitting.IsShown(next)) tour.Tap(next);
        tour.Until("PanelGame/HelpMessage", seconds: 60);
        tour.Look("story-hint");
        tour.Visit("PanelGame/HelpMessage/InfoPeng", "story-help");
        tour.Tap("PanelPopupHelp" + Close);
        tour.Until(reward, seconds: 90); // the hero has gone on by himself
        tour.Tap("PanelPopupQuestReward" + Close);
    }

    static void MoveTheAccount(Tour tour)
    {
        const string window = "PanelPopupServiceRelocation/";
        tour.Visit(Lobby + "ServiceRelocation", "start-relocation");
        tour.Tap(window + "PopupBackground/ButtonApply");
        tour.Tap(window + "InputEmailPanel/Popup/InputField");
        tour.Type("mirabel@example.org");
        tour.Look("start-relocation-address");
        // Confirming the address raises a question, which is then closed instead of answered, so
        // the tour goes on with the same account.
        tour.Visit(window + "InputEmailPanel/Popup/ButtonConfirm", "start-relocation-question");
        tour.Tap(window + "CheckEmailAddressPanel/ButtonClose");
        tour.Tap(window + "PopupBackground/ButtonClose");
        SceneObject.Any<Intro>().SetVisibleServiceTransfer(true); // a guest isn't offered it
        tour.Visit(Lobby + "ServiceTransfer", "start-transfer-warning");
        tour.Visit("PanelPopupServiceTransfer/CheckDeleteAccountPanel/Popup/ButtonOk", "start-transfer");
        tour.Tap("PanelPopupServiceTransfer" + Close);
    }

    /// <summary>These come by themselves, with other stores and servers than the local realm's.</summary>
    static void SeeWhatOtherStoresShow(Tour tour)
    {
        var intro = SceneObject.Any<Intro>();
        intro.AccessAuthority_OpenPopup();
        tour.Look("start-permissions");
        // Opened by direct call, the panel is switched off the same way; left active, it could
        // stand in the next picture. The last popup stays, as the tour ends there.
        SceneObject.Named("Canvas/AccessAuthority").Active = false;
        intro.ShowUseGradeScreen();
        tour.Look("start-grade");
        SceneObject.Named("Canvas/UseGradePanel").Active = false;
        intro.OpenBeforeHandCreateCharacterPopup();
        tour.Look("start-early-hero");
    }
}
