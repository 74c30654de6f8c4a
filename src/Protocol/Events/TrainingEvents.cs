/*
 * Tells the client how training, actual training and the abyss tower proceed. Some events have no
 * fields, so their arrival is the whole message. Clearing the tower brings balances and inventory
 * slots, while failing it or leaving actual training brings a continent.
 */
namespace Zererizoz.Protocol;

public sealed partial class SEBTrainingStartEventBody : SEBServerEventBody;
public sealed partial class SEBTrainingEndEventBody : SEBServerEventBody;

// Actual training

public sealed partial class SEBActualTrainingDateChangeEventBody : SEBServerEventBody
{
    /// <summary>
    /// Compare by its Date part: 00:00 and 13:00 of one day mean the same here.
    /// </summary>
    public DateTime date; // only the day counts
    public int turn;
    public float remainingTime; // seconds
}

public sealed partial class SEBActualTrainingExitEventBody : SEBServerEventBody
{
    public int hp;
    public int continentId; // 0: the town
}

// Abyss tower

public sealed partial class SEBAbyssTowerStartEventBody : SEBServerEventBody
{
    public PDAbyssTowerMonsterInstance[] monsters;
}

public sealed partial class SEBAbyssTowerClearEventBody : SEBServerEventBody
{
    public int hp;
    public long ownGold; // the new balance
    public long starEssense; // the new balance
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class SEBAbyssTowerFailEventBody : SEBServerEventBody
{
    public int hp;
    public int continentId; // 0: the town
}
