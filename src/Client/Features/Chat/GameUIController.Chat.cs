namespace Zererizoz.Client;

// The player's lines go out from here, and all lines pass through here and are kept for the chat's window.
public partial class GameUIController
{
    const int MostChatLines = 500, ChatLinesDropped = 100;

    readonly List<Chat> m_chatList = [];

    public void SendChat(ChatType chatType, string sMsg, PDChatItem[] chatItemList) =>
        SendGenericEvent(new CEBChatEventBody { chatType = (byte)chatType, message = sMsg, chatItemList = chatItemList });

    public void SendWhisperChat(int nTargetAccountHeroId, string sTargetNickname, string sMessage, PDChatItem[] chatItemList) =>
        SendGenericCommand(new WhisperChatCommandBody
        {
            message = sMessage, targetAccountHeroId = nTargetAccountHeroId, targetNicName = sTargetNickname, chatItemList = chatItemList,
        });

    public void ResponseWhisperChat(int nRetCd)
    {
        const int nobodyThere = 101;
        if (nRetCd != nobodyThere) return;
        _view.Alert(Say("A04_TXT_007"), Say("A04_BTN_016"), null);
        _view.WhenOpen(GameUI.ChatWindow, window => window.TakeBackLine());
    }

    public void EventChat(Chat chat)
    {
        m_chatList.Add(chat);
        if (m_chatList.Count >= MostChatLines) m_chatList.RemoveRange(0, ChatLinesDropped);
        _view.EventChat(chat);
    }

    public void InitializePopChat() => m_chatList.ForEach(_view.UpdateChattingMessage);

    // --- Called by name only ---

    /// <summary>The blessing of the hero's class has changed for the whole world.</summary>
    public void EventWorldBuffUpdated(SEBWorldBuffUpdatedEventBody eventBody)
    {
        if (Array.Find(eventBody.worldBuffs, buff => buff.heroId == Hero.ParentHeroId) is { } own) Hero.WorldBuff.SetValue(own.rate, 100);
    }
}

sealed class ChatEventHandler(GameUIController ui) : ServerEventHandler<SEBChatEventBody>(line => ui.EventChat(new()
{
    ChatType = (ChatType)line.chatType, SenderAccountHeroId = line.senderAccountHeroId, SenderNicName = line.senderNicName, Message = line.message,
    TargetAccountHeroId = line.targetAccountHeroId, TargetNicName = line.targetNicName, ChatItemList = line.chatItemList,
}), log: ClassName);
