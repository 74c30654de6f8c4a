namespace Zererizoz.Client;

/// <summary>The small map in the corner: it turns with the camera, and the hero stands in its middle.</summary>
public sealed partial class MapViewHUD : Behaviour
{
    public void Terminate() => NotBuilt();
}
