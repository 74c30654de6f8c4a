/*
 * Passes a pet's creation, riding, placing and removal to NotBuilt. No pet is held here, so
 * nothing checks that one exists before it is ridden or removed.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void CreatePet(int nPetId) => NotBuilt();
    public void StartRidePet() => NotBuilt();
    public void UpdateParticipatePet() => NotBuilt();
    public void EndRidePet() => NotBuilt();
    public void RemovePet() => NotBuilt();
    public void UpdateRidePet() => NotBuilt();
    public void UpdatePetPosition() => NotBuilt();
}
