namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void UpdateDailyQuest() => NotBuilt();
    public void UpdateDungeonNotice() => NotBuilt();
    public void UpdateSupressionQuest() => NotBuilt();
    public void UpdateTrainingNotice() => NotBuilt();
}
