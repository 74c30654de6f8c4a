namespace Zererizoz.Client;

/// <summary>Who has hurt the great boss most, among the heroes and among the parties.</summary>
public sealed class BossRankings
{
    /// <summary>The damage by which the server says that somebody is out.</summary>
    const int LeftTheRanking = -1;

    readonly Dictionary<int, HeroDamageRanking> heroes = [];
    readonly Dictionary<long, PartyDamageRanking> parties = [];
    public readonly List<HeroDamageRanking> m_BossAnnihilationRankingList = [];
    public readonly List<PartyDamageRanking> m_BossAnnihilationPartyRankingList = [];

    // --- Heroes ---

    public void AddBossAnnihilationUserDic(int id) => heroes.TryAdd(id, new(id, 0, DateTime.MinValue));

    public void UpdateBossAnnihilationUserDic(int id, int damage, DateTime date) => NoteDamage(heroes, id, new(id, damage, date));

    public void UpdateBossAnnihilationRanking(int currentBossMonsterHp)
    {
        ClearBossAnnihilationRankingList();
        m_BossAnnihilationRankingList.AddRange(heroes.Values);
        CalculateRanking();
        Ui.UpdateBossAnnihilationTrainingHP(currentBossMonsterHp);
        Ui.TellMode(mode => mode.UpdateBossAnnihiliationTrainingRanking(m_BossAnnihilationRankingList));
    }

    void CalculateRanking() => m_BossAnnihilationRankingList.Sort(DamageRanking.BestFirst);
    public void ClearBossAnnihilationUserDic() => heroes.Clear();
    public void ClearBossAnnihilationRankingList() => m_BossAnnihilationRankingList.Clear();

    // --- Parties ---

    public void UpdateBossAnnihilationPartyDic(long instanceId, int damage, DateTime date)
    {
        NoteDamage(parties, instanceId, new(instanceId, damage, date));
        UpdateBossAnnihilationPartyRanking();
    }

    void UpdateBossAnnihilationPartyRanking()
    {
        ClearBossAnnihilationPartyRankingList();
        m_BossAnnihilationPartyRankingList.AddRange(parties.Values);
        CalculatePartyRanking();
        Ui.TellMode(mode => mode.UpdateBossAnnihiliationTrainingPartyRanking(m_BossAnnihilationPartyRankingList));
    }

    void CalculatePartyRanking() => m_BossAnnihilationPartyRankingList.Sort(DamageRanking.BestFirst);
    public void ClearBossAnnihilationPartyDic() => parties.Clear();
    public void ClearBossAnnihilationPartyRankingList() => m_BossAnnihilationPartyRankingList.Clear();

    /// <summary>A known record stays the same object: the lists hold it, and it remembers a name.</summary>
    static void NoteDamage<TKey, T>(Dictionary<TKey, T> table, TKey key, T news) where T : DamageRanking
    {
        if (news.Damage == LeftTheRanking) table.Remove(key);
        else if (!table.TryGetValue(key, out var known)) table.Add(key, news);
        else (known.Damage, known.LastDamageTime) = (news.Damage, news.LastDamageTime);
    }
}
