namespace Zererizoz.Client;

/// <summary>What a VIP level allows and gives.</summary>
public partial class VIPLevel(WPDVipLevel row) : IRecord
{
    public int VipLevel { get; } = row.vipLevel;
    public int RequiredTotalVipPoint { get; } = row.requiredTotalVipPoint;
    public int RewardMagicPowder { get; } = row.rewardMagicPowder;
    public int RewardStarEssence { get; } = row.rewardStarEssence;
    public bool TeleportEnabled { get; } = row.teleportEnabled;
    public bool RemoteWarehouseEnabled { get; } = row.remoteWarehouseEnabled;
    public bool RemotePotionShopEnabled { get; } = row.remotePotionShopEnabled;
    public bool DailyQuestCompleteEnabled { get; } = row.dailyQuestCompleteEnabled;
    public bool FieldOfHonorWaitingTimeRemoved { get; } = row.fieldOfHonorWaitingTimeRemoved;
    public int AdditionalEnchantSuccessRate { get; } = row.additionalEnchantSuccessRate;
    public int ResurrectionCount { get; } = row.resurrectionCount;
    public int AdditionalUseGoldCount { get; } = row.additionalUseGoldCount;
    public int AdditionalActivePoint { get; } = row.additionalActivePoint;
    public int FieldOfHonorBuyLimitCount { get; } = row.fieldOfHonorBuyLimitCount;
    public bool Training2xExpEnabled { get; } = row.training2xExpEnabled;
    public bool Training4xExpEnabled { get; } = row.training4xExpEnabled;
    public int AdditionalTombEnterCount { get; } = row.additionalTombEnterCount;
    public int AdditionalTradeShipEnterCount { get; } = row.additionalTradeShipEnterCount;
    public int AdditionalExchangeGoldCount { get; } = row.additionalExchangeGoldCount;
    public int AdditionalExchangeOwnGoldCount { get; } = row.additionalExchangeOwnGoldCount;
    public int AdditionalExchangeDiaCount { get; } = row.additionalExchangeDiaCount;
    public int AdditionalExchangeOwnDiaCount { get; } = row.additionalExchangeOwnDiaCount;
    public bool VipBossDungeonEnabled { get; } = row.vipBossDungeonEnabled;
    public bool VipGoldDungeonEnabled { get; } = row.vipGoldDungeonEnabled;
    public List<BaseBuff> VipLevelBuffList { get; } = [];
    public List<VipLevelReward> VipLevelRewardList { get; } = [];

    /// <summary>The hero can still have the level's reward.</summary>
    public bool Rewardable { get; private set; } = true;

    public void SetRewardable(bool rewardable) => Rewardable = rewardable;
    public float GetBuffValue(int attrId) => VipLevelBuffList.ValueOf(attrId);
    int IRecord.Id => VipLevel;
}

public partial class VipLevelBuff(WPDVipLevelBuff row) : BaseBuff(row.attrId, (float)row.value)
{
    public int VipLevel { get; } = row.vipLevel;
}

public partial class VipLevelReward(WPDVipLevelReward row)
{
    public int VipLevel { get; } = row.vipLevel;
    public int RewardNo { get; } = row.rewardNo;
    public int Type { get; } = row.type; // 1 an item, otherwise a pet
    public int ItemId { get; } = row.itemId;
    public int Count { get; } = row.count;
    public int PetId { get; } = row.petId;
    public int PetInstanceId { get; } = row.petInstanceId;
}
