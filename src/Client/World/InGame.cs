namespace Zererizoz.Client;

/// <summary>The view of every play scene.</summary>
public partial class InGame : View
{
    /// <summary>The music last started for this scene.</summary>
    public string PlayedBgmKey { get; set; }
    public bool PlayedBgmLoop { get; set; }
}
