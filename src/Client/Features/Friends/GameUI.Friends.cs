/*
 * Connects the friends window with the requests to the server. Opening it subscribes the window's
 * events to Requests and to this class; replies come back through the Update methods, which pass
 * the lists on to the window while it is open. Two of the replies also reach other windows: the
 * chat takes the whole list, and the detail window learns of an added hero.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupFriendControl> FriendWindow = new("gui_friend", "PanelPopupFriend", Popup.Friend);

    public void OpenFriendsPopup() => Open(FriendWindow, window =>
    {
        window.SendFriendListEvent.On(this, Requests.SendFriendList);
        window.SendFriendRecommendListEvent.On(this, Requests.SendFriendRecommendList);
        window.SendFriendAddEvent.On(this, Requests.SendFriendAdd);
        window.SendFriendAddRecommendEvent.On(this, Requests.SendFriendAddRecommend);
        window.SendFriendAddToNameEvent.On(this, Requests.SendFriendAddToName);
        window.SendFriendDeleteEvent.On(this, Requests.SendFriendDelete);
        window.InquiryFriendEvent.On(this, InquiryCharacter);
        window.ToastingEvent.On(this, DisplayToastMessage);
        window.GoWhisperEvent.On(this, GoWhisper);
        // Comes after the subscriptions, so that an event raised while the window starts up
        // already has its listener.
        window.EntryAction();
    });

    public void CloseFriendsPopup() => Close(FriendWindow);

    public void UpdateFriendList(Friend[] friends)
    {
        WhenOpen(FriendWindow, window => window.UpdateFriendList(friends));
        WhenOpen(ChatWindow, window => window.UpdateFriendList(friends));
    }

    /// <param name="friends">the list that has changed, the added hero first.</param>
    public void UpdateFriendAdd(Friend[] friends)
    {
        // An empty list names nobody, so neither the message nor the windows are touched.
        // Otherwise the first entry is announced, with the name of the list he is now on.
        if (friends is not [var added, ..]) return;
        Tell("A22_TXT_020", added.Name, added.TypeName);
        WhenOpen(FriendWindow, window => window.UpdateFriendAdd(friends));
        WhenOpen(DetailWindow, window => window.UpdateFriendAdd(friends));
    }

    public void UpdateFriendRecommendList(Friend[] recommendFriends) => WhenOpen(FriendWindow, window => window.UpdateFriendRecommendList(recommendFriends));
    public void UpdateFriendAddRecommend(Friend[] addedFriends) => WhenOpen(FriendWindow, window => window.UpdateFriendAddRecommend(addedFriends));
    public void UpdateFriendAddToName(Friend[] friends) => WhenOpen(FriendWindow, window => window.UpdateFriendAddToName(friends));
    /// <summary>
    /// The list no longer holds the hero who was deleted, so his id travels beside it.
    /// </summary>
    public void UpdateFriendDelete(Friend[] friends, int deletedId) => WhenOpen(FriendWindow, window => window.UpdateFriendDelete(friends, deletedId));
    public void NotFoundFriendName() => WhenOpen(FriendWindow, window => window.NotFoundFriendName());

    // --- Called by name only ---

    public void OnCloseFriendsPopup() => OnClose(FriendWindow);
}
