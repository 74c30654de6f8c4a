namespace Zererizoz.Client;

/// <summary>The rooms of the secret chamber.</summary>
public static class SecretChamberController
{
    public static void SendSecretChamberPortalEnter(int portalId) => NotBuilt();
}
