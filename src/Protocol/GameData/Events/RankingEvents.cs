/*
 * Describes timed contests for levelling, boss kills, and dia charged or spent. The first pays by
 * entry, for reaching a hero level; the others pay by ranking, with a minimum score. Reward rows
 * join through entryId or ranking. The event records carry no id, so the rows of a kind belong to
 * its one current event.
 */
namespace Zererizoz.Protocol;

/// <summary>Left out while there is no such event.</summary>
public sealed partial class WPDLevelUpMasterEvent : WPDPacketData
{
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    /// <summary>
    /// Text, unlike the DateTime fields of WPDPickEvent, so it has to be parsed before it is
    /// compared with a clock.
    /// </summary>
    public string startTime;
    public string endTime;
    /// <summary>
    /// Rewards have a window of their own, so test claims against this pair and not against
    /// endTime.
    /// </summary>
    public string rewardStartTime;
    public string rewardEndTime;
}

public sealed partial class WPDLevelUpMasterEventEntry : WPDPacketData
{
    public int entryId;
    public int requiredHeroLevel;
    public int limitCount; // how often it can be won
}

public sealed partial class WPDLevelUpMasterEventEntryReward : WPDPacketData
{
    public int entryId;
    /// <summary>
    /// Tells apart the rewards of one entry: an entry that gives two items has two rows with the
    /// same entryId.
    /// </summary>
    public int rewardNo;
    public int itemId;
    public int count;
}

/// <summary>Left out while there is no such event.</summary>
public sealed partial class WPDBossSlayerEvent : WPDPacketData
{
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public string startTime;
    public string endTime;
    public string rewardStartTime;
    public string rewardEndTime;
}

public sealed partial class WPDBossSlayerEventRanking : WPDPacketData
{
    public int ranking;
    /// <summary>
    /// A floor that goes with the rank: if it is 100 for ranking 1, then 99 kills fall short of it.
    /// </summary>
    public int minKillCount;
}

public sealed partial class WPDBossSlayerEventRankingReward : WPDPacketData
{
    public int ranking;
    public int rewardNo;
    public int itemId;
    public int count;
}

/// <summary>Left out while there is no such event.</summary>
public sealed partial class WPDChargeMasterEvent : WPDPacketData
{
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public string startTime;
    public string endTime;
    public string rewardStartTime;
    public string rewardEndTime;
}

public sealed partial class WPDChargeMasterEventRanking : WPDPacketData
{
    public int ranking;
    /// <summary>
    /// The floor is in unOwnDia, which other records keep apart from ownDia, so don't add the two
    /// together for it.
    /// </summary>
    public int minChargeUnOwnDia;
}

public sealed partial class WPDChargeMasterEventRankingReward : WPDPacketData
{
    public int ranking;
    public int rewardNo;
    public int itemId;
    public int count;
}

/// <summary>Left out while there is no such event.</summary>
public sealed partial class WPDConsumeMasterEvent : WPDPacketData
{
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public string startTime;
    public string endTime;
    public string rewardStartTime;
    public string rewardEndTime;
}

public sealed partial class WPDConsumeMasterEventRanking : WPDPacketData
{
    public int ranking;
    public int minConsumeUnOwnDia;
}

public sealed partial class WPDConsumeMasterEventRankingReward : WPDPacketData
{
    public int ranking;
    public int rewardNo;
    public int itemId;
    public int count;
}
