using System.Text.Json.Nodes;

namespace Zererizoz.Client;

/// <summary>Asks the gate whether this build may play, and for the way in.</summary>
public sealed class ZarudIvodVersionGateServerCommand() : GateServerCommand<ZarudIvodVersionGateServerResponse>("ZarudIvodVersion")
{
    public int PlatformId;
    public string VersionName;
    public int BuildNo;

    public static ZarudIvodVersionGateServerCommand ForThisBuild() =>
        new() { PlatformId = (int)Config.PlatformID, VersionName = Config.VersionName, BuildNo = Config.VersionCode };
}

public sealed class ZarudIvodVersionGateServerResponse : GateServerResponse
{
    public const int UpdateNeeded = 101;

    /// <summary>The auth server for this build.</summary>
    public string ServerUrl { get; private set; }

    /// <summary>Where to get the build that is needed.</summary>
    public string DownloadUrl { get; private set; }

    protected override void HandleBody()
    {
        if (Result == UpdateNeeded) DownloadUrl = Content.Get<string>("downloadUrl");
        else ServerUrl = Content.Get<JsonObject>("zarudIvodVersion").Get<string>("serverUrl");
    }
}
