namespace Zererizoz.Client;

public partial class InGameController
{
    public void AdvanceCharacterScale(int nAccountHeroId, int nChangedHeroId) => NotBuilt();
    public void ChangeWeapon(object switchEquipment, object heroGear) => NotBuilt();
    public void ReceiveCostumeChangedEvent(SEBCostumeChangedEventBody body) => NotBuilt();
    public void ReceiveEquipGearEvent(int nHeroAccountId, int nSlotNo, int nGearId, int nEnchantLevel, float fMoveSpeed) => NotBuilt();
    public void ReceiveHeroAdvanceEvent(SEBHeroAdvanceEventBody body) => NotBuilt();
    public void ReceiveHeroGearEnchantLevelChangedEvent(SEBHeroGearEnchantLevelChangedEventBody body) => NotBuilt();
    public void ReceiveHeroMountTierChangeEvent(SEBHeroMountTierChangeEventBody body) => NotBuilt();
    public void ReceiveHeroSkillDegreeChanged(SEBHeroSkillDegreeChangedEventBody body) => NotBuilt();
    public void ReceiveUnEquipGearEvent(int nHeroAccountId, int nSlotNo, float fMoveSpeed) => NotBuilt();
    public void StartChangeEquipment(object switchEquipment, object heroGear) => NotBuilt();
}
