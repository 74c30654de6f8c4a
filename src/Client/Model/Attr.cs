namespace Zererizoz.Client;

/// <summary>An attribute of heroes and their things.</summary>
public partial class Attr(WPDAttr row) : IRecord
{
    public int AttrId { get; } = row.attrId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int WeightingFactor { get; } = row.weightingFactor; // what a point adds to the battle power, of 10000
    int IRecord.Id => AttrId;
}
