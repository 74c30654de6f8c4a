namespace Zererizoz.Client;

// The hero's costumes and their collections. A reply works on the costume of its own request.
public partial class GameUIController
{
    // --- Wearing ---

    public void SendCostumeEquip(int costumeId) => SendForStrength(new CostumeEquipCommandBody { id = costumeId });

    public void ResponseCostumeEquip(CostumeEquipResponseBody response)
    {
        (Hero.CostumeVisible, Hero.CostumeId) = (response.visible, Request<CostumeEquipCommandBody>().id);
        Ui.UpdateCostumeEquip();
    }

    public void CostumeUnequip() => SendForStrength(new CostumeUnequipCommandBody());

    public void ResponseCostumeUnequip()
    {
        Hero.CostumeId = 0;
        Ui.UpdateCostumeUnequip();
    }

    public void SendCostumeVisibilityChange(bool isVisible) => SendGenericCommand(new CostumeVisibilityChangeCommandBody { visible = isVisible });

    public void ResponseCostumeVisibilityChange()
    {
        Hero.CostumeVisible = Request<CostumeVisibilityChangeCommandBody>().visible;
        if (!Config.ListSendedCommands.IsAskedAnew) Ui.UpdateCostumeVisibilityChange();
    }

    // --- Enchanting and dismantling ---

    public void SendCostumeEnchant(int costumeId) => SendForStrength(new CostumeEnchantCommandBody { id = costumeId });

    public void ResponseCostumeEnchant(CostumeEnchantResponseBody response)
    {
        UpdateInventorySlots(response.changedInventorySlots, null, offersItems: false);
        Hero.HeroCostumeList.Find(static costume => costume.CostumeId, Request<CostumeEnchantCommandBody>().id)?.Level = response.level;
        Ui.UpdateCostumeEnchant();
    }

    public void SendCostumeDisassemble(int costumeId) => SendGenericCommand(new CostumeDisassembleCommandBody { id = costumeId });

    public void ResponseCostumeDisassemble(CostumeDisassembleResponseBody response)
    {
        int costumeId = Request<CostumeDisassembleCommandBody>().id;
        Hero.HeroCostumeList.RemoveAll(costume => costume.CostumeId == costumeId);
        UpdateInventorySlots(response.changedInventorySlots, null, offersItems: false);
        Ui.UpdateCostumeDisassemble();
    }

    public void SendCostumeTicketDisassemble(int slotNo, int count, bool isExtraSlot) =>
        SendForSlot(new CostumeTicketDisassembleCommandBody { slotNo = slotNo, count = count, isExtraSlot = isExtraSlot });

    public void ResponseCostumeTicketDisassemble(CostumeTicketDisassembleResponseBody response)
    {
        UpdateInventorySlots(response.changedInventorySlots, null, offersItems: false);
        Ui.UpdateCostumeTicketDisassemble();
    }

    // --- Collections. One that was drawn counts when it has been applied ---

    public void SendCostumeCollectionApply() => SendForStrength(new CostumeCollectionApplyCommandBody());

    public void ResponseCostumeCollectionApply(CostumeCollectionApplyResponseBody body)
    {
        UpdateInventorySlots(body.changedInventorySlots, null, offersItems: true);
        Hero.CostumeCollectionActivated = true;
        Ui.ResponseCostumeCollectionApply();
    }

    public void SendCostumeCollectionShuffle() => SendForStrength(new CostumeCollectionShuffleCommandBody());

    public void ResponseCostumeCollectionShuffle(CostumeCollectionShuffleResponseBody body)
    {
        UpdateInventorySlots(body.changedInventorySlots, null, offersItems: true);
        (Hero.CostumeCollectionId, Hero.CostumeCollectionActivated) = (body.costumeCollectionId, false);
        Ui.ResponseCostumeCollectionShuffle();
    }
}
