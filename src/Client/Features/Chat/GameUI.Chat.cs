namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupChatControl> ChatWindow = new("gui_chat", "PanelPopupChat") { IsNotBuilt = true };

    public PopupChatControl m_popChatCtrl => Find(ChatWindow);

    // --- The ticker ---

    public void DisplayEventSystemMessage(string sDescription, string sArgs) => _controller.EventSystemMessage(sDescription, sArgs);

    public void EventSystemMessage(string sSystemMessage) => m_systemMessageCtrl.AddMessage(sSystemMessage);

    // --- The player's lines ---

    public void SendSendingChatMessage(int chatType, string sMessage, PDChatItem[] chatItemList)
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

    // --- Not built ---

    public void CloseChatPopup() => NotBuilt();
    public void EventChat(Chat chat) => NotBuilt();
    public void GoWhisper(string sName) => NotBuilt();
    public void InitializePopChat() => NotBuilt();
    public void OnCloseChatPopup() => NotBuilt();
    public void OpenChatPopup() => NotBuiltWindow();
    public void OpenExchangeShopPopup() => NotBuiltWindow();
    public void ShortCutGuild(int nIndex) => NotBuilt();
    public void UpdateAccountHeroGearInfo(HeroGear heroGear) => NotBuilt();
    public void UpdateChattingMessage(object chat) => NotBuilt();
}
