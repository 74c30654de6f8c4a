namespace Zererizoz.Client;

public sealed partial class GameUI
{
    /// <summary>Asks before material is used that could be traded.</summary>
    public void OnCostumeEnchant(int costumeId)
    {
        if (Hero.HeroCostumeList.Find(static owned => owned.CostumeId, costumeId) is not { } costume) return;
        if (costume.Costume?.CostumeType is not { MaterialItemId: var material }) return;
        if (costume.GetCostumeLevel(costume.Level + 1) is not { MaterialItemCount: var needed }) Tell("A37_TXT_016");
        else if (Hero.GetItemCount(material) < needed) Tell("A37_TXT_017");
        else AskIf(Hero.GetItemCount(material, owned: true) < needed, "A37_TXT_021", "A37_BTN_006", "A37_BTN_007", () => Requests.SendCostumeEnchant(costumeId));
    }

    public void UpdateCostumeEnchant()
    {
        if (Hero.HeroCostume != null) ShowNewStrength();
        WhenOpen(CharacterWindow, window => window.UpdateCostumeEnchant());
    }

    // --- Wearing ---

    public void UpdateCostumeEquip() => ShowClothes(choosesWorn: true);
    public void UpdateCostumeUnequip() => ShowClothes(choosesWorn: false);
    public void UpdateCostumeVisibilityChange() => ShowClothes(choosesWorn: false);

    void ShowClothes(bool choosesWorn)
    {
        ShowNewStrength();
        WhenOpen(CharacterWindow, window => window.DisplayCostume(choosesWorn && !HasTurnedAway));
        UpdatePlayerAllGear();
    }

    // --- Dismantling ---

    public void OnDisassembleCostume(int costumeId)
    {
        if (costumeId == Hero.CostumeId) Tell("A37_TXT_019");
        else if (Hero.HeroCostumeList.Find(static owned => owned.CostumeId, costumeId) is { } costume)
            ConfirmDismantling("A37_TXT_020", () => Requests.SendCostumeDisassemble(costumeId), costume.GetCostumeLevel(costume.Level).DisassembleItemCount);
    }

    public void OnDisassembleCostumeTicket(int slotNo, int count, bool isExtraSlot)
    {
        if (Hero.GetInventorySlot(slotNo, isExtraSlot) is not { SlotItem: HeroItem { Item: { } ticket } } slot) return;
        ConfirmDismantling("A37_TXT_901", () =>
        {
            if (Hero.Has(slot)) Requests.SendCostumeTicketDisassemble(slot.SlotNo, count, slot.IsExtraSlot);
        }, ticket.Name, count, ticket.Value3 * count);
    }

    void ConfirmDismantling(string question, Action dismantle, params object[] values) =>
        Confirm(Say(question, values), Say("A37_BTN_006"), Say("A37_BTN_007"), dismantle, null);

    public void UpdateCostumeDisassemble() => WhenOpen(CharacterWindow, window => window.DisplayCostume(choosesWorn: !HasTurnedAway));

    public void UpdateCostumeTicketDisassemble() => WhenOpen(CharacterWindow, window => window.UpdateInventorySlotAll());

    // --- The ways between the costumes and their collections ---

    public void OpenCostumePopup() => OpenCharacterPopup(PopupCharacterControl.CostumeTab);

    public void OpenCostumeCollectionPopupFromPetPopup()
    {
        const int costumePage = 2;
        OnCloseCharacterPopup();
        OpenCollectionPopup(costumePage);
    }

    // --- Called by name only ---

    public void OnCostumeEquip(int costumeId) => Requests.SendCostumeEquip(costumeId);
    public void OnCostumeUnequip() => Requests.CostumeUnequip();
    public void OnCostumeVisibilityChange(bool isVisible) => Requests.SendCostumeVisibilityChange(isVisible);
    public void SendCostumeUnequip() => Requests.CostumeUnequip();
}
