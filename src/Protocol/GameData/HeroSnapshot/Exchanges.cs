namespace Zererizoz.Protocol;

public sealed partial class WPDDailyExchangeProduct : WPDPacketData
{
    public int productId;
    public int storeId;
    public int categoryId;
    public int sourceMoneyType;
    public int sourceMoneyAmount;
    public int limitCount;
    public int exchangedCount;
}

/// <summary>What the exchange gives to a hero of one tradition step.</summary>
public sealed partial class WPDDailyExchangeProductTarget : WPDPacketData
{
    public int productId;
    public int tradition;
    public int exp;
    public int ownGold;
    public int starEssense;
    public int heart;
}

public sealed partial class WPDMagicPowderExchangeProduct : WPDPacketData
{
    public int productId;
    public int storeId;
    public int categoryId;
    public int division;
    public int price;
    public int type;
    public int gearId;
    public int itemId;
    public int itemCount;
    public int limitCount;
    public int sortNo;
    public int exchangedCount;
}

public sealed partial class WPDPickPointExchangeProduct : WPDPacketData
{
    public int productId;
    public int storeId;
    public int categoryId;
    public int division;
    public int pickPoint;
    public int type;
    public int gearId;
    public int itemId;
    public int itemCount;
    public int limitCount;
    public int sortNo;
    public int exchangedCount;
}
