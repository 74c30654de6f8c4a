namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventChat(Chat chat) => NotBuilt();
    public void EventGameNotice(SEBGameNoticeEventBody eventBody) => NotBuilt();
    public void EventNewMail() => NotBuilt();
    public void EventSystemMessage(SEBSystemMessageEventBody eventBody) => NotBuilt();

    /// <summary>A notice that the game itself makes.</summary>
    public void EventSystemMessage(string sDescription, string sArgs)
    {
        string text = string.Format(sDescription, sArgs);
        EventChat(new Chat { ChatType = Chat.Notice, Message = text });
        _view.EventSystemMessage(text);
    }

    public void EventWorldBuffUpdated(SEBWorldBuffUpdatedEventBody eventBody) => NotBuilt();
    public void InitializePopChat() => NotBuilt();
    public void ResponseWhisperChat(int nRetCd) => NotBuilt();
    public void SendChat(int chatType, string sMsg, object chatItemList) => NotBuilt();
    public void SendWhisperChat(int nTargetAccountHeroId, string sTargetNickname, string sMessage, object chatItemList) => NotBuilt();
}
