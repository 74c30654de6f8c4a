using System.Text.Json.Serialization;

namespace Zererizoz.Client;

// Signing in, and the accounts that players sign in with.

public sealed class LoginASCommand() : AuthServerCommand<LoginASResponse>("Login", isReplySecret: true)
{
    public string UserId, UserSecret;
    public int LanguageId;

    /// <summary>The local time with its offset: "yyyy-MM-dd HH:mm:ss zzz".</summary>
    [JsonPropertyName("timezone")]
    public string TimeZone = "";
}

public sealed class LoginASResponse : CommandResponse
{
    public sealed record PlayedServer(int VirtualGameServerId);
    public sealed record LastServer(int GroupId, int VirtualGameServerId);

    public int UserType;

    /// <summary>Proves who asks, to the auth server and the game servers.</summary>
    public string AccessToken;

    public int LastVirtualGameServerId;
    public bool ServiceRelocated;
    public PlayedServer[] UserGameServers;

    /// <summary>Where the player was last, by group. Of two entries for one group the later counts.</summary>
    public LastServer[] UserGameServerLasts;

    /// <summary>What to sign in with from now on; none when that stays as it is.</summary>
    public string UserId => (string)Content["userId"];
    public string UserSecret => (string)Content["userSecret"];
}

/// <summary>What the game keeps of a new account, to sign in with.</summary>
public sealed class CreateUserASResponse : CommandResponse
{
    public string UserId, UserSecret;
}

public sealed class CreateGuestUserASCommand() : AuthServerCommand<CreateUserASResponse>("CreateGuestUser", isReplySecret: true);

public sealed class CreateGoogleUserASCommand() : AuthServerCommand<CreateUserASResponse>("CreateGoogleUser", isReplySecret: true)
{
    public string GoogleUserId;
}

public sealed class CreateFacebookUserASCommand() : AuthServerCommand<CreateUserASResponse>("CreateFacebookUser", isReplySecret: true)
{
    public string FacebookAppId, FacebookUserId;
}

public sealed class CreateRirarovevUserASCommand() : AuthServerCommand<CreateUserASResponse>("CreateRirarovevUser", isReplySecret: true)
{
    public string RirarovevUserId, RirarovevPrivateKey;
}

public sealed class CreateAppleUserASCommand() : AuthServerCommand<CreateUserASResponse>("CreateAppleUser")
{
    public string AppleUserId;
}

public sealed class LinkGoogleAccountASCommand() : AuthServerCommand<CommandResponse>("LinkingGoogleUser", isReplySecret: true)
{
    public string GoogleUserId, UserAccessToken;
}

public sealed class LinkFacebookAccountASCommand() : AuthServerCommand<CommandResponse>("LinkingFacebookUser", isReplySecret: true)
{
    public string FacebookAppId, FacebookUserId, UserAccessToken;
}
