namespace Zererizoz.Client;

// The player's lines go out from here, and all lines pass through here and are kept for the chat's window.
public partial class GameUIController
{
    internal const int MostChatLines = 500;
    const int ChatLinesDropped = 100;

    readonly List<Chat> chatLines = [];

    public void SendChat(ChatType chatType, string message, PDChatItem[] chatItemList) =>
        SendGenericEvent(new CEBChatEventBody { chatType = (byte)chatType, message = message, chatItemList = chatItemList });

    public void SendWhisperChat(int targetId, string targetName, string message, PDChatItem[] chatItemList) =>
        SendGenericCommand(new WhisperChatCommandBody
        {
            message = message, targetAccountHeroId = targetId, targetNicName = targetName, chatItemList = chatItemList,
        });

    public void ResponseWhisperChat(int returnCode)
    {
        const int nobodyThere = 101;
        if (returnCode != nobodyThere) return;
        Ui.Alert(Say("A04_TXT_007"), Say("A04_BTN_016"), null);
        Ui.WhenOpen(GameUI.ChatWindow, window => window.TakeBackLine());
    }

    public void EventChat(Chat chat)
    {
        chatLines.Add(chat);
        if (chatLines.Count >= MostChatLines) chatLines.RemoveRange(0, ChatLinesDropped);
        Ui.EventChat(chat);
    }

    public void InitializePopChat() => chatLines.ForEach(Ui.UpdateChattingMessage);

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
