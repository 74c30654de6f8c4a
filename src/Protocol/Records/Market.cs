/*
 * Carries the goods of a market where heroes trade: an offer, a search hit and a line of the trade
 * log. Each record lays the fields for gear, items, gold and pets side by side, and its product
 * type tells which of them to read. Nothing here checks one field against another, so whoever
 * fills a record must keep them in step.
 */
namespace Zererizoz.Protocol;

/// <summary>Something that the hero offers.</summary>
public sealed partial class PDMarketProductItem : PDPacketData
{
    public Guid productId;
    public int accountHeroId;
    /// <summary>
    /// A Guid cannot be null. For goods that are not gear it stays all zeros unless set, so go by
    /// the type.
    /// </summary>
    public Guid eq_AccountHeroGearId;
    public int type; // a ProductType
    public int eq_GearId;
    public int eq_GearGrade;
    public int eq_GearEnchantLevel;
    public int eq_GearAwakeningLevel;
    public bool identified;
    public bool blessed;
    public bool equipRequirementIgnored;
    public int cm_ItemId;
    public int cm_Count;
    public long unOwnGold;
    public Guid accountHeroPetId;
    public int petId;
    public int petLevel;
    public int petGrade;
    public int paymentMoneyType; // a WealthType
    public long price; // for all
    /// <summary>
    /// Five items at 20 each have a unitPrice of 20 and a price of 100. Both are stored, and
    /// neither is worked out here.
    /// </summary>
    public long unitPrice; // for one
    /// <summary>
    /// A fresh record already reads as waiting, since 0 is the default.
    /// </summary>
    public int status; // 0 waiting, 2 sold and to be collected
    public bool received;
}

/// <summary>Something that a search found.</summary>
public sealed partial class PDSearchMarketProductItem : PDPacketData
{
    public Guid productId;
    public int accountHeroId;
    public int type; // a ProductType
    public int gearId;
    public bool identified;
    public bool blessed;
    public int grade;
    public int enchantLevel;
    public int awakeningLevel;
    public int battlePower;
    public bool equipRequirementIgnored;
    public int ItemId;
    public int Count;
    public long unOwnGold;
    public int petId;
    public int petLevel;
    public int petGrade;
    public int petBattlePower;
    public int paymentMoneyType; // a WealthType
    public long price;
    public long unitPrice;
}

public sealed partial class PDMarketProductLogItem : PDPacketData
{
    public Guid productId;
    public int logType; // 1 or 2
    public int targetAccountHeroId;
    public int productType; // a ProductType
    public string name = ""; // the buyer
    public Guid eq_AccountHeroGearId;
    public int eq_GearId;
    public int eq_GearGrade;
    public int eq_GearEnchantLevel;
    public int eq_GearAwakeningLevel;
    public bool identified;
    public bool blessed;
    public int cm_ItemId;
    public int cm_Count;
    public long unOwnGold;
    public Guid accountHeroPetId;
    public int petId;
    public int petLevel;
    public int petGrade;
    public int paymentMoneyType; // a WealthType
    public long price;
    public int fee;
    /// <summary>
    /// Text, because a DateTime cannot hold an arbitrary offset. It is null until set, unlike name.
    /// </summary>
    public string regTime; // with the offset from UTC
}
