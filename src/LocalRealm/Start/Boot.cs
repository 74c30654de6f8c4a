namespace Zererizoz.LocalRealm;

/// <summary>What clients ask before anybody signs in: the way to the auth server, settings, languages, texts and bundles.</summary>
sealed class Boot : Feature
{
    const int UpdateNeeded = 101;

    /// <summary>Services and pages that a small realm has none of. Clients look up all of them.</summary>
    static readonly string[]
        SwitchedOff =
        [
            "CrashReportSDKYn", "helpshiftSDKYn", "ReviewEventYn", "statusLoggingYn", "loggingYn",
            "serviceRelocationRequestBtnYn", "serviceRelocationConfirmBtnYn", "serviceRelocationAutoPopupYn", "useTicketAOSYn",
            "useTicketIOSYn",
        ],
        Empty =
        [
            "authUrl", "updateUrl", "termsOfServiceUrl", "privacyPolicyUrl", "csUrl", "homepage", "noticeListUrl", "helpshiftUrl",
            "statusLoggingUrl", "loggingUrl", "serviceRelocationUrl", "pickItemNoticeUrl", "beforehandCreateUrl", "iOSTicketUrl",
            "appStoreId", "fyberIOSClientSecurityToken", "googlePublicKey", "oneStorePublicKey", "oneStorePublicKeyAll", "refundPolicyUrl",
            "pickPetNoticeUrl", "pickCostumeNoticeUrl", "pickGearNoticeUrl", "cbtEvent",
        ];

    public override void Add(WebServers web)
    {
        web.Gate.Add("ZarudIvodVersion", WayIn);
        web.Auth.Add("TrackingLocations", _ => new { trackingLocations = Blank.Of<WPDTrackingLocations>().SerializeBase64String() });
        web.Auth.Add("IpInfo", _ => new { ipAddress = "127.0.0.1", countryCode = "" });
        web.Auth.Add("IpCheck", _ => new { enabled = true });
        web.Auth.Add("SystemSettings", _ => new
        {
            systemSettings = from setting in Settings() select new { name = setting.Key, value = setting.Value },
        });
        web.Auth.Add("SupportedLanguages", _ => new
        {
            supportedLanguages = from id in Realm.Options.Languages select new { languageId = id, maintenanceInfoUrl = "" },
            defaultLanguageId = Realm.Options.Languages[0],
        });
        web.Auth.Add("ClientTextMetaDatas", command => Realm.Data.PackedTexts(command.Number("languageId")));
        web.Auth.Add("GameAssetBundles", _ => new
        {
            gameAssetBundles = from bundle in web.Bundles.All
                               let isCommon = !bundle.Name.StartsWith(BundleShelf.LanguageBundles, StringComparison.Ordinal)
                               select new { isCommon, fileName = bundle.Name, android_ver = bundle.Version },
        });
        web.Auth.Add("Notices", _ => new { notices = Array.Empty<object>() });
        web.Auth.Add("ImageResources", command => new { imageResources = Images(command.Number("languageId")) });
    }

    IEnumerable<object> Images(int languageId) => Realm.Web.Pictures.Downloaded(languageId).Select((picture, i) =>
        new { languageId, imageId = languageId * 1_000 + i, imageUrl = Realm.Web.AddressOf(picture.Name, languageId), version = picture.Version });

    object WayIn(WebCommand command) =>
        command.Number("buildNo") < Realm.Options.OldestBuild
            ? new { result = UpdateNeeded, downloadUrl = Realm.Options.UpdateUrl }
            : new { zarudIvodVersion = new { name = command.Text("versionName"), serverUrl = Realm.Web.AuthAddress } };

    Dictionary<string, string> Settings()
    {
        var settings = SwitchedOff.ToDictionary(name => name, _ => "N");
        foreach (string name in Empty) settings[name] = "";
        settings["clientVersion"] = GameVersion.Current;
        settings["clientTextVersion"] = $"{Realm.Data.TextVersion}";
        settings["isMaintenance"] = "N";
        settings["helpshiftWebViewYn"] = settings["offerwallVirtualCurrencyYn"] = settings["SharingEventYn"] = "Y";
        settings["assetBundleUrl"] = Realm.Web.BundleAddress;
        settings["clientTimeoutLimit"] = "30";
        settings["statusLoggingInterval"] = "60000";
        if (Realm.Options.WebPort != null)
            foreach (var (name, page) in Pages.Names) settings[name] = Realm.Web.PageAddress + page;
        foreach (var (name, value) in Realm.Options.SystemSettings) settings[name] = value;
        return settings;
    }
}
