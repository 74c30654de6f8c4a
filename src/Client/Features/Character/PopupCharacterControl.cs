namespace Zererizoz.Client;

/// <summary>The character window: gear, bag, skills and growth.</summary>
public sealed partial class PopupCharacterControl : Behaviour, IBagWindow
{
    /// <summary>Seconds until the next potion can be drunk.</summary>
    public float HpCoolTime { get; set; }

    /// <summary>The player doesn't want to be asked before gear is taken apart.</summary>
    public bool DisassembleCheck { get; set; }

    public BagHost Host => BagHost.Character;

    public void UpdateInventorySlotAll() => NotBuilt();
    public void RefreshInventory(List<int> changedSlotNoList, bool bIsExtraSlot) => NotBuilt();
    public void UpdateStats() => NotBuilt();
    public void UpdateStatAutoDistribution() => NotBuilt();
    public void CloseDisassemble() => NotBuilt();
    public void OpenDisassembleGearResult(int nMagicCnt, PDGearDisassembleResultItem[] items) => NotBuilt();
    public void UpdateUnequipGear(int nEquipSlotId, int nInvenSlotNo, bool bIsExtraSlot) => NotBuilt();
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
