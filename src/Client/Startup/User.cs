namespace Zererizoz.Client;

/// <summary>What an account signs in with.</summary>
public static class UserType
{
    public const int kType_Guest = AccountKind.Guest, kType_Facebook = AccountKind.Facebook, kType_Google = AccountKind.Google;

    // --- Called by name only ---

    public static bool IsDefined(int type) => type is kType_Guest or kType_Facebook or kType_Google;
}

/// <summary>A signed-in account.</summary>
public partial class User
{
    public int userType { get; set; }
    public string userId { get; set; }
    public string userSecret { get; set; }
    public string accessToken { get; set; }
    public int LastVirtualGameServer { get; set; } // below 1 for none
    public bool IsGuest => userType == AccountKind.Guest;
}
