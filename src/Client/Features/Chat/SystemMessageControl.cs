namespace Zererizoz.Client;

/// <summary>Lets messages of the server run across the screen, one behind the other.</summary>
public sealed partial class SystemMessageControl : Behaviour
{
    public void AddMessage(string message) => NotBuilt();
}
