namespace Zererizoz.Client;

// Pets of the inventory become hearts: one from its card, or those that were picked. Prices and yields are always added up anew.
public sealed partial class PetPage
{
    const int PreciousPhase = 3;

    [Child("PetInventory/ButtonDisassemble")] Button switchMode;
    [Child("PetInventory/ButtonDisassemble/Text")] Text switchLabel;
    [Child("PetDisassemble")] SceneObject dismantling;
    [Child("PetDisassemble/Table/Inventory")] Rows picked;
    [Child("PetDisassemble/Table/TextHint")] Text pickHint;
    [Child("PetDisassemble/Table/ImagePhaseBg")] SceneObject phaseRow;
    [Child("PetDisassemble/ButtonDisassemble")] Button dismantle;
    [Child("PetDisassemble/ButtonDiaDisassemble")] Button dismantleForDiamonds;
    [Child("PetDisassemble/Price")] PriceTag diamonds;

    /// <summary>The picked pets in their order. They stay picked when sorting gives them other slots.</summary>
    readonly List<HeroPet> doomed = [];

    bool IsDismantling => dismantling.Active;

    string YieldText => !IsDismantling ? "" : Dye.Green(Say("A31_TXT_061", $"{doomed.Sum(pet => pet.PetLevel.DisassembleHeart):n0}"));

    static int PriceOf(List<HeroPet> pets) => pets.Sum(pet => pet.PetLevel.QualityDisassembleUnOwnDia);

    void WakeDismantling()
    {
        pickHint.Content = Say("A31_TXT_901", Limits.DismantledPets);
        switchMode.Does(SwitchPetDisassembleDisplay);
        dismantle.Does(() => Dismantle([.. doomed], Window.DisassemblePetEvent));
        dismantleForDiamonds.Does(() => AskForDiamonds([.. doomed]));
        Toggles.In(phaseRow).OnChanged(this, (isOn, number) => PickPhase(number + 1, isOn));
        dismantling.Active = false;
    }

    public void SwitchPetDisassembleDisplay()
    {
        (equipment.Active, dismantling.Active) = (IsDismantling, !IsDismantling);
        switchLabel.Content = Say(IsDismantling ? "A31_BTN_012" : "A31_BTN_009");
        ClearPicks();
        ShowSide(isInventory: true);
    }

    void ClearPicks()
    {
        doomed.Clear();
        Toggles.In(phaseRow).Show(false, false, false);
    }

    void DrawDismantling()
    {
        diamonds.Show(Money.Dia, PriceOf(doomed));
        picked.Show(Enumerable.Range(0, Limits.DismantledPets).Select(doomed.ElementAtOrDefault), (ThingCell cell, HeroPet pet) =>
        {
            if (pet == null) cell.ShowEmpty();
            else
            {
                cell.Show(pet);
                cell.Tapped = () => Spare(other => other == pet);
            }
        });
    }

    // --- Picking ---

    void Pick(IEnumerable<HeroPet> pets)
    {
        doomed.AddRange([.. pets.Except(doomed).Take(Limits.DismantledPets - doomed.Count)]);
        Draw();
    }

    void Spare(Predicate<HeroPet> isSpared)
    {
        doomed.RemoveAll(isSpared);
        Draw();
    }

    void PickPhase(int phaseId, bool isOn)
    {
        if (isOn) Pick(Hero.PetInventorySlotList.Select(slot => slot.HeroPet).Where(pet => pet.Pet.PhaseId == phaseId));
        else Spare(pet => pet.Pet.PhaseId == phaseId);
    }

    // --- Asking ---

    void OfferDiamonds(HeroPet pet)
    {
        if (Window.CanPay(Money.Dia, PriceOf([pet]))) AskForDiamonds([pet]);
    }

    void AskForDiamonds(List<HeroPet> pets)
    {
        if (pets.Count == 0) return;
        Window.OpenAlertPopup(Say("A31_TXT_083", PriceOf(pets), pets.Sum(pet => pet.PetLevel.QualityDisassembleHeart)), () =>
        {
            Window.CloseAlertPopup();
            if (Window.CanPay(Money.Dia, PriceOf(pets))) Dismantle(pets, Window.DiaDisassemblePetEvent);
        });
    }

    void Dismantle(List<HeroPet> pets, Signal<List<int>> request)
    {
        bool isPrecious = pets.Exists(pet => pet.Pet.PhaseId == PreciousPhase || pet.Level > 1);
        if (isPrecious) InfoCard.Over(Window.Object).Close();
        Window.AskIf(isPrecious, "A31_TXT_039", () =>
        {
            List<int> slotNos = [.. from pet in pets join slot in Hero.PetInventorySlotList on pet equals slot.HeroPet select slot.SlotNo];
            if (slotNos.Count > 0) request.Raise(slotNos);
        });
    }

    public void UpdateDisassemblePet()
    {
        Draw();
        if (doomed.Count == 0) ClearPicks();
    }
}
