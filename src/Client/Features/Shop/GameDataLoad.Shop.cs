namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadInAppProducts()
    {
        config.InAppProductList = Build(data.inAppProducts, row => new InAppProduct(row));
        Attach(
            data.inAppProductPrices, row => row.inAppProductId, config.InAppProductList,
            (product, row) => product.InAppProductPriceList.Add(new(row)));
    }

    void LoadDailyBenefits()
    {
        config.DailyBenefitProductList = Build(data.dailyBenefitProducts, row => new DailyBenefitProduct(row));
        Attach(
            data.dailyBenefitProductRewards, row => row.productId, config.DailyBenefitProductList,
            (product, row) => product.DailyBenefitProductRewardList.Add(new(row.day, row.itemId, row.itemCount, row.itemOwned)));
    }

    void LoadPromotions() => config.PromotionList = Build(data.promotions, row => new Promotion(row));
}
