namespace Zererizoz.Client;

// From the first frame to the list of game servers.
public sealed partial class IntroController
{
    public void Start() => Begin(Config.ConnectMode == EnConnectMode.CLIENT_ONLY ? BeginStart() : GetAuthServerInfo());

    /// <summary>How this build is set up, and where its gate is.</summary>
    IEnumerator<Wait> GetAuthServerInfo()
    {
        var device = Sent(new AuthServerInfoNACommand());
        yield return device;
        if (IsFatal(device)) yield break;
        Config.TakeBuild(device.Response);
        Begin(BeginStart());
    }

    IEnumerator<Wait> BeginStart()
    {
        view.AfterGetAuthServerInfo();
        yield return Wait.Seconds(0.1f);

        if (!App.Current.Web.IsReachable(Config.GateServerApiUrl)) SetEmbeddedErrorMessage(BuiltInMessages.Network, App.Current.Quit);
        else if (Config.ConnectMode == EnConnectMode.CLIENT_ONLY) Begin(EnterGate());
        else if (Config.ServiceMode == EnServiceMode.Rirarovev || Config.PlatformID == EnPlatformID.IOS) Begin(StartSdk());
        else Begin(AskForBuild());
    }

    IEnumerator<Wait> StartSdk()
    {
        const string noNetwork = "-4";
        var sdk = Sent(new InitializationNACommand { Language = Preferences.GetText(PreferenceKeys.Language) });
        yield return sdk;
        if (!HasFailed(sdk))
        {
            SDKInitialized = true;
            Begin(AskForBuild());
        }
        else if (!sdk.IsOK) view.Alert(sdk.FailureName, Close, App.Current.Quit);
        else if (sdk.Response.ErrorMessage?.Contains(noNetwork) == true) SetEmbeddedErrorMessage(BuiltInMessages.Network, App.Current.Quit);
        else view.Alert($"{sdk.FailureName}\n{sdk.Response.ErrorMessage}", Close, App.Current.Quit);
    }

    /// <summary>The device's SDK stands, and can ask the player whether to quit.</summary>
    public bool SDKInitialized { get; private set; }

    IEnumerator<Wait> AskForBuild()
    {
        var client = Sent(new NativeClientInfoNACommand());
        yield return client;
        if (HasFailed(client))
        {
            view.Alert(client.IsOK ? client.FailureName : $"{client.FailureName}\n{client.Error?.Message}", Close, App.Current.Quit);
            yield break;
        }
        (Config.VersionName, Config.VersionCode) = (client.Response.VersionName, client.Response.BuildNo);
        Begin(EnterGate());
    }

    /// <summary>The gate lets a build in, or sends its player to a newer one.</summary>
    IEnumerator<Wait> EnterGate()
    {
        Config.Language = Preferences.GetText(PreferenceKeys.Language, Config.Language);
        var gate = Sent(ZarudIvodVersionGateServerCommand.ForThisBuild());
        yield return gate;
        if (gate.IsOK && gate.Response.Result == ZarudIvodVersionGateServerResponse.UpdateNeeded)
        {
            SetEmbeddedErrorMessage(BuiltInMessages.Update, () => App.Current.OpenAddress(gate.Response.DownloadUrl));
            yield break;
        }
        if (IsFatal(gate)) yield break;
        Config.AuthServerApiUrl = gate.Response.ServerUrl;
        Begin(GetTrackingLocations());
    }

    IEnumerator<Wait> GetTrackingLocations()
    {
        var tracking = Sent(new TrackingLocationsASCommand());
        yield return tracking;
        if (HasFailed(tracking))
        {
            view.ReTry("GetTrackingLocations_Finished Error");
            yield break;
        }
        Config.SendTrackEvent("application_start");
        Begin(GetCountry());
    }

    IEnumerator<Wait> GetCountry()
    {
        var address = Sent(new IpInfoASCommand());
        yield return address;
        if (IsFatal(address, Config.Dic.GetValueOrDefault("A01_BTN_019", Close))) yield break;
        Config.CountryCode = address.Response.CountryCode;
        Begin(GetSystemSettings());
    }

    IEnumerator<Wait> GetSystemSettings()
    {
        var settings = Sent(new SystemSettingsASCommand());
        yield return settings;
        if (IsFatal(settings)) yield break;
        if (Config.UseCrashReportSDK()) Util.Single<CrashReportInit>().UseCrashReport(true);
        Config.InitOfferwall();
        Begin(GetSupportedLanguage());
    }

    IEnumerator<Wait> GetSupportedLanguage()
    {
        var languages = Sent(new SupportedLanguageASCommand());
        yield return languages;
        if (IsFatal(languages)) yield break;
        bool hasChoice = Config.SupportedLanguageList.Count > 1;
        if (!Preferences.Has(PreferenceKeys.Language) || (hasChoice && Preferences.Has(PreferenceKeys.UnchosenLanguage))) view.SelectLanguage();
        else Begin(GetClientTexts());
    }

    /// <summary>The player's choice holds from the next start of the scene on, which comes at once.</summary>
    public void ChooseLanguage(EnServerLanguage language)
    {
        Preferences.Set(PreferenceKeys.Language, Config.ConvertToDeviceLanguage(language));
        Preferences.Delete(PreferenceKeys.UnchosenLanguage);
        Preferences.Save();
        view.StartLoadScene();
    }

    // --- With texts ---

    IEnumerator<Wait> GetClientTexts()
    {
        string version = Config.SystemSettingList.GetValueOrDefault("clientTextVersion", "");
        if (!HasTexts(version))
        {
            var texts = Sent(new ClientTextsASCommand { LanguageId = Config.LanguageId });
            view.ShowProgressWhileDownloadingClientText();
            yield return texts;
            if (IsFatal(texts)) yield break;
            Preferences.Set(PreferenceKeys.ClientText, version);
            Preferences.Set(PreferenceKeys.ClientTextLanguage, Config.Language);
            Preferences.Save();
        }
        if (CheckVersion() && CheckMaintenance()) Begin(IpCheck());
    }

    static bool HasTexts(string version)
    {
        if (version == "" || Preferences.GetText(PreferenceKeys.ClientText) != version || !File.Exists(Config.FN_CLIENT_TEXTS)) return false;
        if (Preferences.GetText(PreferenceKeys.ClientTextLanguage, Config.Language) != Config.Language) return false;
        return Config.Dic.Count > 0 || TextCache.TryLoad(Config.FN_CLIENT_TEXTS, Config.LoadClientTexts);
    }

    bool CheckVersion()
    {
        if (Config.SystemSettingList.GetValueOrDefault("clientVersion", Config.Version) == Config.Version) return true;
        view.Alert(Config.Dic["A01_TXT_041"], Config.Dic["A01_BTN_017"], () => view.OpenPage("updateUrl"));
        return false;
    }

    bool CheckMaintenance()
    {
        if (Config.SystemSettingList.GetValueOrDefault("isMaintenance") != "Y") return true;
        view.Alert(Config.Dic["A01_TXT_040"], Config.Dic["A01_BTN_033"], () => App.Current.OpenAddress(Config.NoticeUrl));
        return false;
    }

    IEnumerator<Wait> IpCheck()
    {
        var check = Sent(new IpCheckASCommand());
        yield return check;
        if (HasFailed(check)) view.Alert("IpCheckASResponse Error", Config.Dic["A01_BTN_019"], App.Current.Quit);
        else if (!check.Response.Enabled) view.Alert(Config.Dic["A01_TXT_090"], Config.Dic["A01_BTN_019"], App.Current.Quit);
        else Begin(GetServerList());
    }

    // --- Called by name only ---

    /// <summary>The start runs again from the system settings.</summary>
    public void RestartFromSettings() => Begin(GetSystemSettings());
}
