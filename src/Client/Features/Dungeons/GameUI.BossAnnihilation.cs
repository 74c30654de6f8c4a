namespace Zererizoz.Client;

// Who has hurt the great boss most, among the heroes and among the parties.
public sealed partial class GameUI
{
    /// <summary>The damage by which the server says that somebody is out.</summary>
    const int LeftTheRanking = -1;

    readonly Dictionary<int, HeroDamageRanking> m_BossAnnihilationUserDic = [];
    readonly Dictionary<long, PartyDamageRanking> m_BossAnnihilationPartyDic = [];
    internal readonly List<HeroDamageRanking> m_BossAnnihilationRankingList = [];
    internal readonly List<PartyDamageRanking> m_BossAnnihilationPartyRankingList = [];

    public abstract class DamageRanking(int damage, DateTime lastDamageTime)
    {
        public int Damage { get; set; } = damage;
        public DateTime LastDamageTime { get; set; } = lastDamageTime;

        /// <summary>More damage first; of equals, who struck last.</summary>
        internal static int BestFirst(DamageRanking a, DamageRanking b) => (b.Damage, b.LastDamageTime).CompareTo((a.Damage, a.LastDamageTime));
    }

    public sealed class PartyDamageRanking(long partyInstanceId, int damage, DateTime lastDamageTime) : DamageRanking(damage, lastDamageTime)
    {
        public long PartyInstanceId { get; set; } = partyInstanceId;
    }

    public sealed class HeroDamageRanking(int id, int damage, DateTime lastDamageTime) : DamageRanking(damage, lastDamageTime)
    {
        string m_sHeroName;

        public HeroDamageRanking(HeroDamageRanking heroDamageRanking)
            : this(heroDamageRanking.AccountHeroId, heroDamageRanking.Damage, heroDamageRanking.LastDamageTime) => m_sHeroName = heroDamageRanking.m_sHeroName;

        public int AccountHeroId { get; } = id;

        /// <summary>Looked for until it is known, and kept when its hero leaves.</summary>
        public string HeroName => (m_sHeroName ??= FindName()) ?? Config.Dic["A10_TXT_153"];

        string FindName()
        {
            var scene = InGameController.Inst;
            var hero = scene.FindHero(AccountHeroId) is var seen && seen != null ? seen.AccountHeroData : scene.FindHeroData(AccountHeroId);
            return hero?.Name ?? (scene as BossAnnihilationController)?.AttackerDic.GetValueOrDefault(AccountHeroId);
        }
    }

    // --- Heroes ---

    public void AddBossAnnihilationUserDic(int id) => m_BossAnnihilationUserDic.TryAdd(id, new(id, 0, DateTime.MinValue));

    public void UpdateBossAnnihilationUserDic(int id, int damage, DateTime date) => NoteDamage(m_BossAnnihilationUserDic, id, new(id, damage, date));

    public void UpdateBossAnnihilationRanking(int currentBossMonsterHp)
    {
        ClearBossAnnihilationRankingList();
        m_BossAnnihilationRankingList.AddRange(m_BossAnnihilationUserDic.Values);
        CalculateRanking();
        UpdateBossAnnihilationTrainingHP(currentBossMonsterHp);
        TellMode(mode => mode.UpdateBossAnnihiliationTrainingRanking(m_BossAnnihilationRankingList));
    }

    public void CalculateRanking() => m_BossAnnihilationRankingList.Sort(DamageRanking.BestFirst);
    public void ClearBossAnnihilationUserDic() => m_BossAnnihilationUserDic.Clear();
    public void ClearBossAnnihilationRankingList() => m_BossAnnihilationRankingList.Clear();

    // --- Parties ---

    public void UpdateBossAnnihilationPartyDic(long instanceId, int damage, DateTime date)
    {
        NoteDamage(m_BossAnnihilationPartyDic, instanceId, new(instanceId, damage, date));
        UpdateBossAnnihilationPartyRanking();
    }

    public void UpdateBossAnnihilationPartyRanking()
    {
        ClearBossAnnihilationPartyRankingList();
        m_BossAnnihilationPartyRankingList.AddRange(m_BossAnnihilationPartyDic.Values);
        CalculatePartyRanking();
        TellMode(mode => mode.UpdateBossAnnihiliationTrainingPartyRanking(m_BossAnnihilationPartyRankingList));
    }

    public void CalculatePartyRanking() => m_BossAnnihilationPartyRankingList.Sort(DamageRanking.BestFirst);
    public void ClearBossAnnihilationPartyDic() => m_BossAnnihilationPartyDic.Clear();
    public void ClearBossAnnihilationPartyRankingList() => m_BossAnnihilationPartyRankingList.Clear();

    /// <summary>A known record stays the same object: the lists hold it, and it remembers a name.</summary>
    static void NoteDamage<TKey, T>(Dictionary<TKey, T> table, TKey key, T news) where T : DamageRanking
    {
        if (!table.TryGetValue(key, out var known)) table.Add(key, news);
        else if (news.Damage == LeftTheRanking) table.Remove(key);
        else (known.Damage, known.LastDamageTime) = (news.Damage, news.LastDamageTime);
    }
}
