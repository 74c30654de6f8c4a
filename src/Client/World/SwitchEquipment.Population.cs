namespace Zererizoz.Client;

public partial class SwitchEquipment
{
    public void ChangeEquipment(int nSlotId, int nGearId, int nEnchantLevel) => NotBuilt();
    public void SetCharacterIdx(int nCharacterIdx) => NotBuilt();
}
