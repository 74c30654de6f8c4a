namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void CloseFriendsPopup() => NotBuilt();
    public void NotFoundFriendName() => NotBuilt();
    public void OnCloseFriendsPopup() => NotBuilt();
    public void OpenFriendsPopup() => NotBuiltWindow();
    public void SendFriendAdd(int nAccountHeroId, int nType, string sName) => NotBuilt();
    public void SendFriendAddRecommend(int nAccountHeroIdArr) => NotBuilt();
    public void SendFriendAddToName(string sName, int nType) => NotBuilt();
    public void SendFriendDelete(int nAccountHeroId) => NotBuilt();
    public void SendFriendList() => NotBuilt();
    public void SendFriendRecommendList() => NotBuilt();
    public void UpdateFriendAdd(object friends) => NotBuilt();
    public void UpdateFriendAddRecommend(object addedFriends) => NotBuilt();
    public void UpdateFriendAddToName(object friends) => NotBuilt();
    public void UpdateFriendDelete(object friends) => NotBuilt();
    public void UpdateFriendList(object friends) => NotBuilt();
    public void UpdateFriendRecommendList(object recommendFriends) => NotBuilt();
}
