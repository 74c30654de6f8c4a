namespace Zererizoz.Client;

/// <summary>A special offer of costumes.</summary>
public partial class CostumeProductMaster(WPDCostumeProductMaster row) : IRecord
{
    public int MasterId { get; } = row.masterId;
    public string ImgFileName { get; } = row.imgFileName;
    int IRecord.Id => MasterId;
}

public partial class CostumeProduct(WPDCostumeProduct row)
{
    public int MasterId { get; } = row.masterId;
    public int ProductId { get; } = row.productId;
    public int UnOwnDiaPrice { get; } = row.unOwnDiaPrice;
    public int ItemId { get; } = row.itemId;
    public bool Owned { get; } = row.owned; // bound to the account
    public int Count { get; } = row.count;
}
