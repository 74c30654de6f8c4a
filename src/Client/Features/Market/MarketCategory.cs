namespace Zererizoz.Client;

/// <summary>An entry of the market's tree of goods.</summary>
public partial class MarketCategory(WPDMarketCategory row) : IRecord
{
    public int CategoryId { get; } = row.categoryId;
    public int Depth { get; } = row.depth;
    public int Group { get; } = row.group;
    public string Name { get; } = Config.Dic.Find(row.nameKey) ?? row.name; // a server may lack the text
    public string NameKey { get; } = row.nameKey;
    public int SubCategoryGroup { get; } = row.subCategoryGroup; // the group of the entries below it
    int IRecord.Id => CategoryId;
}
