namespace Zererizoz.Client;

public partial class GameUIController
{
    public void NotFoundFriendName() => NotBuilt();
    public void ResponseFriendAdd(FriendAddResponseBody body) => NotBuilt();
    public void ResponseFriendAdd(int nReturnCode) => NotBuilt();
    public void ResponseFriendAddRecommend(FriendAddRecommendResponseBody body) => NotBuilt();
    public void ResponseFriendAddToName(FriendAddToNameResponseBody body) => NotBuilt();
    public void ResponseFriendDelete(FriendDeleteResponseBody body) => NotBuilt();
    public void ResponseFriendList(FriendListResponseBody body) => NotBuilt();
    public void ResponseFriendRecommendList(FriendRecommendListResponseBody body) => NotBuilt();
    public void SendFriendAdd(int nAccountHeroId, int nType, string sName) => NotBuilt();
    public void SendFriendAddRecommend(int nAccountHeroIdArr) => NotBuilt();
    public void SendFriendAddToName(string sName, int nType) => NotBuilt();
    public void SendFriendDelete(int nAccountHeroId) => NotBuilt();
    public void SendFriendList() => NotBuilt();
    public void SendFriendRecommendList() => NotBuilt();
}
