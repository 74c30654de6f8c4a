namespace Zererizoz.Client;

public partial class GameUIController
{
    public void CheckOpenGearPopup() => NotBuilt();
    public void EventGearSkillDegreeChangedEvent(SEBGearSkillDegreeChangedEventBody body) => NotBuilt();
    public void MakeHeroGear(object heroGearEx) => NotBuilt();
    public void NotFoundGear() => NotBuilt();
    public void ResponseAccountHeroGearInfo(object accountHeroGearInfoResponseBody) => NotBuilt();
    public void ResponseDisassembleGear(int nMagicCnt, object items, object invenSlots) => NotBuilt();
    public void ResponseEquipGear(object placedInventorySlots) => NotBuilt();
    public void ResponseUnequipGear(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void ResponseUseUniqueGearTicket(UseUniqueGearTicketResponseBody response) => NotBuilt();
    public void SendAccountHeroGearInfo(int nAccountHeroId, string sAccountHeroGearId) => NotBuilt();
    public void SendEquipGear(int nSlotId, string sAccountHeroGearId) => NotBuilt();
    public void SendIdentifyGear(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void SendUnequipGear(int nSlotId) => NotBuilt();
}
