namespace Zererizoz.Client;

/// <summary>The selected hero's page of a monster. It is complete once enough essences are handed in.</summary>
public partial class MonsterBook(WPDAccountHeroMonsterBook row)
{
    public int MonsterCharacterId { get; } = row.monsterCharacterId;
    public int ContinentId { get; } = row.continentId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public int EssenceItemId { get; } = row.essenceItemId;
    public int EssenceCount { get; } = row.essenceCount; // that it takes
    public int Count { get; set; } = row.count;
    public Item Item { get; } = Config.ItemList.Find(row.essenceItemId); // the essence
    public List<BaseBuff> MonsterBookBuffList { get; } = [];
    public bool IsEnd => Count >= EssenceCount;
    public float GetBuffValue(int attrId) => IsEnd ? MonsterBookBuffList.ValueOf(attrId) : 0;
}

/// <summary>What completing every page of a continent gives.</summary>
public partial class MonsterBookContinentBuff(WPDMonsterBookContinentBuff row) : BaseBuff(row.attrId, (float)row.value)
{
    public int ContinentId { get; } = row.continentId;
}
