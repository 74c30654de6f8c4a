/*
 * Hands both calls to NotBuilt; SetPlayer stores no hero here.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void OnChangeCollectState() => NotBuilt();
    public void SetPlayer(object hero) => NotBuilt();
}
