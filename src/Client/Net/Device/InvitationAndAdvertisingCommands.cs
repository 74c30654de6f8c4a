using System.Text.Json.Serialization;

namespace Zererizoz.Client;

// Invitation links, rewarded advertisements and the offerwall.

/// <summary>Makes a link that invites others, and shares it. A device without a way to share it copies it instead, and says so.</summary>
public sealed class FirebaseDynamicLinkNACommand() : NativeApiCommand("FirebaseDynamicLink")
{
    public int EventId, GameServerId, AccountHeroId;
    public string Content, AppStoreId, AuthUrl;
}

/// <summary>Tells that the hero came by an invitation.</summary>
public sealed class FirebaseDynamicLinkReceiveNACommand() : NativeApiCommand("FirebaseDynamicLinkReceive")
{
    public int EventId, GameServerId, AccountHeroId;
    public string AuthUrl;
}

/// <summary>Claims the reward of the one who invited.</summary>
public sealed class FirebaseDynamicLinkRewardNACommand() : NativeApiCommand("FirebaseDynamicLinkReward")
{
    public int EventId, GameServerId, AccountHeroId;
    public string AuthUrl;
}

/// <summary>Plays a video and claims its reward.</summary>
public sealed class AdmobVidioRewardNACommand() : NativeApiCommand("AdmobVidioReward")
{
    public string LogId, UserAccessToken, Url;
    public int ServerId, AccountHeroId;
}

/// <summary>Plays an advertisement.</summary>
public sealed class AdopRewardNACommand() : NativeApiCommand<AdopRewardNAResponse>("AdopReward")
{
    public string LogId, ZoneId;

    /// <summary>1 without a reward, 2 with one.</summary>
    public int Type;

    public string Url, UserAccessToken;
    public int ServerId, AccountHeroId;
}

public sealed class AdopRewardNAResponse : CommandResponse
{
    /// <summary>Whether it was watched to its end.</summary>
    [JsonPropertyName("completed")]
    public bool IsComplete;
}

public sealed class FyberInitNACommand() : NativeApiCommand("FyberInit")
{
    /// <summary>The virtual server's id, a colon and the hero's account id.</summary>
    public string Uid = "";

    public string WithSecurityToken = "";
}

public sealed class FyberOfferWallNACommand() : NativeApiCommand("FyberOfferWall");
