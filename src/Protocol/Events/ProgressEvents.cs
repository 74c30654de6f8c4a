/*
 * Carries what the server reports about progress: titles and traditions gained, quests, daily
 * content and added slots. The classes hold public fields and no logic, and derive from
 * SEBServerEventBody. The warehouse class says Extend where its event name says Extended, so a
 * CarriedBy attribute names the event outright.
 */
namespace Zererizoz.Protocol;

// Achievements, fame, tradition

public sealed partial class SEBAchieveAcquisitionEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int achieveId;
    /// <summary>
    /// A key, not text to show: it matches the name of a WPDClientText, whose value is the wording
    /// in the loaded language.
    /// </summary>
    public string achieveTitleKey;
}

public sealed partial class SEBFameAcquisitionEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int fameId;
    public string fameTitleKey;
}

public sealed partial class SEBTraditionAcquisitionEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int tradition;
    public int level;
}

public sealed partial class SEBAchieveAccomplishedEventBody : SEBServerEventBody
{
    /// <summary>
    /// An array, so one event can report several entries; the balance and the points below are
    /// single values for the whole event.
    /// </summary>
    public int[] entries;
    public int ownDia; // the new balance
    public int achievePoint;
}

public sealed partial class SEBTrophyEnchantCountUpdateEventBody : SEBServerEventBody
{
    public int accountHeroId;
    public int achieveTrophyEnchantCount;
    public int fameTrophyEnchantCount;
}

// Quests and daily content

public sealed partial class SEBMainQuestObjectiveCompletedEventBody : SEBServerEventBody
{
    public int mainQuestId;
}

public sealed partial class SEBDailyContentAddEventBody : SEBServerEventBody
{
    public DateTime date; // the day it is for
    public PDAccountHeroDailyQuest dailyQuest;
    public PDAccountHeroSuppressionQuest suppressionQuest;
}

public sealed partial class SEBDailyActiveEntryEventBody : SEBServerEventBody
{
    public int entryId;
    public int totalActivePoint;
}

// Room for things

public sealed partial class SEBInventorySlotExtendedEventBody : SEBServerEventBody
{
    public int inventorySlotNo;
}

[CarriedBy(ServerEventName.kEvent_WarehouseSlotExtended)]
public sealed partial class SEBWarehouseSlotExtendEventBody : SEBServerEventBody
{
    public int warehouseSlotNo;
}
