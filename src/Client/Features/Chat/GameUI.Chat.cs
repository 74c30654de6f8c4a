namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupChatControl> ChatWindow = new("gui_chat", "PanelPopupChat") { IsNotBuilt = true };

    public PopupChatControl m_popChatCtrl => Find(ChatWindow);

    public void CloseChatPopup() => NotBuilt();
    public void EventChat(Chat chat) => NotBuilt();
    public void GoWhisper(string sName) => NotBuilt();
    public void InitializePopChat() => NotBuilt();
    public void OnCloseChatPopup() => NotBuilt();
    public void OpenChatPopup() => NotBuiltWindow();
    public void OpenExchangeShopPopup() => NotBuiltWindow();
    public void SendSendingChatMessage(int chatType, string sMessage, object chatItemList) => NotBuilt();
    public void SendSendingWhisperMessage(int nTargetAccountHeroId, string sTargetNickname, string sMessage, object chatItemList) => NotBuilt();
    public void ShortCutGuild(int nIndex) => NotBuilt();
    public void UpdateAccountHeroGearInfo(HeroGear heroGear) => NotBuilt();
    public void UpdateChattingMessage(object chat) => NotBuilt();
}
