/*
 * Holds events that run for a time: the pass, limited picks, VIP points, lucky bags and several
 * rankings. Records of a hero's progress name the event by eventId and list the rewards already
 * taken, so a reward missing from the list is still open or not yet earned. The definitions and
 * stocks of an event come in records apart from that progress.
 */
namespace Zererizoz.Protocol;

// Season pass

public sealed partial class PDAccountHeroDeduzPassEvent : PDPacketData
{
    public int eventId;
    public int level;
    public long point;
    public bool purchasedSpecialPass;
    public bool rewardedSpecialLevelReward;
    /// <summary>
    /// Look a level up by its level field; the index in the array says nothing about it.
    /// </summary>
    public PDAccountHeroDeduzPassEventReward[] rewards; // those taken
    public PDAccountHeroDeduzPassEventEntry[] entries; // missions
}

/// <summary>A mission of the pass.</summary>
public sealed partial class PDAccountHeroDeduzPassEventEntry : PDPacketData
{
    public int eventId;
    public int entryId;
    public int progressCount;
    /// <summary>
    /// Tells only whether the reward was taken. A mission can be done and still have false here.
    /// </summary>
    public bool received;
}

/// <summary>A level whose reward was taken.</summary>
public sealed partial class PDAccountHeroDeduzPassEventReward : PDPacketData
{
    public int eventId;
    public int level;
    /// <summary>
    /// An entry for level 5 with false means that the ordinary reward of level 5 was taken and the
    /// special one was not.
    /// </summary>
    public bool rewardedSpecialPass; // the special pass's reward too
}

public sealed partial class PDDeduzPassProductBuyCount : PDPacketData
{
    public int productId;
    public int buyCount;
}

// Picks

public sealed partial class PDAccountHeroLimitedPickEvent : PDPacketData
{
    public int eventId;
    public int totalPickCount;
    /// <summary>
    /// Holds the numbers of the rewards, not flags by position: {1, 3} means that 1 and 3 were
    /// taken and 2 was not.
    /// </summary>
    public int[] receivedLimitedPickEventRewardNos;
}

public sealed partial class PDLimitedPickEvent : PDPacketData
{
    public int eventId;
    public PDLimitedPickEventEntry[] entries;
}

public sealed partial class PDLimitedPickEventEntry : PDPacketData
{
    public int entryNo;
    /// <summary>
    /// What is left of the entry, so it shrinks as picks are made and a copy held by the client
    /// grows old.
    /// </summary>
    public int remainingCount;
}

public sealed partial class PDLimitedPickEventPickResult : PDPacketData
{
    public int itemId;
    public int itemCount;
    public bool itemOwned;
}

public sealed partial class PDPickEventRanking : PDPacketData
{
    /// <summary>
    /// A line has neither a place nor a hero id, so it cannot be matched to a hero for certain: go
    /// by the order of the list for the place.
    /// </summary>
    public string name;
    public int point;
}

// Others

public sealed partial class PDAccountHeroVipPointEvent : PDPacketData
{
    public int eventId;
    public int vipPoint;
    public int[] receivedRewardEntryIds;
}

public sealed partial class PDLuckyBagEventRewardEntry : PDPacketData
{
    public int entryId;
    public int requiredLuckyBagCount; // the price
    public int type;
    public int itemId;
    public int itemCount;
    /// <summary>
    /// A limit to compare with exchangedCount; serverExchangeableCount is a separate figure and
    /// must be looked at as well.
    /// </summary>
    public int exchangeableCount;
    public int serverExchangeableCount;
    public int exchangedCount;
    public int sortNo;
}

/// <summary>How often an entry's reward was given.</summary>
public sealed partial class PDLevelUpMasterEventEntryRewardLogCount : PDPacketData
{
    public int entryId;
    public int rewardLogCount;
}

public sealed partial class PDBossSlayerEventRankingInstance : PDPacketData
{
    /// <summary>
    /// This and the next three rankings have the same fields but no common base. They give the
    /// place and the hero, not the score.
    /// </summary>
    public int ranking;
    public int accountHeroId;
    public string name;
}

public sealed partial class PDChargeMasterEventRankingInstance : PDPacketData
{
    public int ranking;
    public int accountHeroId;
    public string name;
}

public sealed partial class PDConsumeMasterEventRankingInstance : PDPacketData
{
    public int ranking;
    public int accountHeroId;
    public string name;
}

public sealed partial class PDSuperCashbackEventRankingInstance : PDPacketData
{
    public int ranking;
    public int accountHeroId;
    public string name;
}
