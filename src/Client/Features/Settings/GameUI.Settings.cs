namespace Zererizoz.Client;

// The windows of the game's settings and of the service behind it, and the player's consent to advertisements.
public sealed partial class GameUI
{
    static readonly Window<PopupGameSettingControl> GameSettingWindow = new("gui_system", "PanelPopupGameSetting", Popup.GameSetting);
    static readonly Window<PopupConfigControl> ConfigWindow = new("gui_system", "PanelPopupConfig");
    static readonly Window<PopupCustomerService> CustomerServiceWindow = new("gui_system", "PanelPopupCustomerService")
    {
        Closing = ui => ui.m_popCustomerServiceCtrl.CloseWebView(),
    };

    static readonly Window<PopupNoticeControl> NoticeWindow = new("popup", "PanelPopupNotice") { Closing = ui => ui.m_popNoticeCtrl.CloseWebView() };
    static readonly Window<SceneObject> AgreementWindow = new("gui_system", "PopupAgreement") { StaysOpen = true, CloseButtons = [] };

    public PopupGameSettingControl m_popGameSettingCtrl => Find(GameSettingWindow);
    public PopupConfigControl m_popConfigCtrl => Find(ConfigWindow);
    public PopupCustomerService m_popCustomerServiceCtrl => Find(CustomerServiceWindow);
    public PopupNoticeControl m_popNoticeCtrl => Find(NoticeWindow);

    // --- Hunting ---

    public void OpenGameSettingPopup() => Open(GameSettingWindow, window =>
    {
        Log.Info("OpenGameSettingPopup");
        window.PotionAutoRateBattleSetting.On(this, OnPotionAutoRateBattleSetting);
        window.LootingBattleSetting.On(this, OnLootingBattleSetting);
    });

    public void OnCloseGameSettingPopup() => OnClose(GameSettingWindow);
    public void CloseGameSettingPopup() => Close(GameSettingWindow);

    public void OnPotionAutoRateBattleSetting(int nPer) => _controller.SendPotionAutoRateBattleSetting(nPer);
    public void OnLootingBattleSetting(IReadOnlyList<bool> list) => _controller.SendLootingBattleSetting(list);
    public void SendSmallPotionPreferenceBattleSetting() => _controller.SendSmallPotionPreferenceBattleSetting();

    // --- The options, and where they lead ---

    /// <summary>The options take the place of whatever is open.</summary>
    public void OpenConfigPopup()
    {
        if (m_popConfigCtrl != null) return;
        CloseWindows();
        Open(ConfigWindow, window =>
        {
            window.MuteBGMSound.On(this, MuteBGM);
            window.GamePreferencesSetting.On(this, OnGamePreferencesSetting);
            window.AccountPreferencesSetting.On(this, OnAccountPreferencesSetting);
            window.GoLink.On(this, OnGoLink);
            window.ClosePopupEvent.On(this, CloseConfigPopup);
        });
    }

    public void CloseConfigPopup() => Close(ConfigWindow);

    /// <param name="nDv">1 the home page, 2 customer service, 3 a coupon.</param>
    public void OnGoLink(int nDv)
    {
        CloseConfigPopup();
        if (nDv == 1) Homepage();
        else if (nDv == 2) OpenCustomServicePopup();
        else if (nDv == 3) OpenCouponPopup();
    }

    public void OnGamePreferencesSetting(int nType, bool bValue) => _controller.SendGamePreferencesSetting(nType, bValue);
    public void OnAccountPreferencesSetting(IReadOnlyList<bool> list) => _controller.SendAccountPreferencesSetting(list);
    public void LinkAccount() => _controller.Linking();

    /// <summary>A guild can't lose its master like that.</summary>
    public void WithDrawalAccount()
    {
        if (Config.SelectedPlayCharacter.Guild is { GuildMemberGrade: 1 })
        {
            Refuse("A18_TXT_055");
            return;
        }
        CloseConfigPopup();
        _controller.SendUserWithdrawalCheck();
    }

    public void Homepage()
    {
        Config.SendTrackEvent("open_homepage");
        if (Config.ServiceMode == EnServiceMode.Rirarovev) _controller.OpenHomepage();
        else if (Config.SystemSettingList.GetValueOrDefault("homepage") is { Length: > 0 } page) OpenWebView(page);
    }

    public void OpenCustomServicePopup()
    {
        const int customerService = 3;
        if (Config.ServiceMode == EnServiceMode.Rirarovev) _controller.OpenHelp();
        else if (!Config.ShowHelpShiftWithWebView()) Config.ShowHelpShift(customerService);
        else Open(CustomerServiceWindow, window =>
        {
            Log.Info("OpenCustomServicePopup");
            window.ClosePopupEvent.On(this, CloseCustomerServicePopup);
        });
    }

    public void CloseCustomerServicePopup() => Close(CustomerServiceWindow);

    /// <summary>Shows a page in a window of its own, however many there are already.</summary>
    public void OpenWebView(string sUrl) => CopyOntoCanvas("popup", "PanelPopupWebview").Get<PopupWebviewControl>().Init(sUrl);

    public void OpenNoticePopup()
    {
        const int notices = 2;
        Config.SendTrackEvent("open_event");
        if (Config.ServiceMode == EnServiceMode.Rirarovev) _controller.OpenEvent();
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
        if (Config.PlatformID != EnPlatformID.IOS) couponDialog.Active = true;
        else if (Config.SystemSettingList.GetValueOrDefault("iOSTicketUrl") is { } page) App.OpenAddress(page);
    }

    // --- Quitting ---

    /// <summary>The publisher's SDK asks the question itself.</summary>
    public void ExitGame()
    {
        _controller.ExitPopup();
        Config.SendTrackEvent("exit popup");
    }

    // --- Consent ---

    public const int ToAge = 1, ToAdvertisements = 2;

    /// <summary>What the player's tick says while he is asked.</summary>
    bool bIsAgree;

    /// <param name="nAgreementType">1 asks for the age, 2 for advertisements.</param>
    /// <param name="bIsAccessAuthority">whether the device's permission is asked for next.</param>
    public void OpenAgreementPopup(int nAgreementType, bool bIsAccessAuthority)
    {
        if (Find(AgreementWindow) == null) Open(AgreementWindow, window =>
        {
            window.Find<Text>("Background/Image/Toggle/AgreeDescription").Content = Config.Dic[nAgreementType == ToAge ? "A01_TXT_099" : "A21_TXT_096"];
            var toggle = window.Find<Toggle>("Background/Image/Toggle");
            toggle.Changed.On(this, isOn => bIsAgree = isOn);
            bIsAgree = toggle.IsOn = true;
            window.Find<Text>("Background/ButtonAgree/Text").Content = Config.Dic["A37_BTN_006"];
            On(window, "Background/ButtonAgree", () => CloseAgreementPopup(nAgreementType, bIsAccessAuthority));
        });
    }

    public void CloseAgreementPopup(int nAgreementType, bool bIsAccessAuthority)
    {
        var preferences = App.Preferences;
        if (nAgreementType == ToAdvertisements && bIsAgree)
        {
            preferences.Set(PreferenceKeys.AgreeViewAds, 1);
            if (bIsAccessAuthority && Config.PlatformID != EnPlatformID.IOS) AccessAuthority();
        }
        if (nAgreementType == ToAge)
        {
            if (bIsAgree) preferences.Set(PreferenceKeys.AgeSetting, 1);
            preferences.Switch(PreferenceKeys.ViewAdsInPlayerSetting, bIsAgree);
            if (!bIsAgree && m_popConfigCtrl != null) m_popConfigCtrl.SetViewAdsToggle(false);
        }
        preferences.Save();
        Close(AgreementWindow);
    }

    /// <summary>The device asks the player for what advertisements need.</summary>
    public void AccessAuthority()
    {
        var question = new AccessAuthorityNACommand();
        question.Run(() => AccessAuthority_Finished(question));
    }

    void AccessAuthority_Finished(AccessAuthorityNACommand question)
    {
        if (TellFailure(question)) return;
        Config.CheckPermission = question.Response.IsGranted;
        if (!Config.CheckPermission) return;
        App.Preferences.Set(PreferenceKeys.AgreeAccessAuthority, 1);
        App.Preferences.Save();
    }

    /// <summary>Logs and shows that the device didn't do what it was asked for.</summary>
    /// <returns>false if it did.</returns>
    bool TellFailure(JsonCommand command)
    {
        if (command.IsAllOK) return false;
        Log.Error(command.Trace());
        Alert(command.FailureName, "Close", null);
        return true;
    }
}
