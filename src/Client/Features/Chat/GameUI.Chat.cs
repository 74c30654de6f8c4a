namespace Zererizoz.Client;

public sealed partial class GameUI
{
    internal static readonly Window<PopupChatControl> ChatWindow = new("gui_chat", "PanelPopupChat", Popup.Chatting) { Closing = ui =>
        ui.HandFilterToChatBox() };

    public PopupChatControl m_popChatCtrl => Find(ChatWindow);

    public void OpenChatPopup() => Open(ChatWindow, window =>
    {
        Log.Info("OpenChatPopup");
        Requests.InitializePopChat();
        ListenTo(window);
        window.SendChatMessage.On(this, SendSendingChatMessage);
        window.SendWhisperMessage.On(this, SendSendingWhisperMessage);
        window.SendFriendListEvent.On(this, Requests.SendFriendList);
        window.AlertEvent.On(this, Alert);
        window.SetToggle(m_chatCtrl.ChatType);
    });

    void AddEventChatControl() => ListenTo(m_chatCtrl);

    void ListenTo(ChatView chat)
    {
        chat.SendAccountHeroGearInfoEvent.On(this, Requests.SendAccountHeroGearInfo);
        chat.JoinPartyEvent.On(this, ForcedJoin.JoinParty);
        chat.ToastingEvent.On(this, DisplayToastMessage);
        chat.InquiryCharacter.On(this, InquiryCharacter);
    }

    public void OnCloseChatPopup() => OnClose(ChatWindow);
    public void CloseChatPopup() => Close(ChatWindow);

    void HandFilterToChatBox()
    {
        m_chatCtrl.ChatType = m_popChatCtrl.ChatFilterIndex;
        m_chatCtrl.ChattingFilter();
    }

    /// <summary>The chat takes the place of the window in which the player found the hero.</summary>
    public void GoWhisper(string sName)
    {
        if (sName == Hero.Name)
        {
            Tell("A04_TXT_023");
            return;
        }
        CloseDetailPopup();
        CloseFriendsPopup();
        ClosePartyPopup();
        CloseGuildPopup();
        OpenChatPopup();
        m_nPopup = (int)Popup.Chatting;
        m_popChatCtrl.GoDirectWhisper(sName);
    }

    // --- Lines ---

    public void EventChat(Chat chat)
    {
        m_chatCtrl.UpdateChattingMessage(chat);
        UpdateChattingMessage(chat);
    }

    public void UpdateChattingMessage(Chat chat) => WhenOpen(ChatWindow, window => window.UpdateChattingMessage(chat));

    public void UpdateAccountHeroGearInfo(HeroGear heroGear) => (m_popChatCtrl != null ? (ChatView)m_popChatCtrl : m_chatCtrl).UpdateRequestGearInfo(heroGear);

    // --- The ticker ---

    public void EventSystemMessage(string sSystemMessage) => m_systemMessageCtrl.AddMessage(sSystemMessage);

    // --- The player's lines ---

    public void SendSendingChatMessage(ChatType chatType, string sMessage, PDChatItem[] chatItemList)
    {
        _controller.SendChat(chatType, sMessage, chatItemList);
        Run(ChatDelayRoutine);
    }

    public void SendSendingWhisperMessage(int nTargetAccountHeroId, string sTargetNickname, string sMessage, PDChatItem[] chatItemList)
    {
        _controller.SendWhisperChat(nTargetAccountHeroId, sTargetNickname, sMessage, chatItemList);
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

    public void DisplayEventSystemMessage(string sDescription, string sArgs) => Requests.EventSystemMessage(sDescription, sArgs);
}
