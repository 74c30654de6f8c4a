namespace Zererizoz.Client;

public partial class SwitchEquipment
{
    public void Init(int nCharacterIdx) => NotBuilt();
    public void RemoveCostume() => NotBuilt();
    public void SetBroom(bool bFlying, int nMountTierId) => NotBuilt();
    public void SetCostume(int nCostumeId, object gears) => NotBuilt();
    public void SetEquipmentMaterial(int nPart, int nEnchantLevel) => NotBuilt();
    public void SetVisibleShield(bool bSet) => NotBuilt();
    public void SetVisibleWeapon(object @bool) => NotBuilt();
}
