/*
 * Holds what the shops sell and how much of it was bought. Products for money, packages, flash
 * offers and limited sales each have a record of their own; flash offers and limited sales nest
 * their contents, while package items come as separate records. Small counter records tie a number
 * of purchases to a product by productId. Prices, discounts and limits are only carried here, so
 * whoever fills a record must make them agree.
 */
namespace Zererizoz.Protocol;

/// <summary>Diamonds for money.</summary>
public sealed partial class PDPurchaseProduct : PDPacketData
{
    public int productId;
    public int inAppProductId;
    public int type;
    public string name = "";
    public string nameKey = "";
    /// <summary>
    /// The product may give both sorts of diamonds, so the whole yield is this plus addUnOwnDia.
    /// </summary>
    public int addOwnDia;
    public int addUnOwnDia;
    /// <summary>
    /// A whole number: 30 means 30 percent, not 0.3.
    /// </summary>
    public int discountRate; // percent
    public int eventLimitCount;
    public int tagType;
    public int sortNo;
    /// <summary>
    /// Separate from saleable, so a product can be on show without being for sale. Both start as
    /// true, and a product must be withdrawn on purpose.
    /// </summary>
    public bool display = true;
    public bool saleable = true;
    public string imgFileName = "";
    /// <summary>
    /// Cannot be null: left unset, both times are the earliest DateTime, not an open period.
    /// </summary>
    public DateTime startTime;
    public DateTime endTime;
}

public sealed partial class PDPurchaseProductBuyCount : PDPacketData
{
    public int productId;
    public int count;
    /// <summary>
    /// Counted apart from count, to be held against eventLimitCount of the product.
    /// </summary>
    public int eventCount;
}

public sealed partial class PDPremiumPackageCategory : PDPacketData
{
    public int categoryId;
    public string nameKey;
    public int sortNo;
}

public sealed partial class PDPremiumPackageProduct : PDPacketData
{
    public int productId;
    public int inAppProductId;
    public int categoryId;
    public string nameKey;
    public string imageName;
    public int type;
    public int buyLimitCount;
    public bool isEvent;
    public DateTime startTime;
    public DateTime endTime;
    public int purchaseType;
    public int moneyType;
    /// <summary>
    /// A number in the money that moneyType names. priceString is finished text for display, so
    /// don't reckon with it.
    /// </summary>
    public int price;
    public int provisionVipPoint; // VIP points that come with it
    public int sortNo;
    public string inAppProductKey; // the store's key for it
    public string priceString; // as shown
    /// <summary>
    /// Left unset it is the earliest DateTime, so go by buyCount to learn whether anything was
    /// bought.
    /// </summary>
    public DateTime buyDate;
    public int buyCount;
}

public sealed partial class PDPremiumPackageProductItem : PDPacketData
{
    /// <summary>
    /// The only link to the package, since PDPremiumPackageProduct has no list of items.
    /// </summary>
    public int productId;
    public int itemId;
    public int count;
    public bool owned;
}

public partial class PDPackageProduct : PDPacketData
{
    /// <summary>
    /// The class is open because PDSkyDungeonClearRewardPickEntry derives from it. A field added
    /// here also becomes part of that record.
    /// </summary>
    public int productId;
    public int inAppProductId;
    public string imageName;
    public int buyLimitCount;
    public string inAppProductKey; // the store's key for it
    public string priceString; // as shown
    public string originalPriceString; // as shown, before the discount
    public int buyCount;
}

public sealed partial class PDPackageProductItem : PDPacketData
{
    /// <summary>
    /// This item does not name its package, unlike PDPremiumPackageProductItem, so the link must
    /// come from where it is delivered.
    /// </summary>
    public int id;
    public int itemId;
    public int count;
    public bool owned;
}

/// <summary>An offer for a short time.</summary>
public sealed partial class PDFlashProduct : PDPacketData
{
    public int productId;
    public int inAppProductId;
    /// <summary>
    /// Pick the entry by its storeType and not by its index.
    /// </summary>
    public PDOriginalPrice[] originalPrices; // one for each store
    public int buyLimitCount;
    /// <summary>
    /// Time left when sent, so the receiver has to count it down itself.
    /// </summary>
    public float remainingTime;
    public string nameKey;
    public string contentKey;
    public string imgFileName;
    public PDFlashProductItem[] items;
}

public sealed partial class PDFlashProductItem : PDPacketData
{
    public int productId;
    public int itemId;
    public int count;
    public bool owned;
}

/// <summary>The price before the discount, in one store.</summary>
public sealed partial class PDOriginalPrice : PDPacketData
{
    public int productId;
    public int storeType; // as in the purchase commands
    public string originalPrice; // as shown
}

/// <summary>A sale with a period and a stock.</summary>
public sealed partial class PDLimitedProductMaster : PDPacketData
{
    public int masterId;
    public int storeId;
    public string name;
    public string bannerImage;
    /// <summary>
    /// Holds for all products of the sale, as PDLimitedProduct names no money of its own.
    /// </summary>
    public int paymentMoneyType;
    public DateTime startTime;
    public DateTime endTime;
    public PDLimitedProduct[] limitedProducts;
}

public sealed partial class PDLimitedProduct : PDPacketData
{
    public int productId;
    public int masterId;
    public int itemId;
    public int itemCount;
    public bool isItemOwned;
    /// <summary>
    /// The stock of the sale, used up by sellCount: 100 here and 98 sold leave 2. The hero's own
    /// purchases are buyCount, held against limitCount.
    /// </summary>
    public int totalCount;
    public int limitCount;
    public int originalPrice;
    /// <summary>
    /// Carried beside originalPrice and discountRate, not derived from them. At 200 and 25 percent,
    /// the sender must itself put 150 here.
    /// </summary>
    public int price;
    public int discountRate; // percent
    public int sortNo;
    public int sellCount;
    public int buyCount;
}

public sealed partial class PDLimitedProductBuyCount : PDPacketData
{
    /// <summary>
    /// Matches productId in PDLimitedProduct and stands for its buyCount; PDLimitedProductSellCount
    /// does the same for sellCount.
    /// </summary>
    public int productId;
    public int count;
}

public sealed partial class PDLimitedProductSellCount : PDPacketData
{
    public int productId;
    public int count;
}

/// <summary>Something sold that can be bought back.</summary>
public sealed partial class PDBuybackProduct : PDPacketData
{
    public Guid productId;
    /// <summary>
    /// Decides both the goods and the price: with 1 read accountHeroGear and magicPowder, otherwise
    /// the item fields and ownGold.
    /// </summary>
    public int type; // 1 gear, else items
    public PDAccountHeroGearEx accountHeroGear;
    public int itemId;
    public int itemCount;
    public bool itemOwned;
    public int ownGold; // the price of items
    public int magicPowder; // the price of gear
}

public sealed partial class PDAccountHeroDailyBenefitProduct : PDPacketData
{
    public int productId;
    public DateTime startDate;
    public DateTime endDate;
    public DateTime rewardedDate;
    public int rewardedDay;
}

// How often the hero bought a product

public sealed partial class PDAccountHeroGuildProductCount : PDPacketData
{
    /// <summary>
    /// The four counters from here on have the same two fields but no common base, so the compiler
    /// keeps the count of one shop from passing for that of another.
    /// </summary>
    public int productId;
    public int count;
}

public sealed partial class PDDailyExchangeProductBuyCount : PDPacketData
{
    public int productId;
    public int count;
}

public sealed partial class PDMagicPowderExchangeProductBuyCount : PDPacketData
{
    public int productId;
    public int count;
}

public sealed partial class PDPickPointExchangeProductBuyCount : PDPacketData
{
    public int productId;
    public int count;
}
