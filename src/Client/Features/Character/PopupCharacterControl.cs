namespace Zererizoz.Client;

/// <summary>The character window: gear, bag, skills and growth.</summary>
public sealed partial class PopupCharacterControl : Behaviour
{
    /// <summary>Seconds until the next potion can be drunk.</summary>
    public float HpCoolTime { get; set; }

    public void UpdateEquipGear(int nEquipSlotId, bool bRemoveShield, int nRemoveSlotNo, bool bIsExtraSlot, PDInventorySlotSimple[] placedInventorySlots) =>
        NotBuilt();
    public void UpdateInventorySlot(int nSlotNo, bool bIsExtraSlot) => NotBuilt();
    public void UpdateResources() => NotBuilt();
    public void UpdatePatternScroll() => NotBuilt();
    public void Display1BattlePoint() => NotBuilt();
    public void UpdateCurrentDiaplay() => NotBuilt();
    public void UpdateLevelUpSkill() => NotBuilt();
    public void UpdateAcquireConstellation() => NotBuilt();
    public void TutorialSelectConstellation() => NotBuilt();
}
