namespace Zererizoz.Client;

/// <summary>The best heroes of the server.</summary>
public sealed partial class PopupRankingControl : Behaviour
{
    public void RevivalRankingCamera() => NotBuilt();
}
