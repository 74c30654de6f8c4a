/*
 * Routes the dungeon king event's count change, reward reply and reward request to NotBuilt(),
 * without reading their arguments.
 */
namespace Zererizoz.Client;

public partial class GameUIController
{
    public void ReceiveDungeonKingEventClearCountChanged(SEBDungeonKingEventClearCountChangedEventBody body) => NotBuilt();
    public void ReceiveDungeonKingEventRewardReceive(DungeonKingEventRewardReceiveResponseBody body) => NotBuilt();
    public void SendDungeonKingEventRewardReceive(object entryID) => NotBuilt();
}
