namespace Zererizoz.Client;

/// <summary>A signed-in account.</summary>
public partial class User
{
    public int userType { get; set; } // 1 guest, 101 Facebook, 102 Google, 201 the publisher's
    public string userId { get; set; }
    public string userSecret { get; set; }
    public string accessToken { get; set; }
    public int LastVirtualGameServer { get; set; } // below 1 for none
}
