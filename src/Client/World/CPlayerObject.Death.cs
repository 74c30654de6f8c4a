/*
 * Passes revival to NotBuilt, without storing the HP or the remaining time.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void ReviveHero(int nHp) => NotBuilt();
    public void StartRevivalInvincibilityState(float fRevivalInvincibilityRemainingTime) => NotBuilt();
}
