namespace Zererizoz.Client;

/// <summary>The gold dungeon: whoever carries gold wants to get away with it.</summary>
public partial class GoldDungeonController(InGame view) : InGameController(view)
{
    public void SendGoldDungeonMonsterRunAwayCommand(long lnMonsterInstanceId) =>
        SendGenericCommand(new GoldDungeonMonsterRunAwayCommandBody { monsterInstanceId = lnMonsterInstanceId });
}
