using System.Text.Json.Serialization;

namespace Zererizoz.Client;

/// <summary>A game server as players see and choose it. Several of them can share a real one.</summary>
public partial class Server
{
    public int VirtualGameServerId { get; set; }
    public int GameServerId { get; set; }
    public int GroupId { get; set; }

    [JsonPropertyName("name")]
    public string ServerName { get; set; }

    /// <summary>The server's web API.</summary>
    public string ApiUrl { get; set; }

    /// <summary>The realtime link's address.</summary>
    [JsonPropertyName("proxyGameServerIp")]
    public string ProxyServerIp { get; set; }

    [JsonPropertyName("proxyGameServerPort")]
    public int ProxyServerPort { get; set; }

    public bool IsMaintenance { get; set; }

    /// <summary>How full the server is.</summary>
    public int StateCode { get; set; }

    public int DisplayNo { get; set; }

    [JsonPropertyName("pkEnabled")]
    public bool PKEnabled { get; set; }

    public string TimeZone { get; set; }

    /// <summary>The order among the recommended servers.</summary>
    public int RecommendDisplayNo { get; set; }

    public bool Recommendable { get; set; }
    public string OpenTime { get; set; }
    public int CurrentUserCount { get; set; }
    public bool HeroCreateEnabled { get; set; }

    /// <summary>Heroes can be created before the server opens.</summary>
    [JsonPropertyName("beforehandCreateable")]
    public bool BeforeHandCreateable { get; set; }

    [JsonPropertyName("isWorldcup")]
    public bool IsWorldCup { get; set; }

    /// <summary>Accounts may move here. Only the question for a single server tells it.</summary>
    [JsonIgnore]
    public bool IsTransUserEnabled { get; set; }

    /// <summary>What the list says of how the server is.</summary>
    [JsonIgnore]
    public string State => (IsMaintenance, StateCode) switch
    {
        (true, _) => Config.Dic["A01_TXT_021"],
        (_, 1) => Config.Dic["A01_TXT_017"],
        (_, 2) => Config.Dic["A01_TXT_018"],
        (_, 3) => Config.Dic["A01_TXT_019"],
        (_, 4) => Config.Dic["A01_TXT_053"],
        _ => "",
    };

    /// <summary>It will open, and until then heroes can be created but not played.</summary>
    [JsonIgnore]
    public bool IsYetToOpen => BeforeHandCreateable && ServerDate.MomentOf(OpenTime) > Clock.DeviceTime;
}

/// <summary>Servers that are listed together.</summary>
public sealed record GameServerGroup(
    int GroupId, string Name, int RegionId, int ServiceCode, bool RecommendServerAuto, int RecommendServerConditionType,
    bool IsAccessRestriction, bool AccessAllowed)
{
    /// <summary>Where the player was last; -1 for nowhere yet.</summary>
    [JsonIgnore]
    public int LastVirtualGameServerId { get; set; } = -1;
}

public sealed record GameServerRegion(int RegionId, string Name);
