/*
 * Passes these calls on GameUI straight to the static ModeResults, with the same arguments in the
 * same order, and keeps no state of its own.
 */
namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void OpenTrainingFailPopup(long exp, long gold, int point, string titlename) => ModeResults.OpenTrainingFailPopup(exp, gold, point, titlename);
    public void CheckTrainingReward() => ModeResults.CheckTrainingReward();
    public void UpdateDararTombReceiveAdditionalReward() => ModeResults.UpdateDararTombReceiveAdditionalReward();
    public void UpdateTradeShipReceiveAdditionalReward() => ModeResults.UpdateTradeShipReceiveAdditionalReward();
}
