namespace Zererizoz.Client;

/// <summary>A drop that lies in the scene.</summary>
public partial class ItemObject : Behaviour
{
    /// <summary>Gives the object back to its pool.</summary>
    public void Kill() => NotBuilt();
}
