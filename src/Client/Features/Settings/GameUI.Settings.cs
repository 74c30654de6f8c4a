namespace Zererizoz.Client;

// The windows of the game's settings and of the service behind it.
public sealed partial class GameUI
{
    static readonly Window<PopupGameSettingControl> GameSettingWindow = new("gui_system", "PanelPopupGameSetting", Popup.GameSetting);
    static readonly Window<PopupConfigControl> ConfigWindow = new("gui_system", "PanelPopupConfig");
    static readonly Window<PopupCustomerService> CustomerServiceWindow = new("gui_system", "PanelPopupCustomerService")
    {
        Closing = ui => ui.CustomerServicePopup.CloseWebView(),
    };

    static readonly Window<PopupNoticeControl> NoticeWindow = new("popup", "PanelPopupNotice") { Closing = ui => ui.NoticePopup.CloseWebView() };

    public PopupGameSettingControl GameSettingPopup => Find(GameSettingWindow);
    public PopupConfigControl ConfigPopup => Find(ConfigWindow);
    public PopupCustomerService CustomerServicePopup => Find(CustomerServiceWindow);
    public PopupNoticeControl NoticePopup => Find(NoticeWindow);

    // --- Hunting ---

    public void OpenGameSettingPopup() => Open(GameSettingWindow, window =>
    {
        Log.Info("OpenGameSettingPopup");
        window.PotionAutoRateBattleSetting.On(this, Requests.SendPotionAutoRateBattleSetting);
        window.LootingBattleSetting.On(this, Requests.SendLootingBattleSetting);
    });

    public void OnCloseGameSettingPopup() => OnClose(GameSettingWindow);

    // --- The options, and where they lead ---

    /// <summary>The options take the place of whatever is open.</summary>
    public void OpenConfigPopup()
    {
        if (ConfigPopup != null) return;
        CloseWindows();
        Open(ConfigWindow, window =>
        {
            window.MuteBGMSound.On(this, MuteBGM);
            window.GamePreferencesSetting.On(this, Requests.SendGamePreferencesSetting);
            window.AccountPreferencesSetting.On(this, Requests.SendAccountPreferencesSetting);
            window.GoLink.On(this, OnGoLink);
            window.ClosePopupEvent.On(this, CloseConfigPopup);
        });
    }

    public void CloseConfigPopup() => Close(ConfigWindow);

    /// <param name="link">1 the home page, 2 customer service, 3 a coupon.</param>
    public void OnGoLink(int link)
    {
        CloseConfigPopup();
        if (link == 1) Homepage();
        else if (link == 2) OpenCustomServicePopup();
        else if (link == 3) OpenCouponPopup();
    }

    /// <summary>A guild can't lose its master like that.</summary>
    public void WithDrawalAccount()
    {
        if (Hero.Guild is { GuildMemberGrade: 1 })
        {
            Tell("A18_TXT_055");
            return;
        }
        CloseConfigPopup();
        Requests.SendUserWithdrawalCheck();
    }

    public void Homepage()
    {
        Config.SendTrackEvent("open_homepage");
        if (Config.ServiceMode == EnServiceMode.Rirarovev) Requests.OpenHomepage();
        else if (Config.SystemSettingList.GetValueOrDefault("homepage") is { Length: > 0 } page) OpenWebView(page);
    }

    public void OpenCustomServicePopup()
    {
        const int customerService = 3;
        if (Config.ServiceMode == EnServiceMode.Rirarovev) Requests.OpenHelp();
        else if (!Config.ShowHelpShiftWithWebView()) Config.ShowHelpShift(customerService);
        else Open(CustomerServiceWindow, window =>
        {
            Log.Info("OpenCustomServicePopup");
            window.ClosePopupEvent.On(this, CloseCustomerServicePopup);
        });
    }

    public void CloseCustomerServicePopup() => Close(CustomerServiceWindow);

    /// <summary>Shows a page in a window of its own, however many there are already.</summary>
    public void OpenWebView(string url) => CopyOntoCanvas("popup", "PanelPopupWebview").Get<PopupWebviewControl>().Init(url);

    public void OpenNoticePopup()
    {
        const int notices = 2;
        Config.SendTrackEvent("open_event");
        if (Config.ServiceMode == EnServiceMode.Rirarovev) Requests.OpenEvent();
        else if (!Config.ShowHelpShiftWithWebView()) Config.ShowHelpShift(notices);
        else Open(NoticeWindow, window =>
        {
            Log.Info("OpenNoticePopup");
            window.ClosePopupEvent.On(this, CloseNoticePopup);
        });
    }

    public void CloseNoticePopup() => Close(NoticeWindow);

    /// <summary>Where the store forbids coupons in the game, they are entered on a page.</summary>
    public void OpenCouponPopup()
    {
        if (Config.PlatformID != EnPlatformID.IOS) CouponDialog.ShowCouponDialog();
        else if (Config.SystemSettingList.GetValueOrDefault("iOSTicketUrl") is { } page) App.OpenAddress(page);
    }

    // --- Quitting ---

    /// <summary>The publisher's SDK asks the question itself.</summary>
    public void ExitGame()
    {
        Requests.ExitPopup();
        Config.SendTrackEvent("exit popup");
    }

    // --- Consent ---

    /// <summary>Logs and shows that the device didn't do what it was asked for.</summary>
    /// <returns>false if it did.</returns>
    internal bool TellFailure(JsonCommand command)
    {
        if (command.IsAllOK) return false;
        Log.Error(command.Trace());
        Alert(command.FailureName, "Close", null);
        return true;
    }

    // --- Consent dialog ---

    public ConsentDialog ConsentDialog { get; } = new();

    // --- Called by name only ---

    public void OnPotionAutoRateBattleSetting(int percent) => Requests.SendPotionAutoRateBattleSetting(percent);
    public void OnLootingBattleSetting(IReadOnlyList<bool> list) => Requests.SendLootingBattleSetting(list);
    public void OnGamePreferencesSetting(int request, bool isRefused) => Requests.SendGamePreferencesSetting(request, isRefused);
    public void OnAccountPreferencesSetting(IReadOnlyList<bool> list) => Requests.SendAccountPreferencesSetting(list);
    public void LinkAccount() => Requests.Linking();
    public void OpenAgreementPopup(int agreementType, bool asksForPermission) => ConsentDialog.OpenAgreementPopup(agreementType, asksForPermission);
    public void AccessAuthority() => ConsentDialog.AccessAuthority();
    public void OpenQuitGamePopup() => Confirm(Say("A99_TXT_001"), Say("A99_BTN_001"), Say("A99_BTN_002"), QuitGame, null);
    public void QuitGame() => App.Quit();

    public void CloseGameSettingPopup() => Close(GameSettingWindow);
}
