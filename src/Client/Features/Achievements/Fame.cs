namespace Zererizoz.Client;

/// <summary>A title that fame points earn.</summary>
public partial class Fame(WPDFame row) : IRecord
{
    public int FameId { get; } = row.fameId;
    public int Point { get; } = row.point; // fame points that it needs
    public string Title { get; } = Config.Dic[row.titleKey];
    public string TitleKey { get; } = row.titleKey;
    public List<BaseBuff> FameBuffList { get; } = [];
    public float GetBuffValue(int attrId) => FameBuffList.ValueOf(attrId);
    int IRecord.Id => FameId;
}

public partial class FameBuff(WPDFameBuff row) : BaseBuff(row.attrId, (float)row.value)
{
    public int FameId { get; } = row.fameId;
}
