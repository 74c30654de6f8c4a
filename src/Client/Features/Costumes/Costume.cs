namespace Zererizoz.Client;

/// <summary>What costumes of a type are enchanted with, and taken apart into.</summary>
public partial class CostumeType(WPDCostumeType row)
{
    public int Type { get; } = row.type;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int Grade { get; } = row.grade;
    public int MaterialItemId { get; } = row.materialItemId;
    public int DisassembleItemId { get; } = row.disassembleItemId;

    /// <summary>The material; null if there is no such item.</summary>
    public Item Item { get; } = Config.ItemList.Find(row.materialItemId);
}

public partial class Costume(WPDCostume row) : IRecord
{
    public int CostumeId { get; } = row.costumeId;
    public int Type { get; } = row.type;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    public int HeroId { get; } = row.heroId; // the class that wears it

    /// <summary>Null if the type was left out.</summary>
    public CostumeType CostumeType { get; } = Config.CostumeTypeList.Find(static type => type.Type, row.type);
    public List<CostumeLevel> CostumeLevelList { get; } = [];
    public bool IsForHero => CostumeId % 1000 == Hero.ParentHeroId;
    int IRecord.Id => CostumeId;

    /// <summary>Any costume of its type counts.</summary>
    public bool IsOwned => IsTypeOwned(Type);

    public static bool IsTypeOwned(int type) => Hero.HeroCostumeList.Exists(owned => owned.Costume?.Type == type);

    // --- Called by name only ---

    /// <returns>-1 for a costume that has no levels.</returns>
    public int GetMaxLevel() => CostumeLevelList.Select(level => level.Level).DefaultIfEmpty(-1).Max();
}

public partial class CostumeLevel(WPDCostumeLevel row)
{
    public int CostumeId { get; } = row.costumeId;
    public int Level { get; } = row.level;
    public int MaterialItemCount { get; } = row.materialItemCount; // to reach it from the level below
    public int DisassembleItemCount { get; } = row.disassembleItemCount; // what a costume of this level yields
    public List<BaseBuff> CostumeLevelAttrList { get; } = [];
    public float GetAttributeValue(int attrId) => CostumeLevelAttrList.ValueOf(attrId);
}
