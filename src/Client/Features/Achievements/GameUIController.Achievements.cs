namespace Zererizoz.Client;

public partial class GameUIController
{
    public void EventAchieveAccomplishedEventHandler(SEBAchieveAccomplishedEventBody body) => NotBuilt();
    public void ResponseAcquireAchieve(AcquireAchieveResponseBody body) => NotBuilt();
    public void ResponseAcquireFame(AcquireFameResponseBody body) => NotBuilt();
    public void ResponseUseAchieveSeal(UseAchieveSealResponseBody response) => NotBuilt();
    public void ResponseUseFameSeal(UseFameSealResponseBody response) => NotBuilt();
    public void ResponseUseHighRankAchieveSeal(UseHighRankAchieveSealResponseBody response) => NotBuilt();
    public void ResponseUseHighRankFameSeal(UseHighRankFameSealResponseBody response) => NotBuilt();
    public void SendAcquireAchieve() => NotBuilt();
    public void SendAcquireFame() => NotBuilt();
}
