/*
 * Hands the hero's attack, skill and bullet events to NotBuilt, along with some pet calls. Ids,
 * positions and hit bodies are not read here, so no damage is worked out in these methods.
 */
using System.Numerics;

namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void AttackEvent(int nIdx) => NotBuilt();
    public void AttackProjectileEvent(int nSkillId) => NotBuilt();
    public void CreateAttackBulletEffect(int nMotionId) => NotBuilt();
    public void CreateAttackBulletHitEffect(int nMotionId, Vector3 position) => NotBuilt();
    public void CreatePet(int nPetId) => NotBuilt();
    public void CreateSkillBulletEffect(object skillParameter) => NotBuilt();
    public void CreateSkillBulletHitEffect(object skillParameter, Vector3 position) => NotBuilt();
    /// <summary>
    /// Both the distance and the result are typed object, so a caller has to cast what comes back.
    /// </summary>
    public object GetProjectileHit(object distance) => NotBuilt<object>();
    public void HeroAttackHit(Body body) => NotBuilt();
    public void ResetCC() => NotBuilt();
    public void SkillEvent(int nSkillId) => NotBuilt();
    /// <summary>
    /// Takes its index as text, where AttackProjectileEvent takes a number.
    /// </summary>
    public void SkillProjectileEvent(string sIdx) => NotBuilt();
    public void StartRidePet() => NotBuilt();
    public void UpdateParticipatePet() => NotBuilt();
}
