namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void AddBossAnnihilationUserDic(int id) => NotBuilt();
    public void CalculateRanking() => NotBuilt();
    public void ClearBossAnnihilationUserDic() => NotBuilt();
    public void UpdateBossAnnihilationPartyDic(int instanceId, object damage, object date) => NotBuilt();
    public void UpdateBossAnnihilationPartyRanking() => NotBuilt();
    public void UpdateBossAnnihilationRanking(object currentBossMonsterHp) => NotBuilt();
    public void UpdateBossAnnihilationUserDic(int id, object damage, object date) => NotBuilt();
}
