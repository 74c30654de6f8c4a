namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void PreinstantiateEquipments() => NotBuilt();
    public void StartLoadResources() => NotBuilt();
}
