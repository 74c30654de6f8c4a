/*
 * Defines the bodies for putting goods on the market, finding, buying and cancelling them, and
 * collecting the proceeds. AddMarketProduct describes the goods by inventory slot, gold amount or
 * pet id; the later commands that deal with one product name it by a Guid productId alone. Replies
 * that hand goods over have a field for each form the goods can take, since the request does not
 * say which it is.
 */
namespace Zererizoz.Protocol;

public sealed partial class MarketProductLogsCommandBody : CommandBody;
public sealed partial class MarketProductLogsResponseBody : ResponseBody
{
    public PDMarketProductLogItem[] marketProductLogItems;
}

public sealed partial class MarketProductsCommandBody : CommandBody;
public sealed partial class MarketProductsResponseBody : ResponseBody
{
    public PDMarketProductItem[] marketProductItems; // the hero's own
}

public sealed partial class AddMarketProductCommandBody : CommandBody
{
    /// <summary>
    /// Decides which of the fields below count. Selling 5000 gold means type 1, unOwnGold 5000,
    /// cm_Count 0 and an empty pet id; selling a pet means type 3, unOwnGold 0 and a filled
    /// accountHeroPetId.
    /// </summary>
    public int type; // 1 gold, 2 gear or items, 3 a pet
    public long unOwnGold; // 0 unless gold is sold
    public bool isExtraSlot;
    public int InventorySlotNo; // among the pets, if one is sold
    public int cm_Count; // 0 if gold is sold
    public Guid accountHeroPetId; // empty unless a pet is sold
    public int paymentMoneyType; // a WealthType
    public long price;
}

public sealed partial class AddMarketProductResponseBody : ResponseBody
{
    public long gold;
    public PDInventorySlot[] changedInventorySlots;
}

public sealed partial class CancelMarketProductCommandBody : CommandBody
{
    public Guid productId;
}

public sealed partial class CancelMarketProductResponseBody : ResponseBody
{
    /// <summary>
    /// Gold, slots, gear and pet together cover the three product types of AddMarketProduct, so
    /// look at all four to find what came back.
    /// </summary>
    public long gold;
    public PDInventorySlot[] changedInventorySlots;
    public PDAccountHeroGearEx accountHeroGear;
    public PDAccountHeroPetEx accountHeroPet;
}

public sealed partial class MarketProductCommandBody : CommandBody
{
    public Guid productId;
}

public sealed partial class MarketProductResponseBody : ResponseBody
{
    public PDMarketProductItem marketProductItem;
}

public sealed partial class BuyMarketProductCommandBody : CommandBody
{
    public Guid productId;
}

public sealed partial class BuyMarketProductResponseBody : ResponseBody
{
    public long gold;
    public int dia;
    public PDInventorySlot[] changedInventorySlots;
    public PDAccountHeroGearEx accountHeroGear;
    public PDAccountHeroPetEx accountHeroPet;
}

public sealed partial class SearchMarketProductsCommandBody : CommandBody
{
    public int nCategoryId1;
    public int nCategoryId2;
    public int nCategoryId3;
    public bool bSortNameAsc;
    public bool bSortTierAsc;
    public bool bSortPriceAsc;
    public bool bSortUnitPriceAsc;
    public string sSearch;
    public int nSearchGrade;
    /// <summary>
    /// Not the numbering of AddMarketProduct's type field, where 1 is gold; here 1 is diamonds.
    /// </summary>
    public int nPaymentMoneyType; // 0 any, 1 diamonds, 2 gold
    /// <summary>
    /// An int starts at 0, which is outside the range, so the sender must set it.
    /// </summary>
    public int nPage; // from 1
    public int nRowsPerPage;
}

public sealed partial class SearchMarketProductsResponseBody : ResponseBody
{
    public PDSearchMarketProductItem[] searchMarketProductItems;
    /// <summary>
    /// Gives the page count with nRowsPerPage: 45 matches at 20 rows make 3 pages, the last with 5
    /// rows.
    /// </summary>
    public int totalCount; // matches on all pages
    public int page;
}

public sealed partial class ReceivedMarketProductCommandBody : CommandBody
{
    public Guid productId;
}

public sealed partial class ReceivedMarketProductResponseBody : ResponseBody
{
    /// <summary>
    /// A product is priced in one kind of money, but the request does not tell which, so the reply
    /// has room for both.
    /// </summary>
    public int dia;
    public long gold;
}

public sealed partial class GearDetailMarketProductCommandBody : CommandBody
{
    public Guid productId;
}

public sealed partial class GearDetailMarketProductResponseBody : ResponseBody
{
    public PDAccountHeroGearEx accountHeroGearEx;
}

public sealed partial class PetDetailMarketProductCommandBody : CommandBody
{
    public Guid productId;
}

public sealed partial class PetDetailMarketProductResponseBody : ResponseBody
{
    public PDAccountHeroPetEx accountHeroPetEx;
}
