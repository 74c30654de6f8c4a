/*
 * Passes hit effects and the reset of animation triggers to NotBuilt. Neither the position nor the
 * skill id is read, so no effect is chosen here.
 */
using System.Numerics;

namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void AniResetTrigger() => NotBuilt();
    public void CreateAttackHitEffect(Vector3 position) => NotBuilt();
    public void CreateDefaultHitEffect(Vector3 position) => NotBuilt();
    public void CreateSkillHitEffect(int nSkillId, Vector3 position) => NotBuilt();
}
