using static Zererizoz.Protocol.PDInventorySlot;

namespace Zererizoz.Client;

/// <summary>
/// How a reply's changed slots come into the bags. Unless something else is said here, each entry is the whole new content
/// of its slot.
/// </summary>
public readonly record struct SlotMerge
{
    /// <summary>The gear that came with the reply. Other gear lay in the bags before.</summary>
    public IReadOnlyList<HeroGear> Gears { get; init; }

    /// <summary>Entries with gear change nothing.</summary>
    public bool ItemsOnly { get; init; }

    /// <summary>A slot in which something else lies stays as it is.</summary>
    public bool KeepsOthers { get; init; }

    /// <summary>The HUD offers to put on what the hero can wear.</summary>
    public bool OffersGear { get; init; }

    /// <summary>The HUD offers to use what is used from there.</summary>
    public bool OffersItems { get; init; }

    /// <summary>Seconds until the monster book's button notices new essences, so that the texts of the reply come first.</summary>
    public float BookDelay { get; init; }

    /// <returns>what has changed, in the reply's order.</returns>
    public List<SlotChange> Apply(List<InventorySlot> bags, PDInventorySlot[] entries)
    {
        var lying = bags.Select(slot => slot.SlotItem).OfType<HeroGear>().ToArray(); // gear may change places within one reply
        var changes = new List<SlotChange>();
        foreach (var entry in entries)
        {
            if (entry.inventoryItemType is < kInventoryItemType_None or > kInventoryItemType_Item) continue;
            if (ItemsOnly && entry.inventoryItemType == kInventoryItemType_Gear) continue;
            var content = ContentOf(entry, lying);
            var old = bags.Find(slot => IsAt(slot, entry));
            bool isSame = old != null && IsSame(old.SlotItem, content);
            if (KeepsOthers && old != null && content != null && !isSame) continue;

            int count = content is HeroGear ? 1 : entry.cm_count;
            int gain = content is HeroGear gear ? (IsNew(gear) ? 1 : 0) : count - (isSame ? old.Count : 0);
            bags.RemoveAll(slot => IsAt(slot, entry));
            var slot = content == null ? null : isSame ? old : new() { SlotNo = entry.slotNo, IsExtraSlot = entry.isExtraSlot };
            if (slot != null)
            {
                (slot.SlotItemType, slot.SlotItem, slot.Count) = (entry.inventoryItemType, content, count);
                bags.Add(slot);
            }
            changes.Add(new(entry, isSame ? null : old, slot, gain));
        }
        return changes;
    }

    static bool IsAt(InventorySlot slot, PDInventorySlot entry) => slot.SlotNo == entry.slotNo && slot.IsExtraSlot == entry.isExtraSlot;

    static bool IsSame(CItem old, CItem now) => (old, now) switch
    {
        (HeroGear one, HeroGear other) => one.AccountHeroGearId == other.AccountHeroGearId,
        (HeroItem one, HeroItem other) => one.ItemId == other.ItemId,
        _ => false,
    };

    /// <summary>Whether the same thing lies in both, wherever they are.</summary>
    public static bool Holds(InventorySlot slot, PDInventorySlot entry) => slot.SlotItem switch
    {
        HeroGear gear => entry.inventoryItemType == kInventoryItemType_Gear && new Guid(gear.AccountHeroGearId) == entry.eq_accountHeroGearId,
        HeroItem item => entry.inventoryItemType == kInventoryItemType_Item && (item.ItemId, item.Owned) == (entry.cm_itemId, entry.cm_owned),
        _ => false,
    };

    bool IsNew(HeroGear gear) => Gears != null && Gears.Contains(gear);

    CItem ContentOf(PDInventorySlot entry, HeroGear[] lying)
    {
        if (entry.inventoryItemType == kInventoryItemType_None) return null;
        if (entry.inventoryItemType == kInventoryItemType_Item) return new HeroItem { ItemId = entry.cm_itemId, Owned = entry.cm_owned };
        string id = $"{entry.eq_accountHeroGearId}";
        var gear = lying.Concat(Gears ?? []).LastOrDefault(gear => gear.AccountHeroGearId == id);
        if (gear == null) Log.Error($"Slot {entry.slotNo} stays empty: its gear {id} didn't come");
        return gear;
    }
}

/// <summary>What became of one slot.</summary>
/// <param name="Gone">what lay there before, if it was something else.</param>
/// <param name="Slot">as it is now; null if it is empty.</param>
/// <param name="Gain">how many have come. Gear that only moved isn't gained.</param>
public readonly record struct SlotChange(PDInventorySlot Entry, InventorySlot Gone, InventorySlot Slot, int Gain)
{
    /// <summary>What has come, as texts call it.</summary>
    public string Name => Slot?.SlotItem is HeroGear gear ? gear.ItemName : (Slot?.SlotItem as HeroItem)?.Item?.Name ?? "";
}
