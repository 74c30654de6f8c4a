namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupPetControl> PetWindow = new("gui_pet", "PanelPopupPet", Popup.PetGuard);

    public PopupPetControl PetPopup => Find(PetWindow);

    public void OpenPetPopup() => Open(PetWindow, window =>
    {
        window.EquipPetEvent.On(this, Requests.SendEquipPet);
        window.UnEquipPetEvent.On(this, Requests.SendUnEquipPet);
        window.ParticipatePetEvent.On(this, Requests.SendParticipatePet);
        window.UnParticipatePetEvent.On(this, Requests.SendUnParticipatePet);
        window.LevelUpPetEvent.On(this, Requests.SendLevelUpPet);
        window.ArrangePetInventoryEvent.On(this, Requests.SendArrangePetInventory);
        window.DisassemblePetEvent.On(this, Requests.SendDisassemblePet);
        window.DiaDisassemblePetEvent.On(this, Requests.SendDiaDisassemblePet);
        window.PetSlotExtendEvent.On(this, SendPetSlotExtend);
        window.OpenGetWayPopupEvent.On(this, (shortage, caller) => OpenGetWayPopup(shortage, caller));
        window.OpenGachaPopupEvent.On(this, OpenPetGachaPopup);
        window.OpenPetCollectionEvent.On(this, OpenPetCollectionPopupFromPetPopup);
        window.ToastingEvent.On(this, (text, type) => DisplayToastMessage(text, type, ToastPosition.Center));
        WireBeads(window);
        window.EntryAction();
    });

    /// <summary>Opens the beads, whatever the number.</summary>
    public void OpenPetPopup(int number)
    {
        OpenPetPopup();
        WhenOpen(PetWindow, window => window.DisplayMenuPage(PopupPetControl.BeadTab));
    }

    public void OpenPetDisassemblePopup() => WhenOpen(PetWindow, window =>
    {
        window.EntryAction();
        window.Pets.SwitchPetDisassembleDisplay();
    });

    public void OnClosePetPopup() => OnClose(PetWindow);

    public void OpenPetCollectionPopupFromPetPopup()
    {
        OnClosePetPopup();
        OpenCollectionPopup(PopupCollectionControl.PetTab);
    }

    public void OpenPetGachaPopup()
    {
        if (PetPopup != null) OnClosePetPopup();
        OpenGachaMarketPopup();
    }

    /// <summary>Whether the story has opened the draws of pets.</summary>
    internal static bool ArePetDrawsOpen => IsMenuOpen("TITLEOPEN_NAME_0035");

    internal static bool HasPetDraw =>
        ArePetDrawsOpen && (Hero.GetItemCount(Items.PetTicket) > 0 || Hero.CurrentFreePetPickDuration >= Config.GameConfig.PickPetFreeInterval);

    // --- Requests ---

    public void SendPetSlotExtend(int slotId)
    {
        if (CanPayFor(SlotOffer.OfPetSlot(slotId))) Requests.SendPetSlotExtend(slotId);
    }

    bool CanPayFor(SlotOffer offer)
    {
        if (Hero.Dia >= offer.Price) return true;
        if (InGameController.Inst is { IsField: true }) OpenGetWayPopup(ShortageItem.Dia, action: null);
        else Tell("A31_TXT_082");
        return false;
    }

    // --- Results ---

    public void UpdateEquipPet(int slotId) => ShowPetStrength(page => page.UpdateEquipPet(slotId));
    public void UpdateUnEquipPet() => ShowPetStrength(page => page.SelectFirst());
    public void UpdateParticipatePet() => ShowPetStrength(page => page.SelectFirst());
    public void UpdateUnParticipatePet() => ShowPetStrength(page => page.Draw());
    public void UpdateLevelUpPet(HeroPet pet) => ShowPetStrength(page => page.UpdateLevelUpPet(pet));
    public void UpdateDisassemblePet() => TellPets(page => page.UpdateDisassemblePet());
    public void UpdatePetSlotExtend() => TellPets(page => page.Draw());

    public void UpdateArrangePetInventory()
    {
        UpdatePickPetWarehouse();
        TellPets(page => page.Draw());
        WhenOpen(MarketWindow, window => window.UpdateInventorySlotAll());
    }

    void TellPets(Action<PetPage> tell) => WhenOpen(PetWindow, window => tell(window.Pets));

    void ShowPetStrength(Action<PetPage> tell)
    {
        TellPets(tell);
        ShowNewStrength();
    }

    // --- Pet ride button ---

    [Child(".")] public PetRideButton PetRideButton { get; private set; }
}
