namespace Zererizoz.Protocol;

/// <summary>A node in the market's tree, which is three levels deep.</summary>
public sealed partial class WPDMarketCategory : WPDPacketData
{
    public int categoryId;
    public int depth; // 1 to 3
    public int group;
    public string name;
    public string nameKey;
    public int subCategoryGroup; // the group of its children, one level deeper; 0: none
}
