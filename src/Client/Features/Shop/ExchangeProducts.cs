namespace Zererizoz.Client;

/// <summary>Gives experience, gold and the like for money, a few times a day.</summary>
public partial class DailyExchangeProduct(WPDDailyExchangeProduct row) : IRecord
{
    public int ProductId { get; } = row.productId;
    public int StoreId { get; } = row.storeId;
    public int CategoryId { get; } = row.categoryId;
    public int SourceMoneyType { get; } = row.sourceMoneyType; // 1 diamonds, 2 bound diamonds, 3 bound gold
    public int SourceMoneyAmount { get; } = row.sourceMoneyAmount;
    public int LimitCount { get; } = row.limitCount; // a day
    public int ExchangedCount { get; set; } = row.exchangedCount; // today
    public List<DailyExchangeProductTarget> DailyExchangeProductTargetList { get; } = [];
    int IRecord.Id => ProductId;
}

/// <summary>What heroes of a tradition get.</summary>
public partial class DailyExchangeProductTarget(WPDDailyExchangeProductTarget row)
{
    public int ProductId { get; } = row.productId;
    public int Tradition { get; } = row.tradition;
    public int Exp { get; } = row.exp;
    public int OwnGold { get; } = row.ownGold;
    public int StarEssense { get; } = row.starEssense;
    public int Heart { get; } = row.heart;
}

/// <summary>Gear or items for magic powder.</summary>
public partial class MagicPowderExchangeProduct(WPDMagicPowderExchangeProduct row) : IRecord
{
    public int ProductId { get; } = row.productId;
    public int StoreId { get; } = row.storeId;
    public int CategoryId { get; } = row.categoryId;
    public int Division { get; } = row.division; // its tab, from 1
    public int Price { get; } = row.price;
    public int Type { get; } = row.type; // 1 gear, 2 item
    public int GearId { get; } = row.gearId;
    public int ItemId { get; } = row.itemId;
    public int ItemCount { get; } = row.itemCount;
    public int LimitCount { get; } = row.limitCount; // a day
    public int SortNo { get; } = row.sortNo;
    public int ExchangedCount { get; set; } = row.exchangedCount; // today
    int IRecord.Id => ProductId;
}
