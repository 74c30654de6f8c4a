namespace Zererizoz.Client;

public partial class InGameController
{
    public void CharacterLevelUp(int nLevel, int nStatPoint, int nStatStamina, int nStatStrength, int nStatAgility, int nStatIntelligence) => NotBuilt();
    public void PlayLevelupEffect(int nHeroId) => NotBuilt();
    public void PlayerLevelUp() => NotBuilt();
    public void ReceiveAchieveAcquisition(SEBAchieveAcquisitionEventBody body) => NotBuilt();
    public void ReceiveFameAcquisition(SEBFameAcquisitionEventBody body) => NotBuilt();
    public void ReceiveHeroLevelChange(int nAccountHeroID, int nLevel, int nMaxHp) => NotBuilt();
    public void ReceivePartyMemberMonsterKillEvent(SEBPartyMemberMonsterKillEventBody body) => NotBuilt();
    public void ReceivePlayerExpAcquisitionEvent(Body body) => NotBuilt();
    public void ReceivePlayerMonsterKillEvent(Body body) => NotBuilt();
    public void ReceiveTraditionAcquisitionEvent(SEBTraditionAcquisitionEventBody body) => NotBuilt();
    public void UpdateCharacter(object accountHero, bool bChangeBattlePower) => NotBuilt();
}
