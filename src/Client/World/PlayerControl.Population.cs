/*
 * Passes mounting and dismounting to NotBuilt, which supplies StartRidePet's number.
 */
namespace Zererizoz.Client;

public partial class PlayerControl
{
    public void EndRidePet() => NotBuilt();
    public int StartRidePet() => NotBuilt<int>();
}
