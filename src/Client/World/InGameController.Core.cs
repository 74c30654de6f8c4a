/*
 * Gives the scene's controller its player lookup and several senders and resets, all going to
 * NotBuilt.
 */
using System.Numerics;

namespace Zererizoz.Client;

public partial class InGameController
{
    /// <summary>
    /// The generic NotBuilt supplies the return type. ShowOwnDamage compares the result with null
    /// before it touches OwnControl.
    /// </summary>
    public CPlayerObject FindPlayer() => NotBuilt<CPlayerObject>();
    public void PlayerKillUser() => NotBuilt();
    public void ResetInstanceController() => NotBuilt();
    public void SendCounterAttackTraceTargetClear() => NotBuilt();
    public void SendCounterAttackTraceTargetSetting(int nAccountHeroId) => NotBuilt();
    public void SendEnterPrevPlaceCommand() => NotBuilt();
    public void SendTeleportOther(object teleportContinentID, Vector3 teleportPosition, object teleportRotationY) => NotBuilt();
    public void UpdateMonsterCountEvent() => NotBuilt();
}
