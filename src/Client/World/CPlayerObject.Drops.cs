/*
 * Hands both item sounds to NotBuilt, with no condition before it.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void PlayDropUniqueItemSound() => NotBuilt();
    public void PlayGetItemSound() => NotBuilt();
}
