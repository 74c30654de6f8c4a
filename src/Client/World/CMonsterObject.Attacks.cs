/*
 * The methods for a monster's attack records each consist of one call to NotBuilt. They use none
 * of their arguments, and GetAttackInfoUserIdCount returns what NotBuilt<int> yields.
 */
using System.Numerics;

namespace Zererizoz.Client;

public partial class CMonsterObject
{
    public void AddAttackHitResult(object heroHitEvent, bool bSkill) => NotBuilt();
    public void AddAttackInfo(int nAttackNo, int nSkillId, Vector3 vecTargetPosition, float fRotateY) => NotBuilt();
    public void AttackInfo() => NotBuilt();
    public void AttackInfoNode() => NotBuilt();
    public void ClearAttackInfo() => NotBuilt();
    public int GetAttackInfoUserIdCount(int nAccountId) => NotBuilt<int>();
    public void RemoveAttackInfoUserId(int nAccountId) => NotBuilt();
}
