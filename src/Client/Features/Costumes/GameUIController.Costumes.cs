namespace Zererizoz.Client;

public partial class GameUIController
{
    public void CostumeUnequip() => NotBuilt();
    public void ResponseCostumeCollectionApply(CostumeCollectionApplyResponseBody body) => NotBuilt();
    public void ResponseCostumeCollectionShuffle(CostumeCollectionShuffleResponseBody body) => NotBuilt();
    public void ResponseCostumeDisassemble(CostumeDisassembleResponseBody response) => NotBuilt();
    public void ResponseCostumeEnchant(CostumeEnchantResponseBody response) => NotBuilt();
    public void ResponseCostumeEquip(CostumeEquipResponseBody response) => NotBuilt();
    public void ResponseCostumeTicketDisassemble(CostumeTicketDisassembleResponseBody response) => NotBuilt();
    public void ResponseCostumeUnequip(CostumeUnequipResponseBody response) => NotBuilt();
    public void ResponseCostumeVisibilityChange(CostumeVisibilityChangeResponseBody response) => NotBuilt();
    public void ResponsePickCostume(PickCostumeResponseBody body) => NotBuilt();
    public void ResponsePickTenCostume(PickTenCostumeResponseBody body) => NotBuilt();
    public void SendCostumeCollectionApply() => NotBuilt();
    public void SendCostumeCollectionShuffle() => NotBuilt();
    public void SendCostumeDisassemble(int nCostumeId) => NotBuilt();
    public void SendCostumeEnchant(int nCostumeId) => NotBuilt();
    public void SendCostumeEquip(int nCostumeId) => NotBuilt();
    public void SendCostumeTicketDisassemble(int nSlotNo, int nCnt, bool bIsExtraSlot) => NotBuilt();
    public void SendCostumeVisibilityChange(bool bVisible) => NotBuilt();
    public void SendPickCostume() => NotBuilt();
    public void SendPickTenCostume() => NotBuilt();
}
