namespace Zererizoz.Client;

partial class GameDataLoad
{
    void LoadMarketCategories() => config.MarketCategoryList = Build(data.marketCategories, row => new MarketCategory(row));
}
