namespace Zererizoz.Client;

/// <summary>What the HUD shows inside a play mode.</summary>
public sealed partial class DungeonUI : Behaviour
{
    public void DungeonExit() => NotBuilt();
    public void StartTutorial() => NotBuilt();
    public void UpdateBossAnnihilationTrainingHP(float currentHp) => NotBuilt();
    public void UpdateBossAnnihiliationTrainingRanking(List<GameUI.HeroDamageRanking> ranking) => NotBuilt();
    public void UpdateBossAnnihiliationTrainingPartyRanking(List<GameUI.PartyDamageRanking> ranking) => NotBuilt();
}
