namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void NotFoundCharacter() => NotBuilt();
    public void OpenDetailPopup(object accountHero, int nVIP, int nBattlePower, object heroGearArray, int nFriendType, int nFriendCount, int nBlockCount, int nEnemyCount) => NotBuilt();
}
