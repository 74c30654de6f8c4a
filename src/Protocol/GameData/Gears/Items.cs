namespace Zererizoz.Protocol;

public sealed partial class WPDItemType : WPDPacketData
{
    public int itemType;
    public string name;
    public string nameKey;
    public int dailyUseMaxCount;
}

/// <summary>An item: whatever lies in a bag and is not worn.</summary>
public sealed partial class WPDItem : WPDPacketData
{
    public int itemId;
    public int itemType;
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public bool saleable;
    public int sellingPrice;
    public int grade;
    public int cs_requiredHeroLevel;
    public int elemental;
    public int ru_grade; // the ru_ fields: of runes only
    public int ru_attrId;
    public int ru_attrValue;
    public bool usable;
    public bool multipleUsable;
    public int maxQuantity;
    public int value1; // the item type says what the three values mean
    public int value2;
    public int value3;
    public bool autoUseEnabled;
    public bool manualUseEnabled;
    public bool exclusiveAdvancedHero;
}

/// <summary>A pattern that a hero can hold, shown like a worn item.</summary>
public sealed partial class WPDPattern : WPDPacketData
{
    public int patternId;
    public string name;
    public string nameKey;
    public string description;
    public string descriptionKey;
    public int grade;
    public double lootingRange;
    public int duration;
}
