namespace Zererizoz.Client;

/// <summary>A kind of item.</summary>
public partial class Item(WPDItem row) : IRecord
{
    public int ItemId { get; } = row.itemId;
    public int ItemType { get; } = row.itemType;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string Description { get; private set; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    public bool Saleable { get; } = row.saleable;
    public int SellingPrice { get; } = row.sellingPrice;
    public int? CsRequiredHeroLevel { get; } = row.cs_requiredHeroLevel; // total level
    public int ElementalId { get; } = row.elemental;
    // Of runes: grade, and the attribute that they raise.
    public int RuGrade { get; } = row.ru_grade;
    public int RuAttrId { get; } = row.ru_attrId;
    public int RuAttrValue { get; } = row.ru_attrValue;
    public string RuAttrName { get; } = row.itemType is ItemKind.Rune or ItemKind.ArmorRune ? Config.AttrList.Get(row.ru_attrId).Name : null;
    public bool MultipleUsable { get; } = row.multipleUsable; // several in one request
    public bool Usable { get; } = row.usable;
    public bool ManualUseEnabled { get; } = row.manualUseEnabled; // may stand in the manual potion slot
    public bool ExclusiveAdvancedHero { get; } = row.exclusiveAdvancedHero;
    // What these mean depends on the type.
    public int Value1 { get; } = row.value1;
    public int Value2 { get; } = row.value2;
    public int Value3 { get; } = row.value3;
    public int Grade { get; } = row.grade;
    public int MaxQuantity { get; } = row.maxQuantity; // of one purchase
    public string ItemTypeName { get; } = Config.ItemTypeList.Get(row.itemType).Name;
    int IRecord.Id => ItemId;

    public void SetDescription(string description) => Description += description;
}

/// <summary>A type of item, with the selected hero's uses of a day.</summary>
public partial class ItemType(WPDItemType row) : IRecord
{
    public int ItemTypeId { get; } = row.itemType;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int DailyUseMaxCount { get; } = row.dailyUseMaxCount;

    // --- Used on the day CurDate ---

    public int UseCount { get; set; }
    public DateTime CurDate { get; set; }

    int IRecord.Id => ItemTypeId;
}

/// <summary>An item that widens the range in which a hero picks up loot.</summary>
public partial class Pattern(WPDPattern row) : IRecord
{
    public int PatternId { get; } = row.patternId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    public float LootingRange { get; } = (float)row.lootingRange;
    public int Duration { get; } = row.duration;
    public int Grade { get; } = row.grade;
    int IRecord.Id => PatternId;
}
