/*
 * Carries the info and reward commands of timed events: rankings, charging and spending, level-up
 * packages, a lucky bag, a new server and VIP points. Where an event has an info command, its
 * reply gives the state to show, and a separate request then claims one reward by entry, ranking
 * or day. Claim replies mostly bring what changed, as inventory slots, dia or pets, and don't
 * repeat what was claimed, so the client has to match each reply to its request. Events without an
 * info command here have only the claim.
 */
namespace Zererizoz.Protocol;

public sealed partial class LevelUpMasterEventInfoCommandBody : CommandBody;
public sealed partial class LevelUpMasterEventInfoResponseBody : ResponseBody
{
    public PDLevelUpMasterEventEntryRewardLogCount[] rewardLogCounts; // rewards given out, by entry
}

public sealed partial class LevelUpMasterEventEntryRewardReceiveCommandBody : CommandBody
{
    public int entryId;
}

public sealed partial class LevelUpMasterEventEntryRewardReceiveResponseBody : ResponseBody
{
    /// <summary>
    /// The count for the entry in the request, whose id isn't repeated. It takes the place of that
    /// entry's count in the info reply's rewardLogCounts.
    /// </summary>
    public int rewardLogCount;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class BossSlayerEventInfoCommandBody : CommandBody;
public sealed partial class BossSlayerEventInfoResponseBody : ResponseBody
{
    /// <summary>
    /// While this is false, a place is only provisional: a hero shown third may be fourth in the
    /// next info reply.
    /// </summary>
    public bool isFinal; // the ranking won't change any more
    public PDBossSlayerEventRankingInstance[] rankings;
}

public sealed partial class BossSlayerEventRewardReceiveCommandBody : CommandBody
{
    public int ranking; // from 1; whose reward is claimed
}

public sealed partial class BossSlayerEventRewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class ChargeMasterEventInfoCommandBody : CommandBody;
public sealed partial class ChargeMasterEventInfoResponseBody : ResponseBody
{
    public bool isFinal;
    /// <summary>
    /// Same shape as the boss slayer reply but with a record type of its own, as with the consume
    /// master event, so shared code would need a conversion.
    /// </summary>
    public PDChargeMasterEventRankingInstance[] rankings;
}

public sealed partial class ChargeMasterEventRewardReceiveCommandBody : CommandBody
{
    public int ranking; // from 1; whose reward is claimed
}

public sealed partial class ChargeMasterEventRewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class ConsumeMasterEventInfoCommandBody : CommandBody;
public sealed partial class ConsumeMasterEventInfoResponseBody : ResponseBody
{
    public bool isFinal;
    public PDConsumeMasterEventRankingInstance[] rankings;
}

public sealed partial class ConsumeMasterEventRewardReceiveCommandBody : CommandBody
{
    public int ranking; // from 1; whose reward is claimed
}

public sealed partial class ConsumeMasterEventRewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class SuperCashbackEventInfoCommandBody : CommandBody;
public sealed partial class SuperCashbackEventInfoResponseBody : ResponseBody
{
    /// <summary>
    /// Two entries can be reported at once: with entryId 4 and lastEntryId 3, the rankings are
    /// those of entry 4 while the cashback belongs to entry 3. The flag isLastRankingFinal goes
    /// with lastEntryId.
    /// </summary>
    public int entryId; // whose ranking follows; 0: none
    public PDSuperCashbackEventRankingInstance[] rankings;
    public int lastEntryId; // whose cashback can be had; 0: none
    public bool isLastRankingFinal;
}

public sealed partial class SuperCashbackEventRewardReceiveCommandBody : CommandBody
{
    /// <summary>
    /// No entry is named, so the claim can only mean the one that the info reply gives as
    /// lastEntryId.
    /// </summary>
    public int ranking;
}

public sealed partial class SuperCashbackEventRewardReceiveResponseBody : ResponseBody
{
    public int dia;
}

public sealed partial class ContinuationChargeRewardReceiveCommandBody : CommandBody
{
    public int entryId;
}

public sealed partial class ContinuationChargeRewardReceiveResponseBody : ResponseBody
{
    /// <summary>
    /// Tells the client which day the claim belongs to, even if midnight passes between request and
    /// reply. The accumulate replies have no date.
    /// </summary>
    public DateTime date;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class DailyChargeRewardReceiveCommandBody : CommandBody
{
    public int entryId;
}

public sealed partial class DailyChargeRewardReceiveResponseBody : ResponseBody
{
    public DateTime date;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class AccumulateChargeRewardReceiveCommandBody : CommandBody
{
    public int entryId;
}

public sealed partial class AccumulateChargeRewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class AccumulateConsumeRewardReceiveCommandBody : CommandBody
{
    public int entryId;
}

public sealed partial class AccumulateConsumeRewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class LuckyBagEventInfoCommandBody : CommandBody;
public sealed partial class LuckyBagEventInfoResponseBody : ResponseBody
{
    public int eventId;
    /// <summary>
    /// These three times hold their own offset from UTC. Type.GetTypeCode gives Object for a
    /// DateTimeOffset, so Alike.Of leaves them out and only Alike.Whole copies them, to a field of
    /// the same name and type.
    /// </summary>
    public DateTimeOffset startTime;
    public DateTimeOffset endTime;
    /// <summary>
    /// Kept apart from endTime, so that rewards can be claimed until a different moment than the
    /// one at which the event ends.
    /// </summary>
    public DateTimeOffset rewardEndTime;
    public int buffDuration;
    public int luckyBagItemId;
    public string imageFileName;
    public PDLuckyBagEventRewardEntry[] lukcyBagEventRewardEntries;
    public int[] receiveRewardEntries; // exchanged by the hero
    /// <summary>
    /// Runs parallel to receiveRewardEntries, so both must have the same length and order: entries
    /// 3 and 7 with counts 2 and 1 mean entry 3 twice and entry 7 once.
    /// </summary>
    public int[] receiveRewardCounts; // how often, entry by entry
}

public sealed partial class LuckyBagEventRewardReceiveCommandBody : CommandBody
{
    public int entryId;
}

public sealed partial class LuckyBagEventRewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
    public int fullMoonBuffId; // 0: none
    public float fullMonnBuffRemainingTime;
    /// <summary>
    /// Two limits apply side by side, so the smaller one counts: 3 left to the hero but 1 on the
    /// server allows one more exchange.
    /// </summary>
    public int remainExchangeableCount; // left to the hero
    public int remainServerExchangeableCount; // left on the whole server
}

public sealed partial class DungeonKingEventRewardReceiveCommandBody : CommandBody
{
    public int entryId;
}

public sealed partial class DungeonKingEventRewardReceiveResponseBody : ResponseBody
{
    /// <summary>
    /// A single record where the other claim replies have an array. Blank leaves it null, so it
    /// needs a null check and not a test for length.
    /// </summary>
    public PDInventorySlot changedInventorySlot;
}

public sealed partial class LevelUpPackageEventRewardReceiveCommandBody : CommandBody
{
    public int entryId;
}

public sealed partial class LevelUpPackageEventRewardReceiveResponseBody : ResponseBody
{
    public int dia;
    public int ownDia;
}

public sealed partial class LevelUpPackageEvent2RewardReceiveCommandBody : CommandBody
{
    public int entryId;
}

public sealed partial class LevelUpPackageEvent2RewardReceiveResponseBody : ResponseBody
{
    public int dia;
    public int ownDia;
    /// <summary>
    /// Only this one of the three level-up package replies also brings slots. They come last, after
    /// the two dia fields that all three share.
    /// </summary>
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class LevelUpPackageEvent3RewardReceiveCommandBody : CommandBody
{
    public int entryId;
}

public sealed partial class LevelUpPackageEvent3RewardReceiveResponseBody : ResponseBody
{
    public int dia;
    public int ownDia;
}

public sealed partial class FirstChargeEventRewardReceiveCommandBody : CommandBody;
public sealed partial class FirstChargeEventRewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
    /// <summary>
    /// Pets have an array of their own beside the inventory slots, so a client must apply both to
    /// show the whole reward.
    /// </summary>
    public PDAccountHeroPetEx[] pets;
}

public sealed partial class NewServerEventActivateCommandBody : CommandBody;
public sealed partial class NewServerEventActivateResponseBody : ResponseBody
{
    /// <summary>
    /// Test this before using the fields below: the two ints can't be null, so their zeros wouldn't
    /// show that there is no event.
    /// </summary>
    public DateTime? startDate; // null: no event
    public DateTime? endDate;
    public int activateAccountHeroId;
    public int activateVipLevel;
}

public sealed partial class NewServerEventRewardReceiveCommandBody : CommandBody
{
    /// <summary>
    /// The reply is empty, so the client must remember this day to mark its reward as received.
    /// </summary>
    public int day;
}

public sealed partial class NewServerEventRewardReceiveResponseBody : ResponseBody;

public sealed partial class VipPointEventInfoCommandBody : CommandBody;
public sealed partial class VipPointEventInfoResponseBody : ResponseBody
{
    /// <summary>
    /// Blank leaves this null, so a reply made through it says "no event" until the record is set.
    /// </summary>
    public PDAccountHeroVipPointEvent vipPointEvent; // null: no event
}

public sealed partial class VipPointEventEntryRewardReceiveCommandBody : CommandBody
{
    /// <summary>
    /// With the event named as well, entry 2 of a past event can't be mistaken for entry 2 of the
    /// current one. The lucky bag claim sends the entry alone.
    /// </summary>
    public int eventId;
    public int entryId;
}

public sealed partial class VipPointEventEntryRewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
}
