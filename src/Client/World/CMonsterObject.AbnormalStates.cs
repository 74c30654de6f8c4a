/*
 * Each method only calls NotBuilt and changes no state itself.
 */
namespace Zererizoz.Client;

public partial class CMonsterObject
{
    public void PlayHitShining() => NotBuilt();
    public void ReserveDead() => NotBuilt();
    public void SyncHP() => NotBuilt();
}
