/*
 * Forwards every call directly to NotBuilt. IsAutoAttack takes its result from the generic form,
 * and no method here reads or changes the hero's state itself.
 */
namespace Zererizoz.Client;

public partial class PlayerControl
{
    public void Fly(bool bFlying, bool isInAirQuest) => NotBuilt();
    public void ForceFlyForEnterDungeon() => NotBuilt();
    public bool IsAutoAttack() => NotBuilt<bool>();
    public void RefreshMoveSpeed() => NotBuilt();
    public void RevivePlayerAfterClear() => NotBuilt();
    public void StartAutoMoveEndLoadingScene() => NotBuilt();
    public void StartRidePet() => NotBuilt();
    public void StopAuto() => NotBuilt();
    public void StopAutoQuest() => NotBuilt();
}
