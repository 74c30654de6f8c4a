/*
 * Tells the client about events and offers: final rankings, progress in running events, and
 * products. Several messages carry the new value or list and can be applied as they stand. The
 * premium package message has no fields and only signals a change, so the client has to get the
 * list anew.
 */
namespace Zererizoz.Protocol;

// Final rankings of the spending events

public sealed partial class SEBBossSlayerEventRankingDeterminedEventBody : SEBServerEventBody
{
    public int ranking; // the hero's
}

public sealed partial class SEBChargeMasterEventRankingDeterminedEventBody : SEBServerEventBody
{
    public int ranking; // the hero's
}

public sealed partial class SEBConsumeMasterEventRankingDeterminedEventBody : SEBServerEventBody
{
    public int ranking; // the hero's
}

public sealed partial class SEBSuperCashbackEventRankingDeterminedEventBody : SEBServerEventBody
{
    public int entryId;
    public int ranking; // the hero's
    /// <summary>
    /// The other three rankings give a place alone; this one adds an entry and a bonus amount.
    /// </summary>
    public int cashbackBonusUnOwnDia;
}

// Running events

public sealed partial class SEBLuckyBagAcquiredEventBody : SEBServerEventBody
{
    public int count;
    /// <summary>
    /// If the bags came by mail, the inventory may not have changed, so don't count on entries in
    /// changedInventorySlots.
    /// </summary>
    public bool isMail;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class SEBDungeonKingEventClearCountChangedEventBody : SEBServerEventBody
{
    /// <summary>
    /// The count itself, not an increase: a 4 after a 3 means 4 clears, not 7.
    /// </summary>
    public int clearCount;
}

/// <summary>The exchange starts over.</summary>
public sealed partial class SEBEssenceExchangeInitEventBody : SEBServerEventBody
{
    /// <summary>
    /// Replaces what the client held. Merging it in would keep progress from before the restart.
    /// </summary>
    public PDAccountHeroEssenceExchangeContinent[] essenceExchangeContinents;
}

public sealed partial class SEBPickEventChangeEventBody : SEBServerEventBody
{
    public int eventId;
}

public sealed partial class SEBLimitedPickEventLastPickedEventBody : SEBServerEventBody
{
    /// <summary>
    /// Says for which event the last pick was taken, but not by whom.
    /// </summary>
    public int eventId;
}

public sealed partial class SEBDeduzPassEventEntriesUpdatedEventBody : SEBServerEventBody
{
    public PDAccountHeroDeduzPassEventEntry[] entries;
}

public sealed partial class SEBAdvertisementPlayUpdatedEventBody : SEBServerEventBody
{
    public int[] contentIds;
}

// Products

public sealed partial class SEBOnSaleFlashProductChangeEventBody : SEBServerEventBody
{
    public PDFlashProduct product;
}

public sealed partial class SEBDailyBenefitProductRewardedEventBody : SEBServerEventBody
{
    public PDAccountHeroDailyBenefitProduct product;
}

/// <summary>The list of premium packages is out of date.</summary>
public sealed partial class SEBPremiumPackageProuctChangedEventBody : SEBServerEventBody;
