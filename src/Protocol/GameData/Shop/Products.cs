namespace Zererizoz.Protocol;

/// <summary>A product of the platform's store.</summary>
public sealed partial class WPDInAppProduct : WPDPacketData
{
    public int inAppProductId;
    public string inAppProductKey; // its id in the store
    public string price;
    public int unOwnDia; // what the purchase gives, with the next
    public int provisionVipPoint;
    public bool isAvailableFirstPurchase;
    public int firstPurchaseOwnDia;
    public int firstPurchaseDiscountRate;
}

/// <summary>The price in one store. The store's own answer replaces it.</summary>
public sealed partial class WPDInAppProductPrice : WPDPacketData
{
    public int inAppProductId;
    public int storeType;
    public string priceString;
}

/// <summary>The purchase windows show the server's current list instead.</summary>
public sealed partial class WPDPurchaseProduct : WPDPacketData
{
    public int productId;
    public int inAppProductId;
    public int type;
    public string name;
    public string nameKey;
    public int addOwnDia;
    public int discountRate;
    public int eventLimitCount;
    public int tagType;
    public int sortNo;
    public string startTime;
    public string endTime;
}

public sealed partial class WPDPromotion : WPDPacketData
{
    public int promotionId;
    public string nameKey;
}

/// <summary>A group of costumes for sale.</summary>
public sealed partial class WPDCostumeProductMaster : WPDPacketData
{
    public int masterId;
    public string imgFileName;
}

public sealed partial class WPDCostumeProduct : WPDPacketData
{
    public int masterId;
    public int productId;
    public int unOwnDiaPrice;
    public int itemId;
    public bool owned;
    public int count;
}

/// <summary>A costume that may be drawn.</summary>
public sealed partial class WPDPickCostumeAvailableProduct : WPDPacketData
{
    public int storeId;
    public int categoryId;
    public int itemId;
    public int sortNo;
}

/// <summary>A product that pays out day by day.</summary>
public sealed partial class WPDDailyBenefitProduct : WPDPacketData
{
    public int productId;
    public string nameKey;
    public string contentKey;
    public int rewardDurationDay;
    public int paymentMoneyType;
    public int price;
    public bool isDisplay;
    public bool saleable;
}

public sealed partial class WPDDailyBenefitProductReward : WPDPacketData
{
    public int productId;
    public int day;
    public int itemId;
    public int itemCount;
    public bool itemOwned;
}
