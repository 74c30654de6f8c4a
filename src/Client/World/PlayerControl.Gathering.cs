/*
 * Gives digging and smoke collecting matching sets of calls to begin, complete and stop. Each goes
 * directly to NotBuilt, and StartDigging gets its routine from there too, so no state is kept
 * here.
 */
namespace Zererizoz.Client;

public partial class PlayerControl
{
    public void CollectSmoke(object trnf, int nArrangeId, long lnInstanceId) => NotBuilt();
    public void CompleteDig() => NotBuilt();
    public void CompleteSmokeCollect() => NotBuilt();
    public void DigMineral(object trnf, int nMineralId, long lnInstanceId) => NotBuilt();
    public void StartDig() => NotBuilt();
    public IEnumerator<Wait> StartDigging(int nMineralId) => NotBuilt<IEnumerator<Wait>>();
    public void StartSmokeCollect() => NotBuilt();
    public void StartSmokeCollecting(int nMineralId) => NotBuilt();
    public void StopCollectingSmoke() => NotBuilt();
    public void StopDigging() => NotBuilt();
}
