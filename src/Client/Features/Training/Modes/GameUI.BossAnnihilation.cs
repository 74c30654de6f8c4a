namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public BossRankings BossRankings { get; } = new();

    // --- Called by name only ---

    public void AddBossAnnihilationUserDic(int id) => BossRankings.AddBossAnnihilationUserDic(id);
    public void UpdateBossAnnihilationUserDic(int id, int damage, DateTime date) => BossRankings.UpdateBossAnnihilationUserDic(id, damage, date);
    public void UpdateBossAnnihilationRanking(int currentBossMonsterHp) => BossRankings.UpdateBossAnnihilationRanking(currentBossMonsterHp);
    public void ClearBossAnnihilationUserDic() => BossRankings.ClearBossAnnihilationUserDic();
    public void ClearBossAnnihilationRankingList() => BossRankings.ClearBossAnnihilationRankingList();
    public void UpdateBossAnnihilationPartyDic(long instanceId, int damage, DateTime date) =>
        BossRankings.UpdateBossAnnihilationPartyDic(instanceId, damage, date);
    public void ClearBossAnnihilationPartyDic() => BossRankings.ClearBossAnnihilationPartyDic();
    public void ClearBossAnnihilationPartyRankingList() => BossRankings.ClearBossAnnihilationPartyRankingList();
}
