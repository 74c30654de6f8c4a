/*
 * Carries the shop exchanges: direct buys, store purchases, daily exchanges, packages, buffs,
 * buybacks, costumes and daily benefits. A direct buy sends a product id and gets back balances
 * and whatever items changed. A store purchase takes several steps tied together by a logId, with
 * the platform's store selling in between. The exchange shops have a list command that gives a
 * date and the buy counts, and a buy command whose answer again carries a date.
 */
namespace Zererizoz.Protocol;

public sealed partial class BuyProductCommandBody : CommandBody
{
    public int productId;
    public int count;
}

public sealed partial class BuyProductResponseBody : ResponseBody
{
    /// <summary>
    /// dia and ownDia are separate figures, as are gold and ownGold; one does not replace the
    /// other.
    /// </summary>
    public int dia;
    public int ownDia;
    public long gold;
    public long ownGold;
    public long magicPowder;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class BuyLimitedProductCommandBody : CommandBody
{
    /// <summary>
    /// There is no count as in BuyProduct, so one command stands for one purchase.
    /// </summary>
    public int productId;
}

public sealed partial class BuyLimitedProductResponseBody : ResponseBody
{
    public int dia;
    public int ownDia;
    public long gold;
    public long ownGold;
    public long magicPowder;
    public int sellCount; // how many are sold by now
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class LimitedProductMasterInfoCommandBody : CommandBody;
public sealed partial class LimitedProductMasterInfoResponseBody : ResponseBody
{
    public PDLimitedProductMaster[] limitedProductMasters;
}

public sealed partial class PurchaseProductListCommandBody : CommandBody;
public sealed partial class PurchaseProductListResponseBody : ResponseBody
{
    public PDPurchaseProduct[] purchaseProducts;
}

// A purchase: Begin gives a logId, the platform's store sells, then exactly one of Complete, Cancel and Fail closes it.
public sealed partial class PurchaseProductBeginCommandBody : CommandBody
{
    public int productId;
    /// <summary>
    /// Needed because productId alone is ambiguous: the same number can occur in more than one
    /// product table.
    /// </summary>
    public int productType; // a ProductKind: whose table productId is from
    public int storeType; // 1 Google Play, 2 App Store, 3 OneStore, 4 MyCard, 5 any other
}

public sealed partial class PurchaseProductBeginResponseBody : ResponseBody
{
    /// <summary>
    /// Keep this until the purchase is closed. Complete, Cancel and Fail carry no product id, so
    /// without it none of them can say which purchase they mean.
    /// </summary>
    public Guid logId;
}

public sealed partial class PurchaseProductCompleteCommandBody : CommandBody
{
    public Guid logId;
}

public sealed partial class PurchaseProductCompleteResponseBody : ResponseBody
{
    public int dia;
    public int ownDia;
    public int vipLevel;
    public int vipPoint;
    public int totalPurchasedDia;
    public bool isFirstPurchase;
    /// <summary>
    /// A DateTimeOffset, which holds its own offset from UTC; the other times in this answer are
    /// plain DateTime and should not be compared with it unconverted.
    /// </summary>
    public DateTimeOffset purchaseTime;

    // Day cards; null: none running
    public DateTime? day30StartDate;
    public DateTime? day30EndDate;
    /// <summary>
    /// The diamond card has its own pair of dates and can run while the plain 30 day card does not,
    /// so test each pair by itself.
    /// </summary>
    public DateTime? day30DiaStartDate;
    public DateTime? day30DiaEndDate;
    public DateTime? day180StartDate;
    public DateTime? day180EndDate;

    // Offers that depend on purchases
    public float levelUpPackageRemainingTime;
    /// <summary>
    /// Each of the three level-up packages has its own remaining time; one running out says nothing
    /// of the others.
    /// </summary>
    public float levelUpPackage2RemainingTime;
    public float levelUpPackage3RemainingTime;
    public bool firstChargeEventAccomplished;
    public int deduzPassSpecialPurchasedEventId; // whose special pass was bought now
    public int premiumPackageProductId;
    /// <summary>
    /// Not nullable, unlike the card dates, so it cannot say by null that there was no such
    /// purchase.
    /// </summary>
    public DateTime premiumPackageProductBuyDate;
    public int premiumPackageProductBuyCount;
}

public sealed partial class PurchaseProductCancelCommandBody : CommandBody
{
    public Guid logId;
}

public sealed partial class PurchaseProductCancelResponseBody : ResponseBody;

public sealed partial class PurchaseProductFailCommandBody : CommandBody
{
    public Guid logId;
    /// <summary>
    /// Free text worded by the store, so do not compare it with fixed strings.
    /// </summary>
    public string failReason; // the store's own words
}

public sealed partial class PurchaseProductFailResponseBody : ResponseBody;

public sealed partial class DailyExchangeProductBuyCountListCommandBody : CommandBody;
public sealed partial class DailyExchangeProductBuyCountListResponseBody : ResponseBody
{
    public DateTime date;
    /// <summary>
    /// These counts hold for the day in date; after a change of day they have to be asked for
    /// again.
    /// </summary>
    public PDDailyExchangeProductBuyCount[] dailyExchangeProductBuyCounts;
}

public sealed partial class DailyExchangeProductBuyCommandBody : CommandBody
{
    public int productId;
}

public sealed partial class DailyExchangeProductBuyResponseBody : ResponseBody
{
    public int dia;
    public DateTime date;
    public PDAccountHero accountHero;
}

public sealed partial class MagicPowderExchangeProductBuyCountListCommandBody : CommandBody;
public sealed partial class MagicPowderExchangeProductBuyCountListResponseBody : ResponseBody
{
    public DateTime date;
    public PDMagicPowderExchangeProductBuyCount[] magicPowderExchangeProductBuyCounts;
}

public sealed partial class MagicPowderExchangeProductBuyCommandBody : CommandBody
{
    public int productId;
}

public sealed partial class MagicPowderExchangeProductBuyResponseBody : ResponseBody
{
    public long magicPowder;
    public DateTime date;
    public PDInventorySlot[] changedInventorySlots;
    /// <summary>
    /// Gear comes as an object of its own, apart from the inventory slots, so a receiver has to
    /// handle both.
    /// </summary>
    public PDAccountHeroGearEx accountHeroGear;
}

public sealed partial class PickPointExchangeProductBuyCountListCommandBody : CommandBody;
public sealed partial class PickPointExchangeProductBuyCountListResponseBody : ResponseBody
{
    public DateTime date;
    public PDPickPointExchangeProductBuyCount[] buyCounts;
}

public sealed partial class PickPointExchangeProductBuyCommandBody : CommandBody
{
    public int productId;
}

public sealed partial class PickPointExchangeProductBuyResponseBody : ResponseBody
{
    public int pickPoint;
    public DateTime date;
    public PDInventorySlot[] changedInventorySlots;
    public PDAccountHeroGearEx accountHeroGear;
}

public sealed partial class PackageProductListCommandBody : CommandBody
{
    public int storeType; // as in PurchaseProductBegin
}

public sealed partial class PackageProductListResponseBody : ResponseBody
{
    public PDPackageProduct[] packageProducts;
    /// <summary>
    /// A flat list covering the products above; the receiver sorts the items to their products.
    /// </summary>
    public PDPackageProductItem[] packageProductItems;
}

public sealed partial class PremiumPackageProductListCommandBody : CommandBody
{
    /// <summary>
    /// The codes differ only for other stores: MyCard is 4 in both lists, but an unlisted store is
    /// 5 for PackageProductList and 0 here. Map the value again instead of passing one on to the
    /// other.
    /// </summary>
    public int storeType; // as in PurchaseProductBegin, but 0 for any other
}

public sealed partial class PremiumPackageProductListResponseBody : ResponseBody
{
    /// <summary>
    /// Three levels sent as three flat lists: categories, products and items. The receiver joins
    /// them.
    /// </summary>
    public PDPremiumPackageCategory[] premiumPackageCategories;
    public PDPremiumPackageProduct[] premiumPackageProducts;
    public PDPremiumPackageProductItem[] premiumPackageProductItems;
}

public sealed partial class PremiumPackageProductBuyCommandBody : CommandBody
{
    /// <summary>
    /// This buy is a single exchange with no logId, unlike the purchases that start with
    /// PurchaseProductBegin.
    /// </summary>
    public int productId;
}

public sealed partial class PremiumPackageProductBuyResponseBody : ResponseBody
{
    public long ownGold;
    public long unOwnGold;
    public int ownDia;
    public int unOwnDia;
    public DateTime buyDate;
    public int buyCount;
}

public sealed partial class MoneyBuffUseCommandBody : CommandBody
{
    public int buffId; // 1 gold; any other: diamonds
}

public sealed partial class MoneyBuffUseResponseBody : ResponseBody
{
    /// <summary>
    /// Subtract these from the balances held. With 1000 gold and a usedGold of 50, 950 is left;
    /// assigning the 50 would turn the price into the balance.
    /// </summary>
    public int usedGold; // spent, not balances
    public int usedOwnGold;
    public int usedDia;
}

public sealed partial class BuybackProductListCommandBody : CommandBody
{
    public DateTime date;
    public int nPage; // from 1
}

public sealed partial class BuybackProductListResponseBody : ResponseBody
{
    public int page;
    /// <summary>
    /// Speaks of the whole list, while buybackProducts holds one page, so do not take the array's
    /// length for it.
    /// </summary>
    public int totalCount;
    public PDBuybackProduct[] buybackProducts;
}

public sealed partial class BuybackProductBuyCommandBody : CommandBody
{
    /// <summary>
    /// A Guid, where the other buys use an int productId, so the two kinds of id cannot be
    /// exchanged.
    /// </summary>
    public Guid productId;
}

public sealed partial class BuybackProductBuyResponseBody : ResponseBody
{
    public int dia;
    public int ownDia;
    public long gold;
    public long ownGold;
    public long magicPowder;
    public PDAccountHeroGearEx accountHeroGear; // null: it was no gear
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class CostumeProductBuyCommandBody : CommandBody
{
    public int masterId;
    public int productId;
}

public sealed partial class CostumeProductBuyResponseBody : ResponseBody
{
    public int dia;
    /// <summary>
    /// A single slot, not an array as in most buys.
    /// </summary>
    public PDInventorySlot changedInventorySlot;
}

public sealed partial class DailyBenefitProductPurchaseCommandBody : CommandBody
{
    public int productId;
}

public sealed partial class DailyBenefitProductPurchaseResponseBody : ResponseBody
{
    public int dia;
    public int ownDia;
    public long gold;
    public long ownGold;
    public long magicPowder;
    /// <summary>
    /// This and the next two are balances that BuyProduct does not report, so shared code for shop
    /// answers has to treat them separately.
    /// </summary>
    public long starEssence;
    public long beadPowder;
    public long heart;
    public PDAccountHeroDailyBenefitProduct product;
}
