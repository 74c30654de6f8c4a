namespace Zererizoz.Client;

// Which servers and services the game talks to.
public partial class ConfigStore
{
    /// <summary>Without the device's SDK, which names the gate, it is the build's own.</summary>
    public string GateServerApiUrl
    {
        get => ConnectMode == EnConnectMode.CLIENT_ONLY ? $"http://{ServerType.ToString().ToLowerInvariant()}.gate.example/Api.ashx" : field;
        set;
    } = "";

    public EnServiceMode ServiceMode
    {
        get => ConnectMode == EnConnectMode.CLIENT_ONLY ? EnServiceMode.None : field;
        set;
    }

    /// <summary>Keeps what the device says of how this build is set up.</summary>
    public void TakeBuild(AuthServerInfoNAResponse build)
    {
        PlatformID = (EnPlatformID)build.PlatformId;
        ServiceCode = ConvertServiceCode(build.ServiceCode);
        ServiceMode = (EnServiceMode)build.ServiceMode;
        GateServerApiUrl = build.GateServerApiUrl;
        AssetBundleVersion = build.AssetBundlePath;
        MarketMoneyTypeServerSetting = build.Exchange;
        MarketMoneyType = build.MoneyType;
    }
}
