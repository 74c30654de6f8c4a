using System.Numerics;

namespace Zererizoz.Client;

public partial class PlayerControl
{
    public void AutoBattle(bool bAuto) => NotBuilt();
    public IEnumerator<Wait> AutoBattleRoutine() => NotBuilt<IEnumerator<Wait>>();
    void OnToggleAuto(bool bAuto) => NotBuilt();
    public void AutoFindNewTarget(int nTargetId) => NotBuilt();
    public void AutoFindPath() => NotBuilt();
    public void AutoMove() => NotBuilt();
    public void AutoMoveTarget(int nContinentId, Vector3 position, float fStopDistance, bool bEndFly) => NotBuilt();
    public void AutoMoveTargetRoutine() => NotBuilt();
    public void CheckAutoQuest() => NotBuilt();
    public void CompleteQuest() => NotBuilt();
    public object FindCounterAttackTraceTarget(int nTargetId) => NotBuilt<object>();
    public void MoveQuestMonster(int nMonsterId) => NotBuilt();
    public void MoveToPortal(int nContinentId) => NotBuilt();
    public void OnAutoBattle() => NotBuilt();
    public void StopAutoBattle() => NotBuilt();
}
