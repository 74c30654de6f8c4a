namespace Zererizoz.Client;

public sealed partial class GameUI
{
    public void EquipCurrentGear() => NotBuilt();
    public object GetIsBlessed(object heroGear) => NotBuilt<object>();
    public bool IsDeadTipHightLevelEntryEquippedGear(int nValue, int nSlotId) => NotBuilt<bool>();
    public bool IsDeadTipHightLevelEntryEquippedGearTier(int nValue) => NotBuilt<bool>();
    public void NotFoundGear() => NotBuilt();
    public void SendAccountHeroGearInfo(int nAccountHeroId, string sAccountHeroGearId) => NotBuilt();
}
