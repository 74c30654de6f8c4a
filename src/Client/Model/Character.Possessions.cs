namespace Zererizoz.Client;

// The bag, the warehouse and what is in them.
public partial class Character
{
    float? extraInventoryEndTime; // in real time since the start

    public List<InventorySlot> InventoryList { get; set; } = []; // occupied slots only, like the next two
    public List<InventorySlot> WarehouseList { get; set; } = [];
    public List<InventorySlot> PickProductList { get; set; } = [];
    public int InventorySlotCount { get; set; }
    public int WarehouseSlotCount { get; set; }

    // The time played before the readings of the clock that stand below, for free slots.
    public int InventoryExtendLoginDuration { get; set; }
    public int WarehouseExtendLoginDuration { get; set; }
    public float RealtimeSinceStartup { get; set; }
    public float WarehouseRealtimeSinceStartup { get; set; }

    // --- The rented extra bag. What lies in it stays there after its time, but doesn't count ---

    public float? ExtraInventoryRemainingTime
    {
        get => extraInventoryEndTime - Clock.RealNow;
        set => extraInventoryEndTime = value + Clock.RealNow;
    }

    public bool IsExtraInventoryUseable => ExtraInventoryRemainingTime > 0;

    /// <summary>How many slots of the bag are free.</summary>
    public int UseableInventorySlotCount =>
        InventorySlotCount - InventoryList.Count
        + (IsExtraInventoryUseable ? Config.GameConfig.ExtraInventorySlotCount : InventoryList.Count(static slot => slot.IsExtraSlot));

    /// <summary>What he can use of the things in his bags.</summary>
    public IEnumerable<InventorySlot> SlotsAtHand => InventoryList.Where(static slot => !slot.IsExpired);

    // --- Questions that many windows ask ---

    /// <param name="isExtraSlot">both bags count their slots from the same number on.</param>
    public InventorySlot GetInventorySlot(int slotNo, bool isExtraSlot) =>
        InventoryList.Find(static slot => (slot.SlotNo, slot.IsExtraSlot), (slotNo, isExtraSlot));

    /// <returns>gear that he wears or carries; null if he has no such piece.</returns>
    public HeroGear FindGear(string accountHeroGearId) => GetEquippedHeroGear(accountHeroGearId)
        ?? InventoryList.Select(slot => slot.SlotItem).OfType<HeroGear>().FirstOrDefault(gear => gear.AccountHeroGearId == accountHeroGearId);

    /// <summary>Another number as soon as anything in his bags is different, for what follows them.</summary>
    public int BagMark
    {
        get
        {
            var mark = new HashCode();
            mark.Add(IsExtraInventoryUseable);
            foreach (var slot in InventoryList)
            {
                mark.Add(slot.SlotItem);
                mark.Add(slot.Count);
            }
            return mark.ToHashCode();
        }
    }

    public int GetInventoryItemCount(int itemId) => GetItemCount(itemId);

    /// <param name="owned">only those that are bound to the account, or only those that aren't.</param>
    public int GetItemCount(int itemId, bool? owned = null)
    {
        int count = 0;
        bool hasExtraBag = IsExtraInventoryUseable;
        foreach (var slot in InventoryList)
        {
            if (slot.SlotItem is not HeroItem item || item.ItemId != itemId || item.Owned != (owned ?? item.Owned)) continue;
            if (hasExtraBag || !slot.IsExtraSlot) count += slot.Count;
        }
        return count;
    }

    /// <summary>
    /// Whether the thing of a slot still lies in one of his stores. A slot goes along when its store is sorted, and belongs to
    /// nobody once its thing has gone, so it can be kept where its number can't.
    /// </summary>
    public bool Has(InventorySlot slot) => InventoryList.Contains(slot) || WarehouseList.Contains(slot) || PickProductList.Contains(slot);

    public HeroGear GetInventoryHeroGear(string accountHeroGearId) => FindGear(InventoryList, accountHeroGearId);
    public HeroGear GetWarehouseHeroGear(string accountHeroGearId) => FindGear(WarehouseList, accountHeroGearId);

    static HeroGear FindGear(List<InventorySlot> slots, string accountHeroGearId)
    {
        foreach (var slot in slots)
            if (slot.SlotItem is HeroGear gear && gear.AccountHeroGearId == accountHeroGearId) return gear;
        return null;
    }
}
