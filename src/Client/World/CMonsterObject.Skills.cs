/*
 * The monster's skill methods each make one call to NotBuilt; GetProjectileHit returns its result
 * without using the distance.
 */
namespace Zererizoz.Client;

public partial class CMonsterObject
{
    public void EnableSkillIndex() => NotBuilt();
    public object GetProjectileHit(float distance) => NotBuilt<object>();
    public void ResetAllAnimatorParameter() => NotBuilt();
    public void SkillResultEvent() => NotBuilt();
    public void SkillSequence(object monsterskill) => NotBuilt();
}
