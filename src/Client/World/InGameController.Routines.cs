/*
 * Hands the calls for hit results straight to NotBuilt, using no argument and no scene state.
 */
namespace Zererizoz.Client;

public partial class InGameController
{
    public void HandleHideMonsterSkillHitResult() => NotBuilt();
    public void HandleHidePlayerHitResult(object overridable) => NotBuilt();
    public void HandleMonsterHitResult() => NotBuilt();
    public void HandleMonsterSkillHitResult() => NotBuilt();
}
