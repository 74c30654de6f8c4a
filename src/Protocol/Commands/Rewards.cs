/*
 * Carries the exchanges for claiming rewards: day cards, VIP levels, access time, logins, hero
 * levels, daily activity, coupons and advertisements. Most are a single claim whose answer brings
 * the changed inventory slots or new balances. Advertisements take several steps: Start gives a
 * logId, then Complete reports the viewing or Cancel ends it by that logId, and RewardReceive
 * claims the reward by contentId.
 */
namespace Zererizoz.Protocol;

public sealed partial class Day30RewardReceiveCommandBody : CommandBody;
public sealed partial class Day30RewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
    public DateTime lastRewardedDate;
    public int lastRewardedDay;
}

public sealed partial class Day30DiaRewardReceiveCommandBody : CommandBody;
public sealed partial class Day30DiaRewardReceiveResponseBody : ResponseBody
{
    /// <summary>
    /// This card pays in diamonds, so the answer has two diamond figures where the other day cards
    /// have changedInventorySlots.
    /// </summary>
    public int ownDia;
    public int unOwnDia;
    public DateTime lastRewardedDate;
    public int lastRewardedDay;
}

public sealed partial class Day180RewardReceiveCommandBody : CommandBody;
public sealed partial class Day180RewardReceiveResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
    public DateTime lastRewardedDate;
    public int lastRewardedDay;
}

public sealed partial class AcquireVipLevelRewardCommandBody : CommandBody
{
    /// <summary>
    /// The level whose reward is claimed, so levels are claimed one by one.
    /// </summary>
    public int vipLevel;
}

public sealed partial class AcquireVipLevelRewardResponseBody : ResponseBody
{
    public long magicPowder;
    public long starEssence;
    public PDInventorySlot[] changedInventorySlots;
    public PDAccountHeroPetEx[] changedPetInventorySlots; // pets that came with the reward
}

public sealed partial class DailyAccessGetRewardCommandBody : CommandBody
{
    public int accessTime;
}

public sealed partial class DailyAccessGetRewardResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
    /// <summary>
    /// An array, because one claim can cover several rewards; the command names an access time, not
    /// a reward number.
    /// </summary>
    public int[] rewardNos; // received
}

public sealed partial class AccumulateLoginGetRewardCommandBody : CommandBody
{
    public int loginCount;
}

public sealed partial class AccumulateLoginGetRewardResponseBody : ResponseBody
{
    /// <summary>
    /// An int, while the hero level and daily activity answers carry the same total as long; a
    /// shared balance needs the wider type.
    /// </summary>
    public int totalMagicPowder;
    public PDInventorySlot[] changedInventorySlots;
    public PDAccountHeroGearEx[] accountHeroGears;
}

public sealed partial class ContinuationLoginGetRewardCommandBody : CommandBody;
public sealed partial class ContinuationLoginGetRewardResponseBody : ResponseBody
{
    public PDInventorySlot[] changedInventorySlots;
    public int[] rewardNos; // received
}

public sealed partial class HeroLevelGetRewardCommandBody : CommandBody
{
    public int rewardNo;
}

public sealed partial class HeroLevelGetRewardResponseBody : ResponseBody
{
    /// <summary>
    /// A total, not the gain. With 500 held and 100 gained it is 600, so assign it; adding it would
    /// count the old 500 twice.
    /// </summary>
    public long totalMagicPowder;
    public long totalOwnGold;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class DailyActiveGetRewardCommandBody : CommandBody
{
    public int rewardNo;
}

public sealed partial class DailyActiveGetRewardResponseBody : ResponseBody
{
    public long totalMagicPowder;
    public long totalOwnGold;
    public int vipLevel;
    public int vipPoint;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class CouponUseCommandBody : CommandBody
{
    /// <summary>
    /// The answer to this command has no fields, so what the coupon granted has to be learned
    /// elsewhere.
    /// </summary>
    public string couponId;
}

public sealed partial class CouponUseResponseBody : ResponseBody;

public sealed partial class CouponInfoCommandBody : CommandBody
{
    public int promotionId;
}

public sealed partial class CouponInfoResponseBody : ResponseBody
{
    /// <summary>
    /// The id that CouponUse sends, found here from a promotionId.
    /// </summary>
    public string couponId;
    public int status;
}

public sealed partial class AdvertisementStartCommandBody : CommandBody
{
    public int contentId;
}

public sealed partial class AdvertisementStartResponseBody : ResponseBody
{
    public Guid logId; // names this viewing, for cancelling
}

public sealed partial class AdvertisementCompleteCommandBody : CommandBody
{
    /// <summary>
    /// Completion goes by content, while cancelling goes by logId, so a client needs to keep both
    /// after Start.
    /// </summary>
    public int contentId;
}

public sealed partial class AdvertisementCompleteResponseBody : ResponseBody
{
    public int progressCount;
    public float remainingTime; // until it can be watched again
}

public sealed partial class AdvertisementCancelCommandBody : CommandBody
{
    /// <summary>
    /// Has to be the logId from the AdvertisementStart answer; a contentId cannot stand in for it.
    /// </summary>
    public Guid logId;
}

public sealed partial class AdvertisementCancelResponseBody : ResponseBody;

public sealed partial class AdvertisementRewardReceiveCommandBody : CommandBody
{
    public int contentId;
}

public sealed partial class AdvertisementRewardReceiveResponseBody : ResponseBody
{
    public DateTime rewardDate;
    public int rewardCount;
    public int progressCount;
    public int actualTrainingTurn; // this and the next: for content 2
    public float actualTrainingRemainingTime;
    public int fp;
}
