/*
 * Each of these methods only calls NotBuilt and uses none of its arguments.
 */
using System.Numerics;

namespace Zererizoz.Client;

public partial class CObject
{
    public void MoveStateChangedDelegate() => NotBuilt();
    public void Running(bool property) => NotBuilt();
    public void UpdateAttack(int nAttackNo, float fRotationY) => NotBuilt();
    public void UpdatePosition(Vector3 position) => NotBuilt();
}
