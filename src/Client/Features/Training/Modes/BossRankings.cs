namespace Zererizoz.Client;

/// <summary>Who has hurt the great boss most, among the heroes and among the parties.</summary>
public sealed class BossRankings
{
    /// <summary>The damage by which the server says that somebody is out.</summary>
    const int LeftTheRanking = -1;

    readonly Dictionary<int, HeroDamageRanking> heroes = [];
    readonly Dictionary<long, PartyDamageRanking> parties = [];
    public readonly List<HeroDamageRanking> HeroRanking = [];
    public readonly List<PartyDamageRanking> PartyRanking = [];

    // --- Heroes ---

    public void AddBossAnnihilationUserDic(int id) => heroes.TryAdd(id, new(id, 0, DateTime.MinValue));

    public void UpdateBossAnnihilationUserDic(int id, int damage, DateTime date) => NoteDamage(heroes, id, new(id, damage, date));

    public void UpdateBossAnnihilationRanking(int currentBossMonsterHp)
    {
        ClearBossAnnihilationRankingList();
        HeroRanking.AddRange(heroes.Values);
        CalculateRanking();
        Ui.UpdateBossAnnihilationTrainingHP(currentBossMonsterHp);
        Ui.TellMode(mode => mode.UpdateBossAnnihiliationTrainingRanking(HeroRanking));
    }

    void CalculateRanking() => HeroRanking.Sort(DamageRanking.BestFirst);
    public void ClearBossAnnihilationUserDic() => heroes.Clear();
    public void ClearBossAnnihilationRankingList() => HeroRanking.Clear();

    // --- Parties ---

    public void UpdateBossAnnihilationPartyDic(long instanceId, int damage, DateTime date)
    {
        NoteDamage(parties, instanceId, new(instanceId, damage, date));
        UpdateBossAnnihilationPartyRanking();
    }

    void UpdateBossAnnihilationPartyRanking()
    {
        ClearBossAnnihilationPartyRankingList();
        PartyRanking.AddRange(parties.Values);
        CalculatePartyRanking();
        Ui.TellMode(mode => mode.UpdateBossAnnihiliationTrainingPartyRanking(PartyRanking));
    }

    void CalculatePartyRanking() => PartyRanking.Sort(DamageRanking.BestFirst);
    public void ClearBossAnnihilationPartyDic() => parties.Clear();
    public void ClearBossAnnihilationPartyRankingList() => PartyRanking.Clear();

    /// <summary>A known record stays the same object: the lists hold it, and it remembers a name.</summary>
    static void NoteDamage<TKey, T>(Dictionary<TKey, T> table, TKey key, T news) where T : DamageRanking
    {
        if (news.Damage == LeftTheRanking) table.Remove(key);
        else if (!table.TryGetValue(key, out var known)) table.Add(key, news);
        else (known.Damage, known.LastDamageTime) = (news.Damage, news.LastDamageTime);
    }

    // --- The names by which others know them ---

    public List<HeroDamageRanking> m_BossAnnihilationRankingList => HeroRanking;
    public List<PartyDamageRanking> m_BossAnnihilationPartyRankingList => PartyRanking;
}
