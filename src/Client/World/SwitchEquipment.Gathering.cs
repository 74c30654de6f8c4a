namespace Zererizoz.Client;

public partial class SwitchEquipment
{
    public void SetActiveWeaponEnchantEffect(bool bActive) => NotBuilt();
}
