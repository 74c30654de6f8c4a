namespace Zererizoz.Client;

public sealed partial class GameUI
{
    internal static readonly Window<PopupChatControl> ChatWindow = new("gui_chat", "PanelPopupChat", Popup.Chatting) { Closing = ui =>
        ui.HandFilterToChatBox() };

    public PopupChatControl ChatPopup => Find(ChatWindow);

    public void OpenChatPopup() => Open(ChatWindow, window =>
    {
        Log.Info("OpenChatPopup");
        Requests.InitializePopChat();
        ListenTo(window);
        window.SendChatMessage.On(this, SendSendingChatMessage);
        window.SendWhisperMessage.On(this, SendSendingWhisperMessage);
        window.SendFriendListEvent.On(this, Requests.SendFriendList);
        window.AlertEvent.On(this, Alert);
        window.SetToggle(chatPanel.ChatType);
    });

    void AddEventChatControl() => ListenTo(chatPanel);

    void ListenTo(ChatView chat)
    {
        chat.SendAccountHeroGearInfoEvent.On(this, Requests.SendAccountHeroGearInfo);
        chat.JoinPartyEvent.On(this, ForcedJoin.JoinParty);
        chat.ToastingEvent.On(this, DisplayToastMessage);
        chat.InquiryCharacter.On(this, InquiryCharacter);
    }

    public void CloseChatPopup() => Close(ChatWindow);

    void HandFilterToChatBox()
    {
        chatPanel.ChatType = ChatPopup.ChatFilterIndex;
        chatPanel.ChattingFilter();
    }

    /// <summary>The chat takes the place of the window in which the player found the hero.</summary>
    public void GoWhisper(string name)
    {
        if (name == Hero.Name)
        {
            Tell("A04_TXT_023");
            return;
        }
        CloseDetailPopup();
        CloseFriendsPopup();
        ClosePartyPopup();
        CloseGuildPopup();
        OpenChatPopup();
        PopupCode = (int)Popup.Chatting;
        ChatPopup.GoDirectWhisper(name);
    }

    // --- Lines ---

    public void EventChat(Chat chat)
    {
        chatPanel.UpdateChattingMessage(chat);
        UpdateChattingMessage(chat);
    }

    public void UpdateChattingMessage(Chat chat) => WhenOpen(ChatWindow, window => window.UpdateChattingMessage(chat));

    public void UpdateAccountHeroGearInfo(HeroGear heroGear)
    {
        if (!HasTurnedAway) (ChatPopup != null ? (ChatView)ChatPopup : chatPanel).UpdateRequestGearInfo(heroGear);
    }

    // --- The ticker ---

    public void EventSystemMessage(string message) => systemMessages.AddMessage(message);

    // --- The player's lines ---

    public void SendSendingChatMessage(ChatType chatType, string message, PDChatItem[] chatItemList)
    {
        Requests.SendChat(chatType, message, chatItemList);
        Run(ChatDelayRoutine);
    }

    public void SendSendingWhisperMessage(int targetId, string targetName, string message, PDChatItem[] chatItemList)
    {
        Requests.SendWhisperChat(targetId, targetName, message, chatItemList);
        Run(ChatDelayRoutine);
    }

    /// <summary>Holds the next line back for a while.</summary>
    static IEnumerator<Wait> ChatDelayRoutine()
    {
        const int perSecond = 100;
        for (Config.ChatDelay = Config.GameConfig.ChattingDelayTime; Config.ChatDelay > 0; Config.ChatDelay -= perSecond) yield return delay;
        Config.ChatDelay = 0;
    }

    // --- Called by name only ---

    public void DisplayEventSystemMessage(string description, string argument) => Requests.EventSystemMessage(description, argument);

    public void OnCloseChatPopup() => OnClose(ChatWindow);
}
