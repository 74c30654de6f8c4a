/*
 * Tracks drops by their id in two collections: ItemManager holds the objects, AcquiredItemManager
 * the ids of drops that were picked up too early. ForgetDrop clears an id from both. The handlers
 * pass the server's drop messages to the Receive methods.
 */
namespace Zererizoz.Client;

// What monsters leave behind.
public partial class InGameController
{
    /// <summary>Drops that were picked up before they had an object.</summary>
    public readonly HashSet<long> AcquiredItemManager = [];

    public void CreateDropItem(PDDropObject dropObject) => NotBuilt();
    public void DisplayAcquiredToast(DropObject dropObject) => NotBuilt();
    /// <summary>
    /// Counts entries, so an id that is registered with a null object also makes this true.
    /// </summary>
    public bool IsExistDropItem() => ItemManager.Count > 0;
    public void ReceiveMonsterDrop(SEBMonsterDropEventBody body) => NotBuilt();
    public void ReceiveItemRemoveEvent(long lnItemId) => NotBuilt();
    public void ReceiveDropObjectLootedEvent(SEBDropObjectLootedEventBody eventBody) => NotBuilt();
    public void ReceiveDropObjectAcquiredEvent(SEBDropObjectAcquiredEventBody eventBody) => NotBuilt();

    /// <summary>The drop has gone out of sight.</summary>
    void ForgetDrop(long id)
    {
        // The entry leaves the collection before Kill runs, so the id no longer leads to an object
        // that is going away. An unknown id, or one with a null object, skips Kill.
        if (ItemManager.Remove(id, out var item) && item != null) item.Kill();
        // Done whether or not there was an object, because an id can be in this set alone.
        // Removing an absent id does nothing.
        AcquiredItemManager.Remove(id);
    }
}

// --- Messages ---

sealed class MonsterDropEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterDropEventBody>(scene.ReceiveMonsterDrop);

sealed class DropObjectLifeEndEventHandler(InGameController scene)
    : ServerEventHandler<SEBDropObjectLifeEndEventBody>(body => scene.ReceiveItemRemoveEvent(body.id));

sealed class DropObjectLootedEventHandler(InGameController scene) : ServerEventHandler<SEBDropObjectLootedEventBody>(scene.ReceiveDropObjectLootedEvent);

sealed class DropObjectAcquiredEventHandler(InGameController scene)
    : ServerEventHandler<SEBDropObjectAcquiredEventBody>(scene.ReceiveDropObjectAcquiredEvent);
