namespace Zererizoz.Client;

public partial class SwitchEquipment
{
    public object GetGearid(int nSlotId) => NotBuilt<object>();
    public bool IsEquippedSlot(int nSlotId) => NotBuilt<bool>();
    public void LoadBundleAssetAsync(int nPart, int nGearId, int nEnchantLevel) => NotBuilt();
    public void SetEquipment(object part, int nPart, int nGearId, int nEnchantLevel) => NotBuilt();
    public void StartInit() => NotBuilt();
    public void StartLoadBundleAssetAsync() => NotBuilt();
}
