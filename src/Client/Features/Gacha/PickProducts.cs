namespace Zererizoz.Client;

/// <summary>An item or a gear that can be picked.</summary>
public partial class PickAvailableProduct(WPDPickAvailableProduct row)
{
    public int StoreId { get; } = row.storeId;
    public int CategoryId { get; } = row.categoryId;
    public int ItemId { get; } = row.itemId;
    public int SortNo { get; } = row.sortNo; // from 1
    public int ProductNo { get; } = row.productNo;
    public int Type { get; } = row.type; // 1 gear, otherwise an item
    public int GearId { get; } = row.gearId;
    public int GearGrade { get; } = row.gearGrade;
    public HeroGear HeroGear { get; set; } // what a gear looks like
}

/// <summary>A pet that can be picked.</summary>
public partial class PickPetAvailableProduct(WPDPickPetAvailableProduct row)
{
    public int StoreId { get; } = row.storeId;
    public int CategoryId { get; } = row.categoryId;
    public int ProductNo { get; } = row.productNo;
    public int PetId { get; } = row.petId;
    public int SortNo { get; } = row.sortNo;
    public int PetInstanceId { get; } = row.petInstanceId; // has its options
}

/// <summary>Gear or items for the points that picks earn.</summary>
public partial class PickPointExchangeProduct(WPDPickPointExchangeProduct row) : GoodsExchangeProduct(row.productId, row.limitCount, row.exchangedCount)
{
    public int StoreId { get; } = row.storeId;
    public int CategoryId { get; } = row.categoryId;
    public int PickPoint { get; } = row.pickPoint; // its price
    public int SortNo { get; } = row.sortNo;
    public override int Division { get; } = row.division;
    public override int Type { get; } = row.type;
    public override int GearId { get; } = row.gearId;
    public override int ItemId { get; } = row.itemId;
    public override int ItemCount { get; } = row.itemCount;
    public override Cost Cost => new(Money.PickPoint, PickPoint);
}
