namespace Zererizoz.Client;

/// <summary>Bought once, it rewards the hero every day for a while.</summary>
public partial class DailyBenefitProduct(WPDDailyBenefitProduct row) : IRecord
{
    public int ProductId { get; } = row.productId;
    public string NameKey { get; } = row.nameKey;
    public string ContentKey { get; } = row.contentKey;
    public int RewardDurationDay { get; } = row.rewardDurationDay;
    public int PaymentMoneyType { get; } = row.paymentMoneyType;
    public int Price { get; } = row.price;
    public bool IsDisplay { get; } = row.isDisplay; // it is offered
    public bool Saleable { get; } = row.saleable;
    public List<ItemReward> DailyBenefitProductRewardList { get; } = []; // day by day
    int IRecord.Id => ProductId;

    /// <summary>By <see cref="PaymentMoneyType"/>, from 1.</summary>
    static readonly Money[] Moneys =
        [Money.Dia, Money.TotalDia, Money.Gold, Money.TotalGold, Money.MagicPowder, Money.StarEssence, Money.BeadPowder, Money.Heart];

    /// <summary>Null for an unknown kind of money.</summary>
    public Cost? Cost => PaymentMoneyType >= 1 && PaymentMoneyType <= Moneys.Length ? new(Moneys[PaymentMoneyType - 1], Price) : null;
}

/// <summary>One that the hero has bought.</summary>
public partial class HeroDailyBenefitProduct(PDAccountHeroDailyBenefitProduct product)
{
    public int ProductId { get; } = product.productId;
    public DateTime StartDate { get; } = product.startDate;
    public DateTime EndDate { get; } = product.endDate; // its last day
    public DateTime RewardedDate { get; set; } = product.rewardedDate;
    public int RewardedDay { get; set; } = product.rewardedDay; // how many days were rewarded

    public bool IsRunningOn(DateTime day) => StartDate.Date <= day && day <= EndDate.Date;
}

/// <summary>An event with coupons.</summary>
public partial class Promotion(WPDPromotion row) : IRecord
{
    public int PromotionId { get; } = row.promotionId;
    public string NameKey { get; } = row.nameKey;
    int IRecord.Id => PromotionId;
}
