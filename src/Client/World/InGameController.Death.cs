namespace Zererizoz.Client;

public partial class InGameController
{
    public void PlayerDeadProcess(Body body) => NotBuilt();
    public void ReceiveDiaInstantRevival(DiaInstantRevivalResponseBody body) => NotBuilt();
    public void ReceiveHeroInstantRevival(Body body) => NotBuilt();
    public void ReceiveHeroInstantRevivalEvent(Body body) => NotBuilt();
    public void ReceiveRevivalStoneInstantRevival(RevivalStoneInstantRevivalResponseBody body) => NotBuilt();
    public void SendDiaInstantRevival() => NotBuilt();
    public void SendHeroInstantRevival() => NotBuilt();
    public void SendRevivalStoneInstantRevival() => NotBuilt();
}
