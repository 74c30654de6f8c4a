/*
 * Takes in the server's messages about experience, levels, kills and other gains. A handler is
 * bound to one scene and gives the message to a Receive method of it, either whole or split into
 * values; the methods themselves go straight to NotBuilt and read none of their arguments.
 */
namespace Zererizoz.Client;

// What heroes gain: experience, levels, kills and titles.
public partial class InGameController
{
    public void ReceivePlayerExpAcquisitionEvent(SEBExpAcquisitionEventBody body) => NotBuilt();
    public void CharacterLevelUp(int nLevel, int nStatPoint, int nStatStamina, int nStatStrength, int nStatAgility, int nStatIntelligence) => NotBuilt();
    public void ReceiveHeroLevelChange(int nAccountHeroID, int nLevel, int nMaxHp) => NotBuilt();
    public void PlayerLevelUp() => NotBuilt();
    public void PlayLevelupEffect(int nHeroId) => NotBuilt();
    public void UpdateCharacter(PDAccountHero accountHero, bool bChangeBattlePower) => NotBuilt();

    public virtual void ReceivePlayerMonsterKillEvent(SEBMonsterKillEventBody body) => NotBuilt();
    public virtual void ReceivePartyMemberMonsterKillEvent(SEBPartyMemberMonsterKillEventBody body) => NotBuilt();

    public void ReceiveAchieveAcquisition(SEBAchieveAcquisitionEventBody body) => NotBuilt();
    public void ReceiveFameAcquisition(SEBFameAcquisitionEventBody body) => NotBuilt();
    public void ReceiveTraditionAcquisitionEvent(SEBTraditionAcquisitionEventBody body) => NotBuilt();
}

// --- Messages ---

sealed class ExpAcquisitionEventHandler(InGameController scene) : ServerEventHandler<SEBExpAcquisitionEventBody>(scene.ReceivePlayerExpAcquisitionEvent);

/// <summary>
/// All three values are numbers passed by position, so their order must stay that of
/// ReceiveHeroLevelChange: id, level, greatest health.
/// </summary>
sealed class HeroLevelChangeEventHandler(InGameController scene)
    : ServerEventHandler<SEBHeroLevelChangeEventBody>(body => scene.ReceiveHeroLevelChange(body.accountHeroId, body.level, body.maxHP));

/// <summary>
/// The method is virtual, so a play mode's override is what gets called, without a handler of its
/// own.
/// </summary>
sealed class MonsterKillEventHandler(InGameController scene) : ServerEventHandler<SEBMonsterKillEventBody>(scene.ReceivePlayerMonsterKillEvent);

sealed class AchieveAcquisitionEventHandler(InGameController scene) : ServerEventHandler<SEBAchieveAcquisitionEventBody>(scene.ReceiveAchieveAcquisition);
