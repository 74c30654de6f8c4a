/*
 * Passes the level-up effect to NotBuilt, without reading the level.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void PlayLevelUpEffect() => NotBuilt();
}
