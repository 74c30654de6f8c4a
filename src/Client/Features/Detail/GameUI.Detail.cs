namespace Zererizoz.Client;

// A closer look at another hero. The chat makes room for it, and comes back when the player has seen enough.
public sealed partial class GameUI
{
    static readonly Window<PopupDetailControl> DetailWindow = new("gui_detail", "PanelPopupDetail")
    {
        StaysOpen = true, Closed = ui => ui.ReturnFromDetail(),
    };

    bool m_bRecoveryChatPopup;

    public PopupDetailControl m_popDetailCtrl => Find(DetailWindow);

    public void InquiryCharacter(int nAccountHeroId)
    {
        if (nAccountHeroId == Hero.CharacterAccountId) Tell("A22_TXT_038");
        else Requests.SendAccountHeroInfo(nAccountHeroId);
    }

    public void NotFoundCharacter() => Tell("A22_TXT_033");

    public void NotFoundGear() => Tell("A04_TXT_021");

    public void OpenDetailPopup(
        AccountHero accountHero, int nVIP, int nBattlePower, HeroGear[] heroGearArray, int nFriendType, int nFriendCount, int nBlockCount, int nEnemyCount)
    {
        CloseStatuePopup();
        Open(DetailWindow, window =>
        {
            MakeChatGiveWay();
            Log.Info("OpenDetailPopup");
            window.SendFriendAddEvent.On(this, Requests.SendFriendAdd);
            window.SendPartyInviteEvent.On(this, Requests.SendPartyInvite);
            window.GoWhisperEvent.On(this, GoWhisper);
            window.OpenPlayerTradingEvent.On(this, OpenPlayerTrading);
            window.ToastingEvent.On(this, DisplayToastMessage);
            TargetPanels.m_selectedAccountHero = accountHero;
            window.SettingInfo(accountHero, nVIP, nBattlePower, heroGearArray, nFriendType, nFriendCount, nBlockCount);
            PopupClear.On(window, ClearDetailPopup);
        });
    }

    void MakeChatGiveWay()
    {
        if (m_popChatCtrl == null) return;
        m_nPopup = 0;
        CloseChatPopup();
        m_bRecoveryChatPopup = true;
    }

    public void CloseDetailPopup() => Close(DetailWindow);

    /// <summary>Its own button leads back to the chat. Whatever closes all windows wants them to stay closed.</summary>
    void ClearDetailPopup()
    {
        m_bRecoveryChatPopup = false;
        CloseDetailPopup();
    }

    void ReturnFromDetail()
    {
        if (!m_bRecoveryChatPopup) return;
        m_bRecoveryChatPopup = false;
        OpenChatPopup();
    }
}
