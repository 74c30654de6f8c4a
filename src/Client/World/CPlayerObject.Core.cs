/*
 * Routes changes of collecting, flight, speed, buffs and HUD to NotBuilt; the new values that some
 * of the methods take are not kept here.
 */
namespace Zererizoz.Client;

public partial class CPlayerObject
{
    public void CollectDelegate(bool bCollecting) => NotBuilt();
    public void FlightSequenceDelegate(bool bFlying) => NotBuilt();
    public void MoveSpeedChangedDelegate(float moveSpeed) => NotBuilt();
    public void RefreshMoveSpeed() => NotBuilt();
    public void ResetBuffSkill() => NotBuilt();
    public void SetHUDAutoMove() => NotBuilt();
    public void SetHUDStopAuto() => NotBuilt();
    public void UpdateTargetHp() => NotBuilt();
}
