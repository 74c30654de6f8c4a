using static Zererizoz.Protocol.AttributeId;

namespace Zererizoz.Client;

/// <summary>The equipped pets with the chosen one's model, and beside them its values or the pet inventory. It draws the hero's own lists.</summary>
public sealed partial class PetPage : Behaviour
{
    [Child("PetEquipe")] SceneObject equipment;
    [Child("PetEquipe/Stage/PetSlots")] Rows slots;
    [Child("PetEquipe/Stage/TextName")] Text petName;
    [Child("PetEquipe/Stage/TextLevel")] Text level;
    [Child("PetEquipe/Stage/TextNone")] SceneObject noPet;
    [Child("PetEquipe/Stage/ModelBox")] ModelView model;
    [Child("PetEquipe/Stage/ButtonGacha")] Button draws;
    [Child("PetEquipe/Stage/ButtonGacha/ContentsNoticeMark")] SceneObject drawMark;
    [Child("PetEquipe/Stage/ButtonBuff")] Button showValues;
    [Child("PetEquipe/Stage/ButtonBuff/Mark")] SceneObject valuesMark;
    [Child("PetEquipe/Stage/ButtonBag")] Button showBag;
    [Child("PetEquipe/Stage/ButtonBag/Mark")] SceneObject bagMark;
    [Child("PetEquipe/Stage/Cost")] PriceTag cost;
    [Child("PetEquipe/ButtonParticipate")] Button participate;
    [Child("PetEquipe/ButtonReturn")] Button callBack;
    [Child("PetEquipe/ButtonLevelUp")] Button levelUp;

    [Child("PetBuff")] SceneObject values;
    [Child("PetBuff/ImageBaseBg/StatGroup")] Rows baseValues;
    [Child("PetBuff/ImageRarityBg/StatGroup")] Rows options;
    [Child("PetBuff/ButtonShowBuff")] Button showTotals;
    [Child("PetBuff/ButtonCollection")] Button collections;

    [Child("PetInventory")] SceneObject inventory;
    [Child("PetInventory/Inventory")] BagGrid bag;
    [Child("PetInventory/Hearts/Text")] Text hearts;
    [Child("PetInventory/ButtonHeart")] Button moreHearts;
    [Child("PetInventory/ButtonArrange")] Button arrange;

    readonly WindowPart<PetBuffDialog> totals = new(PopupPetControl.Bundle, "PopupBuff");
    EquippedPet chosenPlace;

    PopupPetControl Window => Object.GetInParents<PopupPetControl>();

    protected override void Wake()
    {
        draws.Does(OpenDraws);
        showValues.Does(OpenPetBuffDisplay);
        showBag.Does(() => ShowSide(isInventory: true));
        participate.Does(SendParticipatePet);
        callBack.Does(() => UnlessRiding(Window.UnParticipatePetEvent.Raise));
        levelUp.Does(SendLevelUpPet);
        showTotals.Does(() => totals.Show(Window.Object).Fill());
        collections.Does(Window.OpenPetCollectionEvent.Raise);
        collections.Object.Active = Ui.IsMenuActivated(MenuNo.Collections);
        moreHearts.Does(() => Window.ShowWaysTo(Money.Heart));
        arrange.Does(Window.ArrangePetInventoryEvent.Raise);
        bag.Show(Say("A31_BTN_005"), Config.GameConfig.PetInventorySlotCount, FillSlot, () => Hero.PetInventorySlotList.Count);
        WakeDismantling();
        inventory.Active = false;
    }

    void OpenDraws()
    {
        if (GameUI.ArePetDrawsOpen) Window.OpenGachaPopupEvent.Raise();
        else Window.Tell("A03_TXT_280");
    }

    public void OpenPetBuffDisplay() => ShowSide(isInventory: false);

    void ShowSide(bool isInventory)
    {
        (inventory.Active, values.Active) = (isInventory, !isInventory);
        baseValues.ScrollToTop();
        options.ScrollToTop();
        Draw();
    }

    // --- Drawing. What is hidden is drawn when it is shown ---

    public void Draw()
    {
        if (!Object.IsActiveInTree) return;
        doomed.RemoveAll(pet => !IsAtHome(pet));
        (valuesMark.Active, bagMark.Active, drawMark.Active) = (values.Active, inventory.Active, GameUI.HasPetDraw);
        if (equipment.Active) DrawEquipment(chosenPlace?.HeroPet);
        else DrawDismantling();
        if (values.Active) DrawValues(chosenPlace?.HeroPet);
        bag.Redraw();
        hearts.Content = $"{Hero.Heart:n0}{YieldText}";
    }

    void DrawEquipment(HeroPet pet)
    {
        slots.Show<SceneObject, int>(Enumerable.Range(1, Config.GameConfig.PetEquipSlotCount), FillPlace);
        (petName.Content, level.Content) = pet == null ? ("", "") : (pet.Pet.Name, Say("A31_TXT_014", pet.Level));
        (noPet.Active, levelUp.IsInteractable) = (pet == null, pet != null);
        (participate.Object.Active, callBack.Object.Active) = (pet != null && pet != Hero.HeroPet, pet != null && pet == Hero.HeroPet);
        cost.Show(Money.Heart, pet?.PetLevel.RequiredHeart ?? 0);
        if (pet == null) model.Clear();
        else model.ShowPet(pet.PetId);
    }

    void FillPlace(SceneObject row, int slotId)
    {
        var (cell, remove, place) = (row.Find<ThingCell>("Cell"), row.Find<Button>("ButtonDelete"), Hero.GetEquippedPet(slotId));
        (remove.Object.Active, row.Need("ImageParticipate").Active) = (place != null, place != null && place.HeroPet == Hero.HeroPet);
        cell.IsChosen = place != null && place == chosenPlace;
        if (place == null)
        {
            Window.ShowVacant(cell, slotId, Hero.PetEquipSlotCount, "img_noeqm_15", SlotOffer.OfPetSlot, Window.PetSlotExtendEvent);
            return;
        }
        cell.Show(place.HeroPet);
        cell.Tapped = () => ChoosePlace(place);
        remove.Does(() => SendUnEquipPet(place));
    }

    void FillSlot(ThingCell cell, int slotNo)
    {
        var pet = Hero.PetInventorySlotList.Find(static slot => slot.SlotNo, slotNo)?.HeroPet;
        cell.ShowKept(pet);
        if (pet != null) (cell.IsTicked, cell.Tapped) = (doomed.Contains(pet), () => TapPet(pet));
    }

    void DrawValues(HeroPet pet)
    {
        pet ??= new();
        var next = new HeroPet { PetId = pet.PetId, Level = pet.Level + 1 };
        baseValues.Show(from pair in PetSheet.BaseValuesOf(pet).Zip(PetSheet.BaseValuesOf(next))
                        where pair.First.Value > 0
                        select Gain.Of(pair.First.AttrId, pair.First.Value, next.PetLevel == null ? null : pair.Second.Value));
        options.Show(from option in PetSheet.RareValuesOf(pet)
                     where option.Value > 0
                     let line = Gain.Of(option.AttrId, option.Value)
                     select Amplifies(option.AttrId) ? line with { Value = Say("A03_TXT_203", line.Value) } : line);

        static bool Amplifies(int attrId) => attrId is HpAmp or PhysicalOffenseAmp or MagicalOffenseAmp or PhysicalDefenseAmp or MagicalDefenseAmp;
    }

    // --- Choosing ---

    /// <summary>Chooses the pet that takes part, or else the one in the lowest slot.</summary>
    public void SelectFirst() => ChoosePlace(Hero.EquippedPetList.MinBy(place => place.HeroPet == Hero.HeroPet ? 0 : place.SlotId));

    /// <summary>A reply leaves the choice alone of who has pressed anything else since he asked.</summary>
    void ChoosePlace(EquippedPet place)
    {
        if (!GameUI.HasTurnedAway || !Hero.EquippedPetList.Contains(chosenPlace)) chosenPlace = place;
        ShowSide(inventory.Active);
    }

    void TapPet(HeroPet pet)
    {
        if (IsDismantling) Pick([pet]);
        else OpenCard(pet);
    }

    void OpenCard(HeroPet pet)
    {
        InfoCard.Over(Window.Object).Show(pet, new()
        {
            StaysOpen = true, IsThere = () => IsAtHome(pet),
            Buttons =
            [
                new("ButtonDisassemble", Say("A31_BTN_015"), () => Dismantle([pet], Window.DisassemblePetEvent), "red"),
                new("ButtonDiaDisassemble", Say("A31_BTN_030"), () => OfferDiamonds(pet), "wood"),
                new("ButtonEquip", Say("A31_BTN_016"), () => SendEquipPet(pet)),
            ],
        });
    }

    static bool IsAtHome(HeroPet pet) => Hero.PetInventorySlotList.Exists(slot => slot.HeroPet == pet);

    // --- Requests and their results ---

    void SendEquipPet(HeroPet pet)
    {
        if (Hero.EquippedPetList.Count >= Hero.PetEquipSlotCount) Window.Tell("A31_TXT_053");
        else if (!pet.IsEquippable) Window.Tell("A31_TXT_070");
        else Window.EquipPetEvent.Raise(pet.AccountHeroPetId);
    }

    /// <summary>The first pet takes part at once, unless the story has asked for that already.</summary>
    public void UpdateEquipPet(int slotId)
    {
        ChoosePlace(Hero.GetEquippedPet(slotId));
        if (Hero.EquippedPetList.Count == 1 && !GameUI.IsUnanswered(ClientCommandName.kCommand_ParticipatePet)) SendParticipatePet();
    }

    /// <summary>With a full inventory the player is warned, and the server has the last word.</summary>
    void SendUnEquipPet(EquippedPet place)
    {
        if (place.HeroPet == Hero.HeroPet)
        {
            Window.Tell("A31_TXT_034");
            return;
        }
        if (Hero.PetInventorySlotList.Count >= Config.GameConfig.PetInventorySlotCount) Window.Tell("A31_TXT_065");
        Window.UnEquipPetEvent.Raise(place.SlotId);
    }

    void SendParticipatePet() => UnlessRiding(() => Window.ParticipatePetEvent.Raise(chosenPlace.SlotId));

    void UnlessRiding(Action send)
    {
        if (Hero.IsRiding) Window.Tell("A31_TXT_033");
        else send();
    }

    void SendLevelUpPet()
    {
        if (chosenPlace is not { HeroPet: var pet }) return;
        if (pet.Level == pet.Pet.PetLevelList.Count) Window.Tell("A31_TXT_054");
        else if (Window.CanPay(Money.Heart, pet.PetLevel.RequiredHeart))
            Window.AskIf(!pet.Owned, "A31_TXT_905", () => Window.LevelUpPetEvent.Raise(pet.AccountHeroPetId));
    }

    /// <param name="pet">null if the hero has it no longer.</param>
    public void UpdateLevelUpPet(HeroPet pet)
    {
        Draw();
        if (pet == chosenPlace?.HeroPet) ResultEffect.Play(Attempt.Success, model.Object);
    }
}
