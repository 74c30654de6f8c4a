/*
 * Opens the window on another hero and links its signals to server requests, whispering, trading
 * and toasts. Opening closes the chat if it is there and notes this in reopensChat; closing the
 * window runs ReturnFromDetail, which brings the chat back if the note still stands.
 */
namespace Zererizoz.Client;

// A closer look at another hero. The chat makes room for it, and comes back when the player has seen enough.
public sealed partial class GameUI
{
    static readonly Window<PopupDetailControl> DetailWindow = new("gui_detail", "PanelPopupDetail")
    {
        StaysOpen = true, Closed = ui => ui.ReturnFromDetail(),
    };

    /// <summary>
    /// Set only when this window has closed an open chat, so a chat that was shut before stays
    /// shut.
    /// </summary>
    bool reopensChat;

    public PopupDetailControl DetailPopup => Find(DetailWindow);

    public void InquiryCharacter(int accountHeroId)
    {
        if (accountHeroId == Hero.CharacterAccountId) Tell("A22_TXT_038");
        else Requests.SendAccountHeroInfo(accountHeroId);
    }

    public void NotFoundCharacter() => Tell("A22_TXT_033");

    public void NotFoundGear() => Tell("A04_TXT_021");

    public void OpenDetailPopup(
        AccountHero accountHero, int vipLevel, int battlePower, HeroGear[] heroGearArray, int friendType, int friendCount, int blockCount, int enemyCount)
    {
        // Leaves before the chat or the statue window is touched.
        if (HasTurnedAway) return;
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
            TargetPanels.SelectedHero = accountHero;
            window.SettingInfo(accountHero, vipLevel, battlePower, heroGearArray, friendType, friendCount, blockCount);
            PopupClear.On(window, ClearDetailPopup);
        });
    }

    void MakeChatGiveWay()
    {
        if (ChatPopup == null) return;
        PopupCode = 0;
        CloseChatPopup();
        reopensChat = true;
    }

    public void CloseDetailPopup() => Close(DetailWindow);

    /// <summary>Its own button leads back to the chat. Whatever closes all windows wants them to stay closed.</summary>
    void ClearDetailPopup()
    {
        // Must come before the close, which runs ReturnFromDetail and would otherwise reopen the
        // chat.
        reopensChat = false;
        CloseDetailPopup();
    }

    void ReturnFromDetail()
    {
        if (!reopensChat) return;
        // Cleared at once, so that one closing of the chat leads to one reopening.
        reopensChat = false;
        OpenChatPopup();
    }
}
