/*
 * Gives the scene's controller AdjustDestinationPoint, which goes straight to NotBuilt.
 */
namespace Zererizoz.Client;

public partial class InGameController
{
    public void AdjustDestinationPoint(object destination, object flying) => NotBuilt();
}
