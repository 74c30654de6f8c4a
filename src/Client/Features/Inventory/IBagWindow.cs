namespace Zererizoz.Client;

/// <summary>The windows that show the hero's bag, in the order in which they hear of a rental.</summary>
public enum BagHost { Character, Warehouse, GachaShop, Deal, Market, UltimateRefinery }

/// <summary>The control of a window that shows the hero's bag. While it is open, <see cref="GameUI"/> tells it what has become of the bag.</summary>
public interface IBagWindow
{
    BagHost Host { get; }

    /// <summary>The bag has been sorted.</summary>
    void UpdateInventorySlotAll();

    /// <summary>Something has come into a slot or gone from it.</summary>
    void UpdateInventorySlot(int slotNo, bool isExtraSlot) => UpdateInventorySlotAll();

    /// <summary>More slots are open.</summary>
    void UpdateExtendInventorySlot() => UpdateInventorySlotAll();

    /// <summary>The extra bag has been rented. Its offer is closed already.</summary>
    void UpdateExtraInventory() => UpdateInventorySlotAll();
}
