namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupFriendControl> FriendWindow = new("gui_friend", "PanelPopupFriend", Popup.Friend);

    public void OpenFriendsPopup() => Open(FriendWindow, window =>
    {
        window.SendFriendListEvent.On(this, SendFriendList);
        window.SendFriendRecommendListEvent.On(this, SendFriendRecommendList);
        window.SendFriendAddEvent.On(this, SendFriendAdd);
        window.SendFriendAddRecommendEvent.On(this, SendFriendAddRecommend);
        window.SendFriendAddToNameEvent.On(this, SendFriendAddToName);
        window.SendFriendDeleteEvent.On(this, SendFriendDelete);
        window.InquiryFriendEvent.On(this, InquiryCharacter);
        window.ToastingEvent.On(this, DisplayToastMessage);
        window.GoWhisperEvent.On(this, GoWhisper);
        window.EntryAction();
    });

    public void CloseFriendsPopup() => Close(FriendWindow);

    public void SendFriendList() => _controller.SendFriendList();
    public void SendFriendRecommendList() => _controller.SendFriendRecommendList();
    public void SendFriendAdd(int nAccountHeroId, int nType, string sName) => _controller.SendFriendAdd(nAccountHeroId, nType, sName);
    public void SendFriendAddRecommend(int[] nAccountHeroIdArr) => _controller.SendFriendAddRecommend(nAccountHeroIdArr);
    public void SendFriendAddToName(string sName, int nType) => _controller.SendFriendAddToName(sName, nType);
    public void SendFriendDelete(int nAccountHeroId) => _controller.SendFriendDelete(nAccountHeroId);

    public void UpdateFriendList(Friend[] friends)
    {
        WhenOpen(FriendWindow, window => window.UpdateFriendList(friends));
        WhenOpen(ChatWindow, window => window.UpdateFriendList(friends));
    }

    /// <param name="friends">the list that has changed, the added hero first.</param>
    public void UpdateFriendAdd(Friend[] friends)
    {
        if (friends is not [var added, ..]) return;
        Tell("A22_TXT_020", added.Name, added.TypeName);
        WhenOpen(FriendWindow, window => window.UpdateFriendAdd(friends));
        WhenOpen(DetailWindow, window => window.UpdateFriendAdd(friends));
    }

    public void UpdateFriendRecommendList(Friend[] recommendFriends) => WhenOpen(FriendWindow, window => window.UpdateFriendRecommendList(recommendFriends));
    public void UpdateFriendAddRecommend(Friend[] addedFriends) => WhenOpen(FriendWindow, window => window.UpdateFriendAddRecommend(addedFriends));
    public void UpdateFriendAddToName(Friend[] friends) => WhenOpen(FriendWindow, window => window.UpdateFriendAddToName(friends));
    public void UpdateFriendDelete(Friend[] friends, int deletedId) => WhenOpen(FriendWindow, window => window.UpdateFriendDelete(friends, deletedId));
    public void NotFoundFriendName() => WhenOpen(FriendWindow, window => window.NotFoundFriendName());
}
