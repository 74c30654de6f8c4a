namespace Zererizoz.Client;

/// <summary>Gives those who spent the most diamonds on a day a part of them back.</summary>
public partial class SuperCashbackEvent(WPDSuperCashbackEvent row)
{
    public string Name { get; } = Config.Dic[row.nameKey];
    public string NameKey { get; } = row.nameKey;
    public string Description { get; } = Config.Dic[row.descriptionKey];
    public string DescriptionKey { get; } = row.descriptionKey;
    public List<SuperCashbackEventRanking> SuperCashbackEventRankingList { get; } = [];
    public List<SuperCashbackEventEntry> SuperCashbackEventEntryList { get; } = [];

    /// <summary>The day whose cashback can be had: yesterday.</summary>
    public SuperCashbackEventEntry ClaimEntry => EntryOf(daysAgo: 1);

    public SuperCashbackEventEntry EntryOf(int daysAgo) =>
        SuperCashbackEventEntryList.Find(entry => entry.EventDate.Date == ServerNow.Date.AddDays(-daysAgo));

    public void Reset()
    {
        foreach (var entry in SuperCashbackEventEntryList) entry.Reset();
    }
}

public partial class SuperCashbackEventRanking(WPDSuperCashbackEventRanking row)
{
    public int Ranking { get; } = row.ranking;
    public float CashbackRate { get; } = (float)row.cashbackRate;
}

/// <summary>A day of the event.</summary>
public partial class SuperCashbackEventEntry(WPDSuperCashbackEventEntry row)
{
    public int EntryId { get; } = row.entryId;
    public DateTime EventDate { get; } = ServerDate.Parse(row.eventDate);

    // --- The selected hero's ---

    public int MyRanking { get; set; } // 0 for none
    public int CashbackBonusUnOwnDia { get; set; }
    public bool IsRewarded { get; set; }

    public void Reset() => (MyRanking, CashbackBonusUnOwnDia, IsRewarded) = (0, 0, false);
}
