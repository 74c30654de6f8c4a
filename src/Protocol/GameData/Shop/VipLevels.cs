/*
 * Holds what each VIP level asks for and grants. Switches and extra counts sit in the level
 * itself, while attribute bonuses and rewards are separate entries joined by vipLevel, so a level
 * can have several of them.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDVipLevel : WPDPacketData
{
    public int vipLevel;
    /// <summary>
    /// A total, not the distance from the level before: with 100 for one level and 300 for the
    /// next, 200 more points lead from the first to the second.
    /// </summary>
    public int requiredTotalVipPoint;
    public int rewardMagicPowder;
    public int rewardStarEssence;
    public bool teleportEnabled;
    public bool remoteWarehouseEnabled;
    public bool remotePotionShopEnabled;
    public bool dailyQuestCompleteEnabled;
    public bool fieldOfHonorWaitingTimeRemoved;
    public int additionalEnchantSuccessRate;
    public int resurrectionCount;
    public int additionalUseGoldCount;
    public int additionalActivePoint;
    public int fieldOfHonorBuyLimitCount;
    public bool training2xExpEnabled;
    public bool training4xExpEnabled;
    public int additionalTombEnterCount;
    public int additionalTradeShipEnterCount;
    public int additionalExchangeGoldCount;
    public int additionalExchangeOwnGoldCount;
    public int additionalExchangeDiaCount;
    public int additionalExchangeOwnDiaCount;
    public bool vipBossDungeonEnabled;
    public bool vipGoldDungeonEnabled;
}

public sealed partial class WPDVipLevelBuff : WPDPacketData
{
    public int vipLevel;
    public int attrId;
    public double value;
}

public sealed partial class WPDVipLevelReward : WPDPacketData
{
    public int vipLevel;
    public int rewardNo;
    /// <summary>
    /// Decides which fields matter: itemId for an item, petId for a pet.
    /// </summary>
    public int type; // 1 an item, 2 a pet
    public int itemId;
    public int count;
    public int petId;
    public int petInstanceId;
}
