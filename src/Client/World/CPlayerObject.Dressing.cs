/*
 * Passes upper, weapon and lasting effects to NotBuilt; slot, level and effect name are not read.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void PlayUpperEffect() => NotBuilt();
    public void PlayWeaponEnchantEffect(int nSlotId, int nEnchantLevel) => NotBuilt();
    public void StopDurationEffect(string effectName, bool isSecond) => NotBuilt();
}
