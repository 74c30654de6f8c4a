/*
 * Carries the Deduz pass exchanges: completing one mission or all of them, then claiming a level
 * reward or the special pass reward. Each command names its event by eventId. Completing answers
 * with level and point, claiming with the changed inventory slots.
 */
namespace Zererizoz.Protocol;

public sealed partial class DeduzPassEventEntryCompleteCommandBody : CommandBody
{
    public int eventId;
    public int entryId; // the mission
}

public sealed partial class DeduzPassEventEntryCompleteResponseBody : ResponseBody
{
    public int level;
    public long point;
}

public sealed partial class DeduzPassEventEntryAllCompleteCommandBody : CommandBody
{
    public int eventId;
}

public sealed partial class DeduzPassEventEntryAllCompleteResponseBody : ResponseBody
{
    public int level;
    public long point;
    /// <summary>
    /// The command names no missions, so this list is how the caller learns which ones were
    /// completed.
    /// </summary>
    public PDAccountHeroDeduzPassEventEntry[] completedEntries;
}

public sealed partial class DeduzPassLevelRewardReceiveCommandBody : CommandBody
{
    public int eventId;
    public int level;
}

public sealed partial class DeduzPassLevelRewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
    public PDAccountHeroDeduzPassEventReward reward;
}

public sealed partial class DeduzPassSpecialPassRewardReceiveCommandBody : CommandBody
{
    public int eventId;
}

public sealed partial class DeduzPassSpecialPassRewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}
