namespace Zererizoz.Client;

// The hero's costumes and their collections. A reply works on the costume of its own request.
public partial class GameUIController
{
    // --- Wearing ---

    public void SendCostumeEquip(int nCostumeId) => SendForStrength(new CostumeEquipCommandBody { id = nCostumeId });

    public void ResponseCostumeEquip(CostumeEquipResponseBody response)
    {
        (Hero.CostumeVisible, Hero.CostumeId) = (response.visible, Request<CostumeEquipCommandBody>().id);
        _view.UpdateCostumeEquip();
    }

    public void CostumeUnequip() => SendForStrength(new CostumeUnequipCommandBody());

    public void ResponseCostumeUnequip()
    {
        Hero.CostumeId = 0;
        _view.UpdateCostumeUnequip();
    }

    public void SendCostumeVisibilityChange(bool bVisible) => SendGenericCommand(new CostumeVisibilityChangeCommandBody { visible = bVisible });

    public void ResponseCostumeVisibilityChange()
    {
        Hero.CostumeVisible = Request<CostumeVisibilityChangeCommandBody>().visible;
        _view.UpdateCostumeVisibilityChange();
    }

    // --- Enchanting and dismantling ---

    public void SendCostumeEnchant(int nCostumeId) => SendForStrength(new CostumeEnchantCommandBody { id = nCostumeId });

    public void ResponseCostumeEnchant(CostumeEnchantResponseBody response)
    {
        UpdateInventorySlots(response.changedInventorySlots, null, bUsePopup: false);
        Hero.HeroCostumeList.Find(static costume => costume.CostumeId, Request<CostumeEnchantCommandBody>().id)?.Level = response.level;
        _view.UpdateCostumeEnchant();
    }

    public void SendCostumeDisassemble(int nCostumeId) => SendGenericCommand(new CostumeDisassembleCommandBody { id = nCostumeId });

    public void ResponseCostumeDisassemble(CostumeDisassembleResponseBody response)
    {
        int costumeId = Request<CostumeDisassembleCommandBody>().id;
        Hero.HeroCostumeList.RemoveAll(costume => costume.CostumeId == costumeId);
        UpdateInventorySlots(response.changedInventorySlots, null, bUsePopup: false);
        _view.UpdateCostumeDisassemble();
    }

    public void SendCostumeTicketDisassemble(int nSlotNo, int nCnt, bool bIsExtraSlot) =>
        SendForSlot(new CostumeTicketDisassembleCommandBody { slotNo = nSlotNo, count = nCnt, isExtraSlot = bIsExtraSlot });

    public void ResponseCostumeTicketDisassemble(CostumeTicketDisassembleResponseBody response)
    {
        UpdateInventorySlots(response.changedInventorySlots, null, bUsePopup: false);
        _view.UpdateCostumeTicketDisassemble();
    }

    // --- Collections. One that was drawn counts when it has been applied ---

    public void SendCostumeCollectionApply() => SendForStrength(new CostumeCollectionApplyCommandBody());

    public void ResponseCostumeCollectionApply(CostumeCollectionApplyResponseBody body)
    {
        UpdateInventorySlots(body.changedInventorySlots, null, bUsePopup: true);
        Hero.CostumeCollectionActivated = true;
        _view.ResponseCostumeCollectionApply();
    }

    public void SendCostumeCollectionShuffle() => SendForStrength(new CostumeCollectionShuffleCommandBody());

    public void ResponseCostumeCollectionShuffle(CostumeCollectionShuffleResponseBody body)
    {
        UpdateInventorySlots(body.changedInventorySlots, null, bUsePopup: true);
        (Hero.CostumeCollectionId, Hero.CostumeCollectionActivated) = (body.costumeCollectionId, false);
        _view.ResponseCostumeCollectionShuffle();
    }
}
