namespace Zererizoz.Client;

/// <summary>The rooms of the secret chamber.</summary>
public partial class SecretChamberController
{
    public static void SendSecretChamberPortalEnter(int portalId) => NotBuilt();
}
