/*
 * Hands the end of a ride, its update and a pet's removal to NotBuilt.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void EndRidePet() => NotBuilt();
    public void RemovePet() => NotBuilt();
    public void UpdateRidePet() => NotBuilt();
}
