namespace Zererizoz.Client;

/// <summary>What can be exchanged a few times a day.</summary>
public abstract class ExchangeProduct(int productId, int limitCount, int exchangedCount) : IRecord
{
    public int ProductId => productId;
    public int LimitCount => limitCount; // a day
    public int ExchangedCount { get; set; } = exchangedCount; // today
    int IRecord.Id => ProductId;

    public virtual int LeftToday => LimitCount - ExchangedCount;

    public void SetExchangedCount(int count) => ExchangedCount = count;
    public void UpdateExchangedCount() => ExchangedCount++;

    /// <summary>Takes the day's counts. A product that they don't name has none, and of one that they name twice the last counts.</summary>
    public static void Recount(IEnumerable<ExchangeProduct> products, params IEnumerable<(int ProductId, int Count)> counts)
    {
        foreach (var product in products) product.SetExchangedCount(counts.LastOrDefault(made => made.ProductId == product.ProductId).Count);
    }
}

/// <summary>Gives experience, gold and the like for money.</summary>
public partial class DailyExchangeProduct(WPDDailyExchangeProduct row) : ExchangeProduct(row.productId, row.limitCount, row.exchangedCount)
{
    public int StoreId { get; } = row.storeId;
    public int CategoryId { get; } = row.categoryId;
    public int SourceMoneyType { get; } = row.sourceMoneyType; // an ExchangePayment
    public int SourceMoneyAmount { get; } = row.sourceMoneyAmount;
    public List<DailyExchangeProductTarget> DailyExchangeProductTargetList { get; } = [];

    /// <summary>What the hero gets; null if his tradition has no row.</summary>
    public DailyExchangeProductTarget Target => DailyExchangeProductTargetList.Find(static target => target.Tradition, Hero.Tradition);

    /// <summary>A VIP level allows more.</summary>
    public override int LeftToday => base.LeftToday + (Hero.MyVIPLevel is not { } vip ? 0 : SourceMoneyType switch
    {
        ExchangePayment.Dia => vip.AdditionalExchangeDiaCount,
        ExchangePayment.OwnDia => vip.AdditionalExchangeOwnDiaCount,
        ExchangePayment.OwnGold => vip.AdditionalExchangeOwnGoldCount,
        _ => 0,
    });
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

/// <summary>Gear or items for magic powder or for the points of draws.</summary>
public abstract class GoodsExchangeProduct(int productId, int limitCount, int exchangedCount) : ExchangeProduct(productId, limitCount, exchangedCount)
{
    /// <summary>Its tab, from 1.</summary>
    public abstract int Division { get; }

    /// <summary>A <see cref="ThingKind"/>.</summary>
    public abstract int Type { get; }

    public abstract int GearId { get; }
    public abstract int ItemId { get; }
    public abstract int ItemCount { get; }
    public abstract Cost Cost { get; }

    public bool IsGear => Type == ThingKind.Gear;

    /// <summary>Gear comes unidentified.</summary>
    public string Name => IsGear ? Say("A03_TXT_273", Config.GearList.Find(GearId)?.Name) : Config.ItemList.Find(ItemId)?.Name;

    public string News => Say("A21_TXT_008", Name, IsGear ? 1 : ItemCount);
}

public partial class MagicPowderExchangeProduct(WPDMagicPowderExchangeProduct row) : GoodsExchangeProduct(row.productId, row.limitCount, row.exchangedCount)
{
    public int StoreId { get; } = row.storeId;
    public int CategoryId { get; } = row.categoryId;
    public int Price { get; } = row.price;
    public int SortNo { get; } = row.sortNo;
    public override int Division { get; } = row.division;
    public override int Type { get; } = row.type;
    public override int GearId { get; } = row.gearId;
    public override int ItemId { get; } = row.itemId;
    public override int ItemCount { get; } = row.itemCount;
    public override Cost Cost => new(Money.MagicPowder, Price);
}
