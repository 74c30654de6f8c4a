namespace Zererizoz.Client;

/// <summary>What the game server says about its data when the client signs in.</summary>
public partial class GameEnvSetting
{
    public int MetaDataVersion { get; set; }
}
