namespace Zererizoz.Client;

public enum EnServerType { DEV, DEV_STG, STAGE, STAGE_V2, STAGE_V3, LIVE }
public enum EnConnectMode { CLIENT_ONLY = 1, WITH_SDK = 2 }
public enum EnPlatformID { ANDROID = 1, IOS = 2, TW_MYCARD = 3, ONESTORE = 4 }
public enum EnServiceCode { NONE = -1, KR = 1, PH, JP, ME, TW, US, RU }
public enum EnServiceMode { None, Rirarovev, Vadu }
public enum ReturnValue { None, Purchase_Complete, Purchase_Cancel, Purchase_Fail, Error_InventoryIsFull }

/// <summary>
/// The one store of a running game: the build's identity, servers and account, texts, settings, every game-data table,
/// and what one flow leaves for another across scene changes.
/// </summary>
public partial class ConfigStore
{
    /// <summary>How far things of each class are drawn.</summary>
    public const float CullingDistanceFar = 65, CullingDistanceMiddle = 40, CullingDistanceNear = 30, CullingDistanceEffect = 20;

    // --- The build and how it connects ---

    public string Version { get; set; } = GameVersion.Current;
    public string VersionName { get; set; } = "3.2.65";
    public int VersionCode { get; set; } = 269;
    public EnServerType ServerType { get; } = EnServerType.LIVE;
    public EnConnectMode ConnectMode { get; set; } = EnConnectMode.WITH_SDK;
    public EnPlatformID PlatformID = EnPlatformID.ANDROID;
    public EnServiceCode ServiceCode { get; set; } = EnServiceCode.NONE;
    public string AuthServerApiUrl { get; set; } = "";
    public string GameServerApiUrl { get; set; }
    public bool MarketMoneyTypeServerSetting { get; set; }
    public int MarketMoneyType { get; set; }
    public bool IsVisibleFriend { get; set; } = true;
    public bool CheckPermission { get; set; }
    public string CountryCode { get; set; }
    public int DeviceScreenWidth { get; set; }
    public int DeviceScreenHeight { get; set; }

    // --- Server, account and hero ---

    public int SelectedServerId { get; set; }
    public int SelectedVirtualServerId { get; set; }
    public string SelectedServerName { get; set; }
    public string SelectedServerTimeZone { get; set; }
    public string SelectedServerOpenTime { get; set; }
    public string SelectedServerGroupName { get; set; }
    public string SelectedServerRegionName { get; set; }
    public bool BeforeHandCreateable { get; set; }
    public bool IsWorldCupServer { get; set; }
    public User CurrentUser { get; set; }
    public string AccessToken { get; set; }
    public string AccountId { get; set; }
    public GameEnvSetting GameEnvSetting { get; set; }
    public List<Character> CharacterList { get; set; }
    public List<AccountHeroBlock> AccountHeroBlockList { get; set; }
    public Character SelectedPlayCharacter { get; set; }
    public DateTime LoginTime { get; set; }
    public float StartTime { get; set; }

    /// <summary>The selected hero's place in the list, or -1.</summary>
    public int SelectedIndex => CharacterList.FindIndex(hero => hero.CharacterAccountId == SelectedPlayCharacter?.CharacterAccountId);

    // --- Texts, settings and downloads ---

    public Dictionary<string, string> SystemSettingList { get; set; } = [];
    public string Language { get; set; } = "en";
    public int LanguageId { get; set; } = -1;
    public string NoticeUrl { get; set; }
    public float DataDownloadProgress { get; set; }
    public bool IsDoneDataDownload { get; set; }
    public string FN_CLIENT_TEXTS, FN_GAME_DATA;
    public List<Banners> BannersList { get; set; }
    public List<Banners> StoreBannersList { get; set; }
    public List<FreeCharge> FreeChargeList { get; set; }

    /// <summary>Texts and game data are cached in the data folder.</summary>
    public void NameCacheFiles(string texts = "ClientTexts.json") =>
        (FN_CLIENT_TEXTS, FN_GAME_DATA) = (Path.Combine(App.Current.DataFolder, texts), Path.Combine(App.Current.DataFolder, "GameData.json"));

    // --- What play writes ---

    public List<PurchaseProductBuyCount> PurchaseProductBuyCountList { get; set; }
    public EXFieldOFHonor FieldOfHonor { get; set; }
    public NewServerEvent NewServerEvent { get; set; }
    public List<AccountHeroLimitedPickEvent> AccountHeroLimitedPickEventList { get; set; }
    public List<AccountHeroAdvertisement> AccountHeroAdvertisementList { get; set; }
    public FlashProduct FlashProduct { get; set; }
    public int FlashProductBuyCount { get; set; }
    public int FreeItemPickAdvertisementCount { get; set; }
    public int FreePetPickAdvertisementCount { get; set; }
    public bool ShowNotice { get; set; }
    public List<PurchaseProduct> PurchaseProductList { get; set; }
    public List<PackageProduct> PackageProductList { get; set; }
    public List<PremiumPackageCategory> PremiumPackageCategoryList { get; set; }
    public List<PickEventRankingInfo> PickEventRankingInfoList { get; set; }
    public float PickEventRemainingTime { get; set; }
    public LimitedPickEventPickResult LimitedPickEventPickResult { get; set; }
    public List<LimitedPickEventPickResult> LimitedPickEventPickResultList { get; set; }
    public LuckyBagEvent LuckyBagEvent { get; set; }
    public ArenaStatue ArenaStatue { get; set; }
    public GuildBattlefieldStatue GuildBattlefieldStatue { get; set; }
    public DateTime TournamentArenaTrialEndTime { get; set; }
    public int MaxPingTime { get; set; }
    public int MinPingTime { get; set; }
    public List<int> PingTimeList = [];
    public int ChatDelay { get; set; } // hundredths of a second until the next line may be sent
    public bool IsChattingAvailable => ChatDelay < 1;
    public bool StorekitInitialized { get; set; }
    public Guid AddLogId { get; set; }

    // --- Requests under way, and what one flow tells another ---

    public UnansweredCommands ListSendedCommands { get; } = new();

    /// <summary>Why the player comes back from play: after logging out, or to choose another hero.</summary>
    public bool isTransform_Logout, isTransform_CharacterSelect;
}
