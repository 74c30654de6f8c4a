namespace Zererizoz.Client;

public partial class PlayerControl
{
    public void FlightEndNpcTalk(bool bFlying) => NotBuilt();
    public void ForceMovePlay(bool bFly) => NotBuilt();
    public void StartAutoDailyQuest(bool isTeleport) => NotBuilt();
    public void StartAutoQuest() => NotBuilt();
    public void StartAutoSuppressionQuest(bool isTeleport) => NotBuilt();
    public void StopAutoQuest() => NotBuilt();
    public void StartNpcTalk(string sName) => NotBuilt();
}
