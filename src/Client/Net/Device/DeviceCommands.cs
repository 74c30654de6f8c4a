using System.Text.Json.Serialization;

namespace Zererizoz.Client;

// The device itself, and the pages that its SDK shows.

public sealed class OpenEventNACommand() : NativeApiCommand("OpenEvent");
public sealed class OpenHelpNACommand() : NativeApiCommand("OpenHelp");
public sealed class OpenHomepageNACommand() : NativeApiCommand("OpenHomepage");
public sealed class OpenIntroNACommand() : NativeApiCommand("OpenIntro");
public sealed class OpenMarketReviewNACommand() : NativeApiCommand("OpenMarketReview");
public sealed class ShowAchievementNACommand() : NativeApiCommand("ShowAchievement");
public sealed class UnRegisterNACommand() : NativeApiCommand("UnRegister");

/// <summary>How this build is set up, and where its gate is.</summary>
public sealed class AuthServerInfoNACommand() : NativeApiCommand<AuthServerInfoNAResponse>("AuthServerInfo");

public sealed class AuthServerInfoNAResponse : CommandResponse
{
    public int PlatformId, ServiceCode, ServiceMode;
    public string GateServerApiUrl;

    /// <summary>The version of the bundles.</summary>
    public string AssetBundlePath;

    /// <summary>The market's two money settings.</summary>
    [JsonPropertyName("exChange")]
    public bool Exchange;
    public int MoneyType;
}

/// <summary>Starts the SDK.</summary>
public sealed class InitializationNACommand() : NativeApiCommand("Initialization")
{
    /// <summary>What the player chose; empty before that.</summary>
    public string Language = "";
}

/// <summary>The installed build.</summary>
public sealed class NativeClientInfoNACommand() : NativeApiCommand<NativeClientInfoNAResponse>("NativeClientInfo");

public sealed class NativeClientInfoNAResponse : CommandResponse
{
    public string VersionName;
    public int BuildNo;
}

public sealed class SystemLanguageNACommand() : NativeApiCommand<SystemLanguageNAResponse>("SystemLanguage");

public sealed class SystemLanguageNAResponse : CommandResponse
{
    [JsonPropertyName("SystemLanguage")]
    public string SystemLanguage;

    /// <summary>Tells apart what has one code, such as the two Chinese scripts.</summary>
    public string Values;
}

public sealed class ServerListNACommand() : NativeApiCommand<ServerListNAResponse>("ServerList");

public sealed class ServerListNAResponse : CommandResponse
{
    public string ServerList;
}

/// <summary>Asks the publisher whether a server can be entered.</summary>
public sealed class HealthCheckServerNACommand() : NativeApiCommand("HealthCheckServer")
{
    public int ServerId;
}

/// <summary>Hands the account over for a transfer.</summary>
public sealed class UserTransSendNACommand() : NativeApiCommand("UserTransSend")
{
    [JsonPropertyName("sendingData")]
    public string UserAccessToken;
}

public sealed class TogglePushNACommand() : NativeApiCommand<TogglePushNAResponse>("TogglePush");

public sealed class TogglePushNAResponse : CommandResponse
{
    /// <summary>Whether push notices are on now.</summary>
    public bool PushEnabled;
}

public sealed class CouponNACommand() : NativeApiCommand("Coupon")
{
    public string CouponNumber;
}

/// <summary>Copies a text.</summary>
public sealed class ClipboardNACommand() : NativeApiCommand<ClipboardNAResponse>("Clipboard")
{
    public string CouponText;
}

public sealed class ClipboardNAResponse : CommandResponse
{
    [JsonPropertyName("isTextCapy")]
    public bool IsSuccess;
}

/// <summary>Opens the customer support.</summary>
public sealed class HelpshiftNACommand() : NativeApiCommand("HelpShift")
{
    public string ServerId, AccountHeroId;

    /// <summary>1 on entering the town, 2 for notices, 3 for customer service.</summary>
    public int ProcessType;
}
