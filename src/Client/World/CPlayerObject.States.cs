/*
 * Hands lasting skill effects, collecting and the reset of buffs to NotBuilt; no buff flag is
 * cleared here.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void SkillDurationEffectEvent(int nSkillId) => NotBuilt();
    public void AwakeCollect() => NotBuilt();
    public void SleepCollect() => NotBuilt();
    public void ResetBuffSkill() => NotBuilt();
}
