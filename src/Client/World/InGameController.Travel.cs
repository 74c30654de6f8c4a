/*
 * Holds the four-argument overloads for sending, which go to NotBuilt without reading the body.
 */
namespace Zererizoz.Client;

public partial class InGameController
{
    public void SendGenericCommand(Body body, string name, object reliable, object encrypt) => NotBuilt();
    public void SendGenericEvent(Body body, string name, object reliable, object encrypt) => NotBuilt();
}
