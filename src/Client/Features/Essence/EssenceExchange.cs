namespace Zererizoz.Client;

/// <summary>A round of a continent's exchange: the hero hands in the essences of its monsters.</summary>
public partial class EssenceExchangeRound(WPDEssenceExchangeRound row)
{
    public int ContinentId { get; } = row.continentId;
    public int Round { get; } = row.round; // from 1
    public int RequiredGold { get; } = row.requiredGold; // to go on to the next
    public int Exp { get; } = row.exp;
    public List<EssenceExchangeRoundEntry> EssenceExchangeRoundEntryList { get; } = [];
    public List<ItemReward> EssenceExchangeRoundRewardEntryList { get; } = [];

    // --- The selected hero's turn ---

    public bool IsCurrent { get; set; }
    public bool Received { get; set; } // its rewards

    public bool IsComplete => EssenceExchangeRoundEntryList.TrueForAll(entry => entry.Received);

    /// <summary>The hero holds an essence that the round still needs.</summary>
    public bool IsNoticeMark() => EssenceExchangeRoundEntryList.Exists(entry => !entry.Received && Hero.GetItemCount(entry.EssenceItemId) > 0);

    public void Update(PDAccountHeroEssenceExchangeRoundEntry[] changes)
    {
        foreach (var change in changes ?? [])
            if (EssenceExchangeRoundEntryList.Find(static entry => entry.MonsterCharacterId, change.monsterCharacterId) is { } entry)
                (entry.Received, entry.UseEssenceCount) = (change.received, change.useEssenceCount);
    }

    public void ClearEssenceExchangeRound()
    {
        IsCurrent = Received = false;
        EssenceExchangeRoundEntryList.ForEach(entry => entry.ClearEssenceExchangeRoundEntry());
    }
}

/// <summary>The essences of one kind of monster, and what they are exchanged for.</summary>
public partial class EssenceExchangeRoundEntry(WPDEssenceExchangeRoundEntry row)
{
    public int ContinentId { get; } = row.continentId;
    public int Round { get; } = row.round;
    public int MonsterCharacterId { get; } = row.monsterCharacterId;
    public string Name { get; } = Config.Dic[row.nameKey];
    public int EssenceItemId { get; } = row.essenceItemId;
    public int EssenceCount { get; } = row.essenceCount;
    public int ItemId { get; } = row.itemId;
    public int Count { get; } = row.count;
    public bool Owned { get; } = row.owned; // bound to the account
    public Item Item { get; } = Config.ItemList.Find(row.essenceItemId); // the essence
    public int UseEssenceCount { get; set; } // handed in so far
    public bool Received { get; set; } // complete

    public void ClearEssenceExchangeRoundEntry() => (Received, UseEssenceCount) = (false, 0);
}
