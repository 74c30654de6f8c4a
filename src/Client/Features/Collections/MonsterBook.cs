namespace Zererizoz.Client;

/// <summary>What completing every page of a continent gives.</summary>
public partial class MonsterBookContinentBuff(WPDMonsterBookContinentBuff row) : BaseBuff(row.attrId, (float)row.value)
{
    public int ContinentId { get; } = row.continentId;
}
