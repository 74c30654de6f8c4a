/*
 * Both calls go directly to NotBuilt and touch no state here.
 */
namespace Zererizoz.Client;

public partial class InGameController
{
    public void HandlePlayerHitResult() => NotBuilt();
    public void SendPlayerSkillHitEvent() => NotBuilt();
}
