using System.Text.Json.Serialization;

namespace Zererizoz.Client;

// The accounts that the SDK signs players in with, and what it knows about the player.

public sealed class LoginWithAppleNACommand() : NativeApiCommand<LoginWithAppleNAResponse>("LoginWithApple");

public sealed class LoginWithAppleNAResponse : CommandResponse
{
    public string AppleUserId;
}

public sealed class LoginWithFacebookNACommand() : NativeApiCommand<LoginWithFacebookNAResponse>("LoginWithFacebook");

public sealed class LoginWithFacebookNAResponse : CommandResponse
{
    public string FacebookAppId, FacebookUserId;
}

public sealed class LoginWithGoogleNACommand() : NativeApiCommand<LoginWithGoogleNAResponse>("LoginWithGoogle");

public sealed class LoginWithGoogleNAResponse : CommandResponse
{
    public string GoogleUserId;
}

/// <summary>The publisher's own accounts.</summary>
public sealed class LoginWithRirarovevNACommand() : NativeApiCommand<LoginWithRirarovevNAResponse>("LoginWithRirarovev");

public sealed class LoginWithRirarovevNAResponse : CommandResponse
{
    public string RirarovevUserId, RirarovevPrivateKey;
}

/// <summary>Links the publisher's account to another one. Refused with 101 when the player has to sign in anew.</summary>
public sealed class LinkingNACommand() : NativeApiCommand("Linking")
{
    public const int SignInAnew = 101;
}

/// <summary>Asks the player for what the game needs of the device.</summary>
public sealed class AccessAuthorityNACommand() : NativeApiCommand<AccessAuthorityNAResponse>("AccessAuthority");

public sealed class AccessAuthorityNAResponse : CommandResponse
{
    [JsonPropertyName("checkpermission")]
    public string CheckPermission;

    public bool IsGranted => "true".Equals(CheckPermission, StringComparison.OrdinalIgnoreCase);
}

/// <summary>The SDK asks the player whether to quit. Its answer is a yes.</summary>
public sealed class ExitPopupNACommand() : NativeApiCommand("ExitPopup");

public sealed class GetPushNACommand() : NativeApiCommand<GetPushNAResponse>("GetPush");

public sealed class GetPushNAResponse : CommandResponse
{
    public bool PushEnabled;
}

/// <summary>Whether the publisher's friends see the player.</summary>
public sealed class IsVisibleFriendNACommand() : NativeApiCommand<IsVisibleFriendNAResponse>("IsVisibleFriend");

public sealed class IsVisibleFriendNAResponse : CommandResponse
{
    public bool IsVisibleFriend;
}

public sealed class LoggingNACommand() : NativeApiCommand("Logging")
{
    public string Content = "";
}
