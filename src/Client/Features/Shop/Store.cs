/*
 * Holds a shop's data as read-only copies of the server's rows: a store has categories, and these
 * have products and mounts. The constructors copy single values and leave the lists empty, so
 * whoever builds a store has to fill them afterwards. ShopControl reads these objects to build
 * tabs, shelves and orders.
 */
namespace Zererizoz.Client;

/// <summary>A shop, with what it sells to the selected hero.</summary>
public partial class Store(WPDStore row) : IRecord
{
    public int StoreId { get; } = row.storeId;
    /// <summary>
    /// The text is looked up once, while the object is built, so Config.Dic has to be loaded before
    /// any store is.
    /// </summary>
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int DefaultCategoryId { get; } = row.defaultCategoryId; // the one that opens first
    /// <summary>
    /// The order matters: the variety shop shows entry 0 on page 1, since its page 0 is the sale.
    /// </summary>
    public List<StoreCategory> StoreCategoryList { get; } = []; // as its tabs stand
    /// <summary>
    /// It can be replaced as a whole. ShopControl takes the first entry that is running and has
    /// goods, so order decides between sales that overlap.
    /// </summary>
    public List<LimitedProductMaster> LimitedProductMasterList { get; set; } = [];
    int IRecord.Id => StoreId;
}

/// <summary>A tab of a shop.</summary>
public partial class StoreCategory(WPDStoreCategory row)
{
    public int StoreId { get; } = row.storeId;
    public int CategoryId { get; } = row.categoryId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string DescriptionKey { get; } = row.descriptionKey;
    public string ContentsKey { get; } = row.contentKey;
    public int PaymentMoneyType { get; } = row.paymentMoneyType; // see <see cref="ShopMoney"/>
    public int SortNo { get; } = row.sortNo;
    /// <summary>
    /// The first product lends the tab its icon. If this list is empty the tab is hidden, even when
    /// there are mounts.
    /// </summary>
    public List<Product> ProductList { get; } = [];
    public List<EquipmentProduct> EquipmentProductList { get; } = []; // no server has any yet
}

public partial class Product(WPDProduct row)
{
    public int ProductId { get; } = row.productId;
    public int StoreId { get; } = row.storeId;
    public int CategoryId { get; } = row.categoryId;
    public int ItemId { get; } = row.itemId;
    public bool IsItemOwned { get; } = row.isItemOwned; // comes bound to the account
    public int OriginalPrice { get; } = row.originalPrice;
    /// <summary>
    /// ShopControl multiplies it by the chosen count, as a long.
    /// </summary>
    public int Price { get; } = row.price; // of one
    public int DiscountRate { get; } = row.discountRate;
    public int SortNo { get; } = row.sortNo;
    public DateTime StartTime { get; } = ServerDate.Parse(row.startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(row.endTime);
    public int TagType { get; } = row.tagType;
}

/// <summary>A mount on a shelf.</summary>
public partial class EquipmentProduct(WPDEquipmentProduct row)
{
    public int ProductId { get; } = row.productId;
    public int StoreId { get; } = row.storeId;
    public int CategoryId { get; } = row.categoryId;
    public int Type { get; } = row.type;
    /// <summary>
    /// Also names the picture on the card: 12 gives "mount_12".
    /// </summary>
    public int MountId { get; } = row.mountId;
    public bool IsOwned { get; } = row.isOwned;
    public int OriginalPrice { get; } = row.originalPrice;
    public int Price { get; } = row.price;
    public int DiscountRate { get; } = row.discountRate;
    public int SortNo { get; } = row.sortNo;
    public DateTime StartTime { get; } = ServerDate.Parse(row.startTime);
    public DateTime EndTime { get; } = ServerDate.Parse(row.endTime);
    public int TagType { get; } = row.tagType;
}
