namespace Zererizoz.Client;

public sealed partial class GameUI
{
    static readonly Window<PopupPetControl> PetWindow = new("gui_pet", "PanelPopupPet", Popup.PetGuard) { IsNotBuilt = true };

    public PopupPetControl m_popPetCtrl => Find(PetWindow);

    public void ClosePetPopup() => NotBuilt();
    public void OnClosePetPopup() => NotBuilt();
    public void OpenPetCollectionPopupFromPetPopup() => NotBuilt();
    public void OpenPetDisassemblePopup() => NotBuilt();
    public void OpenPetPopup() => NotBuiltWindow();
    public void OpenPetPopup(int nDv) => NotBuiltWindow();
    public void ResponsePetCollectionActivate() => NotBuilt();
    public void SendDiaDisassemblePet(object disassemblePetList) => NotBuilt();
    public void SendDisassemblePet(object disassemblePetList) => NotBuilt();
    public void SendEquipPet(string sAccountHeroPetId) => NotBuilt();
    public void SendLevelUpPet(string accountHeroPetId) => NotBuilt();
    public void SendParticipatePet(int nEquippedPetSlotId) => NotBuilt();
    public void SendPetCollectionActivate(int nPetCollectionId) => NotBuilt();
    public void SendPetSlotExtend(int nSlotId) => NotBuilt();
    public void SendUnEquipPet(int nEquippedPetSlotId) => NotBuilt();
    public void SendUnParticipatePet() => NotBuilt();
    public void UpdateArrangePetInventory() => NotBuilt();
    public void UpdateDiaDisassemblePe() => NotBuilt();
    public void UpdateDisassemblePet() => NotBuilt();
    public void UpdateEquipPet(int nEquippedSlotId) => NotBuilt();
    public void UpdateLevelUpPet(int nLevel) => NotBuilt();
    public void UpdateParticipatePet() => NotBuilt();
    public void UpdatePetSlotExtend() => NotBuilt();
    public void UpdateUnEquipPet(int nInventorySlotId) => NotBuilt();
    public void UpdateUnParticipatePet() => NotBuilt();
}
