/*
 * Describes what the stores sell, as flat rows joined by ids. A WPDStore has categories by
 * storeId, and a WPDProduct names both its storeId and categoryId. Limited sales take another
 * path: a WPDLimitedProductMaster holds the period and the payment, and its products refer to it
 * by masterId.
 */
namespace Zererizoz.Protocol;

public sealed partial class WPDStore : WPDPacketData
{
    public int storeId;
    public string name;
    public string nameKey;
    public int defaultCategoryId;
}

public sealed partial class WPDStoreCategory : WPDPacketData
{
    public int storeId;
    public int categoryId;
    public string name;
    public string nameKey;
    public string descriptionKey;
    public string contentKey;
    /// <summary>
    /// Set per category, so a WPDProduct has a price but no currency of its own.
    /// </summary>
    public int paymentMoneyType; // a StorePayment
    public int sortNo;
}

public sealed partial class WPDProduct : WPDPacketData
{
    public int productId;
    public int storeId;
    public int categoryId;
    public int itemId;
    public bool isItemOwned;
    public int originalPrice;
    public int price;
    public int discountRate;
    public int sortNo;
    /// <summary>
    /// The zzz part is the offset from UTC, such as +09:00. Parse it with the offset, or times from
    /// different zones compare wrongly.
    /// </summary>
    public string startTime; // "yyyy-MM-dd HH:mm:ss zzz"
    public string endTime; // "yyyy-MM-dd HH:mm:ss zzz"
    public int tagType;
}

/// <summary>A sale that ends. The client has no use for it yet.</summary>
public sealed partial class WPDLimitedProductMaster : WPDPacketData
{
    public int masterId;
    public int storeId;
    public string name;
    public string bannerImage;
    /// <summary>
    /// Sits on the sale and so holds for the products that share its masterId.
    /// </summary>
    public int paymentMoneyType; // 1 dia, 2 own dia
    public string startTime;
    public string endTime;
}

/// <summary>The client has no use for it yet.</summary>
public sealed partial class WPDLimitedProduct : WPDPacketData
{
    public int productId;
    /// <summary>
    /// The way to the start and end times, which this class lacks.
    /// </summary>
    public int masterId;
    public int storeId;
    public int itemId;
    public int itemCount;
    public bool isItemOwned;
    public int totalCount;
    public int limitCount;
    public int originalPrice;
    public int price;
    public int discountRate;
    public int sortNo;
    public int remainCount;
    public int count;
}

/// <summary>The client has no use for it yet.</summary>
public sealed partial class WPDEquipmentProduct : WPDPacketData
{
    public int productId;
    public int storeId;
    public int categoryId;
    public int type;
    /// <summary>
    /// Takes the place of the itemId that the other products have.
    /// </summary>
    public int mountId;
    public bool isOwned;
    public int originalPrice;
    public int price;
    public int discountRate;
    public int sortNo;
    public string startTime;
    public string endTime;
    public int tagType;
}
