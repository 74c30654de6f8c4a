namespace Zererizoz.Client;

/// <summary>A place of the game where watching advertisements is rewarded.</summary>
public partial class Advertisement(WPDAdvertisement row) : IRecord
{
    public int ContentId { get; } = row.contentId;
    public string DescriptionKey { get; } = row.descriptionKey;
    public int TargetCount { get; } = row.targetCount; // how many to watch for the reward
    public int LimitCount { get; } = row.limitCount; // rewards a day
    public int CoolTime { get; } = row.coolTime;
    public string AOSAdopZoneId { get; } = row.aosAdopZoneId;
    public string IOSAdopZoneId { get; } = row.iosAdopZoneId;
    public string ZoneId => Config.PlatformID == EnPlatformID.IOS ? IOSAdopZoneId : AOSAdopZoneId;
    public List<AdvertisementReward> AdvertisementRewardList { get; } = [];
    int IRecord.Id => ContentId;

    /// <returns>null until the hero has watched a video there.</returns>
    public static AccountHeroAdvertisement ProgressOf(int contentId) => Config.AccountHeroAdvertisementList.Find(static state => state.ContentId, contentId);

    /// <summary>Players of other countries aren't offered any, and a server may have none for a place.</summary>
    public static bool IsOffered(int contentId) => Config.MayOfferAds && Config.AdvertisementList.Find(contentId) != null;

    /// <summary>The hero has had all of the day's rewards there.</summary>
    public static bool IsUsedUp(int contentId) => ProgressOf(contentId)?.RewardCount >= Config.AdvertisementList.Find(contentId)?.LimitCount;

    /// <summary>A player who hasn't agreed to advertisements is asked for that instead.</summary>
    public static void Watch(int contentId)
    {
        if (Config.LacksAdConsent) Ui.ConsentDialog.OpenAgreementPopup(ConsentDialog.ToAdvertisements, asksForPermission: false);
        else Ui.SendAdvertisementStart(contentId);
    }
}

public partial class AdvertisementReward(WPDAdvertisementReward row)
{
    public int ContentId { get; } = row.contentId;
    public int RewardNo { get; } = row.rewardNo;
    public int RewardType { get; } = row.rewardType;
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
    public bool ItemOwned { get; } = row.itemOwned;
    public int Fp { get; } = row.fp;
    public int EnterCount { get; } = row.enterCount;
    public int PickCount { get; } = row.pickCount;
}

/// <summary>How far the selected hero is with the advertisements of a place.</summary>
public partial class AccountHeroAdvertisement(int contentId, DateTime rewardDate, int rewardCount, float remainingTime, int progressCount) : IRecord
{
    public int ContentId { get; } = contentId;
    public DateTime RewardDate { get; set; } = rewardDate;
    public int RewardCount { get; set; } = rewardCount; // today
    public float RemainingTime { get; set; } = Clock.RealNow + remainingTime; // when the next one can be watched, in real time since the start
    public int ProgressCount { get; set; } = progressCount; // watched since the last reward
    int IRecord.Id => ContentId;
}
