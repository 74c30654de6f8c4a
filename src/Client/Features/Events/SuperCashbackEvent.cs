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

    /// <summary>The last day that is over, as the server tells it; 0 for none. The event may pause, so it isn't always yesterday.</summary>
    public int LastEntryId { get; set; }

    /// <summary>The day whose cashback can be had.</summary>
    public SuperCashbackEventEntry ClaimEntry => SuperCashbackEventEntryList.Find(static entry => entry.EntryId, LastEntryId);

    public bool IsDue => ClaimEntry is { MyRanking: > 0, IsRewarded: false };

    /// <summary>The cashback of its last day is still to be had when the event is over.</summary>
    public bool IsOn => IsDue || SuperCashbackEventEntryList.Exists(entry => entry.EventDate.Date == ServerNow.Date);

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
