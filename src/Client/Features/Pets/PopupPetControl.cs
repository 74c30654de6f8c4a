namespace Zererizoz.Client;

public sealed partial class PopupPetControl : Behaviour
{
    public void OpenPetInventory() => NotBuilt();
}
