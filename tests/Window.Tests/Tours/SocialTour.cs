/*
 * Follows a veteran through friends, chat and mail in one long walk per language. Each part leads
 * into the next: a recommended hero becomes a friend, his menu opens his details, and the whisper
 * button there opens the chat. Waits stand where residents need time to answer. The mail comes
 * last, after the other windows are closed.
 */
using Zererizoz.Client;
using Zererizoz.Engine;

namespace Zererizoz.WindowTests;

public sealed class SocialTour
{
    const string Chat = "PanelPopupChat/PopupBackground", Post = "PanelPopupPost/PopupBackground", Friends = "PanelPopupFriend/PopupBackground";
    /// <summary>
    /// Serves both the friend list and the items in the chat, whose pages are built alike.
    /// </summary>
    const string FirstPage = "ScrollView/Viewport/Content/Page0";

    [Theory, InBothLanguages]
    public void A_veteran_makes_friends_chats_and_reads_his_mail(string language)
    {
        using var tour = new Tour(language);
        tour.Open("Friends");
        tour.Look("friends-none");
        tour.LeafThrough($"{Friends}/Toggles", "friends-tab");
        tour.Visit($"{Friends}/Buttons/ButtonAdd", "friends-add");
        tour.Tap("PopupAddFriend/PopupBackground/ButtonClose");
        tour.Tap($"{Friends}/Buttons/ButtonRecommend");
        tour.Tap("PopupRecommendFriend/PopupBackground/ButtonAll");
        tour.Look("friends-recommended");
        tour.Tap("PopupRecommendFriend/PopupBackground/ButtonAdd");
        // The recommended heroes need some seconds to become friends, and the next tap needs at
        // least two entries in the list, as FriendItem1 counts from 0.
        tour.Wait(8);
        tour.Tap($"{Friends}/Display/{FirstPage}/FriendItem1");
        tour.Look("friends");
        tour.Visit($"{Friends}/FriendMenu/ButtonMenuItem1", "friends-question");
        tour.Tap("PanelPopupFriend/Popup/PopupAlert/PopupBackground/ButtonClose");
        // The question took the place of the menu, so the same friend is tapped again before
        // another entry of his menu is used.
        tour.Tap($"{Friends}/Display/{FirstPage}/FriendItem1");
        tour.Tap($"{Friends}/FriendMenu/ButtonMenuItem0");
        tour.Until("PanelPopupDetail");
        tour.Look("hero-detail");
        SceneObject.Any<PopupDetailControl>().OpenDuelRequestPopup(); // no button leads there
        tour.Look("hero-request");
        tour.Tap("PanelPopupDetail/PopupAlert/PopupBackground/ButtonCancel");

        tour.Tap("PanelPopupDetail/PopupBackground/Section2/ButtonWhisper");
        tour.Look("chat-whisper");
        // The partner is confirmed in this dialog before anything is written, so the linked item
        // below goes to him.
        tour.Tap("PopupWhisper/PopupBackground/ButtonApply");
        tour.Tap($"{Chat}/ImageIconBack/ButtonInventory");
        tour.Tap($"DisplayInventory/Equipped/{FirstPage}/ChatInvenItem0");
        tour.Look("chat-links");
        tour.LeafThrough("DisplayInventory/Toggles", "chat-links");
        tour.Tap($"{Chat}/ButtonSending");
        // Leaves twelve seconds for the whisper and what may follow it, before the channel is
        // changed.
        tour.Wait(12);
        tour.Tap($"{Chat}/ButtonChatTarget");
        tour.Look("chat-channels");
        // The channel is changed before the typing starts, so the sentence no longer goes to the
        // whisper partner.
        tour.Tap($"{Chat}/DropDown/Items/Item1");
        tour.Tap($"{Chat}/InputChat");
        // The input was tapped first so that it takes the typing. Korean gets the Korean sentence
        // and any other language the English one.
        tour.Type(language == "Korean" ? "같이 던전 가실 분 있나요?" : "Who comes along to the quarry?");
        tour.Tap($"{Chat}/ButtonSending");
        tour.Tap($"{Chat}/ImageIconBack/ButtonFriend");
        tour.Look("chat");
        tour.LeafThrough("DisplayFriend/Toggles", "chat-company");
        // The same button is tapped again after the friends were leafed through, so that the chat
        // is pictured with the written line.
        tour.Tap($"{Chat}/ImageIconBack/ButtonFriend");
        tour.Look("chat-written");
        tour.LeafThrough($"{Chat}/Toggles", "chat-tab");
        tour.Tap($"{Chat}/ButtonClose");
        // Closing the chat leaves the windows it was reached through, and they would cover the
        // chat box.
        tour.CloseWindows();
        tour.Look("chat-box");

        tour.Open("Post");
        // Mail1 is tapped before Mail0, so the picture shows Mail0 as the mail opened last.
        tour.Tap($"{Post}/Display0/ImageView/Viewport/Content/Mail1/ImagePost");
        tour.Tap($"{Post}/Display0/ImageView/Viewport/Content/Mail0/ImagePost");
        tour.Look("mail");
        tour.Tap($"{Post}/Display0/Title/Image");
        tour.Visit($"{Post}/Buttons/Button1", "mail-question");
        tour.Tap("PanelPopupPost/Popup/PopupMessage/PopupBackground/ButtonClose");
        // This button is tapped after the question is closed, as the dialog would lie over it.
        tour.Tap($"{Post}/Button");
        tour.Look("mail-received");
    }
}
