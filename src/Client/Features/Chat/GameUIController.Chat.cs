namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventChat(Chat chat) => NotBuilt();
    public void EventNewMail() => NotBuilt();
    public void EventWorldBuffUpdated(SEBWorldBuffUpdatedEventBody eventBody) => NotBuilt();
    public void InitializePopChat() => NotBuilt();
    public void ResponseWhisperChat(int nRetCd) => NotBuilt();
    public void SendChat(int chatType, string sMsg, object chatItemList) => NotBuilt();
    public void SendWhisperChat(int nTargetAccountHeroId, string sTargetNickname, string sMessage, object chatItemList) => NotBuilt();
}
